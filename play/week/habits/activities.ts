import { hasDot } from '../../dots';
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
