import { EAudio, gaudio, gui, gutil_char, hasEnoughSpends } from '@/game';
import { fill, part, Skeleton } from '@/ui';
import { CostLineView } from '@/items/kit';
import { userMgr } from '@/player/userMgr';
import type { AttrLine } from '@/ui/kit/rows/attrRow';
import { holdToRepeat } from '../../treasures/holdToRepeat';
import { capNotice } from '../../treasures/treasureLooks';
import type { Treasure } from '../../treasures/treasureRules';
import { ESqLbUpLvType } from '../../treasures/upgradeResult';
import { lingBaoMgr } from '../lingBaoMgr';
import { lbLevelUpCosts } from '../lingBaoRules';
import { passiveLines, UpgradePage } from './upgradePage';

/** Every tenth level is celebrated. */
const isMilestone = (lv: number) => lv % 10 === 0;

/** Raises a treasure's level, which strengthens its passive skill. */
export class PfLBUpLv extends UpgradePage {
  override init(data: { id: number }): void {
    super.init(data);
    holdToRepeat(
      part(this, 'btnUp'),
      () => this.levelUp(),
      () => this.levelUp(),
    );
  }

  protected override changes(treasure: Treasure): AttrLine[] {
    const next = lingBaoMgr.isLimitLv(this.id) ? undefined : { ...treasure, lv: treasure.lv + 1 };
    return [{ name: gutil_char('sameless_67'), value: treasure.lv, next: next?.lv }, ...passiveLines(treasure, next)];
  }

  protected override showCosts(treasure: Treasure): void {
    const costs = lbLevelUpCosts(treasure, userMgr.lv);
    part(this, 'cost', CostLineView).show(costs ?? []);
    fill(this, { eTip: costs ? '' : this.capText(), btnUp: { grey: !costs, dot: lingBaoMgr.checkLvRed(this.id) } });
  }

  private capText(): string {
    return lingBaoMgr.checkMaxLv(this.id) ? gutil_char('sameless_11') : capNotice();
  }

  /** Returns whether a held button may go on. */
  private levelUp(): boolean {
    const { id } = this;
    const oldLBInfo = lingBaoMgr.getOneData(id);
    if (this.isWaiting || !oldLBInfo) return this.isWaiting;
    const costs = lbLevelUpCosts(oldLBInfo, userMgr.lv);
    if (!costs) gui.showTips(this.capText());
    if (!costs || !hasEnoughSpends(costs)) return false;
    const isCelebrated = isMilestone(oldLBInfo.lv + 1);
    this.waitFor(lingBaoMgr.lvUp({ id }), () => {
      this.refresh();
      const ext = { oldLBInfo, curLBInfo: lingBaoMgr.getOneData(id) };
      if (isCelebrated) gui.openLayer('lySQLBUpLvResult', { type: ESqLbUpLvType.LB, ext });
      else this.flash();
    });
    return !isCelebrated;
  }

  private flash(): void {
    gaudio.effect(1, EAudio.LEVEL_UP);
    const burst = part(this, 'burst', Skeleton);
    burst.node.active = true;
    burst.play('born_end', false);
  }
}
