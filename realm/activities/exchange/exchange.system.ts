/*
 * Runs an exchange market that changes its theme from turn to turn, each theme with its own shop,
 * tasks, ranking and counted point. Counted points feed both the tasks and the ranking of the
 * running theme. When a turn ends, its ranking is paid at once, but its tasks stay open for the
 * grace days, so two turns can be claimable side by side. A second calendar event, shifted by
 * those days, settles the tasks. Lookups of prizes, claims and counts therefore name their turn
 * and don't assume the current one.
 */
import { NormalActivityProto } from '@/activities/activityProto';
import { exchangeThemes, type Theme } from '@/activities/exchange/exchangeThemes';
import type { TaskLine } from '@/activities/normal/normalData';
import { scheduleOf, type Turn, turnAt, type TurnPhase, turnRowOf } from '@/activities/tables/activityTurns';
import type { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays } from '@/core/time/days';
import type { Schedule } from '@/core/time/rounds';
import { EPointCycleType } from '@/shell/points/pointKeys';
import type { TaskRow } from '@/social/tasks/taskRows';
import { pointOf, rewardOf, taskRowsOf } from '@/social/tasks/taskRules';
import { calendarEvent, type Occasion } from '../../server/calendar';
import { claimedIds, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes, openPrizes, type Prizes, settlePrizes } from '../../social/prizes';
import { clearRanking, payByRank, type Ranking, setScore } from '../../social/rankings';
import { taskKinds } from '../../social/tasks/tasks.system';
import { activity, notifyNormal, openTurnOf, previousTurnOf, runningIdOf, shopOfTurn, turnOf } from '../activities';
import { letRivalsGain } from '../rivals';
import { countInTurns, turnCounts } from '../turnCounts';
import { turnTally } from '../turnTallies';

const KEY = 'xshd';
/** Finished tasks can be claimed for so long after the market has moved on. */
const GRACE_DAYS = 2;
/** What an eager stand-in does in a day, by theme. */
const RIVAL_PACE: Record<number, number> = { 1: 6, 2: 5, 3: 7, 4: 13 };

/**
 * Object keys are strings, while turns carry numeric ids, so the ids are converted before being
 * used for lookups.
 */
const themes = Object.entries(exchangeThemes).map(([id, theme]): [id: number, theme: Theme] => [Number(id), theme!]);
const themeOf = ({ id }: Pick<Turn, 'id'>): Theme => exchangeThemes[id]!;
const tasksOf = (turn: Pick<Turn, 'id'>): TaskRow[] => taskRowsOf(themeOf(turn).task);
/**
 * A turn that ends at the start of day 8 keeps its tasks claimable until the start of day 10.
 */
const taskEndTs = ({ endTs }: Turn) => addDays(endTs, GRACE_DAYS);
const claims = (player: Player, turn: Turn): Tally =>
  turnTally(`${KEY}.tasks`, turn, EPointCycleType.MONTHLY, player.realm.now());

/** The turns whose tasks can be claimed: the running one, and for two days the one before. */
function openTurns(player: Player): Turn[] {
  const [current, previous] = [turnOf(player, KEY), previousTurnOf(player, KEY)];
  const now = player.realm.now();
  // The running turn comes first, so searches through this list prefer it. The earlier turn drops
  // out exactly at the end of its grace days.
  return [...(current?.isActive ? [current] : []), ...(previous && now < taskEndTs(previous) ? [previous] : [])];
}

/** The tasks of a theme. They are open until the grace days of its turn are over. */
const prizesOf = (id: number): Prizes => {
  // Finds the open turn that shows this theme, whether running or in its grace days. If there is
  // none, the theme offers no prizes.
  const turnIn = (player: Player) => openTurns(player).find((turn) => turn.id === id);
  return {
    layer: 'lyActivityXSDH',
    link: exchangeThemes[id]!.page,
    until: 'round',
    tally: (player) => claims(player, turnIn(player)!),
    all(player) {
      const turn = turnIn(player);
      if (!turn) return [];
      // The turn is passed explicitly. Otherwise tasks in their grace days would be measured by
      // the points of the turn that has followed.
      const counts = turnCounts(player, KEY, EPointCycleType.MONTHLY, turn);
      return tasksOf(turn).map((row) => ({
        id: row.id,
        isEarned: (counts[pointOf(row)] ?? 0) >= row.para,
        goods: rewardOf(row),
      }));
    },
    unclaimed: 'mailed',
  };
};
const prizes = new Map(themes.map(([id]) => [id, prizesOf(id)]));

/** The turns of the market, each as late as its tasks end. */
const taskSchedule: Schedule<TurnPhase> = (now, openTs) => {
  const row = turnRowOf(KEY)!;
  // Moving the first day by the grace days moves each span as a whole. A turn on days 1 to 7
  // becomes a span on days 3 to 9, whose end is the moment its tasks close.
  return scheduleOf({ ...row, firstDay: (row.firstDay ?? 1) + GRACE_DAYS })(now, openTs);
};

