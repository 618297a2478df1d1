import {
  type PendingRequest,
  EMgr,
  EResourceId,
  ESpecialRewardType,
  EXlsName,
  gnet,
  gxls,
  IManager,
  type RewardItem,
  rowsOf,
  showRewardsByLY,
  UIEvent,
} from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import { holdings } from '@/ui/frame/helpers/holdings';
import { game } from '@/engine/game';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { showItemDetail } from '../cells/showItemDetail';
import type { CompoundRow } from '../crafting/makeTypes';
import { EBagUseType } from '../itemTypes';
import { cardReveal } from '../rewards/cardReveal';
import { type BagChange, type BagData, BagEvent, type BagItem, BagProto, type BagPush, type UsedItem } from './bagData';
import { dotsOfBag } from './bagRedPoints';
import { NewItemMarks } from './newItemMarks';

declare module '@/core/registry' {
  interface Managers {
    bag: BagManager;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** The voucher that pays for purchases, and its value. */
    cashCoupon: [item: number, ...rest: number[]][];
    /** The bag types whose items can be smelted. */
    stSpendTabs: EBagType[][];
  }
}

const types = Object.values(EBagType).filter((type): type is EBagType => typeof type === 'number');
const typeOfKey = new Map(types.map((type) => [bagKeyOf(type), type]));
/** The bag types that `setBagItemRedPoint` accepts by key. */
const MARKED: readonly EBagType[] = [
  EBagType.PROP,
  EBagType.EQUIPMENT,
  EBagType.MATERIAL,
  EBagType.JADE,
  EBagType.GONG_FA,
  EBagType.WEAPON,
];
const GIFT_VOUCHER = 2243;

const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
const CHESTS: readonly (number | undefined)[] = [
  EBagUseType.EXCHANGE,
  EBagUseType.RANDOM_GIFT,
  EBagUseType.SPECIAL_GIFT,
];
const isChest = (id: number | undefined) =>
  CHESTS.includes(gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.effect);

const held = (item: BagItem | null | undefined): item is BagItem => !!item?.num;
/** What the server knows of an item, for comparisons. */
const stateOf = (item: BagItem | null | undefined) => (held(item) ? JSON.stringify({ ...item, idx: 0 }) : '');

/** Holds the player's items (not currencies or cards) and tracks which of them are new. */
export class BagManager extends IManager {
  private _bag: BagData = {};
  private readonly _marks = new NewItemMarks();

  constructor() {
    super(EMgr.BAG);
    this.onLoginData((isNew, { bag }) => this.setBagData(bag, isNew), BEFORE_OTHERS);
    this.onPush('bag', this.notify);
    this.onproto(BagProto.ITEM_USE, (reply) => {
      this.showGains(
        reply.data?.reward,
        reply.body?.items?.some(({ id }) => isChest(id)),
      );
      this.emit(BagEvent.ITEM_USE, reply);
    });
    this.onproto(BagProto.ITEM_JOIN, (reply) => this.emit(BagEvent.ITEM_JOIN, reply));
    this.onproto(BagProto.ITEM_SELL, (reply) => {
      showRewardsByLY(reply.data?.reward?.items);
      this.emit(BagEvent.ITEM_SELL, reply);
    });
    this.on(UIEvent.SHOW_ITEM_INFO, ({ param }) => showItemDetail(param.itemID));
    holdings.item = (id) => this.getItemNumById(id);
  }

  // --- What the server tells

  /** Takes the bag from the login data. After a reconnection, what was missed counts as if it had been pushed. */
  setBagData(bag: BagData | null | undefined, isNew = true): void {
    if (!bag || typeof bag !== 'object') return;
    if (!isNew) return this.notify('', this.changesTo(bag));
    this._bag = bag;
    this._marks.restore(bag, (key, slot) => this.setBagItemRedPoint(key, slot, true, false));
  }

  private changesTo(bag: BagData): BagPush {
    const push: BagPush = {};
    for (const key of new Set([...Object.keys(this._bag), ...Object.keys(bag)])) {
      const [before = [], now = []] = [this._bag[key], bag[key]];
      const length = Math.max(before.length, now.length);
      const slots = Array.from({ length }, (_, idx) => ({ idx, data: now[idx] ?? undefined }));
      const changed = slots.filter(({ idx, data }) => stateOf(before[idx]) !== stateOf(data));
      if (changed.length) push[key] = changed;
    }
    return push;
  }

  /** Applies a push of changed slots. */
  notify(_route: string, push: BagPush): void {
    const change: BagChange = { keys: Object.keys(push), ids: [], changes: [] };
    for (const [key, slots] of Object.entries(push)) {
      this._bag[key] ??= [];
      for (const { idx, data } of slots) this.changeSlot(key, idx, data, change);
    }
    this.emit(BagEvent.BAG_CHANGE, change);
    for (const key of change.keys) redPointMgr.refreshAfterwards(dotsOfBag[typeOfKey.get(key)!] ?? []);
  }

  private changeSlot(key: string, slot: number, now: BagItem | undefined, { ids, changes }: BagChange): void {
    const before = this._bag[key]![slot];
    const isOther = held(before) && before.id !== now?.id;
    if (isOther) ids.push(before.id);
    const isMore = now && (isOther || now.num > (before?.num ?? 0));
    if (!held(now)) this.setBagItemRedPoint(key, slot, false);
    else if (isMore && this._marks.greet(now)) this.setBagItemRedPoint(key, slot, true);
    this._bag[key]![slot] = now;
    ids.push(now?.id);
    changes.push({ id: now?.id, num: now ? now.num - (before?.num ?? 0) : 0 });
    if (held(before) && !this.getItemNumById(before.id)) this._marks.gone(before.id);
  }

