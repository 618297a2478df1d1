/** The seven slots of a card's `equipment`: when they open and what fits them. Client and realm share these rules. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { CARDEQUIPTYPE } from '../../cardTypes';
import { cardRowOf } from '../../cardValues';
import type { WearLimits } from '../gearRows';
import type { EquipmentEntry, Slots } from '../gearTypes';

const { EQUIP1, EQUIP2, EQUIP3, EQUIP4, FUBAO1, FUBAO2, SHENQI } = CARDEQUIPTYPE;

export const EQUIPMENT_SLOTS = [EQUIP1, EQUIP2, EQUIP3, EQUIP4] as const;
export const JADE_SLOTS = [FUBAO1, FUBAO2] as const;

const equipment = { bag: EBagType.EQUIPMENT, table: EXlsName.EQUIP_BASE_NEW, star: 'cardEquipSlot' } as const;
const jade = { bag: EBagType.JADE, table: EXlsName.JADE_BASE } as const;

export const slotKinds = {
  [EQUIP1]: equipment,
  [EQUIP2]: equipment,
  [EQUIP3]: equipment,
  [EQUIP4]: equipment,
  [FUBAO1]: { ...jade, star: 'cardLFuBaoSlot' },
  [FUBAO2]: { ...jade, star: 'cardRFuBaoSlot' },
  [SHENQI]: { bag: EBagType.WEAPON, table: EXlsName.WEAPON_BASE, star: 'cardMagicSlot' },
} as const;

/** An entry of a slot that holds something. */
export type Worn = EquipmentEntry & { id: number };

export const isSlot = (slot: number | undefined): slot is CARDEQUIPTYPE => Object.hasOwn(slotKinds, slot ?? 0);
export const isEquipmentSlot = (slot: CARDEQUIPTYPE): boolean => slot <= EQUIP4;

export const slotStar = (slot: CARDEQUIPTYPE): number => gxls.getter.getGlobalParamById(slotKinds[slot].star) || 1;

export function wornIn(slots: Slots<EquipmentEntry> | undefined, slot: number): Worn | undefined {
  const entry = slots?.[slot - 1];
  return entry?.id ? { ...entry, id: entry.id } : undefined;
}

/** The slots of another card from which a piece may be taken over into this one. */
export const sourceSlots = (slot: CARDEQUIPTYPE): readonly CARDEQUIPTYPE[] =>
  slotKinds[slot].bag === EBagType.JADE ? JADE_SLOTS : [slot];

/** The item's row in the table of the slot's kind. */
export const gearRowOf = (
  slot: CARDEQUIPTYPE,
  id: number,
): (WearLimits & { type?: number; score?: number }) | undefined =>
  gxls.getter.getByIdAndName(slotKinds[slot].table, id);

/** Whether the item fits the slot, and its limits allow the card. */
export function mayWear(cardId: number, slot: CARDEQUIPTYPE, id: number): boolean {
  const row = gearRowOf(slot, id);
  if (!row || (isEquipmentSlot(slot) && row.type !== slot)) return false;
  const allows = (limit: WearLimits['limitCard'], value: number | undefined) =>
    !limit || !gxls.getter.xlxItem2Array(limit).length || gxls.getter.xlxItem2Array(limit).includes(value ?? 0);
  return allows(row.limitCard, cardId) && allows(row.limitCamp, cardRowOf(cardId)?.cardCamp);
}

/** Returns the equipment that counts for a card in resonance: the four shared pieces, and its own jades and weapon. */
export function withSharedEquipment(
  own: Slots<EquipmentEntry> = [],
  shared: Slots<EquipmentEntry>,
): Slots<EquipmentEntry> {
  if (own.length <= EQUIP4) return shared;
  return own.map((entry, index) => (index < EQUIP4 ? (shared[index] ?? null) : entry));
}
