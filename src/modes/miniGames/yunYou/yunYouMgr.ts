/*
 * Holds the player's record of the roaming board and answers for it to the board's screen, the
 * card flips, the red dots and the list of trials. Data comes in whole through setData or an
 * activity request, or in part through notify; each way ends in one of two events, one for a
 * renewed board and one for smaller changes. Requests are sent by the screen or by fanPaiNext, and
 * replies that need the same answer everywhere are handled in the constructor.
 */
import { EMgr, EStatusCode, gnet, getNumById, gui, gxls, IManager, showReward } from '@/game';
import { type Goods, type PendingRequest, sprintf_g } from '@/game';
import { activityNormal } from '@/activities/normal/activityNormal';
import { EActivityNormalType } from '@/activities/activityTypes';
import { NormalActivityProto } from '@/activities/activityProto';
import { mixins, setValueByKey } from '@/core/data/objects';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { trialEntries } from '@/modes/trials/hub/trialEntries';
import { type BoardRow, hasEmptySlot } from '../board/boardRows';
import { fanPaiMgr, flipOwners } from '../fanPai/fanPaiMgr';
import { EFanPaiType, type FlipOwner, type FlipParas, type FlipRecord, type FlipRoute } from '../fanPai/fanPaiTypes';
import { YunYouEvent, YunYouProto } from './yunYouProto';
import { boardRowsOf, challengeLimit } from './yunYouRules';
import type { YunYouRecord } from './yunYouTypes';

declare module '@/core/registry' {
  interface Managers {
    yunYou: YunYouManager;
  }
}

const { YUNYOU, YUNYOUCHANGZHU } = EFanPaiType;
export const YunYouDot = {
  USE: 'lyLLMain_lyYYMain_use',
  REWARD: 'lyLLMain_lyYYMain_reward',
  CHALLENGE: 'lyLLMain_lyYYMain_miniGame',
} as const;
const ALL_DOTS = Object.values(YunYouDot);

/** Keeps the walk over the roaming board and its two card flips. The server decides where a step leads. */
export class YunYouManager extends IManager implements FlipOwner {
  private info: YunYouRecord = {};

  constructor() {
    super(EMgr.YUN_YOU);
    this.onPush('refreshActivity', (route, { yunYou }) => this.notify(route, yunYou, true));
    // One owner serves both flips, so its methods tell them apart by the type they are given.
    flipOwners[YUNYOU] = flipOwners[YUNYOUCHANGZHU] = this;
    this.onSuccess(YunYouProto.TONG_GUAN, showReward);
    this.onSuccess(YunYouProto.STARTYUNYOUNORMALGAME, () => fanPaiMgr.startGame(YUNYOUCHANGZHU));
    // The realm and the screen disagree about the place. The whole record is fetched, and the
    // handler below puts the figure where the realm has it.
    this.onproto(YunYouProto.SHI_YONG_BU_SHU, ({ rc }) => {
      if (rc !== EStatusCode.POS_ERROR) return;
      gui.tidTip('LYYYMAIN_8');
      activityNormal.requestInfo(EActivityNormalType.YUN_YOU);
    });
    this.onSuccess(NormalActivityProto.GET_NORMAL_ACTIVITY_INFO, ({ data: { normalActivity } }) => {
      if (!normalActivity?.yunYou) return;
      this.info = normalActivity.yunYou;
      gui.tidTip('LYYYMAIN_9');
      this.emit(YunYouEvent.SHUA_XIN_QUAN_BU);
    });
  }

  /** Takes the whole record, at the login and after midnight. */
  setData(record: YunYouRecord = {}): void {
    // The old values must be read before info is replaced, or the comparison would find no
    // difference. If board, place and refresh time are all the same, the lighter CHANGE is enough.
    const { mapId, cur, refreshTs } = this.info;
    const isRenewed = record.mapId !== mapId || record.cur !== cur || record.refreshTs !== refreshTs;
    this.info = record;
    this.emit(isRenewed ? YunYouEvent.SHUA_XIN_QUAN_BU : YunYouEvent.CHANGE);
    redPointMgr.refresh(ALL_DOTS);
  }

