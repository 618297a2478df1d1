import { EXlsName, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, part, showRows } from '@/ui';
import { attrLook } from '@/ui/kit';
import { EDarkColor } from '@/core/constants/quality';
import { EBagType } from '@/core/constants/bagTypes';
import { detailContexts, detailKinds } from '@/items/detail/detailTables';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { gearRules } from '../../redPoints/cardUtilsDetails';
import { addAttrSection, addSwapButtons, fitSection, linesOfCell } from '../kit';
import { CARDEQUIPUP, levelKinds } from './levelRules';
import { wornIn } from './slotRules';
import { equipCanWearOne } from './wearable';
import { placeOf, replaceButton, takeOffButton } from './wornDetail';

/** For each count of pieces, the suit that the wearer has, or else the item's own. */
function addSuitSection(detail: LyItemDetail2, ownSuit: number): void {
  const active = gxls.getter.getEquipmentActiveSuit(placeOf(detail)?.card.equipment ?? []);
  const rows = ([2, 3, 4] as const).flatMap((count) => {
    const suit = gxls.getter.getByIdAndName(EXlsName.EQUIP_SUIT, active[count] || ownSuit);
    const grade = gutil_char<string[]>('LYITEMDETAIL_33')[suit?.suitQuality ?? 0];
    const need = sprintf_g('LYITEMDETAIL_34', grade, suit?.suitStar ?? 0, count);
    const color = active[count] ? EDarkColor.Green : EDarkColor.Grey2;
    return (suit?.[`suit${count}`] ?? [])
      .filter(([, value]) => value)
      .map(([attr, value]) => ({ attr, value, need, color }));
  });
  detail.addSection('pfItemDetailAttr2', (section) => {
    showRows(part(section, 'rows'), rows, (row, { attr, value, need, color }) => {
      const { name, format } = attrLook(attr);
      fill(row, { name: { text: name, color }, name2: { text: need, color }, num: { text: format(value), color } });
    });
    fitSection(section);
  });
}

/** Adds a section with the attributes that a worn piece gains from its levels. */
function addLevelSection(detail: LyItemDetail2): void {
  const place = placeOf(detail);
  const piece = place && wornIn(place.card.equipment, place.slot);
  if (!piece?.strongLv && !piece?.refineLv) return;
  const gains = [CARDEQUIPUP.QIANGHUA, CARDEQUIPUP.JINGLIAN].flatMap((operation) => {
    const { table, field } = levelKinds[operation];
    return gxls.getter.getEquipLevelAttr(piece.id, table, piece[field] ?? 0);
  });
  const lines = gxls.getter.accIdNumByXlsGoods(gains).map(({ id, num }) => ({ attr: id, value: num }));
  addAttrSection(detail, lines, 'GEAR_LEVEL_GAINS');
}

gearRules.equipCanWearOne = equipCanWearOne;

detailKinds[EBagType.EQUIPMENT] = {
  body(detail) {
    const row = gxls.getter.getByIdAndName(EXlsName.EQUIP_BASE_NEW, detail.id);
    addAttrSection(detail, linesOfCell(row?.attr));
    addLevelSection(detail);
    if (row?.suit) addSuitSection(detail, row.suit);
  },
};

detailContexts[ITEM_DETAIL_TYPE.SMEQUIP] = {
  actions(detail) {
    const place = placeOf(detail);
    if (!place || place.card.isResonance) return;
    addSwapButtons(
      detail,
      { ...takeOffButton(place), btnName: 'txBtn' },
      { ...replaceButton(place), btnName: 'thBtn', btnI: 0, redTag: equipCanWearOne(place.card, place.slot) },
    );
  },
};
