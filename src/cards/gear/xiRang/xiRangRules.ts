/** Which soils a card can wear, and what growing one costs. The client and the realm both use these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { smCardXiRangPageNum } from '../../cardTypes';
import { xiRangGetXiLianLockSpends, xiRangGetXiLianSpends } from '../../formulas/xiRangRefine';
import { gearReturns } from '../../rebirth/returns';
import type { Slots, XiRangEntry } from '../gearTypes';

declare module '@/config/tables' {
  interface GlobalParams {
    /** The stars that open the first slots. The others are bought. */
    xiRangPage1FirstUnlock: number[];
    xiRangPage2UnlockStar: number;
    xiRangPage2Unlock: Goods;
    /** Where an empty list of soils leads. */
    xiRangLink: number;
    xiRangSkillMax: number;
    xiRangRemouldLockMax: number;
  }
}

/** A card's record or an `SMCard`. */
export interface SoilWearer {
  id: number;
  star: number;
  xiRang?: Slots<XiRangEntry>;
}

export const FEW_SLOTS = 5;
const WHOLE_PAGE_FROM = 10;

export const xiRangRowOf = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.XI_RANG_BASE, id);

export const passivePlaces = ({ id }: XiRangEntry): number => xiRangRowOf(id)?.passiveNum ?? 0;

/** The star that opens a slot, or 0 for a slot that is bought. */
export const slotStar = (slot: number): number => gxls.getter.getGlobalParamById('xiRangPage1FirstUnlock')?.[slot] ?? 0;

export const slotPrice = (): Goods => gxls.getter.getGlobalParamById('xiRangPage2Unlock') ?? [0, 0];

export function xiRangMaxSlots(star: number): number {
  if (star >= (gxls.getter.getGlobalParamById('xiRangPage2UnlockStar') ?? Infinity)) return 2 * smCardXiRangPageNum;
  return star >= WHOLE_PAGE_FROM ? smCardXiRangPageNum : FEW_SLOTS;
}

export const checkXiRangUnlock = ({ star, xiRang }: SoilWearer, slot: number): boolean =>
  slotStar(slot) ? star >= slotStar(slot) : typeof xiRang?.[slot]?.id === 'number';

/** A copy of the card's list up to its last open slot; an empty slot has the id 0. */
export function openSlots(card: SoilWearer): XiRangEntry[] {
  const slots = Array.from(card.xiRang ?? [], (soil) => soil ?? { id: 0 });
  while (checkXiRangUnlock(card, slots.length)) slots.push({ id: 0 });
  return slots;
}

/** The kinds that a card wears, apart from the one in the slot `except`. It wears one soil of each kind. */
export const xiRangTypes = ({ xiRang = [] }: SoilWearer, except?: number): string[] =>
  xiRang.flatMap((soil, slot) => (soil?.id && slot !== except ? gxls.getter.getXiRangIdSign(soil.id) : []));

export function fitsCard(id: number | undefined, cardId: number): boolean {
  const row = xiRangRowOf(id);
  const cards = gxls.getter.xlxItem2Array(row?.limitCard);
  return !!row && (!cards.length || cards.includes(cardId));
}

/** Higher quality first, then soils with a skill, then by score and id. */
export function bestSoilFirst(one: XiRangEntry, other: XiRangEntry): number {
  const [first, second] = [xiRangRowOf(one.id), xiRangRowOf(other.id)];
  return (
    (second?.quality ?? 0) - (first?.quality ?? 0) ||
    Number(!!second?.skills) - Number(!!first?.skills) ||
    (other.score ?? 0) - (one.score ?? 0) ||
    (other.id ?? 0) - (one.id ?? 0)
  );
}

export const maxPassiveLevel = (): number => gxls.getter.getGlobalParamById('xiRangSkillMax') ?? 1;

export const isFullyGrown = (soil: XiRangEntry): boolean =>
  (soil.passiveSkills ?? []).filter(({ lv = 1 }) => lv >= maxPassiveLevel()).length >= passivePlaces(soil);

export const maxLocks = (): number => gxls.getter.getGlobalParamById('xiRangRemouldLockMax') ?? 0;

/** The price of the locks, if there are any, and then that of the refining. */
export function refineCosts(soil: XiRangEntry, locks: number): Goods[] {
  const times = ([item, num = 0]: Goods | [], count: number): Goods[] => (item && count ? [[item, num * count]] : []);
  return [...times(xiRangGetXiLianLockSpends(soil), locks), ...times(xiRangGetXiLianSpends(soil), 1)];
}

gearReturns.xiRang = ({ xiRang = [] }) => xiRang.flatMap((soil): Goods[] => (soil?.id ? [[soil.id, 1]] : []));
gearReturns.xiRangSlots = ({ xiRang = [] }) =>
  xiRang.flatMap((soil, slot) => (soil && !slotStar(slot) ? [slotPrice()] : []));
