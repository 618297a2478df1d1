import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { gxls } from '@/config/gxls';
import { FormationLength } from '../formation/formationTypes';
import type { EquipmentEntry, FaQiEntry, GouYuItem, Slots, XiRangEntry } from '../gear/gearTypes';
import type { SMCard } from '../store/smCard';

/** A card as other players see it. */
export interface CardShow {
  id: number;
  lv?: number;
  star?: number;
  ce?: number;
  baseAttr?: Readonly<AttributeMap>;
  equipment?: Slots<EquipmentEntry>;
  gouYu?: Slots<GouYuItem>;
  faQi?: Slots<FaQiEntry>;
  xiRang?: Slots<XiRangEntry>;
}

/** The power includes the card's share of the role's power, as in the card's details. */
export function cardShowOf(card: SMCard, roleCe: number): CardShow {
  const { id, lv, star, attr: baseAttr, equipment, faQi, xiRang } = card;
  const ce = card.ce + Math.ceil(roleCe / FormationLength);
  return { id, lv, star, ce, baseAttr, equipment, faQi, xiRang, gouYu: gxls.getter.getEquipGouYus(card.gouYu) };
}
