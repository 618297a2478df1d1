import type { CardGrowth } from '@/battle/attributes/growthOptions';
import { CAMPTYPE, EFormationAssistType } from '../cardTypes';
import type { StarClasses } from '../formulas/cardAccessor';

/** A card as the server sends it. A push has the fields that changed. */
export interface CardItem extends CardGrowth {
  uniqueId?: string | number;
  id: number;
  lv: number;
  star: number;
  /** The classes that it holds of its star, by class. */
  starClass?: StarClasses;
  /** Never spent. */
  isLock?: boolean;
  /** The camp that a saint has chosen. */
  camp?: CAMPTYPE;
  source?: EFormationAssistType;

  /**
   * A trial card has these three: the owned card whose growth it mirrors, its expiry time, and the number of battles it
   * stays for.
   */
  resonateCard?: string;
  expiredTs?: number;
  fightNum?: number;
}

/** The record with everything that may be left out. Lists stay the very ones that came. */
export const withDefaults = (record: CardItem) => ({
  isLock: false,
  equipment: [],
  camp: CAMPTYPE.NONE,
  source: EFormationAssistType.SELF,
  starClass: [] as StarClasses,
  faQi: [],
  xiRang: [],
  neiDan: [],
  fightNum: 0,
  ...record,
  gouYu: record.gouYu ?? { lv: 0, slot1: {}, slot2: {}, slot3: {} },
  uniqueId: String(record.uniqueId ?? record.id),
});
export type FullCardItem = ReturnType<typeof withDefaults>;
