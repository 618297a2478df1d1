/** What the item details of all worn pieces share. */
import { gui, gutil_char } from '@/game';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import type { DetailButton } from '@/items/detail/pfItemDetailBtns';
import { cardMgr } from '../../cardMgr';
import type { CARDEQUIPTYPE } from '../../cardTypes';
import type { SMCard } from '../../store/smCard';
import { isSlot } from './slotRules';

/** The entries of "LYSMCARDFUBAODETAIL_0". */
export enum EGearWord {
  FUSE = 0,
  TAKE_OFF = 3,
  REPLACE = 4,
  RECAST = 5,
  QUENCH = 6,
}

export const gearWord = (word: EGearWord): string => gutil_char<string[]>('LYSMCARDFUBAODETAIL_0')[word];

export interface WornPlace {
  card: SMCard;
  slot: CARDEQUIPTYPE;
}

/** The own card and the slot that the details were opened for. */
export function placeOf({ ext: { cUid, eType } }: LyItemDetail2): WornPlace | undefined {
  const card = typeof cUid === 'string' ? cardMgr.getCardByUuid(cUid) : undefined;
  const slot = Number(eType);
  return card && isSlot(slot) ? { card, slot } : undefined;
}

/** Adds a row of buttons, each of which closes the details first. */
export function addClosingButtons(detail: LyItemDetail2, buttons: readonly DetailButton[]): void {
  const closing = ({ cb, ...button }: DetailButton) => ({
    ...button,
    cb() {
      detail.close();
      cb();
    },
  });
  if (buttons.some(({ active = true }) => active)) detail.addButtons(buttons.map(closing));
}

export const takeOffButton = ({ card, slot }: WornPlace): DetailButton => ({
  btnName: 'btnXX',
  btnI: 1,
  txt: gearWord(EGearWord.TAKE_OFF),
  cb: () => cardMgr.unWearCardEquip({ uniqueId: card.uniqueId, type: slot }),
});

export const replaceButton = ({ card, slot }: WornPlace): DetailButton => ({
  btnName: 'btnGH',
  btnI: 1,
  txt: gearWord(EGearWord.REPLACE),
  cb: () => gui.openLayer('lySMCardEquipList', { type: slot, cUid: card.uniqueId }),
});
