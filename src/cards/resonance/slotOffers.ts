import { type Goods, gui, gutil_char, gxls, hasEnoughSpends, iconNameOf, isItemsEnough, sprintf_g } from '@/game';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { goodsPriceText } from '@/recharge/rechargeUtils';
import { cardMgr } from '../cardMgr';
import { otherSlotPrice, resonanceSlotPrice } from './slotPrice';
import { smResonance } from './smResonance';

/** The arguments of a price in a text: its icon and its number. */
const priceArgs = ([id, num]: Goods) => [`'${iconNameOf(id)}'`, num];

/** The prices of the next slot, of which the player pays one. */
const slotPrices = (): Goods[] =>
  [resonanceSlotPrice, otherSlotPrice].flatMap((priceOf) => {
    const price = priceOf(smResonance.slotSize);
    return price ? [price] : [];
  });

export const canAffordSlot = (): boolean => slotPrices().some((price) => isItemsEnough([price]));

/** Says what opens the first slot. */
export const firstSlotTerms = (): string =>
  sprintf_g('RESONANCE_FIRST_SLOT', slotPrices().map(goodsPriceText).join(gutil_char('RESONANCE_OR')));

/** Offers the next slot in the currency that the realm will take. */
export function offerSlot(buy: () => void): void {
  const main = resonanceSlotPrice(smResonance.slotSize);
  const other = otherSlotPrice(smResonance.slotSize);
  if (!main) gui.tidTip('LYDFGONGMING_0');
  else if (isItemsEnough([main])) gui.confirm(sprintf_g('LYDFGONGMING_1', ...priceArgs(main)), buy, 'pfDFGongMing');
  else if (other && isItemsEnough([other]))
    gui.confirm(sprintf_g('LYDFGONGMING_11', main[1], ...priceArgs(other)), buy);
  else gotoItemSource({ id: main[0] });
}

export function offerToEndCooldown(idx: number): void {
  const price = gxls.getter.getGlobalParamById('resonanceTimeSpends') ?? [];
  gui.confirm(sprintf_g('LYDFGONGMING_2', ...priceArgs(price[0])), () => {
    if (hasEnoughSpends(price)) cardMgr.refreshResonanceSlotTs({ idx });
  });
}
