import { NormalActivityProto } from '@/activities/activityProto';
import { BOSS_CARD, ESyxsTaskType, EStickKind, sticks } from '@/activities/bossEvent/bossEventRules';
import type { Turn } from '@/activities/tables/activityTurns';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { inRound } from '@/core/time/rounds';
import { battleKinds } from '../../battle/fight.system';
import { harmOf, standInHarm, standInsFrom } from '../../modes/bosses/bosses';
import { seatMainTeam } from '../../modes/trials/runs';
import { isScreenOpen } from '../../modes/trials/trials';
import { sell } from '../../recharge/products';
import { give, pay } from '../../server/goods';
import { hourOf, type LivingGroup, liveOn } from '../../server/life';
import { addCount, claimedIds, claimOnce, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { clearRanking, type OnServer, payByRank, rankings, setScore } from '../../social/rankings';
import { activity, normalRecords, notifyNormal, openTurnOf, turnOf } from '../activities';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The player's damage in the latest turn in which they fought. */
    bossEvent: { round: number; fightTs: number; maxHarm: number; dailyMaxHarm: number };
  }
  interface SharedRecords {
    /** The stand-ins who fight the boss, by server. */
    bossHunters: Record<number, LivingGroup & { round: number }>;
  }
}

const KEY = 'syxs';
const BOARD = ERankingType.SYXS;
const { SYXS_CLAIM, SYXS_TASK } = EXlsName;

const noDamage = { fightTs: 0, maxHarm: 0, dailyMaxHarm: 0 };
const damageOf = (player: Player, turn: Turn) => inRound(player.view.bossEvent, turn.round, noDamage);

const tasksOnce = ({ round }: Turn): Tally => ({ key: `${KEY}.tasks`, per: { round } });
const tasksToday: Tally = { key: `${KEY}.tasks.day`, per: 'day' };
/** The boss's terms and the card are for life. */
const termsMet: Tally = { key: `${KEY}.terms`, per: 'ever' };
const joined: Tally = { key: `${KEY}.joined`, per: 'ever' };
const drawn = ({ round }: Turn): Tally => ({ key: `${KEY}.sticks`, per: { round } });

normalRecords.syxs = (player) => {
  const turn = turnOf(player, KEY);
  if (!turn) return undefined;
  return {
    ...noDamage,
    ...(turn.isActive && damageOf(player, turn)),
    endTs: turn.isActive ? turn.endTs : 0,
    receivedIds: turn.isActive ? [...claimedIds(player, tasksOnce(turn)), ...claimedIds(player, tasksToday)] : [],
    claimReceivedIds: claimedIds(player, termsMet),
    isClaim: claimedIds(player, joined).length > 0,
  };
};
normalRecords.turntable = (player) => {
  const turn = turnOf(player, KEY);
  if (!turn) return undefined;
  const receivedIds = turn.isActive ? claimedIds(player, drawn(turn)) : [];
  return { endTs: turn.isActive ? turn.endTs : 0, num: receivedIds.length, receivedIds };
};

// --- The fight

battleKinds[EFightType.SYXS] = {
  meet(player) {
    const boss = gxls.getter.getActivityParam().syxsBoss;
    return openTurnOf(player, KEY) && boss ? { enemy: boss } : refuse(EStatusCode.NOT_OPEN);
  },
  settle(player, battle) {
    const turn = openTurnOf(player, KEY);
    // The event has ended during the fight.
    if (!turn) return;
    const harm = harmOf(battle);
    const before = damageOf(player, turn);
    player.data.bossEvent = {
      round: turn.round,
      fightTs: player.realm.now(),
      maxHarm: Math.max(before.maxHarm, harm),
      dailyMaxHarm: Math.max(before.dailyMaxHarm, harm),
    };
    if (harm > before.maxHarm) setScore(player, BOARD, harm);
    notifyNormal(player, KEY);
    return { ext: JSON.stringify({ best: before.maxHarm }) };
  },
};

// --- The ranking

const HUNTERS_FROM = 40;
/** How often an eager stand-in fights in a day. */
const FIGHTS_A_DAY = 4;

/** Stand-ins fight at any hour, and grow a little from day to day. */
function letHuntersFight(on: OnServer, turn: Turn, until = on.realm.now()): void {
  const { realm, sid } = on;
  const all = realm.record('bossHunters');
  if (all[sid]?.round !== turn.round)
    all[sid] = { id: sid * 1000 + turn.round, round: turn.round, livedHour: hourOf(turn.startTs) - 1 };
  const fightNow = (ts: number, draw: () => number) => {
    const days = (ts - turn.startTs) / (turn.endTs - turn.startTs);
    for (const each of standInsFrom(on, HUNTERS_FROM)) {
      const eagerness = 0.3 + (0.7 * ((each.standIn!.index * 7) % 10)) / 10;
      if (draw() > (eagerness * FIGHTS_A_DAY) / 24) continue;
      const harm = Math.round(standInHarm(each, turn.round) * (0.6 + 0.5 * days + 0.3 * draw()));
      setScore(each, BOARD, (before) => Math.max(before, harm));
    }
  };
  liveOn(realm, all[sid], [(_, __, { ts, draw }) => fightNow(ts, draw)], Math.min(until, turn.endTs - 1));
}

