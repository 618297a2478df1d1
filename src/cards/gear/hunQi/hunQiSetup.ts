import { gui, gutil_char } from '@/game';
import { part } from '@/ui';
import { EBagType } from '@/core/constants/bagTypes';
import { equipButton, goToGear } from '@/items/detail/bagButtons';
import { detailContexts, detailKinds } from '@/items/detail/detailTables';
import { closingButtons } from '@/items/detail/closingButtons';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { cardMgr } from '../../cardMgr';
import { CARDEQUIPTYPE } from '../../cardTypes';
import { listedCards } from '../../sortCard';
import { mayWear, type Worn, wornIn } from '../equipment/slotRules';
import { equipCanWearOne } from '../equipment/wearable';
import { addButtonRow, addSwapButtons } from '../kit';
import { placeOf, replaceButton, takeOffButton } from '../equipment/wornDetail';
import { minForgeLv } from './hunQiRules';
import { offerRecycling } from './recycle';
import { PfItemDetailBaseHunQi } from './views/pfItemDetailBaseHunQi';
import { PfSMSBDetail } from './views/pfSMSBDetail';

function weaponOf(detail: LyItemDetail2): Worn {
  const place = placeOf(detail);
  return (place && wornIn(place.card.equipment, place.slot)) ?? detail.bagInfo;
}

/** A weapon belongs to one kind of card, so the player is taken to the gear of that card. */
function showWearer(detail: LyItemDetail2): void {
  const items = listedCards();
  const card = items
    .map((uniqueId) => cardMgr.getCardByUuid(uniqueId))
    .find((each) => each && mayWear(each.id, CARDEQUIPTYPE.SHENQI, detail.id));
  if (!card) return goToGear();
  detail.close();
  gui.openLayer('lySMCardDetail', { idx: 1, card, items });
}

detailKinds[EBagType.WEAPON] = {
  header: (detail) =>
    detail.addSection('pfItemDetailBaseHunQi', (node) => part(node, '.', PfItemDetailBaseHunQi).show(weaponOf(detail))),
  body: (detail) => detail.addSection('pfSMSBDetail', (node) => part(node, '.', PfSMSBDetail).show(weaponOf(detail))),
  description: false,
  buttons: (detail) => [
    {
      btnName: 'recycleBtn',
      btnI: 1,
      txt: gutil_char('LYITEMDETAIL_40'),
      cb() {
        offerRecycling(detail.bagInfo);
        detail.close();
      },
    },
    ...equipButton(() => showWearer(detail)),
  ],
};

detailContexts[ITEM_DETAIL_TYPE.HUNQI] = {
  actions(detail) {
    const place = placeOf(detail);
    if (!place) return;
    const isForging = (weaponOf(detail).lv ?? 0) >= minForgeLv;
    const buttons = [
      {
        btnName: 'btnYZ',
        txt: isForging ? gutil_char('LYSMSBDETAIL_9') : gutil_char<string[]>('LYSMSBDETAIL_1')[0],
        redTag: equipCanWearOne(place.card, place.slot),
        cb: () => gui.openLayer('lySMSBUp', { idx: 0, data: { cardUid: place.card.uniqueId } }),
      },
    ];
    addButtonRow(detail, closingButtons(detail, buttons));
    addSwapButtons(detail, takeOffButton(place), replaceButton(place));
  },
};
