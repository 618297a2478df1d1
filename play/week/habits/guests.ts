import { iPLinkMgr } from '@/activities/crossover/iPLinkMgr';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import type { View } from '../../view';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, skipAnimations, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';
import { buyAffordable } from './shopping';

const HUB = 'lyIPLinkMain';

type Page =
  | 'lyIPLinkGift'
  | 'lyIPLinkRecruit'
  | 'lyIPLinkShangHui'
  | 'lyIPLinkSign'
  | 'lyIPLinkXKJS'
  | 'lyIPLinkYaoTa'
  | 'lyIpLinkMainTaiSuiInvade';

/** Opens a page of the guests if it has a dot. */
async function dottedPage(page: Page) {
  if (!hasDot(`${HUB}_${page}`)) return undefined;
  const hub = await visit('lyDFMain', HUB);
  await wait(1);
  return follow(hub.part(page), page);
}

/** Fights from floor to floor, and sweeps the last one once there is none above. */
async function climb(page: View): Promise<void> {
  const { iPLinkYaoTa: tower } = iPLinkMgr;
  while (tower.fights.left && tower.cleared < tower.getItems().length) await use(page.part('btnFight'));
  if (!tower.fights.left) return;
  const sweep = await follow(page.part('btnSweep'), 'lyIPLinkYaotaSaoDangTips');
  if (sweep.has('min')) await tap(sweep, 'min');
  await tap(sweep, 'btnYes');
  await backTo('lyIPLinkYaoTa');
}

/** Drinks tea, chooses a guest, holds the gate, climbs the tower, writes letters and spends the pearls. */
export const guests: Habit = {
  needs: HUB,
  isDue: () => hasDot(HUB),
  async play() {
    const table = await dottedPage('lyIPLinkSign');
    if (table)
      await repeat(
        () => hasDot(`${HUB}_lyIPLinkSign`),
        () => use(table.part('btnSign')),
      );
    const gifts = await dottedPage('lyIPLinkGift');
    if (gifts?.textOf('btnSelect') === 'Choose a guest') {
      const chooser = await follow(gifts.part('btnSelect'), 'lyXFCBChooseShenmo');
      await tap(chooser, 'pfItem', 0);
      await tap(chooser, 'btnSure');
    }
    if (gifts) await followDots(gifts);
    const boss = await dottedPage('lyIpLinkMainTaiSuiInvade');
    while (boss && iPLinkMgr.ipLinkTSRQ.fights.left) await use(boss.part('btnChallenge'));
    const tower = await dottedPage('lyIPLinkYaoTa');
    if (tower) await climb(tower);
    const pass = await dottedPage('lyIPLinkXKJS');
    if (pass) await followDots(pass);
    const market = await dottedPage('lyIPLinkShangHui');
    if (market) await buyAffordable(market, () => true);
    const gate = await dottedPage('lyIPLinkRecruit');
    if (!gate) return;
    await skipAnimations(gate);
    if (gate.has('btn_choose')) await tap(await follow(gate.part('btn_choose'), 'lyCardSelect'), 'btnSure');
    await repeat(
      () => hasDot(`${HUB}_lyIPLinkRecruit_free`) || hasDot(`${HUB}_lyIPLinkRecruit_prop`),
      async () => {
        await use(gate.part('one button'));
        await backTo('lyIPLinkRecruit');
      },
    );
    await followDots(gate);
  },
};
