import type { View } from '../../view';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { tap, useIfThere } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

/** The first goods of the general store, by their place in the list: lanterns at half price, cores, stones, herbs. */
const BARGAINS = [0, 1, 2, 5];

async function buy(guild: View, index: number): Promise<void> {
  const dialog = await follow(guild.part('grid btn', index), 'lyShangHuiSelect');
  await useIfThere(dialog, 'max');
  await tap(dialog, 'btnGo');
  await backTo('lyShangHuiMain');
}

/** Takes the merchants' gifts and buys the day's bargains. */
export const market: Habit = {
  needs: 'lyShangHuiMain',
  onceADay: true,
  async play() {
    const guild = await visit('lyDFMain', 'lyShangHuiMain');
    await tap(guild, 'tab', 'General store');
    for (const index of BARGAINS) await buy(guild, index);
    await followDots(guild);
  },
};
