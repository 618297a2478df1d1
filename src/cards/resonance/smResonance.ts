import { gd } from '@/core/data/gd';
import { EMgr, gmgr } from '@/core/registry';
import type { ResonanceInfo, ResonancePush, ResonanceSlot } from '../cardData';
import type { EquipmentEntry, Slots } from '../gear/gearTypes';
import { CardAttr_Dirty } from '../store/cardParts';

export interface ResonanceChange {
  /** `CardAttr_Dirty` bits for every card in a slot. */
  dirty: number;
  /** The cards that entered and left the slots; absent when the push carries no slots. */
  newuuids?: string[];
  offuuids?: string[];
}

/** The resonance slots, whose cards take on the level and equipment of the player's best cards. */
export class SMResonance {
  private _baseCards: { uniqueId: string }[] = [];
  private _slots: ResonanceSlot[] = [];
  private _data: ResonanceInfo['resonanceData'];
  /** End times of the slots' cooldowns, ascending. */
  private CDs: number[] = [];

  setInfo({ resonanceShow = [], resonanceSlots = [], resonanceData }: ResonanceInfo): void {
    this._baseCards = resonanceShow;
    this._slots = resonanceSlots;
    this._data = resonanceData;
    this.CDs = [];
    for (const { refreshTs } of resonanceSlots) this.addSlotCD(refreshTs);
  }

  notify({ resonanceSlots, resonanceShow, resonanceData }: ResonancePush): ResonanceChange {
    const change: ResonanceChange = { dirty: 0, ...(resonanceSlots && this.changeSlots(resonanceSlots)) };
    if (resonanceShow) this._baseCards = resonanceShow;
    if (resonanceData) {
      change.dirty = CardAttr_Dirty.EQUIP_DIRTY | (resonanceData.lv === this.lv ? 0 : CardAttr_Dirty.BASE_DIRTY);
      this._data = resonanceData;
    }
    return change;
  }

  private changeSlots(slots: ResonancePush['resonanceSlots'] & {}): Omit<ResonanceChange, 'dirty'> {
    const before = this.getCards();
    for (const { idx, data = {} } of slots) {
      // A cooldown that was ended early must not light the red dot later.
      this.delSlotCD([this._slots[idx]?.refreshTs ?? 0]);
      this._slots[idx] = data;
      this.addSlotCD(data.refreshTs);
    }
    const after = this.getCards();
    return {
      newuuids: after.filter((id) => !before.includes(id)),
      offuuids: before.filter((id) => !after.includes(id)),
    };
  }

  get lv(): number {
    return this._data?.lv ?? 1;
  }
  get equipment(): Slots<EquipmentEntry> {
    return this._data?.equipment ?? [];
  }
  get baseCards(): readonly { uniqueId: string }[] {
    return this._baseCards;
  }
  get slots(): readonly ResonanceSlot[] {
    return this._slots;
  }
  get slotSize(): number {
    return this._slots.length;
  }

  /** Unique ids of the cards in slots, in slot order. */
  getCards(): string[] {
    return this._slots.flatMap(({ uniqueId }) => uniqueId || []);
  }
  getSlotByIdx(idx: number): ResonanceSlot | undefined {
    return this._slots[idx];
  }
  getSlotByUuid(uniqueId: string): ResonanceSlot | undefined {
    return this._slots[this.getSlotIdxByUuid(uniqueId)];
  }
  /** -1 for a card that is in no slot. */
  getSlotIdxByUuid(uniqueId: string): number {
    return uniqueId ? this._slots.findIndex((slot) => slot?.uniqueId === uniqueId) : -1;
  }
  forEachSlots(visit: (slot: ResonanceSlot, idx: number) => void): void {
    this._slots.forEach(visit);
  }

  addSlotCD(time: number | undefined): void {
    if (time && time > 0) this.CDs = [...this.CDs, time].sort((a, b) => a - b);
  }
  /** Removes one occurrence of each time. */
  delSlotCD(times: readonly number[]): void {
    for (const time of times) if (this.CDs.includes(time)) this.CDs.splice(this.CDs.indexOf(time), 1);
  }
  foreachCDs(visit: (time: number, index: number) => void): void {
    this.CDs.forEach(visit);
  }
  /** Whether a cooldown has ended. It stays true until that time is removed with `delSlotCD`. */
  isSlotAction(): boolean {
    return gd.sysTs >= (this.CDs[0] ?? Infinity);
  }

  refresh1S(): void {
    gmgr.get(EMgr.RED_POINT)?.refresh('lyDFMain_lyDFGongMing');
  }
}

export const smResonance = new SMResonance();
