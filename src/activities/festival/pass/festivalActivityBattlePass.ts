/*
 * Claims the tiers of the festival's day pass, finds its state in the festival's record and tells
 * whether a reward is due. A claim goes out through getBattlePassReward. Its reply comes to the
 * handler set up in the constructor, which refreshes the red dot, shows the reward and then passes
 * the data on as an event. Callers share the one instance, which stores nothing about the pass
 * itself.
 */
import { EXlsName, gd, gnet, type Goods, goodsOf, gui, gxls, showRewardsByLY } from '@/game';
import { ERechargeType } from '@/core/constants/recharge';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import type { RewardItem } from '@/net/proto/messages';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { activityDay, isDayPassDue, tiersOfDayPass } from '../../kit/dayPassRules';
import { contentsOf } from '../../template/templateRules';
import { FestivalActivityBPEvent, FestivalActivityBPProto } from '../festivalProto';
import { festivalInfo, festivalPart, isFestivalRunning } from '../festivalRecord';
import { type EPassTrack, FestivalLink, FestivalSub } from '../festivalTypes';

/** The festival's pass, of which every day opens a tier. The ever tree claims on the same route. */
export class FestivalActivityBattlePass extends EventProtoContract {
  static readonly instance = new FestivalActivityBattlePass();

  private constructor() {
    super();
    // body holds what was requested, and from its tokenId showClaim finds the pass.
    this.onSuccess(FestivalActivityBPProto.GET_BATTLE_PASS_REWARD, ({ data, body }) => {
      redPointMgr.refresh('lyFestivalActivityMain_lyFestivalActivityBattlePass');
      this.showClaim(body.tokenId ?? 0, data.reward ?? []);
      this.emit(FestivalActivityBPEvent.GET_BATTLE_PASS_REWARD, data);
    });
  }

  getBattlePassReward(tokenId: number, id: number, _type: EPassTrack) {
    return gnet.request(FestivalActivityBPProto.GET_BATTLE_PASS_REWARD, { tokenId, id, _type });
  }

  getBattlePassDataById(tokenId: number) {
    return festivalInfo().pointTokens?.find((token) => token.tokenId === tokenId);
  }

  /** A player without the paid track is also shown what it would have added by today. */
  private showClaim(passId: number, reward: readonly RewardItem[]): void {
    const token = this.getBattlePassDataById(passId);
    // With an unknown or a paid pass there is nothing missed to show, so the plain reward window
    // is enough.
    if (!token || token.isPay) return showRewardsByLY(reward);
    const day = activityDay(festivalInfo().startTs ?? 0, gd.sysTs);
    // On day 3 the tiers with para 1 to 3 count, whether they have been claimed or not.
    const reached = tiersOfDayPass(contentsOf(festivalPart(FestivalSub.PASS))).filter(({ para }) => para <= day);
    const asItems = (goods: readonly Goods[]) => goods.map(([id, num]) => ({ id, num }));
    gui.openLayer('lyBattlePassReward', {
      passId,
      payId: gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, passId)?.pay ?? 0,
      rechargeType: ERechargeType.DXJRHD_LONGFU_PASS,
      reward: reward.map(({ id = 0, num = 0 }) => ({ id, num })),
      total: asItems(gxls.getter.addXlsGoods(reached.flatMap(({ payReward }) => goodsOf(payReward)))),
    });
  }

  isBPRedPoint(): boolean {
    const part = festivalPart(FestivalSub.PASS);
    if (!part || !isFestivalRunning() || !uiLink.checkLink(FestivalLink.PASS)) return false;
    const day = activityDay(festivalInfo().startTs ?? 0, gd.sysTs);
    // The part's preCondition holds the pass's id. A player without a token is judged by an empty
    // one.
    return isDayPassDue(
      tiersOfDayPass(contentsOf(part)),
      this.getBattlePassDataById(part.preCondition ?? 0) ?? {},
      day,
    );
  }

  /**
   * There is nothing to drop here, as the tokens are read from the festival's record.
   */
  clear(): void {}
}
