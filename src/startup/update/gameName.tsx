import { gutil_char } from '@/game';
import { Component, Node } from '@/ui';
import { ink, Label, type Place } from '@/ui/kit';
import { ELanguageType, languageCode } from '@/core/text/textTables';

/** The size and position of each of the four characters of the logo. */
const strokes: [size: number, x: number, y: number][] = [
  [190, -222, 14],
  [138, -84, -30],
  [206, 70, 10],
  [146, 226, -22],
];

/** The room for a name in one label. A longer one gets smaller. */
const ROOM = { width: 690, height: 210 };

/** The game's name: four Chinese characters are placed by themselves, any other name is one label. */
class GameName extends Component {
  override onLoad(): void {
    const name = gutil_char('GAME_NAME');
    const isPlaced = languageCode() !== ELanguageType.EN && [...name].length === strokes.length;
    const parts = isPlaced
      ? [...name].map((char, index) => [char, ...strokes[index]!] as const)
      : [[name, 150, 0, 0] as const];
    for (const [text, size, x, y] of parts) {
      const node = new Node('char');
      node.setPosition(x, y);
      if (!isPlaced) node.size = ROOM;
      node.addComponent(Label, {
        text,
        size,
        wrap: false,
        font: 'title',
        color: ink.gold,
        outline: 4,
        outlineColor: '#0c1613',
        shadow: '#00000099',
        shadowOffset: { x: 0, y: -7 },
      });
      this.node.addChild(node);
    }
  }
}

export const NameInBrush = (place: Place) => (
  <node name="gameName" {...place}>
    <GameName />
  </node>
);