  private showGains(
    { items = [], newCards = [] }: { items?: Partial<RewardItem>[]; newCards?: string[] } = {},
    fromChest = false,
  ): void {
    if (newCards.length) {
      const others = items.filter(
        ({ id }) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.type !== EBagType.CARD,
      );
      // The cards arrive in a push that is delivered later in this frame.
      game.once('after-update', () =>
        cardReveal.show(newCards, () =>
          showRewardsByLY([...others, ...newCards.map((id) => ({ id, num: 1, $type: ESpecialRewardType.CARD }))]),
        ),
      );
      return;
    }
    const xiuWei = items.find(
      ({ id, $type = ESpecialRewardType.ITEM }) => id === EResourceId.XIU_WEI && $type === ESpecialRewardType.ITEM,
    );
    if (xiuWei) this.emit(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum: xiuWei.num ?? 0 });
    else showRewardsByLY(items, ESpecialRewardType.ITEM, undefined, fromChest);
  }

  // --- What the player has

  get Bag(): BagData {
    return this._bag;
  }

  getBagKeyByType(type: EBagType): string {
    return bagKeyOf(type);
  }

  /** Returns the live slots; callers must not modify them. */
  getListByType(type: EBagType): BagData[string] {
    return this._bag[bagKeyOf(type)] ?? [];
  }

  /** The items of a bag type, best first unless `sort` is false. */
  getBagList(type: EBagType, sort = true): BagItem[] {
    const slots = this.getListByType(type);
    slots.forEach((item, idx) => item && (item.idx = idx));
    const list = slots.filter(held);
    return sort ? list.sort((a, b) => rankOf(b) - rankOf(a)) : list;
  }

  getItemNumById(id: number | string): number {
    const type = rowOf(Number(id))?.type ?? 0;
    return this.getListByType(type).reduce((sum, item) => sum + (item?.id === Number(id) ? item.num : 0), 0);
  }

  getItemBy_id(type: EBagType, uid: string): BagItem | undefined {
    return this.getListByType(type).find((item) => item?._id === uid) ?? undefined;
  }

  /** The gear whose row has this `type`. */
  getListByEquipmentType(type: number): BagItem[] {
    return this.getBagList(EBagType.EQUIPMENT).filter(
      ({ id }) => gxls.getter.getByIdAndName(EXlsName.EQUIP_BASE_NEW, id)?.type === type,
    );
  }

  /** The forging recipes for a gear type. */
  getCompoundListByType(type: number): CompoundRow[] {
    return rowsOf(EXlsName.EQUIP_MAKE_NEW).filter((row) => row.type === type);
  }

  /** The items that can be smelted, from one bag type or from all. */
  stRLGetList(type?: EBagType): Pick<BagItem, 'id' | 'num' | '_id'>[] {
    const kinds = type ? [type] : (gxls.getter.getGlobalParamById('stSpendTabs')?.[0] ?? []);
    return kinds
      .flatMap((kind) => this.getBagList(kind))
      .filter(({ id }) => rowOf(id)?.acquire)
      .map(({ id, num, _id }) => ({ id, num, _id }));
  }

  // --- Vouchers

  private get voucher(): number {
    return gxls.getter.getGlobalParamById('cashCoupon')?.[0]?.[0] ?? 0;
  }
  getVoucherNum(): number {
    return this.getItemNumById(this.voucher);
  }
  getVoucherIcon(): string | undefined {
    return rowOf(this.voucher)?.icon;
  }
  getVoucherNum2(): number {
    return this.getItemNumById(GIFT_VOUCHER);
  }
  getVoucherIcon2(): string | undefined {
    return rowOf(GIFT_VOUCHER)?.icon;
  }

  // --- Requests

  sendUse(items: UsedItem[]): PendingRequest<typeof BagProto.ITEM_USE> {
    return gnet.request(BagProto.ITEM_USE, { items });
  }
  /** Combines fragments. The server treats that as an ordinary use. */
  sendJoin(items: UsedItem[]): PendingRequest<typeof BagProto.ITEM_USE> {
    return this.sendUse(items);
  }
  sendSell(items: (UsedItem & { _id: string })[]): PendingRequest<typeof BagProto.ITEM_SELL> {
    return gnet.request(BagProto.ITEM_SELL, { items });
  }

  // --- What is new

  /** Whether the item keeps its red dot for as long as the player has it. */
  isBagRedPointIds(id: number): boolean {
    return this._marks.isExchange(id);
  }
  /** Returns 1 if the slot is marked as new, else 0. Without a slot, returns the number of marked slots. */
  getBagItemRedPoint(type: EBagType, slot?: number): number {
    return this._marks.count(type, slot);
  }
  setBagItemRedPoint(kind: EBagType | string, slot: number, on: boolean, refresh = true): void {
    const type = typeof kind === 'number' ? kind : (MARKED.find((one) => bagKeyOf(one) === kind) ?? -1);
    this._marks.set(type, slot, on);
    if (refresh) redPointMgr.refresh(`lyBag_${type}`);
  }
  cancelLocalGiftRed(id: number): void {
    this._marks.seen('gifts', id);
  }
  delClothesRed(id: number): void {
    this._marks.seen('clothes', id);
  }
  delPlatsRed(id: number): void {
    this._marks.seen('plats', id);
  }
}

function rankOf({ id }: BagItem): number {
  const row = rowOf(id);
  return (row?.quality ?? 0) * 1_000_000 + (row?.star ?? 0);
}

export const bagMgr = new BagManager();

addRedPointRules(
  Object.fromEntries(
    [1, 2, 3, 4, 6, 10, 11, 13, 14, 15, 17].map((type) => [`lyBag_${type}`, () => bagMgr.getBagItemRedPoint(type)]),
  ),
);
