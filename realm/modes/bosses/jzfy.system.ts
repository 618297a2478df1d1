import { ActivityProto } from '@/activities/activityProto';
import { type ActivityRecord, EActivityType } from '@/activities/activityTypes';
import type { Turn } from '@/activities/tables/activityTurns';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { isCrossServerAt } from '@/modes/bosses/bossRules';
import {
  allBosses,
  bandsOfBoss,
  bossOf,
  type JzfyData,
  jzfyParams,
  type JzfyRecord,
  stagesOfBoss,
} from '@/modes/bosses/jzfy/jzfyRules';
import { activity, itemIdOf, notifyActivity, turnOf } from '../../activities/activities';
import { addCount, claimedIds, claimReply, countsOf } from '../../server/limits';
import { groupOf } from '../../server/gameServers';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { claimPrizes, type Prizes } from '../../social/prizes';
import { clearRanking, pageOf, payByRank, placeOf, setScore, standingsOf } from '../../social/rankings';
import { reachOf } from '../../world/areas';
import { goodsOf, isScreenOpen } from '../trials/trials';
import { harmOf, rangesOf, rankedTurnOf, standInHarm, standInsFrom } from './bosses';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The last turns in which the player fought a beast, the oldest first. */
    jzfyPast: { item: ActivityRecord; record: JzfyRecord[] }[];
  }
}

const KEY = 'jzfy';
const PAST_TURNS = 3;

const local = (bossId: number) => ({ type: ERankingType.JZFY, part: bossId });
const across = (bossId: number) => ({ type: ERankingType.JZFY_KF, part: bossId });

/** The player's damage in a turn, by boss. A boss without an entry has not been fought. */
const scores = ({ round }: Turn) => ({ key: 'jzfy.scores', per: { round } });
const claims = ({ round }: Turn) => ({ key: 'jzfy.claims', per: { round } });

function rank(player: Player, turn: Turn, bossId: number, harm: number): void {
  setScore(player, local(bossId), harm);
  if (isCrossServerAt(turn.startTs, player.realm.openTs(player.sid), jzfyParams().crossServerDay))
    setScore(player, across(bossId), harm);
}

const earnedStages = (bossId: number, score: number) => stagesOfBoss(bossId).filter(({ para }) => score >= para);

const goals: Prizes = {
  layer: 'lyJZFYMain',
  until: { activity: KEY },
  tally: (player) => claims(turnOf(player, KEY)!),
  all(player) {
    const harms = countsOf(player, scores(turnOf(player, KEY)!));
    return allBosses().flatMap(({ id: boss }) =>
      stagesOfBoss(boss).map(({ id, para, reward }) => ({
        id,
        isEarned: (harms[boss] ?? 0) >= para,
        goods: goodsOf(reward),
      })),
    );
  },
  unclaimed: 'mailed',
};

/** The player's results in a turn. When it ends, the goals that are still open are paid by mail. */
function resultsOf(player: Player, turn: Turn): JzfyRecord[] {
  return Object.entries(countsOf(player, scores(turn))).map(([id, score]) => {
    const bossId = Number(id);
    return {
      activityId: itemIdOf(EActivityType.JZFY, turn),
      bossId,
      score,
      rank: turn.isActive ? 0 : placeOf(player, local(bossId)).rank,
      receivedIds: turn.isActive
        ? claimedIds(player, claims(turn))
        : earnedStages(bossId, score).map((stage) => stage.id),
    };
  });
}

/** The player's earlier turns, without the one that is still listed by itself. */
const pastTurns = ({ view }: Player, turn: Turn) =>
  view.jzfyPast.filter(({ item }) => item.id !== itemIdOf(EActivityType.JZFY, turn));

function dataOf(player: Player, turn: Turn): JzfyData {
  const results = resultsOf(player, turn);
  return { count: results.length, record: [...pastTurns(player, turn).flatMap(({ record }) => record), ...results] };
}

/** Keeps the results for the list of past turns. */
function keepResults(player: Player, turn: Turn): void {
  const record = resultsOf(player, { ...turn, isActive: false });
  if (!record.length) return;
  const { previewTs, startTs, endTs } = turn;
  const item = { id: itemIdOf(EActivityType.JZFY, turn), type: EActivityType.JZFY, previewTs, startTs, endTs };
  player.data.jzfyPast = [...player.view.jzfyPast, { item, record }].slice(-PAST_TURNS);
}

