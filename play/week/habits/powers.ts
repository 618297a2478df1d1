import { ROOT_PILL } from '#content/recharge/goods';
import { EXlsName, getNumById, isItemsEnough } from '@/game';
import { rowsOf } from '@/config/lookups/tableRows';
import { nextStep } from '@/growth/spells/shenTong/shenTongRules';
import { layer } from '../../screens';
import { me } from '../../session';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

/** Pills have a daily limit, so the weakest ones pile up. The player smelts them once it has this many. */
const SPARE_PILLS = 30;

const openPowers = async () => follow((await visit('lyXLMain', 'lyXianShuMain', 'btn2')).part('btnShenTong'), 'lySTMain'); // prettier-ignore

/** Smelts its weakest pills overnight. The smelter pays out when the player next opens it. */
export const smelting: Habit = {
  needs: 'lyXianShuMain',
  isDue: () => isEvening() && getNumById(ROOT_PILL) >= SPARE_PILLS,
  onceADay: true,
  async play() {
    const smelter = await follow((await openPowers()).part('btnSmelt'), 'lySTRongLian');
    const picker = await follow(smelter.part('btnSmelt'), 'lySTRongLianSelect');
    await picker.tapText('Pills');
    await tap(await follow(picker.part('pfItem', -1), 'lyItemDetail2'), 'selectBtn');
    await tap(await follow(picker.part('btnSmelt'), 'lySTRongLianReConfirm'), 'btnOK');
    await backTo('lySTRongLian');
  },
};

/** The place on the screen of the first divine power whose next step the player can pay for, or -1. */
const affordablePower = () =>
  [...rowsOf(EXlsName.SHEN_TONG)]
    .sort((a, b) => a.type - b.type)
    .findIndex((row) => {
      const step = nextStep(row, me().view.powerLevels[row.id] ?? 0);
      return step && isItemsEnough(step.costs);
    });

export const powers: Habit = {
  needs: 'lyXianShuMain',
  isDue: () => affordablePower() >= 0,
  async play() {
    await openPowers();
    const page = layer('lySTMain');
    await repeat(
      () => affordablePower() >= 0,
      async () => {
        await tap(page, 'pfSTItem', affordablePower());
        await use(page.part('costButton button'));
      },
    );
  },
};
