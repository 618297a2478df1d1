import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import type { BagItem } from '@/items/bag/bagData';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import { EPointKey } from '@/shell/points/pointKeys';
import type { Player } from './player';
import { count } from './points';
import { type Refusal, refuse } from './system';

/** Items of these kinds have individual state, so they never stack. */
export const SINGLE: readonly number[] = [EBagType.JADE, EBagType.WEAPON, EBagType.GOU_YU, EBagType.NEI_DAN];

type UserInfo = Player['data']['userInfo'];
/** The numeric fields of `userInfo`, where currencies are kept. */
type Currency = { [Key in keyof UserInfo]-?: UserInfo[Key] extends number | undefined ? Key : never }[keyof UserInfo];
const currencyOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.ID_TO_ATTR, id)?.attr as Currency | undefined;
export const kindOf = (id: number): EBagType => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.type ?? 0;

/** Validates a count from a client. The default limit keeps count times price a safe integer. */
export const isCount = (num: unknown, most = 1e9): num is number =>
  Number.isSafeInteger(num) && (num as number) > 0 && (num as number) <= most;

/** A bad amount at this point is a bug in a handler, and must not reach a saved record. */
function assertAmounts(goods: readonly Goods[]): void {
  for (const [id, num] of goods)
    if (!Number.isSafeInteger(num) || num < 0) throw new RangeError(`${num} is not a valid amount of ${id}`);
}

export interface Received {
  items: { id: number; num: number; _id?: string }[];
  newCards?: string[];
}

type Giver = (player: Player, id: number, num: number) => Partial<Received>;

/** Handlers for the kinds of goods that don't go into the bag. The card system registers cards here. */
export const givers: Partial<Record<EBagType, Giver>> = {};

/** Handlers for single items that a system keeps itself, by item id. They take precedence over those in `givers`. */
export const itemGivers: Record<number, Giver | undefined> = {};

/** The state that a new item of a `SINGLE` kind begins with, such as the rolled entries of a jade. */
export const firstStates: Partial<Record<EBagType, (id: number) => object>> = {};

/** Gives currencies and items and notifies the client. Returns the `reward` for the reply. */
export function give(player: Player, goods: readonly Goods[]): Received {
  assertAmounts(goods);
  const received: Received = { items: [] };
  for (const [id, num] of goods) {
    if (!num) continue;
    const kind = kindOf(id);
    const { items, newCards } = (itemGivers[id] ?? givers[kind])?.(player, id, num) ?? {
      items: kind ? putIntoBag(player, kind, id, num) : addCurrency(player, id, num),
    };
    received.items.push(...(items ?? []));
    if (newCards?.length) received.newCards = [...(received.newCards ?? []), ...newCards];
  }
  return received;
}

export const canPay = (player: Player, costs: readonly Goods[]): boolean =>
  gxls.getter.accIdNumByXlsGoods(costs).every(({ id, num }) => amountOf(player, id) >= num);

/** Takes currencies and items. If the player lacks any of them, it takes nothing and returns a refusal. */
export function pay(player: Player, costs: readonly Goods[]): Refusal | undefined {
  assertAmounts(costs);
  if (!canPay(player, costs)) return refuse(EStatusCode.NOT_ENOUGH_ITEM);
  for (const { id, num } of gxls.getter.accIdNumByXlsGoods(costs)) {
    if (kindOf(id)) takeFromBag(player, id, num);
    else addCurrency(player, id, -num);
    if (id === EResourceId.XIAN_YU && num) count(player, EPointKey.XIAN_YU_SPEND, num);
  }
  return undefined;
}

export function amountOf(player: Player, id: number): number {
  const kind = kindOf(id);
  if (!kind) return player.view.userInfo[currencyOf(id)!] ?? 0;
  return (player.view.bag[bagKeyOf(kind)] ?? []).reduce((sum, item) => sum + (item?.id === id ? item.num : 0), 0);
}

function addCurrency(player: Player, id: number, num: number): Received['items'] {
  const key = currencyOf(id);
  if (!key) throw new Error(`There is neither a currency nor an item with the id ${id}`);
  const { userInfo } = player.data;
  userInfo[key] = (userInfo[key] ?? 0) + num;
  player.notify({ userInfo: { [key]: userInfo[key] } });
  return [{ id, num }];
}

const slotsOf = ({ data }: Player, kind: EBagType) => (data.bag[bagKeyOf(kind)] ??= []);

export function setSlot(player: Player, kind: EBagType, idx: number, item: BagItem | undefined): void {
  slotsOf(player, kind)[idx] = item ?? null;
  player.notify({ bag: { [bagKeyOf(kind)]: [item ? { idx, data: { ...item } } : { idx }] } });
}

export function freeSlot(player: Player, kind: EBagType): number {
  const slots = slotsOf(player, kind);
  return slots.includes(null) ? slots.indexOf(null) : slots.length;
}

/** Adds items to the bag without calling their kind's giver. */
export function putIntoBag(player: Player, kind: EBagType, id: number, num: number): Received['items'] {
  const slots = slotsOf(player, kind);
  if (SINGLE.includes(kind)) {
    return Array.from({ length: num }, () => {
      const item = { id, num: 1, _id: `${id}-${player.realm.nextId('item')}` };
      setSlot(player, kind, freeSlot(player, kind), { ...firstStates[kind]?.(id), ...item });
      return item;
    });
  }
  const at = slots.findIndex((item) => item?.id === id && !item._id);
  setSlot(player, kind, at < 0 ? freeSlot(player, kind) : at, { id, num: num + (slots[at]?.num ?? 0) });
  return [{ id, num }];
}

/** Removes items without checking that there are enough. With `uid`, only that individual item is removed. */
export function takeFromBag(player: Player, id: number, num: number, uid?: string): void {
  assertAmounts([[id, num]]);
  const kind = kindOf(id);
  let left = num;
  slotsOf(player, kind).forEach((item, idx) => {
    if (!left || item?.id !== id || (uid && item._id !== uid)) return;
    const taken = Math.min(left, item.num);
    left -= taken;
    setSlot(player, kind, idx, item.num > taken ? { ...item, num: item.num - taken } : undefined);
  });
}
