/*
 * Connects magatama to the shared card and item screens by filling their tables on import; it
 * exports nothing. The card details get a shortcut and a red dot rule, and the item details get a
 * body for the bag type and buttons for a worn piece. Both detail functions read the item from the
 * `detail` they are given and add sections or buttons to it.
 */
import { gnet, gui, gutil_char } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { detailContexts, detailKinds } from '@/items/detail/detailTables';
import { closing } from '@/items/detail/closingButtons';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { EBagUseType, ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { uiLink } from '@/shell/links/uiLink';
import { SMCARD_PROTO } from '../../cardProto';
import { detailShortcuts } from '../../detail/detailPages';
import { gearRules } from '../../redPoints/cardUtilsDetails';
import type { GouYuItem } from '../gearTypes';
import { addAttrSection, addButtonRow, addSwapButtons, linesOfCell, storedAs } from '../kit';
import { gouYuRowOf, mayWearGouYu } from './gouYuRules';
import { gouYuOneRed, keysOf } from './ownMagatama';

gearRules.gouYuOneRed = gouYuOneRed;
detailShortcuts.push({
  layer: 'lyGouYuMain',
  icon: 'ui:icon-magatama',
  tid: 'GOU_YU_NAME',
  isShown: mayWearGouYu,
  isRed: gouYuOneRed,
});

/** The buttons that lead to the tabs of "lyGouYuDevelop", with their links. */
const DEVELOP_TABS = [['btnSX', 4027], ['btnZH', 4028], ['btnCL', 4029]] as const; // prettier-ignore

/** A box shows the piece that it holds. */
function addBody(detail: LyItemDetail2): void {
  const { effect, effectPara } = detail.xlsItem;
  // A box with `effectPara` [[7, 1]] shows row 7, while a magatama itself is looked up by its own
  // id.
  const row = gouYuRowOf(effect === EBagUseType.GOU_YU && Array.isArray(effectPara) ? effectPara[0]?.[0] : detail.id);
  if (!row) return console.error(`The item ${detail.id} is no magatama and holds none`);
  const { attr } = storedAs<GouYuItem>(detail.bagInfo);
  // The piece's own attribute comes first, under its own heading, and is left out when its value
  // is missing or zero.
  if (attr?.num) addAttrSection(detail, [{ attr: attr.id, value: attr.num }], 'LYITEMDETAIL_47');
  addAttrSection(detail, linesOfCell(row.attr));
}

function addWornButtons(detail: LyItemDetail2): void {
  const { _id } = detail.bagInfo;
  // The request to take a piece off names it by `_id`, so without one there are no buttons.
  if (!_id) return;
  const [uniqueId, slotIdx, itemIdx] = [
    String(detail.ext.cUid),
    Number(detail.ext.slotIdx),
    Number(detail.ext.itemIdx),
  ];
  // The request wants the record's keys, which `keysOf` derives from the numbers; the list layer
  // below takes the numbers themselves, counted from 1.
  const takeOff = () => gnet.send(SMCARD_PROTO.GOUYU_UNWEAR, { uniqueId, _id, ...keysOf(slotIdx, itemIdx) });
  const change = () => gui.openLayer('lySMCardGouYuList', { uniqueId, slotIdx, itemIdx });
  // The index of an entry picks both the button's text and the tab to open, so the order of
  // DEVELOP_TABS must match the texts and the tabs.
  addButtonRow(
    detail,
    DEVELOP_TABS.map(([btnName, link], idx) => {
      const open = closing(detail, () => gui.openLayer('lyGouYuDevelop', { idx }));
      return {
        btnName,
        txt: gutil_char<string[]>('GOU_YU_DEVELOP')[idx],
        btnI: 1,
        // `open` runs only if the link check passes.
        cb: () => void (uiLink.checkLink(link, true) && open()),
      };
    }),
  );
  addSwapButtons(
    detail,
    { btnName: 'btnXX', cb: takeOff },
    { btnName: 'btnGH', btnI: 0, redTag: !!detail.ext.btnGHRed, cb: change },
  );
}

detailKinds[EBagType.GOU_YU] = { body: addBody };
detailContexts[ITEM_DETAIL_TYPE.GOUYU] = { actions: addWornButtons };
