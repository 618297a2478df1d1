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

/** The game's name: each Chinese character is placed by itself, a Latin name is one label. */
class GameName extends Component {
  override onLoad(): void {
    const name = gutil_char('GAME_NAME');
    const isChinese = languageCode() !== ELanguageType.EN;
    const parts = isChinese
      ? [...name].map((char, index) => [char, ...strokes[index % strokes.length]!] as const)
      : [[name, 150, 0, 0] as const];
    for (const [text, size, x, y] of parts) {
      const node = new Node('char');
      node.setPosition(x, y);
      node.addComponent(Label, {
        text,
        size,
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
