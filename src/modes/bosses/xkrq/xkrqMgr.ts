import { EBtnShow, gd, gnet, gui, isShowActiv, showReward, type Success } from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import type { ActivityItem } from '@/activities/activityItem';
import { activityMgr } from '@/activities/activityMgr';
import { activityOperators, IActivityOperator } from '@/activities/activityOperator';
import { XkrqProto } from '@/activities/activityProto';
import { EActivityStatus, EActivityType } from '@/activities/activityTypes';
import { activityCards } from '@/activities/hub/activityCards';
import { ELogId } from '@/core/constants/logIds';
import type { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import { dataOf } from '@/core/events/replyEvents';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { operators } from '@/shell/buttons/bossOperators';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { RankRow } from '@/social/ranking/rankData';
import { isCrossServerNow } from '../kit/eventTimes';
import {
  dueChallenges,
  EChallengeKind,
  isSectRanking,
  ROB_STAGE,
  stageAt,
  XKRQ_RANKINGS,
  xkrqParams,
} from './xkrqRules';

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [ActivityEvent.GET_WORLDBOSS_GETMYRANK]: { type?: number; data?: { rank?: number; score?: number } };
    /** `isKeep` marks a further page. */
    [ActivityEvent.GET_WORLDBOSS_RANK]: {
      type: ERankingType;
      rankData: RankRow[];
      myRankData?: RankRow;
      isKeep: boolean;
    };
  }
}

const DOT = 'lyDFMain_lyActivities_pfActivitiesDaily_xkrq';
export const XkrqDot = {
  PERSON: 'lyDFMain_lyActivities_pfActivitiesDaily_xkrq_personRewards',
  SERVER: 'lyDFMain_lyActivities_pfActivitiesDaily_xkrq_serverRewards',
  RECORD: 'lyDFMain_lyActivities_pfActivitiesDaily_xkrq_record',
} as const;

const HUB_CARD = 1;
const LAYER = 'lyActivityXKRQ';
/** The log's layer, and the key under which the device notes that it has unseen entries. */
const UNSEEN_LOG = 'lyActivityXKRQRecord';
/** When the player last read the log. */
const LOG_READ_TS = 'lyActivityXKRQRecord_readTs';
/** What others have done to the player. */
const PLUNDERS: readonly number[] = [ELogId.LOG_XKRQ_ROBBED, ELogId.LOG_XKRQ_DEFENDED];

/** The world boss. Its state is in the activity manager's items; this sends its requests and relays the replies. */
export class ActivityXKRQ extends IActivityOperator {
  readonly type = EActivityType.XKRQ;