/** The stand-ins fight when a player comes by. */
function seatStandIns({ realm, sid: ownSid }: Player, turn: Turn): void {
  for (const on of groupOf(ownSid).map((sid) => ({ realm, sid })))
    for (const { id, unlock } of allBosses())
      if (!standingsOf(on, local(id)).length)
        for (const each of standInsFrom(on, unlock)) rank(each, turn, id, standInHarm(each, turn.round + id));
}

const jzfy = activity(KEY, {
  crossServer: true,
  detail: () => ({ boss: allBosses().map(({ id, position }) => ({ bossId: id, pos: position })) }),
  typeData: dataOf,
  past: (player, turn) => pastTurns(player, turn).map(({ item }) => item),
  begin(on) {
    for (const { id } of allBosses()) {
      clearRanking(on, across(id));
      for (const sid of on.sids) clearRanking({ ...on, sid }, local(id));
    }
  },
  end(on, turn) {
    for (const sid of on.sids) for (const player of on.realm.playersOf(sid)) keepResults(player, turn);
    for (const { id } of allBosses()) {
      const bands = bandsOfBoss(id);
      for (const sid of on.sids) payByRank({ ...on, sid }, local(id), ELogId.MAIL_JZFY, rangesOf(bands));
      payByRank(
        on,
        across(id),
        ELogId.MAIL_JZFY_KF,
        rangesOf(bands.map((band) => ({ ...band, reward: band.crossServerReward }))),
      );
    }
  },
});

export default system({
  start: () => ({ jzfyPast: [] }),
  prizes: [goals],
  events: { jzfy },
  hourlyVisit(player) {
    const turn = rankedTurnOf(player, KEY);
    if (turn && isScreenOpen(player, 'lyJZFYMain')) seatStandIns(player, turn);
  },

  battles: {
    [EFightType.JZFY]: {
      isOneStep: true,
      meet(player, { id }) {
        const [turn, boss] = [turnOf(player, KEY), bossOf(id)];
        if (!boss) return refuse(EStatusCode.INVALID_PARAM);
        if (!turn?.isActive || !isScreenOpen(player, 'lyJZFYMain')) return refuse(EStatusCode.NOT_OPEN);
        if (player.view.userInfo.lv < boss.unlock || reachOf(player).worldIdMax < boss.mapId)
          return refuse(EStatusCode.CONDITION_NOT_MET);
        const fought = countsOf(player, scores(turn));
        if (boss.id in fought || Object.keys(fought).length >= (jzfyParams().bossLimit ?? 0))
          return refuse(EStatusCode.NO_TIMES_LEFT);
        return { enemy: boss.monsterTeam };
      },
      settle(player, battle) {
        const [turn, boss, harm] = [turnOf(player, KEY)!, bossOf(battle.request.id)!, harmOf(battle)];
        addCount(player, scores(turn), boss.id, harm);
        rank(player, turn, boss.id, harm);
        notifyActivity(player, KEY);
        return { reward: goodsOf(boss.reward), ext: JSON.stringify({ harm }) };
      },
    },
  },

  rankings: {
    [ERankingType.JZFY]: {},
    [ERankingType.JZFY_KF]: { crossServer: true },
  },

  routes: {
    [ActivityProto.GET_JZFY_INFO]: (player) => notifyActivity(player, KEY),

    [ActivityProto.GET_JZFY_GETRANKING](player, { bossId = 0, start = 0, stop = 0, isKf }) {
      const isRange = Number.isSafeInteger(start) && Number.isSafeInteger(stop) && start >= 0 && stop >= start;
      if (!bossOf(bossId) || !isRange) return refuse(EStatusCode.INVALID_PARAM);
      return { data: pageOf(player, isKf ? across(bossId) : local(bossId), start, stop) };
    },

    [ActivityProto.GET_JZFY_RECEIVEREWARD](player, { bossId = 0, id = 0, activityId }) {
      const turn = turnOf(player, KEY);
      if (!turn?.isActive || activityId !== itemIdOf(EActivityType.JZFY, turn)) return refuse(EStatusCode.NOT_OPEN);
      if (!stagesOfBoss(bossId).some((stage) => stage.id === id)) return refuse(EStatusCode.INVALID_PARAM);
      return claimReply(claimPrizes(player, goals, [id]), () => notifyActivity(player, KEY));
    },
  },
});
