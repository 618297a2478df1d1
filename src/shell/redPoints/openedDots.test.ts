import { expect, it } from 'vitest';
import { arrange, enter, hasDot, skip, startAtLevel } from '#play';
import { EXlsName, gxls } from '@/game';
import type { RedPointName } from './redPointTreePlan';

const TOWER_LINK = 1001;
const TOWER: RedPointName = 'lyLLMain_lyLLClimbingTower_tower';

it('a dot lights as soon as a new level or day has opened its screen', async () => {
  await enter('new');
  const dots: RedPointName[] = ['lyFLMain_qianDao', 'lyYuShuMain_free', TOWER, 'lyLLMain_lyLLZiYuanFuBen_1'];
  const lit = () => dots.filter(hasDot);
  const reach = (lv: number) =>
    arrange((player) => {
      startAtLevel(player, lv);
      player.notify({ userInfo: { lv } });
    });
  gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, TOWER_LINK)!.openDay = 2;
  expect(lit()).toEqual([]);
  await reach(10);
  expect(lit()).toEqual(dots.filter((dot) => dot !== TOWER));
  await skip({ days: 1 });
  expect(lit()).toEqual(dots);
});
