import { hasDot } from '../../dots';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';
import { buyAffordable } from './shopping';

/** Claims the tasks of the weekly market, and spends the tokens there. */
export const driftingMarket: Habit = {
  needs: 'lyActivityXSDH',
  isDue: () => hasDot('lyActivityXSDH'),
  async play() {
    const market = await visit('lyWJMain', 'lyActivityXSDH');
    const show = (name: string) => tap(tabsOf(market).find(({ texts }) => texts.includes(name))!);
    for (const [dot, tab] of [
      ['lyActivityXSDH_pfPreActivityExchangTask', 'Earlier'],
      ['lyActivityXSDH_pfActivityExchangTask', 'Tasks'],
    ] as const) {
      if (!hasDot(dot)) continue;
      await show(tab);
      await use(market.part('btnReward'));
      await backTo('lyActivityXSDH');
    }
    if (!hasDot('lyActivityXSDH_pfActivityExchang')) return;
    await show('Market');
    await buyAffordable(await follow(market.part('btnGo'), 'lyActivityXSDHShop'), () => true);
  },
};

/** Takes the gifts for the day's summons, of which no red dot tells. */
export const summonsGifts: Habit = {
  needs: 'lyInfinteCallMain',
  isDue: isEvening,
  onceADay: true,
  async play() {
    const lamps = await visit('lyDFMain', 'lyInfinteCallMain');
    for (let left = 5; left && lamps.has('btnClaim'); left--) {
      await use(lamps.part('btnClaim'));
      await backTo('lyInfinteCallMain');
    }
  },
};