  /** A push is merged in depth. A reset replaces what it carries. */
  notify(_route: string, change: YunYouRecord | undefined, replace = false): void {
    if (!change) return;
    // Both calls write into the present record, so anyone holding it sees the change.
    if (replace) setValueByKey(change, this.info);
    else mixins(change, this.info);
    // A change that names a board asks for a full rebuild; one with only cur or steps, for
    // instance, does not.
    this.emit(change.mapId ? YunYouEvent.SHUA_XIN_QUAN_BU : YunYouEvent.CHANGE);
    // Comes after the merge, because the rules of the dots read the record.
    redPointMgr.refresh(ALL_DOTS);
  }

  /**
   * Hands out the live record, not a copy. setData puts another object in its place, so callers
   * should ask again rather than keep it.
   */
  getYunYouInfo(): YunYouRecord {
    return this.info;
  }

  /** The stones of the present board. */
  get yunYouCeills(): BoardRow[] {
    return boardRowsOf(this.info.mapId);
  }

  get appraisalCost(): Goods[] {
    // Only the first cost of the parameter is used. Without the parameter the list is empty, and
    // the dot for appraisal stays off.
    return gxls.getter.getGlobalParamById('yunYouEvaluateSpend')?.slice(0, 1) ?? [];
  }

  get challengesLeft(): number {
    // With a limit of 3 and 1 fight, 2 are left; with 4 fights the result is 0, not -1.
    return Math.max(0, challengeLimit() - (this.info.normalGame?.fightNum ?? 0));
  }

  // --- The card flips

  getFanPaiData(type: EFanPaiType): FlipRecord | undefined {
    return type === YUNYOU ? this.info.miniGame?.data : this.info.normalGame?.data;
  }

  fanPaiNext(type: EFanPaiType, eventParas: FlipParas): PendingRequest<FlipRoute> {
    if (type === YUNYOUCHANGZHU) return gnet.request(YunYouProto.DOYUNYOUNORMALGAME, { eventParas });
    // The flip of a stone belongs to a place on the board, so cur is sent along; the challenge
    // does without it.
    return gnet.request(YunYouProto.DOYUNYOUMINIGAME, { eventParas, cur: this.info.cur });
  }

  /**
   * The prize of a stone's flip lies in the record, that of the challenge in the global
   * parameters.
   */
  getFanPaiRewards(type: EFanPaiType): Goods[] {
    if (type === YUNYOU) return this.info.miniGame?.prize ?? [];
    return gxls.getter.getGlobalParamById('yunYouChallengeReward') ?? [];
  }

  // --- The red dots

  getYYUseRedPoint(): boolean {
    const [cost] = this.appraisalCost;
    // Lit only if a step slot is empty and the bag holds enough of the item for one appraisal.
    return !!cost && hasEmptySlot(this.info) && getNumById(cost[0]) >= cost[1];
  }
  getYYRewardRedPoint(): boolean {
    return !!this.info.reward?.length;
  }
  getYYMiniRedPoint(): boolean {
    // An unfinished challenge keeps the dot lit even when no new one may be begun. Without a
    // normalGame in the record there is no dot.
    return !!this.info.normalGame && (this.challengesLeft > 0 || !fanPaiMgr.isFinish(YUNYOUCHANGZHU));
  }
}

export const yunYouMgr = new YunYouManager();

trialEntries.lyYYMain = {
  order: 100,
  art: 'trial-roaming',
  color: '#d8f0ff',
  // Places count from 0, so cur 5 on a board of 40 stones is given as 6 and 40.
  status: () => sprintf_g('YUNYOU_PLACE', (yunYouMgr.getYunYouInfo().cur ?? 0) + 1, yunYouMgr.yunYouCeills.length),
  events: [YunYouEvent.CHANGE, YunYouEvent.SHUA_XIN_QUAN_BU],
};

addRedPointRules({
  [YunYouDot.USE]: () => yunYouMgr.getYYUseRedPoint(),
  [YunYouDot.REWARD]: () => yunYouMgr.getYYRewardRedPoint(),
  [YunYouDot.CHALLENGE]: () => yunYouMgr.getYYMiniRedPoint(),
});
