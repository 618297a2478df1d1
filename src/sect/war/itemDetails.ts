// The war's items in the shared dialogs: their details at a place on the map, and their purchase.
import { EMgr, gmgr, gutil_char } from '@/game';
import { closingButtons } from '@/items/detail/closingButtons';
import { detailContexts } from '@/items/detail/detailTables';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { purchaseKinds } from '@/items/shop/buy/purchaseKinds';
import { goodRowOf } from '@/items/shop/shopTerms';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';

detailContexts[ITEM_DETAIL_TYPE.ZMWAR] = {
  header: (detail) => detail.addHeader({ num: gmgr.get(EMgr.ZM_WAR).getUseItems(detail.id)[0]?.num ?? 0 }),
  actions(detail) {
    const { idPos = '' } = detail.ext as { idPos?: string };
    const use = { txt: gutil_char('LYITEMDETAIL_1'), cb: () => void gmgr.get(EMgr.ZM_WAR).useItem(detail.id, idPos) };
    detail.addButtons(closingButtons(detail, [use]));
  },
};

purchaseKinds[ELySHOpenParmType.WAR] = ({ xlsId = 0 }) => {
  const row = goodRowOf(xlsId);
  return row && { ...row, bought: gmgr.get(EMgr.ZM_WAR).gethasBuyItemNum(xlsId) };
};
