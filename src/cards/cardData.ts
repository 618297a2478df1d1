import type { EReceiveStatus } from '@/core/constants/gameCodes';
import type { EquipmentEntry, Slots } from './gear/gearTypes';
import type { CardItem } from './store/cardItem';

/** The member `card` of a login. Other card features add their fields by declaration merging. */
export interface CardData {
  cardItems?: CardItem[];
  cardResonance?: ResonanceInfo;
  cardBiography?: Biography[];
  cardNumMax?: number;
  fight?: number;
  extract?: ExtractData;
  talentTree?: unknown[];
}

/** The `card` push, which carries only what changed. */
export interface CardPush extends Omit<CardData, 'cardResonance'> {
  cardResonance?: ResonancePush;
  /** Unique ids of the cards that the player has given up. */
  delCards?: string[];
}

/** It exists once the player has owned a card of this id, and has one status for each chapter. */
export interface Biography {
  id: number;
  receiveStatus: EReceiveStatus[];
}

export interface PoolState {
  /** Draws counted towards the guarantee. */
  curNum?: number;
  /** Free draws used. */
  freeCount?: number;
  refreshTs?: number;
}

export interface ExtractData {
  /** Recruitment energy. */
  power?: number;
  /** Whether common cards are resolved as soon as they are drawn. */
  isResolve?: boolean;
  friendCard?: PoolState;
  normalCard?: PoolState;
  seniorCard?: PoolState;
}

export interface ResonanceSlot {
  /** Empty or absent while the slot is free. */
  uniqueId?: string;
  /** Server time until which a freed slot cools down. */
  refreshTs?: number;
}

export interface ResonanceInfo {
  /** The cards whose level the slots share. */
  resonanceShow?: { uniqueId: string }[];
  resonanceSlots?: ResonanceSlot[];
  resonanceData?: { lv?: number; equipment?: Slots<EquipmentEntry> };
}

export interface ResonancePush extends Omit<ResonanceInfo, 'resonanceSlots'> {
  resonanceSlots?: { idx: number; data?: ResonanceSlot }[];
}

declare module '@/net/loginData' {
  interface LoginData {
    card: CardData;
  }
  interface Changes {
    card: CardPush;
  }
}
