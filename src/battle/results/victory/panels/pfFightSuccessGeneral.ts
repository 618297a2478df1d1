import { convertNum, gxls } from '@/game';
import { fill } from '@/ui';
import { damageTiers } from '@/activities/bossEvent/bossEventRules';
import { nextTierText, tierBadge, tierName } from '@/activities/bossEvent/bossEventViews';
import { activityNormal } from '@/activities/normal/activityNormal';
import { getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import { fightDataMgr } from '../../../flow/fightDataMgr';
import { ResultPanel } from '../../resultPanel';

/** The damage of a fight against the event's boss, on the way to the next tier. A tap anywhere closes it. */
export class PfFightSuccessGeneral extends ResultPanel {
  override readonly isNoTimedClose = true;

  override showBtns(): void {}

  override showReward(): void {}

  protected override showDes(): void {
    const { fightType, subFightType = 0 } = this._result;
    const harm = Math.floor(
      fightDataMgr.getItem(getFightTypeKey(fightType, subFightType))?.getCurInfo()?.selfHarm ?? 0,
    );
    // The server's record includes this fight already, so it also says what the best was before.
    const { maxHarm } = activityNormal.getSYXSData();
    const { best = maxHarm } = this.extOf<{ best: number }>();
    const tiers = damageTiers();
    const tierOf = (damage: number) => gxls.getter.getSyxsLvDataByHarm(damage).lv;
    const after = (lv: number) => tiers.find((tier) => tier.lv === lv + 1);

    const goal = (after(tierOf(harm)) ?? tiers.at(-1))?.attack ?? 0;
    const lv = tierOf(Math.max(harm, maxHarm));
    fill(this, {
      progressN: { progress: goal ? Math.min(1, harm / goal) : 0 },
      num: `${convertNum(harm)}/${convertNum(goal)}`,
      attack: convertNum(harm),
      lvBg: { frame: tierBadge(lv) },
      'lvBg/txt': tierName(lv),
      tips: nextTierText(after(lv)),
      newRecord: harm > best,
    });
  }
}
