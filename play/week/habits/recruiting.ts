import { WISH_STAR } from '#content/cards/recruit/items';
import { soilParams } from '@/activities/draws/soil/soilDrawRules';
import { activityNormal } from '@/activities/normal/activityNormal';
import { cardMgr } from '@/cards/cardMgr';
import { wcDataMgr } from '@/cards/recruit/wish/wcDataMgr';
import { EResourceId, getNumById } from '@/game';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, showPage, skipAnimations, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';
import { order } from './shopping';

const [LANTERN, LAMP] = [1101, 1102];
const { XIAN_YU: JADE, YOU_QING: FRIENDSHIP } = EResourceId;
const ENERGY_DOT = 'lyDFMain_lyDFRecruit_enegerNum';
const ALTAR_DOT = 'lyDFMain_lyDFGuanShenTai_pfDFGuanShenTai';

/** Each pool's red dot, and whether the player can spare ten draws. It keeps some jade for the market. */
const pools = [
  ['lyDFMain_lyDFRecruit_normalRecruit', () => getNumById(LANTERN) >= 10],
  ['lyDFMain_lyDFRecruit_friendRecruit', () => getNumById(FRIENDSHIP) >= 150],
  ['lyDFMain_lyDFRecruit_hightRecruit', () => getNumById(LAMP) >= 10 || getNumById(JADE) >= 2500],
] as const;

const hasRoom = () => cardMgr.getCardCount() + 10 <= cardMgr.getCardMaxNum();

/** Takes the free draws, and spends what it has on the three pools, on the best one first, since room may run out. */
export const recruiting: Habit = {
  needs: 'lyDFRecruit',
  isDue: () => hasDot('lyDFMain_lyDFRecruit') || pools.some(([, canDrawTen]) => canDrawTen()),
  async play() {
    const terrace = await visit('lyDFMain', 'lyDFRecruit');
    for (const [index, [dot, canDrawTen]] of [...pools.entries()].reverse()) {
      await tap(terrace, `pool${index}`);
      await repeat(
        () => hasRoom() && (canDrawTen() || hasDot(dot)),
        () => use(terrace.part(canDrawTen() ? 'ten button' : 'one button')),
      );
    }
    if (!hasRoom() || !hasDot(ENERGY_DOT)) return;
    await tap(await follow(terrace.part('btnFlask'), 'lyDFRecruitEneger'), 'btnGo');
  },
};

export const altars: Habit = {
  isDue: () => hasRoom() && hasDot(ALTAR_DOT),
  play: async () => use((await visit('lyDFMain', 'lyDFGuanShenTai')).part('ten button')),
};

const stars = () => getNumById(WISH_STAR);

const CARD_DOT = 'lyDFMain_lyActivityWishCard_xinyuanExchange';
const CHEST_DOT = 'lyDFMain_lyActivityWishCard_xinyuanGong_xinyuanSuiPian';

/** Chooses a god and wishes as long as that is free or there are stars, which the tasks at the well pay. */
export const wishing: Habit = {
  needs: 'lyActivityWishCard',
  isDue: () => hasDot('lyDFMain_lyActivityWishCard') || (hasRoom() && stars()),
  async play() {
    const well = await visit('lyDFMain', 'lyActivityWishCard');
    if (well.has('btn_choose')) {
      const picker = await follow(well.part('btn_choose'), 'lyCardSelectSpend3');
      await tap(picker, 'pfItem');
      await picker.tapText('OK');
      await backTo('lyActivityWishCard');
    }
    await repeat(
      () => hasRoom() && (wcDataMgr.freeLeft > 0 || stars()),
      () => use(well.part(stars() >= 10 ? 'ten button' : 'one button')),
    );
    await followDots(well, ['prize']);
    // The pieces that it has just uncovered may have filled the next chest.
    await repeat(
      () => hasDot(CHEST_DOT),
      () => followDots(well, ['prize']),
    );
    if (!hasDot(CARD_DOT)) return;
    // The card is the first thing on sale.
    await showPage(well, 'Exchange');
    await order(well, well.part('shop btn', 0), 1);
  },
};

const EARTH = 'lyXiRangActivity';
/** Ten wishes cost half of it. */
const JADE_TO_WISH = 1600;

const canWishForSoils = () =>
  getNumById(JADE) >= JADE_TO_WISH && (activityNormal.getDrawXiRang()?.currency ?? 0) + 10 <= soilParams().currencyMax;

/** While the earth listens, the player saves its jade for soils, of which the hall of return asks for the rarest. */
export const soilWishes: Habit = {
  needs: EARTH,
  isDue: canWishForSoils,
  async play() {
    const earth = await visit('lyDFMain', EARTH);
    await skipAnimations(earth);
    await repeat(canWishForSoils, async () => {
      await use(earth.part('ten button'));
      // The next wish has to wait for the chest.
      await wait(4);
      await backTo(EARTH);
    });
  },
};
