/** The item details of a treasure. */
import { EMgr, EXlsName, getTxt, gmgr, gui, gutil_char, gxls } from '@/game';
import { composeOnceButton } from '@/items/detail/bagButtons';
import { detailContexts } from '@/items/detail/detailTables';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { addAttributes, addClosingButtons, addTreasureHeader, shownRecord } from '../treasures/detailSections';
import { headed } from '../treasures/treasureLooks';
import type { Treasure } from '../treasures/treasureRules';
import { lbTranSuiPianID, treasureRow } from './lingBaoRules';
import { passiveText } from './lingBaoTexts';
import { ELBDETAILENTERTYPE } from './lingBaoTypes';

const HEADING = '#e7b57e';

/** `num` is the number of fragments that the player holds. */
export function showTreasure(lbInfo: Treasure, lbEnterType: ELBDETAILENTERTYPE, num?: number): void {
  // The details layer works with items, so it is opened for the treasure's fragment, and the
  // treasure itself travels in `ext` for the sections below.
  const id = lbTranSuiPianID(lbInfo.id);
  gui.openLayer('lyItemDetail2', { id, num, detailType: ITEM_DETAIL_TYPE.LINGBAO, ext: { lbInfo, lbEnterType } });
}

function header(detail: LyItemDetail2): void {
  const treasure = shownRecord(detail.ext.lbInfo);
  const row = treasureRow(treasure?.id);
  // The power is that of this treasure alone, hence the list of one. Without a record or a row the
  // plain item header is shown.
  if (treasure && row) addTreasureHeader(detail, row, treasure, gxls.getter.getLingBaoCe([treasure]));
  else detail.addHeader();
}

function description(detail: LyItemDetail2): void {
  const treasure = shownRecord(detail.ext.lbInfo);
  if (!treasure) return;
  const story = getTxt(EXlsName.TXT_ITEM, treasureRow(treasure.id)?.name, 'desc');
  addAttributes(detail, gxls.getter.getLingBaoBaseAttr(treasure));
  detail.addText(headed(gutil_char('LYITEMDETAIL_22'), HEADING, passiveText(treasure)));
  detail.addText(headed(gutil_char('LYITEMDETAIL_26'), HEADING, story));
}

/**
 * Adds buttons for two of the three ways in: composing gets a slider and one button, and an owned
 * treasure gets star-up and level-up. `WITHOUTBTNS` falls through to the return and adds nothing.
 */
function actions(detail: LyItemDetail2): void {
  const { lbEnterType, lbInfo } = detail.ext;
  if (lbEnterType === ELBDETAILENTERTYPE.COMPOSITE) {
    // One at most, since a treasure is owned once and further fragments go into its stars.
    detail.addSlider({ most: 1 });
    detail.addButtons(composeOnceButton(detail));
  }
  const id = shownRecord(lbInfo)?.id;
  if (lbEnterType !== ELBDETAILENTERTYPE.LVSTAR || !id) return;
  // Fetched from the registry when the details are drawn: `lingBaoMgr.ts` imports this module, so
  // importing the manager here would close a circle.
  const lingBaoMgr = gmgr.get(EMgr.LING_BAO);
  const page = { idx: 0, data: { id } };
  addClosingButtons(detail, [
    {
      txt: gutil_char('sameless_54'),
      btnI: 1,
      redTag: lingBaoMgr.checkStarRed(id),
      cb: () => gui.openLayer('lyLBUpStar', page),
    },
    { txt: gutil_char('sameless_53'), redTag: lingBaoMgr.checkLvRed(id), cb: () => gui.openLayer('lyLBUpLv', page) },
  ]);
}

// Runs on import, which is why `lingBaoMgr.ts` imports this module without taking a name from it.
// Without that line the details of treasures would have no sections.
detailContexts[ITEM_DETAIL_TYPE.LINGBAO] = { header, description, actions };