rankings[BOARD] = {
  onRead(player) {
    const turn = turnOf(player, KEY);
    if (turn?.isActive) letHuntersFight(player, turn);
  },
};

// --- The sticks

/** Draws by weight among those that are left. The upper sticks come in time for the guarantee. */
function drawStick(taken: readonly number[]): number {
  const left = sticks().flatMap(([, , weight, kind], id) => (taken.includes(id) ? [] : [{ id, weight, kind }]));
  const upper = left.filter(({ kind }) => kind === EStickKind.UPPER);
  const drawsLeft = (gxls.getter.getActivityParam().syxsGuarantee ?? 0) - taken.length;
  const isDue = upper.length > 0 && drawsLeft <= upper.length;
  return getRandomWeight(isDue ? upper : left, 1)[0]!.id;
}

// --- The packs

sell({
  type: ERechargeType.SYXS,
  offer: (player, { row }) => (openTurnOf(player, KEY) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
  roundOf: (player) => turnOf(player, KEY)?.round ?? 0,
});

/** Pays for the last day of battle, by the best damage of the turn. */
function payDay(player: Player): void {
  const { dailyMaxHarm, maxHarm } = player.view.bossEvent;
  if (!dailyMaxHarm) return;
  const { lv, reward } = gxls.getter.getSyxsLvDataByHarm(maxHarm);
  if (lv)
    sendMail(
      player,
      ELogId.MAIL_SYXS_DAILY,
      [lv],
      reward.map(({ id, num }) => [id, num]),
    );
  player.data.bossEvent.dailyMaxHarm = 0;
}

export default system({
  start: () => ({ bossEvent: { round: 0, ...noDamage } }),
  records: () => ({ bossHunters: {} }),
  created(player) {
    if (!player.standIn && isScreenOpen(player, 'lyActivitySYXSEnter')) seatMainTeam(player, EFormationType.SYXS);
  },
  newDay: payDay,
  events: {
    [KEY]: activity(KEY, {
      begin: (on) => clearRanking(on, BOARD),
      end(on, turn) {
        letHuntersFight(on, turn, turn.endTs - 1);
        payByRank(on, BOARD, ELogId.MAIL_SYXS_RANK);
      },
    }),
  },

  routes: {
    [NormalActivityProto.GET_SYXS_RECEIVETASK](player, { id = 0 }) {
      const turn = openTurnOf(player, KEY);
      if (!turn) return refuse(EStatusCode.NOT_OPEN);
      const row = gxls.getter.getByIdAndName(SYXS_TASK, id);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      const { maxHarm, dailyMaxHarm } = damageOf(player, turn);
      const isDaily = row.type === ESyxsTaskType.DAILY;
      const isEarned = (isDaily ? dailyMaxHarm : maxHarm) >= row.para;
      const claimed = claimOnce(player, isDaily ? tasksToday : tasksOnce(turn), [id], () => ({
        isEarned,
        goods: goodsOf(row.reward),
      }));
      if (claimed instanceof Refusal) return claimed;
      notifyNormal(player, KEY);
      return { reward: claimed.reward.items };
    },

    [NormalActivityProto.GET_SYXS_CLAIMSHENMOTASK](player, { id = 0 }) {
      if (!openTurnOf(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      const claimed = claimOnce(player, termsMet, [id], () => {
        const row = gxls.getter.getByIdAndName(SYXS_CLAIM, id);
        return row && { isEarned: isReached(player, row.point, row.para), goods: goodsOf(row.reward) };
      });
      if (claimed instanceof Refusal) return claimed;
      notifyNormal(player, KEY);
      return { reward: claimed.reward.items };
    },

    [NormalActivityProto.GET_SYXS_CLAIMSHENMO](player) {
      if (!openTurnOf(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      const done = claimedIds(player, termsMet);
      const claimed = claimOnce(player, joined, [BOSS_CARD], () => ({
        isEarned: rowsOf(SYXS_CLAIM).every(({ id }) => done.includes(id)),
        goods: gxls.getter.getActivityParam().syxsClaim ?? [],
      }));
      if (claimed instanceof Refusal) return claimed;
      notifyNormal(player, KEY);
      return { reward: claimed.reward.items };
    },

    [NormalActivityProto.GET_SYXS_TURNTABLE](player) {
      const turn = openTurnOf(player, KEY);
      if (!turn) return refuse(EStatusCode.NOT_OPEN);
      const taken = claimedIds(player, drawn(turn));
      if (taken.length >= sticks().length) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(
        player,
        gxls.getter.getTurntableSpend(taken.length).map(({ id, num }) => [id, num]),
      );
      if (refusal) return refusal;
      const idx = drawStick(taken);
      const [item, num] = sticks()[idx]!;
      addCount(player, drawn(turn), idx, 1);
      const reward = give(player, [[item, num]]).items;
      notifyNormal(player, 'turntable');
      return { idx, reward };
    },
  },
});
