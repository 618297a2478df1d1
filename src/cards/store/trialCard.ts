// A card on trial fights with the growth of an owned card. The client and the realm build it in the same way.
import { getHunQiIDByCardID } from '../gear/hunQi/hunQiRules';
import { EEquipmentType } from '../gear/gearTypes';
import type { CardItem } from './cardItem';

/** The source's growth under the trial's name; pills and potential stay behind. */
export function packItem(
  { star, lv, equipment, starClass, faQi, xiRang, gouYu }: CardItem,
  { id, uniqueId, resonateCard, expiredTs, fightNum }: CardItem,
): CardItem {
  return { id, uniqueId, resonateCard, expiredTs, fightNum, star, lv, equipment, starClass, faQi, xiRang, gouYu };
}

/** The weapon becomes that of the card on trial. The item must be a copy. */
export function tranTryoutData<Item extends Partial<CardItem>>(
  item: Item,
  { id, uniqueId, resonateCard, expiredTs, fightNum }: CardItem,
): Item {
  const weapon = item.equipment?.[EEquipmentType.WEAPON - 1];
  if (weapon?.id) weapon.id = getHunQiIDByCardID(id);
  return Object.assign(item, { id, uniqueId, resonateCard, expiredTs, fightNum });
}
