import { isFestivalRunning } from '@/activities/festival/festivalRecord';
import type { LayerName } from '@/ui/frame/base/layers';
import { hasDot } from '../../dots';
import { until, wait } from '../../time';
import { followDots } from '../dotTrail';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { isDotted, repeat, skipAnimations, tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';
import { buyAffordable, tryToBuy } from './shopping';

const STREET = 'lyFestivalActivityMain';
const TOWER = 'lyFestivalActivityPrayTower';
const SPIRIT = 'lyFestivalActivityQXCHMain';
const TREE = 'lyFestivalActivityEverTree';

/** Opens a page of the festival by its lantern. */
async function throughStreet(page: LayerName) {
  const street = await visit('lyDFMain', STREET);
  await until(() => street.has(page));
  return follow(street.part(page), page);
}

/** Prays as long as there are slips, and claims what the number of prayers has earned. */
export const slips: Habit = {
  needs: TOWER,
  isDue: () => hasDot(`${STREET}_${TOWER}`),
  async play() {
    const tower = await throughStreet(TOWER);
    await skipAnimations(tower);
    const canPray = (num: 1 | 10) => hasDot(`${STREET}_${TOWER}_lottery_${num}`);
    await repeat(
      () => canPray(1) || hasDot(`${STREET}_${TOWER}_task`),
      async () => {
        const due = tower.parts('gift').find(isDotted);
        await use(due ?? tower.part(canPray(10) ? 'ten button' : 'one button'));
        await wait(1);
        await backTo(TOWER);
      },
    );
    await followDots(tower);
  },
};

/** Lights all firecrackers, one kind after the other, and spends the spirit's coins in the evening. */
export const firecrackers: Habit = {
  needs: SPIRIT,
  isDue: () => hasDot(`${STREET}_${SPIRIT}`),
  async play() {
    const spirit = await throughStreet(SPIRIT);
    await repeat(
      () => hasDot(`${STREET}_${SPIRIT}_main`),
      async () => {
        const held = Number(/\d+/.exec(spirit.textOf('held'))?.[0]);
        if (!held) return tap(spirit, 'btnRight');
        await tap(spirit, held < 8 ? 'btnOne' : 'btnEight');
        await wait(3);
        await backTo(SPIRIT);
      },
    );
    await followDots(spirit);
    if (!isEvening()) return;
    const stall = await follow(spirit.part('btnShop'), 'lyFestivalActivityQXCHShangHui');
    await tryToBuy(stall, 'Evergreen leaf');
    await buyAffordable(stall, () => true);
  },
};

/** Composes a jade once there are leaves enough, and claims whatever makes the ever tree grow. */
export const everTree: Habit = {
  needs: TREE,
  isDue: () => hasDot(TREE),
  async play() {
    const tree = isFestivalRunning() ? await throughStreet(TREE) : await visit('lyDFMain', TREE);
    if (hasDot(`${TREE}_customize`)) {
      await tap(tabsOf(tree, 'tab')[1]!);
      for (const leaf of [0, 1, 2, 3]) {
        const isSkill = leaf > 1;
        const chooser = await follow(
          tree.part(`leaf${leaf}`),
          isSkill ? 'lyFestivalActivitySkillCustomize' : 'lyFestivalActivityAttrCustomize',
        );
        if (isSkill) await tap(chooser, 'nBtn', leaf);
        await tap(chooser, 'btnChoose');
        await wait(1);
      }
      const question = await follow(tree.part('btnCompose'), 'lyFestivalActivityCustomizeSure');
      await tap(question, 'btnSure');
      await wait(2);
      await backTo(TREE);
    }
    await followDots(tree);
  },
};
