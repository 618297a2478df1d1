/*
 * Claims rewards of the festival's pass and decides whether its red dot is lit. Nothing is stored
 * here, as the state is read from the festival record on demand. A claim leaves through
 * getBattlePassReward(), and the handler from the constructor then refreshes the dot, shows the
 * rewards and emits the event, in that order.
 */
import { gd, gnet, showRewardsByLY } from '@/game';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { activityDay, isDayPassDue, tiersOfDayPass } from '../kit/dayPassRules';
import { contentsOf } from '../template/templateRules';
import { FestivalActivityBPEvent, FestivalActivityBPProto } from './festivalProto';
import { festivalInfo, festivalPart, isFestivalRunning } from './festivalRecord';
import { type EPassTrack, FestivalLink, FestivalSub } from './festivalTypes';

/** The festival's pass, of which every day opens a tier. The ever tree claims on the same route. */
export class FestivalActivityBattlePass extends EventProtoContract {
  static readonly instance = new FestivalActivityBattlePass();

  private constructor() {
    super();
    this.onSuccess(FestivalActivityBPProto.GET_BATTLE_PASS_REWARD, ({ data }) => {
      redPointMgr.refresh('lyFestivalActivityMain_lyFestivalActivityBattlePass');
      showRewardsByLY(data.reward ?? []);
      this.emit(FestivalActivityBPEvent.GET_BATTLE_PASS_REWARD, data);
    });
  }

  getBattlePassReward(tokenId: number, id: number, _type: EPassTrack) {
    return gnet.request(FestivalActivityBPProto.GET_BATTLE_PASS_REWARD, { tokenId, id, _type });
  }

  getBattlePassDataById(tokenId: number) {
    return festivalInfo().pointTokens?.find((token) => token.tokenId === tokenId);
  }

  /**
   * The part's `preCondition` is the id of the token that holds the player's progress. Without
   * such a token an empty object is passed on, so the tiers are still weighed against the day.
   */
  isBPRedPoint(): boolean {
    const part = festivalPart(FestivalSub.PASS);
    if (!part || !isFestivalRunning() || !uiLink.checkLink(FestivalLink.PASS)) return false;
    const day = activityDay(festivalInfo().startTs ?? 0, gd.sysTs);
    return isDayPassDue(
      tiersOfDayPass(contentsOf(part)),
      this.getBattlePassDataById(part.preCondition ?? 0) ?? {},
      day,
    );
  }

  clear(): void {}
}
