/*
 * Holds the state of the daily sign-in, the level rewards, the money tree and the free coins, and
 * sends their claims. Server data comes in through setData or notify, which store it and refresh
 * the red points. The reply handlers set up in the constructor show the rewards and emit the
 * FuLiEvent that redraws a page. Screens read the state through the getters, and the red-point
 * rules at the end use the same getters, so a dot and its page agree.
 */
import type { NormalActivityData } from '@/activities/normal/normalData';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import {
  EMgr,
  EXlsName,
  getTxt,
  gmgr,
  gnet,
  type Goods,
  goodsOf,
  gxls,
  IManager,
  isShowActiv,
  receiveStatus,
  showRewardsByLY,
  sortByStatus,
} from '@/game';
import { UserEvent } from '@/player/userEvents';
import { pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { type DailySign, FuLiEvent, FuLiProto, type YuShu } from './fuLiTypes';
import { doubleSignPoint, shakeCost, shakeLimit, signedDays, signRewardsOf } from './welfareRules';

declare module '@/core/registry' {
  interface Managers {
    fuLi: FuLiManager;
  }
}
declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyMianFeiCoin: true;
  }
}

/**
 * One row of the level-reward list, with its status already worked out.
 */
export interface LevelReward {
  /** The player level. */
  id: number;
  title: string;
  status: EReceiveStatus;
  rwd: Goods[];
  linkId: number;
}

/**
 * These defaults are shared by every reset. Updates put a new object in the field; changing one in
 * place would carry old values into the next reset.
 */
const NO_SIGNS: DailySign = { id: 0, day: 0, signNum: 0, accReceivedIds: [] };
const NO_SHAKES: YuShu = { num: 0, total: 0, receivedIds: [] };
/**
 * The tree's two dots depend on the same record, so they are refreshed together.
 */
const TREE_DOTS = ['lyYuShuMain_free', 'lyYuShuMain_reward'];

/**
 * A level that is missing or 0 counts as 1, so the table lookups have a level to work with.
 */
const playerLevel = () => gmgr.get(EMgr.USER).lv || 1;
const isDue = ({ status }: { status: EReceiveStatus }) => status === EReceiveStatus.FINISHED;

/** The daily sign-in, the level rewards and the money tree. Its records change only through the server's data. */
export class FuLiManager extends IManager {
  dailySign = NO_SIGNS;
  /** The claimed levels; undefined until the data has arrived. */
  lvReward: number[] | undefined;
  yuShu = NO_SHAKES;
  /** Whether a purse of free coins waits. */
  hasFreeCoins = false;

  constructor() {
    super(EMgr.FU_LI);
    // The records are reset here, before a player's data fills them.
    this.onLoginData(this.open);
    // The slot of today picks the reward: day 4 shows the fifth entry, and a slot beyond the list
    // shows none. The boxes' event follows because a sign can also open a box.
    this.onSuccess(FuLiProto.DAILY_SIGN, () => {
      const { day } = this.dailySign;
      showRewardsByLY(signRewardsOf(this.dailySign).slice(day, day + 1));
      this.emit(FuLiEvent.DAILY_SIGN);
      this.emit(FuLiEvent.DAILY_SIGN_ACC_REWARD);
    });
    this.onSuccess(FuLiProto.DAILY_SIGN_ACC_REWARD, ({ body }) => {
      showRewardsByLY(gxls.getter.getByIdAndName(EXlsName.ACC_SIGN, body.id)?.reward);
      this.emit(FuLiEvent.DAILY_SIGN_ACC_REWARD);
    });
    this.onSuccess(FuLiProto.LV_REWARD, ({ data }) => {
      showRewardsByLY(data.reward);
      this.updateJingJie();
    });
    this.onSuccess(FuLiProto.DRAW_YU_SHU, ({ data }) => this.emit(FuLiEvent.DRAW_YU_SHU, data));
    // The reply's body names the milestone by its shakes, so the reward is found again in the
    // boxes of the player's level.
    this.onSuccess(FuLiProto.GET_YU_SHU_NUM_REWARD, ({ body }) => {
      showRewardsByLY(goodsOf(this.treeBoxes.find(([, shakes]) => shakes === body.num)?.[0]));
      this.emit(FuLiEvent.GET_YU_SHU_NUM_REWARD, body);
    });
    // The status of a level reward depends on the player's level, so a new level calls for a
    // redraw and a new check of the dot.
    this.on(UserEvent.LV_BREAK, this.updateJingJie);
  }

  // --- Server data

  open(isNew: boolean): void {
    if (!isNew) return;
    this.dailySign = NO_SIGNS;
    this.lvReward = undefined;
    this.yuShu = NO_SHAKES;
    this.hasFreeCoins = false;
  }

  /** Takes the whole record of the normal activities, at a login and at midnight. */
  setData(data: NormalActivityData): void {
    // notify keeps the old count when the new one is 0. Without this reset, 5 shakes from
    // yesterday would survive a new day's record of 0.
    if (data.yuShu) this.yuShu = NO_SHAKES;
    this.notify('', data);
    if (data.dailySign) this.emit(FuLiEvent.DAILY_SIGN);
    if (data.lvReward) this.updateJingJie();
  }

