/*
 * Runs a draw lottery whose prizes, guarantee and counts belong to one turn of the activity. A
 * draw request is paid first, then each single draw picks a prize and updates the turn's tallies
 * at once, so the next draw in the same request sees the new state. The number of draws also earns
 * stage boxes, while tasks are earned by points counted elsewhere. Both are claimed through the
 * shared prize functions, and successful draws and claims notify the client of the new record.
 */
import { NormalActivityProto } from '@/activities/activityProto';
import {
  type Fortune,
  type Luck,
  lotteryOf,
  luckKey,
  openPrizes,
  stagesOf,
} from '@/activities/draws/fortune/fortuneRules';
import { pointTasksOf } from '@/activities/draws/hall/hallRules';
import type { Turn } from '@/activities/tables/activityTurns';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EDrawSpendType } from '@/core/constants/goods';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { give, pay } from '../../server/goods';
import { addCount, claimReply, countsOf, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { claimedPrizes, claimPrizes, type Prizes } from '../../social/prizes';
import { activity, isOpenTo, notifyNormal, openTurnOf, turnOf } from '../activities';
import { countTasksOf, pointsOfTasks, progressOf } from './pointTasks';
import { packsOfTurn } from './turnPacks';
import { turnTally } from '../turnTallies';

const KEY = 'yunShi';
/** The single counts of a turn. */
const [DRAWS, MISSES] = [0, 1];

/**
 * The turn is part of what the tally is made from, and the four names keep draw counts, rare prize
 * counts and the two kinds of claims apart.
 */
const tally = (player: Player, what: 'draws' | 'luck' | 'stages' | 'tasks', turn: Turn): Tally =>
  turnTally(`${KEY}.${what}`, turn, EPointCycleType.MONTHLY, player.realm.now());

/**
 * Rare prizes are counted by their position in the lottery's limit list and only here translated
 * to keys. Reordering that list during a turn would assign existing counts to other prizes.
 * Without a lottery the result is empty.
 */
const luckOf = (player: Player, turn: Turn): Luck => {
  const counts = countsOf(player, tally(player, 'luck', turn));
  return Object.fromEntries(
    (lotteryOf(turn.id)?.limit ?? []).map((prize, index) => [luckKey(prize), counts[index] ?? 0]),
  );
};

const drawsOf = (player: Player, turn: Turn): number => countsOf(player, tally(player, 'draws', turn))[DRAWS] ?? 0;

/** The boxes for so many draws. */
const stages: Prizes = {
  layer: 'lyYunShiMain',
  until: { activity: KEY },
  // The assertion needs a turn to exist. The claim routes make sure of that by checking that the
  // activity is open.
  tally: (player) => tally(player, 'stages', turnOf(player, KEY)!),
  all(player) {
    const turn = turnOf(player, KEY)!;
    const draws = drawsOf(player, turn);
    // A stage's id is its position in the list, starting at 0, and is what the client sends as
    // `idx`. A stage that needs 30 draws is earned at the 30th.
    return stagesOf(turn.id).map(([reward, num], id) => ({ id, isEarned: draws >= num, goods: goodsOf(reward) }));
  },
  unclaimed: 'mailed',
};

const tasks: Prizes = {
  layer: 'lyYunShiMain',
  until: { activity: KEY },
  // Claims are kept apart from those of the boxes, since task ids come from the task rows and
  // could equal a box's position.
  tally: (player) => tally(player, 'tasks', turnOf(player, KEY)!),
  all: (player) =>
    pointTasksOf(turnOf(player, KEY)!.id).map((task) => ({
      id: task.id,
      isEarned: progressOf(player, KEY, task) >= task.para,
      goods: goodsOf(task.itemReward),
    })),
  unclaimed: 'mailed',
};

// Runs once when the module loads, so that the points behind the tasks are counted per turn.
countTasksOf(KEY);

/** Draws once. The first rare prize comes at the latest when the guarantee is due, until its limit is reached. */
function drawOnce(player: Player, turn: Turn, lottery: Fortune): Goods {
  // Read anew for each draw, because an earlier draw of the same ten may have raised the count of
  // a rare prize and so changed what is open.
  const luck = luckOf(player, turn);
  const open = openPrizes(lottery, luck);
  const draws = tally(player, 'draws', turn);
  const misses = countsOf(player, draws)[MISSES] ?? 0;
  const [top] = lottery.limit;
  // The draw under way counts too. If `guarantees` is 50, a player with 49 misses gets the first
  // rare prize now. If that prize is no longer open, `find` yields nothing and the weighted draw
  // below decides.
  const guaranteed =
    misses + 1 >= lottery.guarantees ? open.find((prize) => luckKey(prize) === luckKey(top!)) : undefined;
  // The third number of an entry is its weight. An entry without one weighs 0.
  const prize = guaranteed ?? getRandomWeight(open.map((entry) => ({ entry, weight: entry[2] ?? 0 })))[0]!.entry;
  // Gives the position in the limit list, which is also the index of the prize's count, or -1 for
  // a prize without a limit.
  const rare = lottery.limit.findIndex((each) => luckKey(each) === luckKey(prize));
  if (rare >= 0) addCount(player, tally(player, 'luck', turn), rare, 1);
  addCount(player, draws, DRAWS, 1);
  // Only the first rare prize ends the run of misses: adding -49 to 49 brings it back to 0. Any
  // other prize, even another rare one, adds a miss.
  addCount(player, draws, MISSES, rare === 0 ? -misses : 1);
  return [prize[0], prize[1]];
}

export default system({
  prizes: [stages, tasks],
  events: { [KEY]: activity(KEY) },
  products: { [ERechargeType.YUN_SHI]: packsOfTurn(KEY) },

  normalRecords: {
    [KEY]: (player) => {
      const turn = turnOf(player, KEY);
      if (!turn) return undefined;
      // `leftCount` carries the misses since the first rare prize, not the draws that remain. The
      // client has to subtract it from the guarantee itself.
      const { [DRAWS]: totalCount = 0, [MISSES]: leftCount = 0 } = countsOf(player, tally(player, 'draws', turn));
      return {
        totalCount,
        leftCount,
        luckIds: luckOf(player, turn),
        stage: { receivedIds: claimedPrizes(player, stages) },
        task: { receivedIds: claimedPrizes(player, tasks) },
        point: pointsOfTasks(player, KEY),
      };
    },
  },

  routes: {
    [NormalActivityProto.YUN_SHI_EXTRACT](player, { count = 0, spendType = 0 }) {
      const turn = openTurnOf(player, KEY);
      const lottery = turn && lotteryOf(turn.id);
      if (!lottery) return refuse(EStatusCode.NOT_OPEN);
      if ((count !== 1 && count !== 10) || spendType !== EDrawSpendType.ITEM) return refuse(EStatusCode.INVALID_PARAM);
      // Only the first entry of the price is charged. Payment precedes the draws, so a refusal
      // leaves the counts and the luck as they were.
      const refusal = pay(player, (count === 1 ? lottery.singleItem : lottery.multiItem).slice(0, 1));
      if (refusal) return refusal;
      // The draws run one after another and each writes its counts. The goods are handed over
      // together afterwards.
      const drawn = Array.from({ length: count }, () => drawOnce(player, turn, lottery));
      give(player, drawn);
      notifyNormal(player, KEY);
      return { reward: drawn.map(([id, num]) => ({ id, num })) };
    },

    // Without an `idx` the default -1 is claimed, which is no stage's id.
    [NormalActivityProto.YUN_SHI_RECEIVEREWARD](player, { idx = -1 }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      return claimReply(claimPrizes(player, stages, [idx]), () => notifyNormal(player, KEY));
    },

    [NormalActivityProto.YUN_SHI_RECEIVE_TASK](player, { ids = [] }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      return claimReply(claimPrizes(player, tasks, ids), () => notifyNormal(player, KEY));
    },
  },
});
