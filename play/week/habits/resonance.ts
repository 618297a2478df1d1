import { cardMgr } from '@/cards/cardMgr';
import { resonanceSlotPrice } from '@/cards/resonance/slotPrice';
import { smResonance } from '@/cards/resonance/smResonance';
import { isItemsEnough } from '@/game';
import { hasDot } from '../../dots';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

/** Enough slots for a second team. The player keeps further soul stones for weapons. */
const SLOTS = 6;

function canBuySlot(): boolean {
  const price = resonanceSlotPrice(smResonance.slotSize);
  return smResonance.slotSize < SLOTS && !!price && isItemsEnough([price]);
}

function freeSlot(): number | undefined {
  const slots = Array.from({ length: smResonance.slotSize }, (_, index) => index);
  return slots.find((index) => !cardMgr.getCardByUuid(smResonance.getSlotByIdx(index)?.uniqueId ?? ''));
}

/** Buys slots with its soul stones, and fills them with the best cards outside its team, for the four spirits' towers. */
export const resonance: Habit = {
  needs: 'lyDFGongMing',
  isDue: () => canBuySlot() || hasDot('lyDFMain_lyDFGongMing'),
  async play() {
    const array = await visit('lyDFMain', 'lyDFGongMing');
    await repeat(canBuySlot, () => use(array.part('btnAdd')));
    await repeat(
      () => freeSlot() !== undefined,
      async () => {
        const picker = await follow(array.part('pfItem', freeSlot()), 'lyCardSelectSpend2');
        for (const button of ['pfItem', 'btnSure']) await tap(picker, button);
        await backTo('lyDFGongMing');
      },
    );
  },
};
