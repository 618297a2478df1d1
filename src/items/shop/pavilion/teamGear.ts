import { EXlsName, gxls } from '@/game';
import { cardMgr } from '@/cards/cardMgr';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { getHunQiIDByCardID } from '@/cards/gear/hunQi';
import { EShopId } from '../shopTypes';

/** A worn tool is known by its skill, and its row has the id of its item. */
const getFaQiIDById = (id: number) => Number(gxls.getter.getTempByIdAndName(EXlsName.TEMP_FA_QI_BASE_TO_ID, id) ?? id);

/** The ids of the items in a shop that belong to the cards of the main formation: their weapons, or their tools. */
export function teamGearIn(shopId: number): number[] {
  const cards = formationMgr
    .get(EFormationType.DEFAULT)
    .flatMap(({ uniqueId }) => cardMgr.getCardByUuid(uniqueId) ?? []);
  if (shopId === EShopId.SHOP10) return cards.flatMap(({ id }) => getHunQiIDByCardID(id) ?? []);
  if (shopId !== EShopId.SHOP13) return [];
  return cards.flatMap(({ faQi }) => faQi.flatMap((tool) => (tool?.id ? getFaQiIDById(tool.id) : [])));
}
