import { EXlsName, gnet, goodsOf, gui, rowsOf, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { type PassTier, PassTrackView } from '@/recharge/kit/passTrack';
import { getTaskState, isClaimable } from '@/recharge/passes/passRules';
import { EPayStatus } from '@/recharge/rechargeTypes';
import { NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import { trialLevel } from './trialRules';

/** The trial's levels with their free and paid rewards. A claim takes all that are due. */
export class PfActivitySXSLReward extends UIBase {
  override init(): void {
    this.on([NormalActivityEvent.CHANGE, NormalActivityEvent.DATA], this.refresh);
    this.refresh();
  }

  private tiers(): (PassTier & { id: number })[] {
    const { jf = 0, payed, freeIds = [], payedIds = [] } = activityNormal.getSXSLData() ?? {};
    const record = {
      common: { status: EPayStatus.BUY, receivedIds: freeIds },
      pay: { status: payed ? EPayStatus.BUY : EPayStatus.NONE, receivedIds: payedIds },
    };
    return rowsOf(EXlsName.SXSL_REWARD).map(({ id, para, commonReward, payReward }) => ({
      id,
      goal: sprintf_g('SXSL_LEVEL', trialLevel(para)),
      progress: `${jf}/${para}`,
      state: getTaskState({}, record, id, trialLevel(jf) >= trialLevel(para)),
      free: goodsOf(commonReward),
      paid: goodsOf(payReward),
    }));
  }

  private refresh(): void {
    const isBought = !!activityNormal.getSXSLData()?.payed;
    const tiers = this.tiers();
    const due = tiers.filter(({ state }) => isClaimable(state, isBought)).map(({ id }) => id);
    const onClaim = () => this.claim(due);
    const onBuy = () => gui.openLayer('lyActivitySXSLGift');
    part(this, 'track', PassTrackView).show({ tiers, isBought, onClaim, onBuy });
    fill(this, {
      btnUnlock: { show: !isBought, click: onBuy },
      btnClaimAll: { show: isBought, grey: !due.length, click: onClaim },
    });
  }

  private claim(ids: readonly number[]): void {
    if (!ids.length) return gui.tidTip('sameless_146');
    if (!this.isWaiting) this.waitFor(gnet.request(NormalActivityProto.SXSL_RECEIVE_REWARD, { ids: [...ids] }));
  }
}