function payTasks(on: Occasion): void {
  const { realm, sid, span } = on;
  // Takes the shift back to find the turn meant. The span's start less two days is the turn's real
  // start. Looking up the shifted start itself would only work for turns longer than the grace
  // days.
  const { id } = turnAt(turnRowOf(KEY)!, addDays(span.startTs, -GRACE_DAYS), realm.openTs(sid));
  settlePrizes(on, prizes.get(id)!);
}

function lineOf(player: Player, turn: Turn | undefined, theme: { id: number }): TaskLine {
  // Starts each point of the theme at 0 and lets real counts replace it, so the client gets a
  // complete line even for a theme with no open turn.
  const zeros = Object.fromEntries(tasksOf(theme).map((task) => [pointOf(task), 0]));
  return {
    keyValue: { ...zeros, ...(turn && turnCounts(player, KEY, EPointCycleType.MONTHLY, turn)) },
    receivedIds: turn ? claimedIds(player, claims(player, turn)) : [],
  };
}

// Registers the points of each turn's tasks for counting when the module loads.
countInTurns(KEY, (turn) => tasksOf(turn).map(pointOf));

const rankingOf = (id: number, type: ERankingType): Ranking => ({
  onRead(player) {
    // Rivals move on only while this theme is running. Reading the ranking of a finished theme
    // leaves its scores alone.
    if (runningIdOf(player, KEY) === id) letRivalsGain(player, KEY, turnOf(player, KEY)!, type, RIVAL_PACE[id]!);
  },
});

for (const [, { task }] of themes) {
  // They are claimed on the exchange's own route.
  taskKinds[task] = { isEarned: () => false };
}

export default system({
  shopRules: Object.fromEntries(themes.map(([id, { shopId }]) => [shopId, shopOfTurn(KEY, id)])),

  // Only the point of the running theme scores, and its value is added to the earlier score. In
  // the grace days tasks can still be claimed, but the old ranking gets nothing more.
  onCount(player, point, value) {
    const turn = openTurnOf(player, KEY);
    const theme = turn && themeOf(turn);
    if (theme?.point === point) setScore(player, theme.rankingType, (before) => before + value);
  },

  rankings: Object.fromEntries(themes.map(([id, { rankingType }]) => [rankingType, rankingOf(id, rankingType)])),
  prizes: [...prizes.values()],
  events: {
    xshdTasks: calendarEvent({ spanAt: taskSchedule, end: { active: payTasks } }),
    [KEY]: activity(KEY, {
      rotateInfo(player, turn) {
        const describe = (each: Turn | undefined) =>
          each
            ? { id: each.id, endTs: each.endTs, shopEndTs: each.endTs, taskEndTs: taskEndTs(each) }
            : { id: 0, endTs: 0, shopEndTs: 0, taskEndTs: 0 };
        // An announced turn that hasn't started yet is described with zeros, like a missing one.
        const hasBegun = turn.startTs <= player.realm.now();
        return { xshd: { cur: describe(hasBegun ? turn : undefined), pre: describe(previousTurnOf(player, KEY)) } };
      },
      // Cleared at the start and not at the end, so that a finished ranking can still be read
      // until its theme returns.
      begin: (on, turn) => clearRanking(on, themeOf(turn).rankingType),
      end(on, turn) {
        const { rankingType, mail } = themeOf(turn);
        // The rivals must catch up before payment, because their final scores help decide the
        // ranks that are paid.
        letRivalsGain(on, KEY, turn, rankingType, RIVAL_PACE[turn.id]!);
        payByRank(on, rankingType, mail);
      },
    }),
  },

  normalRecords: {
    [KEY]: (player) => {
      const turns = openTurns(player);
      const turnOfTheme = (id: number) => turns.find((turn) => turn.id === id);
      // Sends a line for each theme, including closed ones, since the client reads them by name.
      return Object.fromEntries(themes.map(([id, { line }]) => [line, lineOf(player, turnOfTheme(id), { id })]));
    },
  },

  routes: {
    [NormalActivityProto.GET_EXCHANGE_REWARD](player, { id = 0, type = 0 }) {
      // An id takes precedence over a type. The type only serves to find a turn with such a task.
      const turn = openTurns(player).find((each) =>
        tasksOf(each).some((row) => (id ? row.id === id : row.type === type)),
      );
      if (!turn) return refuse(id || type ? EStatusCode.NOT_OPEN : EStatusCode.INVALID_PARAM);
      const tasks = prizes.get(turn.id)!;
      // A single id claims that task alone. Without one, everything `openPrizes` lists for the
      // turn is claimed, not just tasks of the given type.
      const ids = id ? [id] : openPrizes(player, tasks).map((each) => each.id);
      if (!ids.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      const result = claimPrizes(player, tasks, ids);
      if (result instanceof Refusal) return result;
      notifyNormal(player, KEY);
      return { ids, reward: result.reward.items };
    },
  },
});
