/*
 * Keeps the player's used challenges and results, answers what the screens, the red dots and the
 * world ask about them, and sends the event's requests. The state changes here through `setData`,
 * which `clear` uses too, so the red dot follows in both cases. Occurrences and their status are
 * not stored but read from `activityMgr` at each query. Importing the module has effects: its last
 * statements register the one instance with the operators, the hub card, the red dot rules and the
 * world hooks.
 */
import { EBtnShow, gnet, isShowActiv, showReward, sprintf_g } from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import type { ActivityItem } from '@/activities/activityItem';
import { activityMgr } from '@/activities/activityMgr';
import { activityOperators, IActivityOperator } from '@/activities/activityOperator';
import { ActivityProto, JzfyProto } from '@/activities/activityProto';
import { EActivityStatus, EActivityType } from '@/activities/activityTypes';
import { activityCards } from '@/activities/hub/activityCards';
import type { Success } from '@/core/events/reply';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { operators } from '@/shell/buttons/bossOperators';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { worldHooks } from '@/world/worldHooks';
import { isSameCell, placeOf } from '@/world/worldRules';
import type { BossRecord, Cell } from '@/world/worldTypes';
import { clockOf, isCrossServerNow } from '../kit/eventTimes';
import { bandsOfBoss, bossOf, type JzfyData, jzfyParams, type JzfyRecord, stagesOfBoss } from './jzfyRules';

/** The player's result on a boss in one occurrence, or with `nextTxt` a note that there is none yet. */
export interface ShouLingItem {
  /**
   * The start of the occurrence in a result; 0 in a note, like `reward` and `rank`.
   */
  time: number;
  reward: number;
  rank: number;
  nextTxt: string;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** `isKeep` marks a further page. */
    [ActivityEvent.GET_JZFY_GETRANKING]: Pick<Success<typeof JzfyProto.GET_JZFY_GETRANKING>, 'body' | 'data'> & {
      isKeep: boolean;
    };
  }
}

const DOT = 'lyDFMain_lyActivities_pfActivitiesDaily_jzfy_rewards';
const HUB_CARD = 2;

/** The sealed beasts: where they stand, and what the player has dealt to each. */
export class ActivityJZFY extends IActivityOperator {
  readonly type = EActivityType.JZFY;
  /** The challenges that the player has used. */
  count = 0;
  record: JzfyRecord[] = [];

  readonly getRewardItems = bandsOfBoss;
  readonly getStageRewardsXls = stagesOfBoss;

  constructor() {
    super();
    // A ranking reply is a further page when its request had a `start` above 0: 0 or none gives
    // `isKeep` false, 20 gives true.
    this.follow(
      JzfyProto,
      { GET_JZFY_RECEIVEREWARD: showReward },
      { GET_JZFY_GETRANKING: ({ body, data }) => ({ body, data, isKeep: !!body.start }) },
    );
  }

  /**
   * Accepts partial data: a missing field keeps its stored value, and a given `record` replaces
   * the whole list instead of being merged. The result tells whether anything was given, so `{
   * count: 0 }` returns true and `{}` returns false.
   */
  setData({ count, record }: JzfyData): boolean {
    this.count = count ?? this.count;
    this.record = record ?? this.record;
    // The dot depends on the scores and claimed ids in the records, so a new count alone needs no
    // refresh.
    if (record) redPointMgr.refresh(DOT);
    return count !== undefined || !!record;
  }

  clear(): void {
    this.setData({ count: 0, record: [] });
  }

  // --- Queries

  get isCrossServerOpen(): boolean {
    return isCrossServerNow(jzfyParams().crossServerDay);
  }

  getActiveBosses(): BossRecord[] {
    // Until `activityMgr` is initialised the list is empty and the manager is not asked.
    const running = activityMgr.hasInit ? activityMgr.getByType(this.type, EActivityStatus.ACTIVE) : [];
    return running.flatMap(({ info }) => info?.boss ?? []);
  }

  /** The occurrence that the screens show: the first that has not ended, or else the last. */
  checkShowAcitivity(): ActivityItem | undefined {
    const items = activityMgr.getByType(this.type);
    // This relies on the items being in order of time. With no occurrence at all the result is
    // undefined, so callers need a fallback.
    return items.find(({ status }) => status !== EActivityStatus.END) ?? items.at(-1);
  }

  getBossByNpcId(npcId: number, cell: Cell): BossRecord | undefined {
    return this.getActiveBosses().find(
      ({ bossId, pos }) => bossOf(bossId)?.npc === npcId && isSameCell(placeOf(pos), cell),
    );
  }

