/*
 * Connects inner pills to the shared tables of card pages, red dots and item details. The
 * assignments run when the module is loaded and nothing is exported, so it has to be imported for
 * its effect. Bag pills and worn pills get separate buttons.
 */
import { EBagType } from '@/core/constants/bagTypes';
import { detailContexts, detailKinds } from '@/items/detail/detailTables';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { pageRules } from '../../detail/detailPages';
import { gearRules } from '../../redPoints/cardUtilsDetails';
import { addWornButtons, bagButtons } from './detail/pillButtons';
import { addBody, addHeader } from './detail/pillSections';
import { mayWearNeiDan } from './neiDanRules';
import { neiDanRed } from './ownPills';

gearRules.neiDanRed = neiDanRed;
pageRules.pfSmCardDetailNeiDan = mayWearNeiDan;
detailKinds[EBagType.NEI_DAN] = { header: addHeader, body: addBody, description: false, buttons: bagButtons };
detailContexts[ITEM_DETAIL_TYPE.EQUIPEDNEIDAN] = { actions: addWornButtons };
