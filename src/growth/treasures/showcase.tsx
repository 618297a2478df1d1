/*
 * Shows a single artifact or treasure large, with its light, name, stars and power. `ShowcaseView`
 * sits on the root node of the `Showcase` layout and fills the nodes below it by name. A dialog
 * places the layout and later calls `show` with the table row and the player's record.
 */
import { convertNum, gutil_char } from '@/game';
import { Component, fill, part, productStars, Sprite } from '@/ui';
import { Emblem, Enter, ink, type Place, Stars, Text, Title } from '@/ui/kit';
import { colorOf, nameWithLevel, pictureOf, SHADOW, type TreasureKind } from './treasureLooks';
import type { Treasure } from './treasureRules';

export class ShowcaseView extends Component {
  /** Without a record the picture is a shadow, as on the shelves. */
  show(row: TreasureKind, record: Treasure | undefined, power?: number): void {
    // The colour comes from the table row, so a piece that the player doesn't own has it as well.
    const color = colorOf(row);
    // A power of 0 counts like a missing one: the plate is hidden and its text emptied, so nothing
    // remains from a piece shown before.
    fill(this, {
      picture: { frame: pictureOf(row), color: record ? '#ffffff' : SHADOW },
      name: { text: nameWithLevel(row, record?.lv), color },
      powerPlate: !!power,
      power: power ? `${gutil_char('TREASURE_POWER')} ${convertNum(power)}` : '',
    });
    for (const light of ['glow', 'rays']) part(this, light, Sprite).color = color;
    // Without a record the star count is 0, which also clears the stars of an earlier piece.
    productStars(part(this, 'stars'), record?.star ?? 0, 0);
  }
}

/** An artifact or treasure in the light of its quality, above its name, stars and power. */
export const Showcase = ({ width = 320, ...place }: Place) => (
  <node name="showcase" {...place}>
    <ShowcaseView />
    <Emblem width={width}>
      <node name="picture" width={width * 0.74} height={width * 0.74}>
        <Sprite />
        <Enter from="pop" />
      </node>
    </Emblem>
    <Stars star={38} gap={0} y={-width / 2} />
    <node y={-width / 2 - 54} width={680} height={60}>
      <Sprite frame="ui:title-plate" color="#707070" />
      <Title name="name" width={500} height={52} />
    </node>
    <node name="powerPlate" y={-width / 2 - 108} width={240} height={40}>
      <Sprite frame="ui:money" />
      <Text name="power" y={1} width={212} height={34} bold color={ink.gold} />
    </node>
  </node>
);