  /**
   * A beast has a separate record in each occurrence, so both ids must match. An undefined
   * `activityId` counts as left out and selects the shown occurrence, which `redPointState` relies
   * on when it passes its own optional id on.
   */
  getRecordData(bossId: number, activityId = this.checkShowAcitivity()?.id): JzfyRecord | undefined {
    return this.record.find((each) => each.bossId === bossId && each.activityId === activityId);
  }

  /**
   * Gives one entry per occurrence: a result if the rank falls in a reward band, a note if it
   * doesn't and the occurrence has not ended, and nothing if it has ended.
   */
  getShouLingItems(bossId: number): ShouLingItem[] {
    return activityMgr.getByType(this.type).flatMap(({ id, status, startTs }) => {
      const rank = this.getRecordData(bossId, id)?.rank ?? 0;
      // Both bounds belong to the band, so rank 3 falls in a band from 3 to 5. Rank 0, used when
      // there is no record or no final rank yet, falls in none as long as the bands start at 1.
      const band = bandsOfBoss(bossId).find(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax);
      if (band) return [{ time: startTs, reward: band.reward, rank, nextTxt: '' }];
      if (status === EActivityStatus.END) return [];
      return [{ time: 0, reward: 0, rank: 0, nextTxt: sprintf_g('LYJZFYMAIN_9', clockOf(startTs)) }];
    });
  }

  /** Whether a stage reward of the boss can be claimed. */
  redPointState(bossId: number, activityId?: number): boolean {
    const entry = this.getRecordData(bossId, activityId);
    if (!entry || !isShowActiv(EBtnShow.LYACTIVITYJZFYREWARDS)) return false;
    // Reaching the score exactly is enough: a score of 500 opens a stage with `para` 500, until
    // its id is in `receivedIds`. If that list is missing, nothing counts as claimed.
    return stagesOfBoss(bossId).some(({ id, para }) => para <= entry.score && !entry.receivedIds?.includes(id));
  }

  redStageReward(): boolean {
    return this.getActiveBosses().some(({ bossId }) => this.redPointState(bossId));
  }

  // --- Requests

  sendSouLingInfo() {
    return gnet.request(JzfyProto.GET_JZFY_INFO, {});
  }

  /**
   * Returns the pending request, whose `isOpen` keeps `BeastScreen` from asking again while a
   * reply is still due.
   */
  sendRankInfo(bossId: number, start = 0, stop = 0, isKf = false) {
    return gnet.query(JzfyProto.GET_JZFY_GETRANKING, { bossId, start, stop, isKf });
  }

  /**
   * The claim names the shown occurrence, the same one from which `getRecordData` takes the score
   * by default.
   */
  sendReceiveReward(bossId: number, id: number) {
    return gnet.request(JzfyProto.GET_JZFY_RECEIVEREWARD, {
      bossId,
      id,
      activityId: this.checkShowAcitivity()?.id,
    });
  }

  /**
   * Checks neither level, state nor remaining tries; `LyJZFYFight` does that before it calls this.
   */
  sendFight(bossId: number): void {
    fightMgr.fight(EFightType.JZFY, { monsterTeam: bossOf(bossId)?.monsterTeam, id: bossId });
  }

  /** Requests the final ranks that have not arrived yet. */
  getNoneRecord(): void {
    const ids = this.record
      .filter(({ activityId, rank }) => !rank && activityMgr.get(activityId)?.status === EActivityStatus.END)
      .map(({ activityId }) => activityId);
    // Records of several beasts can share an occurrence, so the ids are made unique: `[7, 7, 8]`
    // is sent as `[7, 8]`. Nothing is sent when no rank is outstanding.
    if (ids.length) gnet.query(ActivityProto.GET_ACTIVITY_INFO, { ids: [...new Set(ids)] });
  }
}

export const activityJZFY = new ActivityJZFY();

activityOperators.push(activityJZFY);
operators.activityJZFY = activityJZFY;
activityCards[HUB_CARD] = {
  hasDot: () => activityJZFY.redStageReward(),
  isCrossServer: () => activityJZFY.isCrossServerOpen,
};
addRedPointRules({ [DOT]: () => activityJZFY.redStageReward() });

worldHooks.bosses = {
  // With an id, the beasts of that occurrence are listed whatever its status; without one, only
  // those of running occurrences.
  list: (activityId) => (activityId ? (activityMgr.get(activityId)?.info?.boss ?? []) : activityJZFY.getActiveBosses()),
  getBossByNpcId: (npcId, cell) => activityJZFY.getBossByNpcId(npcId, cell),
  // The fight screen opens only if the check for the main screen passes.
  open: ({ bossId }) => uiLink.check('lyJZFYMain', true) && uiLink.open('lyJZFYFight', undefined, { id: bossId }),
  endTs: () => activityJZFY.checkShowAcitivity()?.endTs ?? 0,
};
