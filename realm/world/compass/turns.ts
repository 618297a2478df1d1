// Computes one turn of the compass, with the player's talents and luck buffs applied.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { checkChance, getRandomItems, getRandomWeight } from '@/core/math/random';
import { eventsOfGrid, goodsOfGrid, levelOf, luckRow, talentsOfMap } from '@/world/compass/compassRules';
import { type CompassRow, ECompassEffect, type LuckRecord, type TalentRecord } from '@/world/compass/compassTypes';

const { YIELD, VIRTUE, EVENT_CHANCE, DOUBLE_CHANCE, FREE_CHANCE } = ECompassEffect;

export interface TurnSetting {
  compass: CompassRow;
  area: number;
  talents: readonly TalentRecord[];
  buffs: LuckRecord['items'];
  /** Without one the cell is drawn by weight. */
  wishedCell?: number;
  /** Overrides the chance of an event. */
  event?: 'certain' | 'never';
}

export interface Turn {
  gridId: number;
  goods: Goods[];
  eventId?: number;
  isFree: boolean;
}

/** Rounds at random, so that a small bonus on a small amount still pays on average. */
const roundFairly = (amount: number) => Math.floor(amount) + Number(checkChance(amount % 1));

export function drawTurn({ compass, area, talents, buffs, wishedCell, event }: TurnSetting): Turn {
  const cells = compass.rewards.map(([, weight], index) => ({ cell: index + 1, weight }));
  const cell = wishedCell ?? getRandomWeight(cells)[0]!.cell;
  const branch = talentsOfMap(compass.id).filter((talent) => talent.cell === cell);
  const luck = buffs.flatMap(({ id, num }) => (num > 0 && luckRow(id)) || []);
  const bonus = (effect: ECompassEffect) =>
    branch.reduce((sum, row) => sum + (row.effect === effect ? row.numAdd * levelOf(talents, row.id) : 0), 0) +
    luck.reduce((sum, row) => sum + (row.type === effect ? row.num : 0), 0);
  const happens = (percent: number) => checkChance(percent / 100);

  const isFree = happens(bonus(FREE_CHANCE));
  const [luckyGrid, eventChance] = compass.luckyRewards[cell - 1]!;
  const [eventId] = getRandomItems(eventsOfGrid(luckyGrid, area));
  const isLucky = event ? event === 'certain' : happens(eventChance + bonus(EVENT_CHANCE));
  if (eventId && isLucky) return { gridId: luckyGrid, goods: [], eventId, isFree };

  const [gridId] = compass.rewards[cell - 1]!;
  const virtueId = branch[0]?.spend[0]?.[0];
  const factor = happens(bonus(DOUBLE_CHANCE)) ? 2 : 1;
  const amountOf = ([id, num]: Goods) =>
    id === virtueId ? num + bonus(VIRTUE) : roundFairly((num * (100 + bonus(YIELD))) / 100);
  const goods = goodsOfGrid(gridId).map((good): Goods => [good[0], amountOf(good)]);
  return { gridId, goods: gxls.getter.arrayMultiplyByTimes(goods, factor), isFree };
}
