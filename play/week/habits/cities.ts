import { landmarkId } from '#content/world/story/landmarks';
import { wjCity } from '@/world/city/wjCityMgr';
import { wanJieMgr } from '@/world/wanJieMgr';
import { placeOfNpc } from '@/world/worldRules';
import { alert, layer } from '../../screens';
import { wait } from '../../time';
import type { View } from '../../view';
import { isEvening, isFinished } from '../facts';
import type { Habit } from '../habit';
import { isDotted, repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { travelTo } from '../walking';
import { follow } from '../ways';

const openCities = () => [1, 2, 3].filter((city) => wanJieMgr.getNpcInfo(landmarkId(city, 'city')).isUnlock);
const withBounties = () => openCities().filter((city) => wjCity.getItems(city).some(isFinished));

async function enterCity(city: number): Promise<View> {
  await travelTo(placeOfNpc(landmarkId(city, 'city'))!);
  await backTo('lyZCMain');
  return layer('lyZCMain');
}

/** Claims bounties until the board's red dot is out. Those that can be claimed come first. */
export const bounties: Habit = {
  isDue: () => isEvening() && withBounties().length,
  async play() {
    for (const city of withBounties()) {
      const door = (await enterCity(city)).part('btnXuanShang');
      await repeat(
        () => isDotted(door),
        async () => {
          const board = await follow(door, 'lyZCXuanShang');
          await tap(await follow(board.part('claim'), 'lyZCXuanShangDetail'), 'btnLingQu');
          await backTo('lyZCMain');
        },
      );
    }
  },
};

/** Takes the day's free run in the newest city, and gives up at a step that it can't pass. */
export const cityRun: Habit = {
  isDue: () => isEvening() && openCities().length,
  onceADay: true,
  async play() {
    const run = await follow((await enterCity(openCities().at(-1)!)).part('btnFengMoTai'), 'lyFMTMain');
    await use(run.part('btnKS'));
    const stepsLeft = () => (wjCity.getFMTInfo()?.id ? wjCity.getFMTInfo()!.events!.length : 0);
    for (let before = Infinity; stepsLeft() && stepsLeft() < before;) {
      before = stepsLeft();
      // The last answer never has a price.
      await use(run.part('btnAnswer', -1));
      await wait(1);
      await backTo('lyFMTMain');
    }
    await tap(run, 'btnBack');
    if (alert.text) await alert.confirm();
  },
};
