/*
 * Runs once on import and fills shared tables: two rules for cards, and the body and buttons that
 * the item detail layer uses for this kind of entry. The kind's own buttons are the growth pair,
 * while the worn context builds the same pair and adds taking off and changing. A worn entry is
 * told by the card uid and the slot index in the detail's ext, which the growth layer also
 * receives.
 */
import { gnet, gui, gutil_char, sprintf_g } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { detailContexts, detailKinds } from '@/items/detail/detailTables';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import type { DetailButton } from '@/items/detail/pfItemDetailBtns';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { uiLink } from '@/shell/links/uiLink';
import { SMCARD_PROTO } from '../../cardProto';
import { pageRules } from '../../detail/detailPages';
import { xiRangGetOpenTime, xiRangUnLockXiLian } from '../../formulas/xiRangRefine';
import { gearRules } from '../../redPoints/cardUtilsDetails';
import type { XiRangEntry } from '../gearTypes';
import { addButtonRow, addNoteSection, addSwapButtons, lineIcon, storedAs } from '../kit';
import { type SoilPlace, xiRangCanWear } from './ownSoils';
import { ESoilMode, SOIL_LINKS } from './soilModes';
import { passiveEntry, placesOf, xiRangDesc } from './soilTexts';
import { passivePlaces, slotStar } from './xiRangRules';

gearRules.xiRangCanWear = xiRangCanWear;
// A maxStar equal to the star of slot 0 is enough; below that the first slot could not open.
pageRules.pfSMCardDetailXiRang = ({ maxStar }) => maxStar >= slotStar(0);

/**
 * Both fields are tested by type because idx 0 is a valid slot and would fail a test for truth.
 */
const placeOf = ({ ext: { cUid, idx } }: LyItemDetail2): SoilPlace | undefined =>
  typeof cUid === 'string' && typeof idx === 'number' ? { cUid, idx } : undefined;

function addBody(detail: LyItemDetail2): void {
  const soil = storedAs<XiRangEntry>(detail.bagInfo);
  const lines = placesOf(soil)
    .map(passiveEntry)
    .map(({ icon, title, text }) => `${lineIcon(icon)}${title}  ${text}`);
  // An entry without an _id has no rolled passives to show, so the section only tells their
  // number: two places give one line with a 2. No places give no line at all.
  const promise = lines.length ? [sprintf_g('PFITEMDETAILXIRANG_0', lines.length)] : [];
  detail.addText(xiRangDesc(detail.id));
  addNoteSection(detail, 'XI_RANG_PASSIVES', soil._id ? lines : promise);
}

function growthButtons(detail: LyItemDetail2): DetailButton[] {
  const data = storedAs<XiRangEntry>(detail.bagInfo);
  const open = (type: ESoilMode) => {
    // A closed link stops either mode. Refining must also pass the entry's own unlock, and a
    // refusal there leaves the detail open.
    if (!uiLink.checkLink(SOIL_LINKS[type], true)) return;
    if (type === ESoilMode.REFINE && !xiRangUnLockXiLian(data))
      return gui.tidTip('PFITEMDETAILXIRANG_4', xiRangGetOpenTime(data));
    // For an entry that isn't worn, ext is undefined.
    gui.openLayer('lySMCardXiRangXiLian', { idx: 0, data: { type, data, ext: placeOf(detail) } });
    detail.close();
  };
  // Both growth buttons go inactive together when the entry has no passive places.
  const active = passivePlaces(data) > 0;
  return [
    { btnName: 'btnTunShi', txt: gutil_char('PFITEMDETAILXIRANG_11'), active, cb: () => open(ESoilMode.DEVOUR) },
    {
      btnName: 'btnXiLian',
      txt: gutil_char('PFITEMDETAILXIRANG_12'),
      active,
      btnI: 1,
      cb: () => open(ESoilMode.REFINE),
    },
  ];
}

function addWornButtons(detail: LyItemDetail2): void {
  const place = placeOf(detail);
  addButtonRow(detail, growthButtons(detail));
  // Taking off and changing need the card and the slot, so without a place only the growth buttons
  // appear.
  if (!place) return;
  const takeOff = () => gnet.send(SMCARD_PROTO.XIRANG_UNWEAR, { uniqueId: place.cUid, idx: place.idx });
  const change = () => gui.openLayer('lySMCardXiRangList', place);
  addSwapButtons(detail, { btnName: 'btnXieXia', cb: takeOff }, { btnName: 'btnGengHuan', cb: change });
}

detailKinds[EBagType.XI_RANG] = { body: addBody, description: false, buttons: growthButtons };
detailContexts[ITEM_DETAIL_TYPE.XIRANG] = { actions: addWornButtons };
