import { qiuXianMgr, ROAD_DOT } from '@/modes/qiuXian/qiuXianMgr';
import { lastRowOf, updateRoutes } from '@/modes/qiuXian/map/roadModel';
import { nextRowOf, roadEventOf } from '@/modes/qiuXian/qiuXianRules';
import { EQiuXianEventType as Type, LAST_FLOOR } from '@/modes/qiuXian/qiuXianTypes';
import { hasDot } from '../../dots';
import { layer } from '../../screens';
import { wait } from '../../time';
import type { View } from '../../view';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { tap, use } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { visit } from '../ways';

const STEPS = 60;
const run = () => qiuXianMgr.getQuiXianInfo()!;

/** The place that asks least of the team: a station, or else the weakest fight. */
function nextPlace(): number {
  const row = nextRowOf(run())!;
  const costOf = (idx: number) => roadEventOf(row.events[idx]?.eventId)?.eventStar ?? 0;
  const open = updateRoutes(run())[run().curRow! + 1] ?? [];
  return row.eventIdx >= 0 ? row.eventIdx : open.toSorted((a, b) => costOf(a) - costOf(b))[0]!;
}

async function takeStep(map: View): Promise<void> {
  const row = run().curRow! + 1;
  if (row === lastRowOf(run()) && run().curFloor! < LAST_FLOOR) return tap(map, 'door1');
  const idx = nextPlace();
  const type = roadEventOf(nextRowOf(run())!.events[idx]!.eventId)!.eventType;
  await tap(map, `place${row}_${idx}`);
  if (type === Type.FIGHT) await tap(layer('lyMonsterInfo'), 'nTiaoZhan');
  if (type === Type.SHOP && layer('lyQXFangShi').has('btnEnter')) await tap(layer('lyQXFangShi'), 'btnEnter');
  if (type === Type.SHOP) await tap(layer('lyQXFangShi'), 'btnLeave');
}

/** Walks the road with the best team that still stands, until a fight is lost. */
export const seekers: Habit = {
  needs: 'lyQXMain',
  isDue: () => hasDot(ROAD_DOT),
  async play() {
    const map = await visit('lyLLMain', 'lyQXMain');
    const standing = () => `${run().curFloor} ${run().curRow}`;
    for (let before = '', steps = 0; nextRowOf(run()) && standing() !== before && steps < STEPS; steps++) {
      before = standing();
      await use(map.part('pfBtnFormation btn'));
      await takeStep(map);
      await backTo('lyQXMain');
      await wait(1);
    }
    // The end of the road leads out of it, past chests that may still be closed.
    await followDots(isOnTop('lyQXMain') ? map : await visit('lyLLMain', 'lyQXMain'));
  },
};
