import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import type { BagItem, BagPush } from '@/items/bag/bagData';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import type { Player } from './player';
import { type Refusal, refuse } from './system';

/** Each of these has a state of its own, so they never share a slot. */
const SINGLE: readonly number[] = [
  EBagType.EQUIPMENT,
  EBagType.JADE,
  EBagType.WEAPON,
  EBagType.GOU_YU,
  EBagType.NEI_DAN,
];

type UserInfo = Player['data']['userInfo'];
/** What the player's own record counts. */
type Currency = { [Key in keyof UserInfo]-?: UserInfo[Key] extends number | undefined ? Key : never }[keyof UserInfo];
const currencyOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.ID_TO_ATTR, id)?.attr as Currency | undefined;
const kindOf = (id: number): EBagType => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.type ?? 0;

export interface Received {
  items: { id: number; num: number; _id?: string }[];
  newCards?: string[];
}

/** What is given in another way than by laying it into the bag, by kind: the card system adds cards here. */
export const givers: Partial<Record<EBagType, (player: Player, id: number, num: number) => Partial<Received>>> = {};

/** Gives currencies and things, and tells the client. The result is the `reward` of an answer. */
export function give(player: Player, goods: readonly Goods[]): Received {
  const received: Received = { items: [] };
  for (const [id, num] of goods) {
    const kind = kindOf(id);
    const { items, newCards } = givers[kind]?.(player, id, num) ?? {
      items: kind ? putIntoBag(player, kind, id, num) : addCurrency(player, id, num),
    };
    received.items.push(...(items ?? []));
    if (newCards?.length) received.newCards = [...(received.newCards ?? []), ...newCards];
  }
  return received;
}

/** Takes currencies and things, or refuses when there is too little of one. */
export function pay(player: Player, costs: readonly Goods[]): Refusal | undefined {
  const sums = gxls.getter.accIdNumByXlsGoods(costs);
  if (sums.some(({ id, num }) => !(num >= 0 && amountOf(player, id) >= num)))
    return refuse(EStatusCode.NOT_ENOUGH_ITEM);
  for (const { id, num } of sums) {
    if (kindOf(id)) takeFromBag(player, id, num);
    else addCurrency(player, id, -num);
  }
  return undefined;
}

export function amountOf(player: Player, id: number): number {
  const kind = kindOf(id);
  if (!kind) return player.data.userInfo[currencyOf(id)!] ?? 0;
  return slotsOf(player, kind).reduce((sum, item) => sum + (item?.id === id ? item.num : 0), 0);
}

function addCurrency(player: Player, id: number, num: number): Received['items'] {
  const key = currencyOf(id);
  if (!key) throw new Error(`There is neither a currency nor a thing with the id ${id}`);
  const { userInfo } = player.data;
  userInfo[key] = (userInfo[key] ?? 0) + num;
  player.notify({ userInfo: { [key]: userInfo[key] } });
  return [{ id, num }];
}

const slotsOf = ({ data }: Player, kind: EBagType) => (data.bag[bagKeyOf(kind)] ??= []);

/** Each change of a slot is told as it happens; all arrive before the answer. */
function setSlot(player: Player, kind: EBagType, idx: number, item: BagItem | undefined): void {
  slotsOf(player, kind)[idx] = item ?? null;
  player.notify({ bag: { [bagKeyOf(kind)]: [item ? { idx, data: { ...item } } : { idx }] } satisfies BagPush });
}

function putIntoBag(player: Player, kind: EBagType, id: number, num: number): Received['items'] {
  const slots = slotsOf(player, kind);
  const freeSlot = () => (slots.includes(null) ? slots.indexOf(null) : slots.length);
  if (SINGLE.includes(kind)) {
    return Array.from({ length: num }, () => {
      const item = {
        id,
        num: 1,
        _id: `${id}-${player.realm.now().toString(36)}-${Math.random().toString(36).slice(2, 8)}`,
      };
      setSlot(player, kind, freeSlot(), item);
      return item;
    });
  }
  const at = slots.findIndex((item) => item?.id === id);
  setSlot(player, kind, at < 0 ? freeSlot() : at, { id, num: num + (slots[at]?.num ?? 0) });
  return [{ id, num }];
}

/** With `uid` that very thing. */
export function takeFromBag(player: Player, id: number, num: number, uid?: string): void {
  const kind = kindOf(id);
  let left = num;
  slotsOf(player, kind).forEach((item, idx) => {
    if (!left || item?.id !== id || (uid && item._id !== uid)) return;
    const taken = Math.min(left, item.num);
    left -= taken;
    setSlot(player, kind, idx, item.num > taken ? { ...item, num: item.num - taken } : undefined);
  });
}
