import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { ItemRow } from '@/config/rows/items';
import { EBtnShow } from '@/core/constants/showKeys';
import { QUALITY } from '@/core/constants/quality';
import { gd } from '@/core/data/gd';
import { isShowActiv } from '@/core/start/featureSwitches';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '../itemTypes';
import type { BagData, BagItem } from './bagData';

/** Storage keys for the ids of new items, which stay marked across logins until the player looks at them. */
const STORED = { gifts: 'itemGiftReds', clothes: 'itemClothesReds', plats: 'itemPlatsReds' } as const;
type Store = keyof typeof STORED;

const storeOfEffect: Partial<Record<number, Store>> = {
  [EBagUseType.RANDOM_GIFT]: 'gifts',
  [EBagUseType.SPECIAL_GIFT]: 'gifts',
  [EBagUseType.CLOTHES]: 'clothes',
  [EBagUseType.PLAT]: 'plats',
};
const GEAR: readonly number[] = [EBagType.EQUIPMENT, EBagType.JADE, EBagType.WEAPON];

const rowOf = (id: number | undefined): ItemRow | undefined => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
const storeOf = (id: number): Store | undefined => storeOfEffect[rowOf(id)?.effect ?? 0];

/** Tracks which bag slots hold a new item and therefore show a red dot. */
export class NewItemMarks {
  /** Indexed by bag type, then by slot. */
  private readonly marks = new Map<number, boolean[]>();
  /** Ids of exchange items, which stay marked for as long as the player has them. */
  private exchanges = new Set<number>();

  /** Calls `mark` for each slot that should be marked after a login. */
  restore(bag: BagData, mark: (key: string, slot: number) => void): void {
    this.marks.clear();
    const rows = rowsOf(EXlsName.GLOBAL_ITEM);
    this.exchanges = new Set(rows.filter(({ effect }) => effect === EBagUseType.EXCHANGE).map(({ id }) => id));
    const stored = new Set(Object.keys(STORED).flatMap((store) => this.read(store as Store)));
    for (const [key, slots] of Object.entries(bag)) {
      if (!Array.isArray(slots)) continue;
      slots.forEach((item, slot) => item && (this.exchanges.has(item.id) || stored.has(item.id)) && mark(key, slot));
    }
  }

  isExchange(id: number): boolean {
    return this.exchanges.has(id);
  }

  /** Returns whether a newly gained item should be marked, and stores its id if the mark must survive a login. */
  greet({ id }: BagItem): boolean {
    const row = rowOf(id);
    const store = storeOf(id);
    if (store) this.write(store, [...this.read(store), id]);
    return !!store || this.exchanges.has(id) || (GEAR.includes(row?.type ?? 0) && row!.quality >= QUALITY.GOLD);
  }

  /** Removes one stored mark after the player has looked at the item. */
  seen(store: Store, id: number): void {
    const ids = this.read(store);
    const at = ids.indexOf(id);
    if (at >= 0 && storeOf(id) === store) this.write(store, ids.toSpliced(at, 1));
  }

  /** Removes all stored marks of an item that has run out. */
  gone(id: number): void {
    const store = storeOf(id);
    if (store)
      this.write(
        store,
        this.read(store).filter((one) => one !== id),
      );
  }

  set(type: number, slot: number, on: boolean): void {
    const slots = this.marks.get(type) ?? [];
    slots[slot] = on;
    this.marks.set(type, slots);
  }

  /** Returns 1 or 0 for a slot, or the number of marked slots when no slot is given. */
  count(type: number, slot?: number): number {
    if (type === EBagType.WEAPON && !isShowActiv(EBtnShow.LYBAGSHENBING)) return 0;
    const slots = this.marks.get(type) ?? [];
    return slot === undefined ? slots.filter(Boolean).length : Number(!!slots[slot]);
  }

  private read(store: Store): number[] {
    return gd.user.get<number[]>(STORED[store], []);
  }

  private write(store: Store, ids: number[]): void {
    gd.user.set(STORED[store], ids);
  }
}
