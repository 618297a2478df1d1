import { NormalActivityProto } from '@/activities/activityProto';
import { BOSS_CARD, ESyxsTaskType, EStickKind, sticks } from '@/activities/bossEvent/bossEventRules';
import { type Turn, type TurnPhase, turnsOf } from '@/activities/tables/activityTurns';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { daily, inRound } from '@/core/time/rounds';
import { battleOnTerms } from '../../battle/fight.system';
import { harmOf, standInsFrom } from '../../modes/bosses/bosses';
import { briefPowerOf } from '../../player/brief';
import { calendarEvent } from '../../server/calendar';
import { give, pay } from '../../server/goods';
import type { LivingGroup } from '../../server/life';
import { addCount, claimedIds, claimOnce, claimReply, type LastingTally, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { SharedRound } from '../../server/sharedRounds';
import { refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { claimedPrizes, claimPrizes, linkOfLayer, type Prizes, settlePrizes } from '../../social/prizes';
import { clearRanking, payByRank, setScore } from '../../social/rankings';
import { activity, notifyNormal, openTurnOf, turnOf } from '../activities';

interface Hunters extends LivingGroup {
  round: number;
}

declare module '../../server/system' {
  interface PlayerRecord {
    /** The player's damage in the latest turn in which they fought. */
    bossEvent: { round: number; fightTs: number; maxHarm: number; dailyMaxHarm: number };
  }
  interface SharedRecords {
    /** The stand-ins who fight the boss, by server. */
    bossHunters: Record<number, Hunters>;
  }
}

const KEY = 'syxs';
const BOARD = ERankingType.SYXS;
const { SYXS_CLAIM, SYXS_TASK } = EXlsName;

/** A test account has fought already. */
const RICH_DAMAGE = { maxHarm: 3_400_000, dailyMaxHarm: 3_400_000 };

const noDamage = { fightTs: 0, maxHarm: 0, dailyMaxHarm: 0 };
const damageOf = (player: Player, turn: Turn) => inRound(player.view.bossEvent, turn.round, noDamage);

/** The rewards for so much damage in one fight, of a day or of the turn. */
const tasksOf = (type: ESyxsTaskType, ends: Pick<Prizes, 'until' | 'tally'>): Prizes => ({
  layer: 'lyActivitySYXSEnter',
  ...ends,
  all(player) {
    const turn = turnOf(player, KEY);
    const { maxHarm, dailyMaxHarm } = turn?.isActive ? damageOf(player, turn) : noDamage;
    const harm = type === ESyxsTaskType.DAILY ? dailyMaxHarm : maxHarm;
    return rowsOf(SYXS_TASK)
      .filter((row) => row.type === type)
      .map(({ id, para, reward }) => ({ id, isEarned: harm >= para, goods: goodsOf(reward) }));
  },
  unclaimed: 'mailed',
});
const tasksOnce = tasksOf(ESyxsTaskType.FOREVER, {
  until: { activity: KEY },
  tally: (player) => ({ key: `${KEY}.tasks`, per: { round: turnOf(player, KEY)!.round } }),
});
const tasksToday = tasksOf(ESyxsTaskType.DAILY, {
  until: 'round',
  tally: () => ({ key: `${KEY}.tasks.day`, per: 'day' }),
});
/** The boss's terms and the card are for life. */
const termsMet: LastingTally = { key: `${KEY}.terms`, per: 'ever' };
const joined: LastingTally = { key: `${KEY}.joined`, per: 'ever' };
const drawn = ({ round }: Turn): Tally => ({ key: `${KEY}.sticks`, per: { round } });

/** Sends what a fight earns that ends after the event, when nothing can be claimed any more. */
function mailTasks(player: Player, harm: number, { maxHarm, dailyMaxHarm }: typeof noDamage): void {
  const goods = rowsOf(SYXS_TASK)
    .filter(({ type, para }) => harm >= para && para > (type === ESyxsTaskType.DAILY ? dailyMaxHarm : maxHarm))
    .flatMap(({ reward }) => goodsOf(reward));
  if (goods.length)
    sendMail(player, ELogId.MAIL_PRIZES, [linkOfLayer(tasksOnce.layer)], gxls.getter.addXlsGoods(goods));
}

// --- The ranking

const HUNTERS_FROM = 30;
/** How often an eager stand-in fights in a day. */
const FIGHTS_A_DAY = 4;

/** A stand-in's damage, as fights of their real teams show it. A stronger team also survives for longer. */
const harmOfHunter = (hunter: Player, progress: number, luck: number) =>
  Math.round(0.007 * briefPowerOf(hunter) ** 1.5 * (0.85 + 0.2 * progress + 0.3 * luck));

/** Stand-ins fight at any hour, so that places change between two visits. */
const hunters = new SharedRound<Hunters, TurnPhase>({
  savedAt: (sid) => ['bossHunters', sid],
  spanAt: turnsOf(KEY),
  begin: (_, { round }) => ({ round }),
  deeds: [
    (realm, { id: sid }, { ts, draw }) => {
      const { startTs, endTs } = hunters.spanOf({ realm, sid });
      const progress = (ts - startTs) / (endTs - startTs);
      for (const each of standInsFrom({ realm, sid }, HUNTERS_FROM)) {
        const eagerness = 0.3 + 0.1 * (each.standIn!.index % 8);
        if (draw() < (eagerness * FIGHTS_A_DAY) / 24)
          setScore(each, BOARD, (before) => Math.max(before, harmOfHunter(each, progress, draw())));
      }
    },
  ],
});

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

/** Pays for a day of battle, by the best damage of the turn. */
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
    if (!player.view.rich) return;
    const turn = openTurnOf(player, KEY);
    if (!turn) return;
    player.data.bossEvent = { round: turn.round, fightTs: player.realm.now(), ...RICH_DAMAGE };
    setScore(player, BOARD, RICH_DAMAGE.maxHarm);
  },
  prizes: [tasksOnce, tasksToday],
  events: {
    syxsDay: calendarEvent({
      spanAt: daily({ day: [0] }),
      end: {
        day(on) {
          settlePrizes(on, tasksToday);
          on.realm.playersOf(on.sid).forEach(payDay);
        },
      },
    }),
    [KEY]: activity(KEY, {
      begin: (on) => clearRanking(on, BOARD),
      end(on) {
        hunters.read(on);
        payByRank(on, BOARD, ELogId.MAIL_SYXS_RANK);
      },
    }),
  },

  battles: {
    // --- The fight
    [EFightType.SYXS]: battleOnTerms({
      meet(player) {
        const [turn, boss] = [openTurnOf(player, KEY), gxls.getter.getActivityParam().syxsBoss];
        if (!turn || !boss) return refuse(EStatusCode.NOT_OPEN);
        return { enemy: boss, terms: { round: turn.round, best: damageOf(player, turn) } };
      },
      settle(player, battle, { round, best }) {
        const turn = openTurnOf(player, KEY);
        const harm = harmOf(battle);
        // The event has ended during the fight, which is no record any more.
        if (turn?.round !== round) {
          mailTasks(player, harm, best);
          return { ext: JSON.stringify({ best: harm }) };
        }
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
    }),
  },

  rankings: {
    [BOARD]: {
      onRead(player) {
        if (turnOf(player, KEY)?.isActive) hunters.read(player);
      },
    },
  },

  normalRecords: {
    syxs: (player) => {
      const turn = turnOf(player, KEY);
      if (!turn) return undefined;
      return {
        ...noDamage,
        ...(turn.isActive && damageOf(player, turn)),
        endTs: turn.isActive ? turn.endTs : 0,
        receivedIds: turn.isActive ? [tasksOnce, tasksToday].flatMap((tasks) => claimedPrizes(player, tasks)) : [],
        claimReceivedIds: claimedIds(player, termsMet),
        isClaim: claimedIds(player, joined).length > 0,
      };
    },
    turntable: (player) => {
      const turn = turnOf(player, KEY);
      if (!turn) return undefined;
      const receivedIds = turn.isActive ? claimedIds(player, drawn(turn)) : [];
      return { endTs: turn.isActive ? turn.endTs : 0, num: receivedIds.length, receivedIds };
    },
  },

  products: {
    [ERechargeType.SYXS]: {
      offer: (player, { row }) => (openTurnOf(player, KEY) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
      roundOf: (player) => turnOf(player, KEY)?.round ?? 0,
    },
  },

  routes: {
    [NormalActivityProto.GET_SYXS_RECEIVETASK](player, { id = 0 }) {
      const turn = openTurnOf(player, KEY);
      if (!turn) return refuse(EStatusCode.NOT_OPEN);
      const row = gxls.getter.getByIdAndName(SYXS_TASK, id);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      return claimReply(claimPrizes(player, row.type === ESyxsTaskType.DAILY ? tasksToday : tasksOnce, [id]), () =>
        notifyNormal(player, KEY),
      );
    },

    [NormalActivityProto.GET_SYXS_CLAIMSHENMOTASK](player, { id = 0 }) {
      if (!openTurnOf(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      const claimed = claimOnce(player, termsMet, [id], () => {
        const row = gxls.getter.getByIdAndName(SYXS_CLAIM, id);
        return row && { isEarned: isReached(player, row.point, row.para), goods: goodsOf(row.reward) };
      });
      return claimReply(claimed, () => notifyNormal(player, KEY));
    },

    [NormalActivityProto.GET_SYXS_CLAIMSHENMO](player) {
      if (!openTurnOf(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      const done = claimedIds(player, termsMet);
      return claimReply(
        claimOnce(player, joined, [BOSS_CARD], () => ({
          isEarned: rowsOf(SYXS_CLAIM).every(({ id }) => done.includes(id)),
          goods: gxls.getter.getActivityParam().syxsClaim ?? [],
        })),
        () => notifyNormal(player, KEY),
      );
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
