import {
  convertNum,
  EResourceId,
  gd,
  getNumById,
  type Goods,
  gui,
  gutil_char,
  gxls,
  iconNameOf,
  sprintf,
  sprintf_g,
} from '@/game';
import type { RequestOf } from '@/core/events/reply';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { IS_GUIDING } from '@/shell/guide/guideTypes';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { cardMgr } from '../cardMgr';
import type { SMCARD_PROTO } from '../cardProto';
import { drawPrice, freeDrawsOf, isAltar, poolOf, recruitType } from './drawRules';

export type DrawRequest = RequestOf<typeof SMCARD_PROTO.DFRECRUIT_EXTRACT> & { id: number; num: number };

export function drawsToday(poolId: number): number {
  const point = recruitType(poolId);
  return point ? pointMgr.get(gxls.getter.getPointType(point, EPointCycleType.DAILY)) : 0;
}

/** Whether the daily limit allows so many more draws; shows a tip if not. */
export function dfRecruitEnoughTime(poolId: number, num: number): boolean {
  const isAllowed = drawsToday(poolId) + num <= (poolOf(poolId)?.max ?? Infinity);
  if (!isAllowed) gui.tidTip('LYDFRECRUIT_8');
  return isAllowed;
}

/** The free draws of a tab of the summoning terrace. */
export function judgeFreeTimeById(index: number): { hasFree: boolean; endTime: number; freeNum: number } {
  const state = [cardMgr.normaCard, undefined, cardMgr.seniorCard][index];
  const freeNum = state ? freeDrawsOf(index + 1) - state.freeCount : 0;
  return { hasFree: freeNum > 0, endTime: state?.refreshTs ?? 0, freeNum };
}

const isFree = (poolId: number, num: number) => num === 1 && judgeFreeTimeById(poolId - 1).hasFree;

/** The text on a draw button in place of the cost, such as "Free: 1"; empty if the draw isn't free. */
export const freeNote = (poolId: number, num: number): string =>
  isFree(poolId, num) ? sprintf_g('LYDFRECRUIT_10', judgeFreeTimeById(poolId - 1).freeNum) : '';

/** The cost on a draw button. A player who holds some of the items sees them, and is offered a top-up on a tap. */
export function shownCost(poolId: number, num: number): Goods[] {
  const pool = poolOf(poolId);
  const price = pool ? drawPrice(pool, num, getNumById) : [];
  return price.length > 1 ? pool!.multiItem!.slice(0, 1) : price;
}

/** Whether so many more cards fit; opens the capacity dialog if not. */
export function hasRoomFor(num: number): boolean {
  const hasRoom = cardMgr.getCardCount() + num <= cardMgr.getCardMaxNum();
  if (!hasRoom) gui.openLayer('lyBagSource');
  return hasRoom;
}

/** Whether the player holds a cost; opens its sources if not. */
export function holds([id, num]: Goods): boolean {
  if (getNumById(id) < num) gotoItemSource({ id });
  return getNumById(id) >= num;
}

/** Fills a question whose first two marks are an item's picture and an amount. */
export const priceQuestion = (key: string, [id, num]: Goods, ...more: unknown[]): string =>
  sprintf(gutil_char(key), `'${iconNameOf(id)}'`, convertNum(num), ...more);

/** Checks the daily limit, the price and the room for cards, asks before jade is spent, and then calls `send`. */
export function askToDraw(request: DrawRequest, send: (request: DrawRequest) => void): void {
  const { id, num } = request;
  const pool = poolOf(id);
  if (!pool || !dfRecruitEnoughTime(id, num)) return;
  const sendWithCurrency = () => send({ ...request, isUseCurrency: true });
  const [cost, topUp] = isFree(id, num) ? [] : drawPrice(pool, num, getNumById);

  if (cost && topUp) {
    const missing = pool.multiItem![0]![1] - cost[1];
    const content = priceQuestion('LYDFRECRUIT_12', topUp, missing, getItemNameByID(cost[0]));
    const cb = () => {
      if (holds(topUp) && hasRoomFor(num)) sendWithCurrency();
    };
    return gui.confirm(content, cb);
  }
  if ((cost && !holds(cost)) || !hasRoomFor(num)) return;
  if (cost?.[0] !== EResourceId.XIAN_YU || isAltar(id) || gd.val(IS_GUIDING)) return send(request);
  gui.confirm(priceQuestion('LYDFRECRUIT_7', cost), sendWithCurrency, 'pfDFRecruit');
}
