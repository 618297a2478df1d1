/*
 * Runs a list of point tasks that can be completed several times within one turn. Points add up
 * over the whole turn and are not reset between rounds. Instead, the number of completed rounds
 * decides how many points count as used up and which tally holds the current claims. Claiming the
 * last open task of a round raises that number, which by itself presents a fresh list.
 */
import { NormalActivityProto } from '@/activities/activityProto';
import { pointTasksOf, roundLength } from '@/activities/draws/hall/hallRules';
import type { Turn } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { addTo, claimedIds, type Tally, totalOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes, type Prizes } from '../../social/prizes';
import { activity, notifyNormal, openTurnOf, turnOf } from '../activities';
import { turnTally } from '../turnTallies';
import { countTasksOf, pointsOfTasks, progressOf } from './pointTasks';
import { packsOfTurn } from './turnPacks';

const KEY = 'lunHuiDian';

/**
 * Keeps the number of rounds and the claims of each round under names of their own within the
 * turn.
 */
const turnsTally = (player: Player, what: string, turn: Turn): Tally =>
  turnTally(`${KEY}.${what}`, turn, EPointCycleType.MONTHLY, player.realm.now());

/** How often the player has completed the list of tasks in this turn. */
const completed = (player: Player, turn: Turn): number => totalOf(player, turnsTally(player, 'rounds', turn));
/**
 * The round number is part of the name: `tasks0` in the first round, `tasks1` in the second. A new
 * round therefore starts without claims, and nothing has to be cleared.
 */
const claims = (player: Player, turn: Turn): Tally => turnsTally(player, `tasks${completed(player, turn)}`, turn);
/** What the earlier rounds have used up of the turn's count. */
const usedUp = (player: Player, turn: Turn): number => completed(player, turn) * roundLength(turn.id);

/** The list of tasks. When all are claimed, it starts over. */
const gifts: Prizes = {
  layer: 'lyLunHuiDianMain',
  until: { activity: KEY },
  tally: (player) => claims(player, turnOf(player, KEY)!),
  // Progress is compared after subtracting the earlier rounds. If a round is 30 points long and
  // two are completed, a task that asks for 10 is earned at 70 points in the turn.
  all(player) {
    const turn = turnOf(player, KEY)!;
    return pointTasksOf(turn.id).map((task) => ({
      id: task.id,
      isEarned: progressOf(player, KEY, task) - usedUp(player, turn) >= task.para,
      goods: goodsOf(task.itemReward),
    }));
  },
  // Starts the next round once as many tasks are claimed as the list holds. If `sixRound` is 6,
  // the completed count stops at 5, so the sixth list stays claimed and doesn't start over. The
  // claims must be read before the count goes up, since their tally's name depends on it.
  taken(player) {
    const turn = turnOf(player, KEY)!;
    const isRoundOver =
      claimedIds(player, claims(player, turn)).length === pointTasksOf(turn.id).length &&
      completed(player, turn) + 1 < gxls.getter.getLunHuiDianParam().sixRound;
    if (isRoundOver) addTo(player, turnsTally(player, 'rounds', turn), 1);
  },
  unclaimed: 'mailed',
};

countTasksOf(KEY);

export default system({
  prizes: [gifts],
  events: { [KEY]: activity(KEY) },
  products: { [ERechargeType.LUN_HUI_DIAN]: packsOfTurn(KEY) },

  normalRecords: {
    [KEY]: (player) => {
      const turn = turnOf(player, KEY);
      if (!turn) return undefined;
      // The client counts rounds from 1, so the current round is one more than those completed.
      return {
        count: completed(player, turn) + 1,
        task: { receivedIds: claimedIds(player, claims(player, turn)) },
        point: pointsOfTasks(player, KEY, usedUp(player, turn)),
      };
    },
  },

  routes: {
    [NormalActivityProto.LUN_HUI_RECEIVE_TASK](player, { ids = [] }) {
      const turn = openTurnOf(player, KEY);
      if (!turn) return refuse(EStatusCode.NOT_OPEN);
      // Taken before the claim, because claiming can complete the round through `taken`. Comparing
      // the two counts tells the client whether a new list has begun. After the final round it
      // stays false.
      const before = completed(player, turn);
      const result = claimPrizes(player, gifts, ids);
      if (result instanceof Refusal) return result;
      notifyNormal(player, KEY);
      return { reward: result.reward.items, isRoundOver: completed(player, turn) > before };
    },
  },
});
