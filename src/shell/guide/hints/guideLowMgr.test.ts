/*
 * Checks which hint opens on a screen by sending the events that the manager listens to and
 * recording the weakId of each gui.openLayer call instead of opening a layer. Time is moved by
 * hand: show steps the game past the first delay, and later advances gd.sysTs and runs the
 * schedule. Both return what has opened and empty the list.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { game } from '@/engine/game';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EBtnShow } from '@/core/constants/showKeys';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gui } from '@/ui/frame/gui';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { PointEvent, pointMgr } from '../../points/pointMgr';
import { GuideEvent } from '../guideTypes';
import type { WeakGuideRow } from '../script/guideRows';
import './guideLowMgr';

const POINT = 5;
const hint = (id: number, more: Partial<WeakGuideRow>): WeakGuideRow => ({
  id,
  lyName: 'lyBag',
  point: POINT,
  para: 0,
  levelMax: 10,
  num: 3,
  triggerId: id * 100,
  priority: id,
  type: 2,
  ...more,
});
/**
 * Hints 1 and 2 share a screen, and 2 goes first because the lower priority number wins. Hint 3
 * waits three seconds. Hint 4 is never registered, since a point value of 0 isn't below its
 * levelMax of 0.
 */
const rows = [
  hint(1, { priority: 9 }),
  hint(2, { para: 5, type: 3 }),
  hint(3, { lyName: 'lyMail', stop: 3 }),
  hint(4, { levelMax: 0 }),
];
gxls.set(EXlsName.WEAK_GUIDE_TRIGGER, Object.fromEntries(rows.map((row) => [row.id, row])));
gxls.init();

let opened: unknown[] = [];
const reach = (value: number) => pointMgr.notify('', { 1: { [POINT]: value } } as never);
const show = (layer: string) => {
  eventDispatcher.dispatchEvent(LayerStackEvent.UI_OPEN, { tag: 'GUI', name: layer, isFirst: true });
  game.step(1.1);
  return opened.splice(0);
};
const later = (seconds: number) => {
  gd.sysTs += seconds * 1000;
  timeTriggerMgr.updateScmainSchedule();
  return opened.splice(0);
};

beforeEach(() => {
  opened = [];
  vi.spyOn(redPointMgr, 'getIsShow').mockReturnValue(true);
  vi.spyOn(gui, 'isTopLayer').mockReturnValue(true);
  vi.spyOn(gui, 'openLayer').mockImplementation(
    (...call: unknown[]) => void opened.push((call[1] as { weakId: number }).weakId),
  );
  gd.reset();
  gd.user.host = String(Math.random());
  // This must come before the DATA event, on which the manager reads the switch and builds its
  // lists.
  gd.statics(GDKeys.BTN_SHOW, [EBtnShow.GUIDELOW]);
  eventDispatcher.dispatchEvent(PointEvent.DATA, {});
});
afterEach(() => {
  vi.restoreAllMocks();
});

test('the first hint whose point and condition hold shows, until the player has outgrown it', () => {
  // At 0, hint 2 still lacks its 5 points, so hint 1 shows. At 5 both qualify and 2 goes first; at
  // 10 both have reached levelMax and are gone.
  expect(show('lyBag')).toEqual([1]);
  reach(5);
  expect(show('lyBag')).toEqual([2]);
  reach(10);
  expect(show('lyBag')).toEqual([]);
});

test('no hint shows during a guide, on a covered screen, or after its maximum number of completions', () => {
  gd.val('isGuiding', true);
  expect(show('lyBag')).toEqual([]);
  gd.val('isGuiding', false);
  vi.mocked(gui.isTopLayer).mockReturnValue(false);
  expect(show('lyBag')).toEqual([]);
  vi.mocked(gui.isTopLayer).mockReturnValue(true);
  for (let time = 0; time < 3; time++) eventDispatcher.dispatchEvent(GuideEvent.finishLow, { weakId: 1 });
  expect(show('lyBag')).toEqual([]);
  // Loading again reads the stored count of 3, so the hint stays away although the lists are
  // rebuilt.
  eventDispatcher.dispatchEvent(PointEvent.DATA, {});
  expect(show('lyBag')).toEqual([]);
});

test('a delayed hint is dropped when the player leaves the screen', () => {
  // The delay is over after 2 + 1 seconds, and the hint shows once because its key is deleted when
  // it fires.
  expect([show('lyMail'), later(2), later(1), later(9)]).toEqual([[], [], [3], []]);
  show('lyMail');
  eventDispatcher.dispatchEvent(LayerStackEvent.UI_CLOSE, { tag: 'GUI', name: 'lyMail', visible: true });
  expect(later(9)).toEqual([]);
});
