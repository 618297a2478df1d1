import {
  EMgr,
  EXlsName,
  gd,
  gnet,
  gui,
  gxls,
  IManager,
  type RewardItem,
  showReward,
  showRewardsByLY,
  showRewardsByTips,
} from '@/game';
import { input } from '@/engine/input/input';
import { ERoute } from '@/core/constants/serverRoutes';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import type { ERankingType } from '@/core/constants/rankings';
import { mixins } from '@/core/data/objects';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { ResponseOf } from '@/core/events/reply';
import { Timer } from '@/core/time/timer';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { type OwnRankings, rankingKeyOf } from '@/social/ranking/rankData';
import { type RankReply, rewardRankingTypes, SJRankingEvent, SJRankingProto, SJRankingRedPointName } from './rankTypes';

declare module '@/core/registry' {
  interface Managers {
    sjRanking: SJRankingManager;
  }
}

type AchievementBlock = NonNullable<ResponseOf<typeof SJRankingProto.GET_ACHIEVEMENTS>['data']>[number];
export type RankAchievement = NonNullable<AchievementBlock['achievements']>[number];

const HALL_LINK = 2014;
const DEFAULT_LIKES = 3;
/** Lists count a like only after its reward has been seen. */
const LIKE_DELAY_MS = 1000;

/** Requests ranking pages, and holds the player's likes and achievements. Each screen keeps its own pages. */
export class SJRankingManager extends IManager {
  private _ranking: OwnRankings = {};
  private readonly _achievements = new Map<number, RankAchievement[]>();
  private _availableTypes = new Set<ERankingType>();
  private _like: PendingRequest | undefined;

  constructor() {
    super(EMgr.S_J_RANKING);
    this.onLoginData((_isNew, { ranking }) => this.setData(ranking), BEFORE_OTHERS);
    this.onPush('ranking', this.notify);
    this.onPush('refreshRanking', this.notify);
    this.onPushRoute(ERoute.NOTIFY_RANKING, this.notify);
    // The generated types make every field of a row optional; the server always sends rank and score.
    this.onSuccess([SJRankingProto.GET_RANKING, SJRankingProto.GET_JM_RANKING], (reply) =>
      this.emit(SJRankingEvent.GET_RANKING, reply as RankReply),
    );
    this.onSuccess(SJRankingProto.GIVE_LIKE_RANKING, (reply) => {
      this.showRewars(reply.data.reward);
      Timer.to(gd.sysTs + LIKE_DELAY_MS)
        .then(() => this.emit(SJRankingEvent.GIVE_LIKE_RANKING, reply))
        .start();
    });
    this.onSuccess(SJRankingProto.GET_ACHIEVEMENTS, ({ data }) => {
      for (const { type = 0, achievements = [] } of data.data ?? []) this._achievements.set(type, achievements);
      this.availableTypeByAchievements();
      this.emit(SJRankingEvent.GET_ACHIEVEMENTS);
    });
    this.onSuccess(SJRankingProto.RECEIVE_ACHIEVEMENT, (reply) => {
      showReward(reply);
      this.availableTypeByAchievements();
      this.emit(SJRankingEvent.RECEIVE_ACHIEVEMENT, reply);
    });
    this.onSuccess(SJRankingProto.GET_JM_ALL_RANKING, (reply) => this.emit(SJRankingEvent.GET_JM_ALL_RANKING, reply));
    this.on(PointEvent.CHANGE, () => {
      const point = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, HALL_LINK)?.point;
      if (point && pointMgr.isChanged(point)) this.refreshAllRedPoint();
    });
  }

  setData(ranking: OwnRankings | null | undefined): void {
    if (ranking) this._ranking = ranking;
    this.getAchievements(rewardRankingTypes);
  }

  /** Takes changed own records, or the news that achievements of some rankings have been reached. */
  notify(_route: string, change: { achievement?: ERankingType[] } | null | undefined): void {
    if (!change?.achievement) return mixins(change ?? {}, this._ranking);
    for (const type of change.achievement) this._availableTypes.add(type);
    this.refreshAllRedPoint();
    // The next recomputation goes by the stored lists, and would put these dots out again.
    this.getAchievements(change.achievement);
  }

  // --- Lists and likes

  /** Requests the rows from `start` to `stop`, both counted from 0 and included. */
  getRankingData(types: readonly ERankingType[], start: number, stop: number, isJm = false) {
    const route = isJm ? SJRankingProto.GET_JM_RANKING : SJRankingProto.GET_RANKING;
    return gnet.query(route, { types: [...types], start, stop });
  }

  getURankingByType(type: ERankingType): OwnRankings[string] {
    return this._ranking[rankingKeyOf(type)] ?? {};
  }

  /** The likes that a player may give on one ranking in a day. */
  private get likeLimit(): number {
    return gxls.getter.getGlobalParamById('rankingLikeNum') ?? DEFAULT_LIKES;
  }

  hasLikesLeft(type: ERankingType): boolean {
    return (this.getURankingByType(type).likeList?.length ?? 0) < this.likeLimit;
  }

  /** Handles a tap on any like button. */
  like(type: ERankingType, uid: string | undefined): void {
    if (!this.hasLikesLeft(type)) return gui.tidTip('LYSJRANKING_3', this.likeLimit);
    if (!uid) return;
    // The second click of a double click would be told that the player is liked already.
    input.cover();
    this._like = gnet.requestInTurn(SJRankingProto.GIVE_LIKE_RANKING, { type, uid });
  }

  /** Whether a like is on its way. Lists count it when its reply comes. */
  get isLiking(): boolean {
    return !!this._like?.isOpen;
  }

  showRewars(rewards: Partial<RewardItem>[] = []): void {
    if (rewards.length) showRewardsByLY(rewards);
    showRewardsByTips(gxls.getter.getGlobalParamById('rankingLikeReward'));
  }

  // --- Achievements

  getAchievements(types: readonly ERankingType[]) {
    return gnet.query(SJRankingProto.GET_ACHIEVEMENTS, { types: [...types] });
  }

  /** Claims one achievement, or all of a ranking. */
  receiveAchievement(which: { id: number } | { type: ERankingType }) {
    return gnet.request(SJRankingProto.RECEIVE_ACHIEVEMENT, which);
  }

  getUAchievementsByType(type: ERankingType): RankAchievement[] {
    return this._achievements.get(type) ?? [];
  }

  isClaimed(type: ERankingType, id = 0): boolean {
    return !!this.getURankingByType(type).achieveIds?.includes(id);
  }

  availableTypeByAchievements(): void {
    const hasClaim = (type: ERankingType) =>
      this.getUAchievementsByType(type).some(({ id, userInfo }) => userInfo?.uid && !this.isClaimed(type, id));
    this._availableTypes = new Set(rewardRankingTypes.filter(hasClaim));
    this.refreshAllRedPoint();
  }

  refreshAllRedPoint(): void {
    redPointMgr.refresh(Object.values(SJRankingRedPointName));
  }

  checkRedPoint(type: ERankingType): boolean {
    return this._availableTypes.has(type);
  }
}

export const sjRankingMgr = new SJRankingManager();

addRedPointRules(
  Object.fromEntries(
    rewardRankingTypes.map((type) => [SJRankingRedPointName[type], () => sjRankingMgr.checkRedPoint(type)]),
  ),
);
