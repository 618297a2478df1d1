/*
 * Shows the outcome of a star-up: two rows of stars, the attributes before and after, and the
 * skill. `init` passes the opening data on to the base class, and `compare` fills the named nodes
 * of the layout below.
 */
import { AttrListView, fill, type Layers, part } from '@/ui';
import { Celebration } from './celebration';
import { showStarStep, StarStep } from './starStep';
import { attrLines } from './treasureLooks';
import type { Treasure } from './treasureRules';
import { ESqLbUpType, type Figures, UpgradeResult } from './upgradeResult';

/** Compares stars and attributes before and after a star-up, and describes the stronger skill. */
class LySQLBUpStarResult extends UpgradeResult {
  override init({ type, ext }: Layers['lySQLBUpStarResult']): void {
    this.present(type === ESqLbUpType.SQUPSTAR, ext);
  }

  protected override compare({ attributes, skill }: Figures, before: Treasure, after: Treasure): void {
    const lines = attrLines(attributes(before), attributes(after));
    showStarStep(part(this, 'starStep'), before.star, after.star);
    // Only the skill of the new star is described; this text needs the `hasSkill` of the layout.
    fill(this, { tDesc: skill(after) });
    part(this, 'attrs', AttrListView).show(lines);
  }
}

export default (
  <node name="lySQLBUpStarResult">
    <LySQLBUpStarResult />
    <Celebration tid="LYSQLBUPSTARRESULT_3" showsGain hasSkill>
      <StarStep height={44} />
    </Celebration>
  </node>
);
