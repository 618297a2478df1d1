import { assign } from '@/core/data/objects';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import type { Goods } from '@/config/tables';
import { goodsOf } from '@/config/lookups/tableRows';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomItems, getRandomWeight } from '@/core/math/random';
import {
  boardPool,
  floorRow,
  getOpenGridConsumeItem,
  gridsOf,
  inwardOf,
  isComplete,
  lastFloor,
  type Lattice,
  resetCost,
  revealOrder,
  ringsOf,
} from '@/modes/miniGames/dice/latticeRules';
import { XJRHDProto } from '@/modes/miniGames/dice/matProto';
import { turnOf } from '../../../activities/activities';
import { addDraws } from '../../../activities/template/lottery';
import {
  notifyTemplate,
  openPart,
  partsIn,
  templateActivity,
  templateKinds,
} from '../../../activities/template/template';
import { amountOf, give, pay } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { Refusal, refuse, system } from '../../../server/system';

declare module '../../../server/system' {
  interface PlayerRecord {
    /** The board of the latest turn. */
    dice: Required<Lattice> & { round: number };
  }
}

const KEY = 'mat';
const { XJRHD } = ETemplateActivityId;
/** One grid in so many is special. */
const RARITY = 8;

const fresh = (): Required<Lattice> => ({ layer: 1, receivedIds: [], specialIds: specialsOf(1), resetCount: 0 });

/** Special grids lie in all rings but the innermost, from which no way leads inwards. */
function specialsOf(floor: number): number[] {
  const { num = 0 } = floorRow(floor) ?? {};
  const grids = gridsOf(num);
  const { first = 1 } = ringsOf(grids).at(-1) ?? {};
  const outer = grids.filter(({ index }) => index < first).map(({ index }) => index);
  return outer.length ? getRandomItems(outer, Math.ceil(num / RARITY)).toSorted((a, b) => a - b) : [];
}

const roundOf = (player: Player) => turnOf(player, KEY)?.round ?? 0;

/** The player's board. A new turn begins with a new one. */
function boardOf(player: Player): PlayerBoard {
  const round = roundOf(player);
  if (player.view.dice.round !== round) player.data.dice = { ...fresh(), round };
  return player.view.dice;
}
type PlayerBoard = Readonly<Player['view']['dice']>;

templateKinds[ETemplateSubActivity.LATTICE] = {
  record(player) {
    const { round: _round, ...lattice } = boardOf(player);
    return { lattice };
  },
};

/** Opens a grid in the outermost ring that has a closed one. A special grid opens its neighbour inwards as well. */
function openOne(num: number, opened: readonly number[], specials: readonly number[]): number[] {
  const grids = gridsOf(num);
  const closed = grids.filter(({ index }) => !opened.includes(index));
  const ring = closed.filter(({ circle }) => circle === closed[0]!.circle).map(({ index }) => index);
  const [chosen] = getRandomItems(ring);
  const inward = specials.includes(chosen!) ? inwardOf(grids, chosen!) : undefined;
  return inward && !opened.includes(inward) ? [chosen!, inward] : [chosen!];
}

export default system({
  start: () => ({ dice: { layer: 1, receivedIds: [], specialIds: [], resetCount: 0, round: -1 } }),
  events: { mat: templateActivity(KEY, XJRHD) },

  routes: {
    [XJRHDProto.OPENLATTICE](player, { isMultiOpen }) {
      const part = openPart(player, XJRHD, { kind: ETemplateSubActivity.LATTICE });
      if (part instanceof Refusal) return part;
      const { layer, receivedIds, specialIds } = boardOf(player);
      const { num = 0, reward } = floorRow(layer) ?? {};
      const price = getOpenGridConsumeItem(layer);
      if (!price || isComplete(layer, receivedIds)) return refuse(EStatusCode.DATA_CHANGE);
      const [item, cost] = price;
      const most = isMultiOpen ? Math.max(1, Math.floor(amountOf(player, item) / cost)) : 1;

      const opened: number[] = [];
      let lotteryNum = 0;
      for (; lotteryNum < most && receivedIds.length + opened.length < num; lotteryNum++)
        opened.push(...openOne(num, [...receivedIds, ...opened], specialIds));
      const refusal = pay(player, [[item, cost * lotteryNum]]);
      if (refusal) return refusal;

      const { order } = revealOrder(gridsOf(num), { opened, lotteryNum, specials: specialIds });
      const pool = boardPool()!.rewards.map((prize) => ({ prize, weight: prize[2] ?? 0 }));
      const prizes = getRandomWeight(pool, order.length).map(({ prize: [id, number] }): Goods => [id, number]);
      const board = player.data.dice;
      board.receivedIds = [...receivedIds, ...opened];
      const isDone = isComplete(layer, board.receivedIds) && !board.resetCount;
      const core = isDone ? goodsOf(reward) : [];
      give(player, [...prizes, ...core]);
      for (const pool of partsIn(player, XJRHD, ETemplateSubActivity.LOTTERY)) addDraws(player, pool, opened.length);
      notifyTemplate(player, XJRHD, 'lattice', 'lottery');
      const toItems = (goods: readonly Goods[]) => goods.map(([id, number]) => ({ id, num: number }));
      return { openLattices: opened, lotteryNum, reward: toItems(prizes), coreReward: toItems(core) };
    },

    /** The last floor can be played again for a price. Its prize is paid only once. */
    [XJRHDProto.TONEXT](player) {
      const part = openPart(player, XJRHD, { kind: ETemplateSubActivity.LATTICE });
      if (part instanceof Refusal) return part;
      const { layer, receivedIds, resetCount } = boardOf(player);
      if (!isComplete(layer, receivedIds)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const isLast = layer >= lastFloor();
      const refusal = isLast ? pay(player, [resetCost()]) : undefined;
      if (refusal) return refusal;
      const next = isLast ? layer : layer + 1;
      const changes = { layer: next, receivedIds: [], specialIds: specialsOf(next) };
      assign(player.data.dice, { ...changes, resetCount: resetCount + Number(isLast) });
      notifyTemplate(player, XJRHD, 'lattice');
    },
  },
});