  /**
   * Merges a partial update: a field that is absent leaves its record as it was. It emits no
   * FuLiEvent, so setData and the reply handlers do that once the new values are stored.
   */
  notify(_route: string, { dailySign, lvReward, yuShu, freeCoins }: NormalActivityData): void {
    this.lvReward = lvReward ?? this.lvReward;
    if (freeCoins) {
      // An empty list means that no purse has been taken today, so one waits.
      this.hasFreeCoins = !freeCoins.length;
      redPointMgr.refresh('lyMianFeiCoin');
    }
    if (dailySign) {
      this.dailySign = { ...this.dailySign, ...dailySign };
      redPointMgr.refresh('lyFLMain_qianDao');
    }
    if (yuShu) {
      const { num, total, receivedIds } = this.yuShu;
      this.yuShu = {
        num: yuShu.num || num,
        total: yuShu.total || total,
        receivedIds: yuShu.receivedIds ?? receivedIds,
      };
      redPointMgr.refresh(TREE_DOTS);
    }
  }

  // --- The sign-in

  get signsAllowed(): number {
    return isShowActiv('doubleSign') ? 2 : 1;
  }
  /**
   * The first sign of a day needs no point. A second one needs the double sign to be on and the
   * point above 0: with signNum 1 and 2 signs allowed, 1 point is enough. An id of 0 means that no
   * record has arrived.
   */
  get canSign(): boolean {
    const { id, signNum } = this.dailySign;
    return !!id && (!signNum || (signNum < this.signsAllowed && pointMgr.get(doubleSignPoint()) > 0));
  }
  /**
   * A box's id is itself a number of days, so it is compared directly with the days signed.
   */
  getSignBoxes(): { id: number; reward: Goods[]; status: EReceiveStatus }[] {
    const days = signedDays(this.dailySign);
    return getConfigByFilter(EXlsName.ACC_SIGN, () => true).map((box) => ({
      ...box,
      status: receiveStatus(days, box.id, this.dailySign.accReceivedIds.includes(box.id)),
    }));
  }
  getQianDaoRedPoint(): boolean {
    return this.canSign || this.getSignBoxes().some(isDue);
  }
  signToday() {
    return gnet.request(FuLiProto.DAILY_SIGN, { id: this.dailySign.day });
  }
  claimSignBox(id: number) {
    return gnet.request(FuLiProto.DAILY_SIGN_ACC_REWARD, { id });
  }

  // --- Level rewards

  /** The claimable ones first, then those ahead, then the claimed ones. */
  getJJitems(): LevelReward[] {
    // Before the data arrives the list is empty, so no reward looks claimable and no dot shows.
    const claimed = this.lvReward;
    if (!claimed) return [];
    return sortByStatus(
      getConfigByFilter(EXlsName.LEVEL_REWARD, () => true).map(({ id, txtDesc, reward, linkId }) => ({
        id,
        title: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
        status: receiveStatus(playerLevel(), id, claimed.includes(id)),
        rwd: reward,
        linkId,
      })),
    );
  }
  getJingJieRedPoint(): boolean {
    return this.getJJitems().some(isDue);
  }
  /**
   * The request names no level; the goods to show come from the server's reply.
   */
  claimLevelRewards() {
    return gnet.request(FuLiProto.LV_REWARD, {});
  }
  private updateJingJie(): void {
    this.emit(FuLiEvent.LV_REWARD);
    redPointMgr.refresh('lyFLMain_jingJie');
  }

  // --- The money tree

  getYuShuRedPointFree(): boolean {
    // An empty cost means that the next shake is free. The daily limit must also leave room for
    // it.
    return this.yuShu.num < shakeLimit() && !shakeCost(this.yuShu.num, 1).length;
  }
  getYuShuRedPointReward(): boolean {
    const { num, receivedIds } = this.yuShu;
    return this.treeBoxes.some(([, shakes]) => shakes <= num && !receivedIds.includes(shakes));
  }
  /**
   * The milestones depend on the player's level. The number of shakes serves as a milestone's id,
   * both in receivedIds and in the claim.
   */
  private get treeBoxes(): [reward: number, shakes: number][] {
    return gxls.getter.getYuShuInfo(playerLevel())?.phasedRewards ?? [];
  }
  drawYuShu(num = 1) {
    return gnet.request(FuLiProto.DRAW_YU_SHU, { num });
  }
  getYuShuNumReward(num: number) {
    return gnet.request(FuLiProto.GET_YU_SHU_NUM_REWARD, { num });
  }
}

export const fuLiMgr = new FuLiManager();

// The keys must match the names passed to redPointMgr.refresh above and the redKey of the pages.
addRedPointRules({
  lyFLMain_qianDao: () => fuLiMgr.getQianDaoRedPoint(),
  lyFLMain_jingJie: () => fuLiMgr.getJingJieRedPoint(),
  lyMianFeiCoin: () => fuLiMgr.hasFreeCoins,
  lyYuShuMain_free: () => fuLiMgr.getYuShuRedPointFree(),
  lyYuShuMain_reward: () => fuLiMgr.getYuShuRedPointReward(),
});
