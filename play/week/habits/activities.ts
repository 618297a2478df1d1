import { INCENSE } from '#content/activities/prayer/prayers';
import { SILK } from '#content/activities/template/ceremony/define';
import { EBlessingType } from '@/activities/normal/normalData';
import { prayCost } from '@/activities/prayer/prayRules';
import { getNumById } from '@/game';
import { hasDot } from '../../dots';
import { until, wait } from '../../time';
import { followDots } from '../dotTrail';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { isDotted, repeat, showPage, skipAnimations, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';
import { buyAffordable } from './shopping';

/** Claims the tasks of the weekly market, and spends the tokens there. */
export const driftingMarket: Habit = {
  needs: 'lyActivityXSDH',
  isDue: () => hasDot('lyActivityXSDH'),
  async play() {
    const market = await visit('lyWJMain', 'lyActivityXSDH');
    for (const [dot, tab] of [
      ['lyActivityXSDH_pfPreActivityExchangTask', 'Earlier'],
      ['lyActivityXSDH_pfActivityExchangTask', 'Tasks'],
    ] as const) {
      if (!hasDot(dot)) continue;
      await showPage(market, tab);
      await use(market.part('btnReward'));
      await backTo('lyActivityXSDH');
    }
    if (!hasDot('lyActivityXSDH_pfActivityExchang')) return;
    await showPage(market, 'Market');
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

const PRAYERS = [
  ['lyDFMain_lyXBMain_xingXiuQiFuZJ', 'Star prayer'],
  ['lyDFMain_lyXBMain_xingXiuQiFuDJ', 'Pole star'],
] as const;

const hasIncense = () => getNumById(INCENSE) >= prayCost(EBlessingType.MIDDLE_BLESSING, 1)![1];

/** Burns all star incense, ten sticks at a time if it has so many, and opens the chests that this fills. */
export const prayers: Habit = {
  needs: 'lyXBMain',
  isDue: () => hasIncense() || PRAYERS.some(([dot]) => hasDot(dot)),
  async play() {
    const observatory = await visit('lyDFMain', 'lyXBMain');
    for (const [dot, tab] of PRAYERS) {
      if (!hasDot(dot)) continue;
      await showPage(observatory, tab);
      if (!observatory.has('btnJumpAnim tag')) await tap(observatory, 'btnJumpAnim');
      await repeat(
        () => hasDot(dot),
        async () => {
          const chest = observatory.parts('pfBaoXiangItemNew').find(isDotted);
          await use(chest ?? observatory.part('ten btn'));
          await backTo('lyXBMain');
        },
      );
    }
    if (!hasIncense()) return;
    await showPage(observatory, 'Star prayer');
    await repeat(hasIncense, async () => {
      await use(observatory.part('one btn'));
      await wait(4);
      await backTo('lyXBMain');
    });
    await followDots(observatory);
  },
};

const STREET = 'lyFestivalActivityMain';

/** Opens the festival's letter, writes a blessing, and claims what the pass and the tasks have. */
export const festival: Habit = {
  needs: STREET,
  isDue: () =>
    (['Blessing', 'BattlePass'] as const).some((page) => hasDot(`${STREET}_lyFestivalActivity${page}`)) ||
    hasDot(`${STREET}_lyActivityFestivalTask`),
  async play() {
    const street = await visit('lyDFMain', STREET);
    await until(() => street.has('lyFestivalActivityHYSH'));
    if (street.has('letter')) {
      const letter = await follow(street.part('letter'), 'lyFestivalActivityPopWindow');
      await until(() => letter.has('closed'));
      await tap(letter, 'closed');
      await tap(letter, 'btnTake');
      await backTo(STREET);
    }
    if (hasDot(`${STREET}_lyFestivalActivityBlessing`)) {
      const wall = await follow(street.part('lyFestivalActivityBlessing'), 'lyFestivalActivityBlessing');
      await tap(wall, 'input');
      await wall.type('May the lanterns burn long.');
      await use(wall.part('btnSend'));
      await backTo(STREET);
    }
    // The tower, the firecrackers and the tree have habits of their own.
    for (const page of ['lyFestivalActivityBattlePass', 'lyActivityFestivalTask'] as const) {
      if (!hasDot(`${STREET}_${page}`)) continue;
      await followDots(await follow(street.part(page), page));
      await backTo(STREET);
    }
  },
};

const ROBES = 'lyActivityCeremony';

/** Weaves all silk at the festival of robes, claims what that earns, and takes the needles to the embroiderers. */
export const robes: Habit = {
  needs: ROBES,
  isDue: () => hasDot(ROBES),
  async play() {
    const festival = await visit('lyDFMain', ROBES);
    await skipAnimations(festival);
    await repeat(
      () => getNumById(SILK) >= 10,
      async () => {
        await use(festival.part('ten button'));
        await backTo(ROBES);
      },
    );
    await followDots(festival);
    if (!hasDot(`${ROBES}_pfActivityCeremonyShop`)) return;
    await showPage(festival, 'Shop');
    await buyAffordable(festival, () => true);
  },
};
