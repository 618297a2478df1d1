/*
 * Shows the outcome of a level-up, with the old power, level and attributes beside the new ones.
 * `init` passes the opening data on to the base class, and `compare` gets the two records and the
 * functions that compute their figures. It fills nodes by name, so `lCe` and `rCe` in the layout
 * below must keep their names.
 */
import { convertNum, gutil_char } from '@/game';
import { AttrListView, fill, type Layers, part } from '@/ui';
import { ink, Note, size, Sprite, Text } from '@/ui/kit';
import { Celebration } from './celebration';
import { attrLines } from './treasureLooks';
import type { Treasure } from './treasureRules';
import { ESqLbUpLvType, type Figures, UpgradeResult } from './upgradeResult';

/** Compares power, level and attributes before and after a level-up. */
class LySQLBUpLvResult extends UpgradeResult {
  override init({ type, ext }: Layers['lySQLBUpLvResult']): void {
    this.present(type === ESqLbUpLvType.SQ, ext);
  }

  protected override compare({ power, attributes }: Figures, before: Treasure, after: Treasure): void {
    // The level takes the shape of an attribute line, so it can stand as the first row of the same
    // list.
    const level = { name: gutil_char('sameless_67'), value: before.lv, next: after.lv };
    const lines = [level, ...attrLines(attributes(before), attributes(after))];
    // The same function computes both powers, each from its own record, so the two sides are
    // comparable.
    fill(this, { lCe: convertNum(power(before)), rCe: convertNum(power(after)) });
    part(this, 'attrs', AttrListView).show(lines);
  }
}

export default (
  <node name="lySQLBUpLvResult">
    <LySQLBUpLvResult />
    <Celebration tid="LYSQLBUPLVRESULT_0" showsGain>
      <node height={44}>
        <Note tid="TREASURE_POWER" size={size.body} x={-242} align="left" />
        <Text name="lCe" x={44} align="right" size={size.large} bold />
        <node x={68} width={24} height={24}>
          <Sprite frame="ui:sign-next" />
        </node>
        <Text name="rCe" x={92} align="left" size={size.large} bold color={ink.good} />
      </node>
    </Celebration>
  </node>
);
