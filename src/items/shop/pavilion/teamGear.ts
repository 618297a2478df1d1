import { cardMgr } from '@/cards/cardMgr';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { getFaQiIDById } from '@/cards/gear/faQi/faQiRules';
import { getHunQiIDByCardID } from '@/cards/gear/hunQi/hunQiRules';
import { EShopId } from '../shopTypes';

/** The ids of the items in a shop that belong to the cards of the main formation: their weapons, or their tools. */
export function teamGearIn(shopId: number): number[] {
  const cards = formationMgr
    .get(EFormationType.DEFAULT)
    .flatMap(({ uniqueId }) => cardMgr.getCardByUuid(uniqueId) ?? []);
  if (shopId === EShopId.SHOP10) return cards.flatMap(({ id }) => getHunQiIDByCardID(id) ?? []);
  if (shopId !== EShopId.SHOP13) return [];
  return cards.flatMap(({ faQi }) => faQi.flatMap((tool) => (tool?.id ? getFaQiIDById(tool.id) : [])));
}