  constructor() {
    super();
    this.onPushRoute(ERoute.NOTIFY_LOG, (_route, data: { xkrq?: unknown }) => this.notify(data));
    const { GET_WORLDBOSS_GETMYRANK, ...others } = XkrqProto;
    this.follow(
      others,
      { REVEIVE_TASK_REWARD: showReward, GET_XKRQ_FIGHTLOG: (reply) => this.noteLog(reply) },
      { GET_WORLDBOSS_INFO: dataOf },
    );
    // The push about a plunder is lost if the player is not connected.
    this.on(ActivityEvent.GET_ACTIVITY, () => {
      const { startTs = 0 } = this.curActivity() ?? {};
      if (stageAt(gd.sysTs - startTs) === ROB_STAGE && uiLink.check(LAYER)) this.getFightLog();
    });
    this.onSuccess(GET_WORLDBOSS_GETMYRANK, ({ body, data }) =>
      this.emit(ActivityEvent.GET_WORLDBOSS_GETMYRANK, { type: body.types?.[0], data: data.data?.[0]?.myRankData }),
    );
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      const type = XKRQ_RANKINGS.find((each) => body.types?.includes(each));
      if (!type) return;
      const { ranking = [], myRankData, myJmRankData } = data.data?.[0] ?? {};
      const own = isSectRanking(type) ? myJmRankData : myRankData;
      this.emit(ActivityEvent.GET_WORLDBOSS_RANK, { type, rankData: ranking, myRankData: own, isKeep: !!body.start });
    });
    this.on(ActivityEvent.CHANGE, (changes) => {
      const hasEnded =
        changes.some(({ type }) => type === this.type) && this.curActivity()?.status === EActivityStatus.END;
      if (hasEnded) this.setRedPointRecord(false);
    });
  }

  get isCrossServerOpen(): boolean {
    return isCrossServerNow(xkrqParams().crossServerDay);
  }

  /** An occurrence that has ended stays current until the next one is announced. */
  curActivity(): ActivityItem | null {
    const items = activityMgr.hasInit ? activityMgr.getByType(this.type) : [];
    const isCurrent = ({ status }: ActivityItem, index: number) =>
      status !== EActivityStatus.END || (items[index + 1]?.status ?? EActivityStatus.STAND) === EActivityStatus.STAND;
    return items.find(isCurrent) ?? null;
  }

  /** Whether a challenge reward of this kind can be claimed. */
  refreshTaskRewards(kind: EChallengeKind): boolean {
    const isShown = uiLink.check(LAYER) && isShowActiv(EBtnShow.LYXKRQCHALLENGE);
    return isShown && dueChallenges(kind, this.curActivity()?.info).length > 0;
  }

  private noteLog({ data: { selfLogs = [] } }: Success<typeof XkrqProto.GET_XKRQ_FIGHTLOG>): void {
    if (gui.checkLayer(UNSEEN_LOG)) return gd.user.set(LOG_READ_TS, gd.sysTs);
    const readTs = gd.user.get<number>(LOG_READ_TS, 0);
    if (selfLogs.some(({ id = 0, ts = 0 }) => PLUNDERS.includes(id) && ts > readTs)) this.setRedPointRecord(true);
  }

  setRedPointRecord(on: boolean): void {
    gd.user.set(UNSEEN_LOG, Number(on));
    redPointMgr.refresh(XkrqDot.RECORD);
  }

  setData(): boolean {
    return false;
  }

  clear(): void {
    this.setRedPointRecord(false);
  }

  /** Takes a push about a new log entry. */
  notify(data: { xkrq?: unknown }): void {
    if ('xkrq' in data) this.setRedPointRecord(true);
  }

  getBossInfo() {
    return gnet.query(XkrqProto.GET_WORLDBOSS_INFO, {});
  }
  getFightLog() {
    return gnet.query(XkrqProto.GET_XKRQ_FIGHTLOG, {});
  }
  getMyRankData(...types: ERankingType[]) {
    return gnet.query(XkrqProto.GET_WORLDBOSS_GETMYRANK, { types });
  }
  getRankData(type: ERankingType, start: number, stop: number) {
    return sjRankingMgr.getRankingData([type], start, stop, isSectRanking(type));
  }
  receiveTaskRewards(kind: EChallengeKind) {
    return gnet.request(XkrqProto.REVEIVE_TASK_REWARD, { type: kind });
  }
}

export const activityXKRQ = new ActivityXKRQ();

activityOperators.push(activityXKRQ);
operators.activityXKRQ = {
  get curActivity() {
    return activityXKRQ.curActivity() ?? undefined;
  },
};
activityCards[HUB_CARD] = {
  hasDot: () => redPointMgr.getIsShow(DOT),
  isCrossServer: () => activityXKRQ.isCrossServerOpen,
};

addRedPointRules({
  [XkrqDot.PERSON]: () => activityXKRQ.refreshTaskRewards(EChallengeKind.SINGLE),
  [XkrqDot.SERVER]: () => activityXKRQ.refreshTaskRewards(EChallengeKind.SERVER),
  [XkrqDot.RECORD]: () => gd.user.get<number>(UNSEEN_LOG, 0) === 1,
});
