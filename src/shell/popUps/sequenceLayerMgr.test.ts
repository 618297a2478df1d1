import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gui } from '@/ui/frame/gui';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { EditBox } from '@/engine/widgets/editBox';
import { commonMgr } from '../common/commonMgr';
import { addDailyPopUp } from './popUp';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from './sequenceLayerMgr';

/** Layers that were opened, by name; `load` finishes them. */
const open: string[] = [];
let loading = new Map<string, () => void>();
const load = () => {
  for (const call of loading.values()) call();
  loading = new Map();
};
const frames = (count = 2) => {
  for (let i = 0; i < count; i++) game.step(0.016, false);
};
const close = (name: string) => eventDispatcher.dispatchEvent('EVENT_UI_CLOSE', { tag: 'GUI', name, visible: true });
/** During the story, a login has no pop-ups of its own. */
const isPastStory = (is: boolean) => vi.spyOn(sequenceLayerMgr, 'loginCheckValid').mockReturnValue(is);

beforeEach(() => {
  vi.spyOn(gui, 'openLayer').mockImplementation((name: string, ...[, done]: unknown[]) => {
    open.push(name);
    loading.set(name, done as () => void);
  });
  vi.spyOn(gui, 'checkLayer').mockImplementation((name) => loading.has(name));
  vi.spyOn(gui, 'getLayerCount').mockReturnValue(0);
  isPastStory(false);
  commonMgr.scMainLayerName = 'lyDFMain';
  eventDispatcher.dispatchEvent('global-msg-state', true);
});
afterEach(() => {
  eventDispatcher.dispatchEvent('global-msg-state', false);
  vi.restoreAllMocks();
  open.length = 0;
  loading.clear();
  gd.val('isGuiding', false);
});

const { BEFOREDIALOG, DIALOG, UPLV } = SequenceLayerPriority;
const add = (layerName: string, priority: SequenceLayerPriority, more = {}) =>
  sequenceLayerMgr.add({ layerName, priority, ...more });

test('pop-ups open one at a time, by priority and then in queue order, once the main scene runs', () => {
  add('late', UPLV);
  add('first', BEFOREDIALOG);
  add('second', DIALOG);
  add('third', DIALOG);
  add('third', BEFOREDIALOG);
  frames(5);
  expect(open).toEqual([]);
  sequenceLayerMgr.starCheck();
  frames(1);
  expect(open).toEqual([]);
  for (const name of ['first', 'second', 'third', 'late']) {
    frames(5);
    expect(open.at(-1)).toBe(name);
    load();
    eventDispatcher.dispatchEvent('EVENT_UI_CLOSE', { tag: 'MAINUI', name: 'all', visible: true });
    frames(5);
    expect(open.at(-1)).toBe(name);
    close(name);
  }
  expect(open).toHaveLength(4);
});

test('login offers wait for the home tab; guides and battles hold up all', () => {
  sequenceLayerMgr.starCheck();
  commonMgr.scMainLayerName = 'lyWJMain';
  add('offer', BEFOREDIALOG, { popType: SequenceLayerType.Login });
  add('news', UPLV);
  gd.val('isGuiding', true);
  frames(5);
  expect(open).toEqual([]);
  gd.val('isGuiding', false);
  frames();
  load();
  close('news');
  frames(5);
  expect(open).toEqual(['news']);
  commonMgr.scMainLayerName = 'lyDFMain';
  frames();
  expect(open).toEqual(['news', 'offer']);
});

test('a login shows one pop-up, and each return to the home tab the next; what play brings about comes at once', () => {
  isPastStory(true);
  const [Login, Normal] = [SequenceLayerType.Login, SequenceLayerType.Normal];
  const showAll = () => {
    for (let round = 0; round < 4; round++) {
      frames(5);
      load();
      if (open.length) close(open.at(-1)!);
    }
    return open.splice(0);
  };
  const comeBack = () => {
    commonMgr.scMainLayerName = 'lyWJMain';
    frames();
    commonMgr.scMainLayerName = 'lyDFMain';
    return showAll();
  };
  sequenceLayerMgr.starCheck();
  add('gains', DIALOG, { popType: Login });
  add('match', BEFOREDIALOG, { popType: Normal });
  add('new feature', UPLV);
  expect(showAll()).toEqual(['match']);
  expect(comeBack()).toEqual(['gains']);
  add('new level', UPLV);
  expect(showAll()).toEqual(['new level']);
  expect(comeBack()).toEqual(['new feature']);
});

test('an announcement comes at once, also right after a login, and again if the player left before it had loaded', () => {
  isPastStory(true);
  sequenceLayerMgr.starCheck();
  commonMgr.scMainLayerName = 'lyWJMain';
  sequenceLayerMgr.announce('lyZMWarFailure');
  sequenceLayerMgr.announce('lyZMWarFailure');
  frames();
  loading.clear();
  close('all');
  frames();
  load();
  close('lyZMWarFailure');
  frames(5);
  expect(open).toEqual(['lyZMWarFailure', 'lyZMWarFailure']);
});

test('an announcement waits for a player who writes, or taps on, since his next tap would close it', () => {
  sequenceLayerMgr.starCheck();
  sequenceLayerMgr.announce('lyZMWarFailure');
  EditBox.active = new EditBox();
  frames();
  EditBox.active = null;
  for (let taps = 0; taps < 3; taps++) {
    input.press({ x: 0, y: 0 });
    frames(40);
    input.release();
    frames(12);
  }
  expect(open).toEqual([]);
  frames(20);
  expect(open).toEqual(['lyZMWarFailure']);
});

test('a layer that fails to load is tried again later, and neither it nor an expired offer blocks the queue', () => {
  let isValid = true;
  sequenceLayerMgr.starCheck();
  add('broken', BEFOREDIALOG);
  add('offer', DIALOG, { isValid: () => isValid });
  add('next', UPLV);
  frames();
  loading.clear();
  isValid = false;
  close('something');
  frames();
  expect(open).toEqual(['broken', 'next']);
  load();
  close('next');
  frames();
  expect(open.at(-1)).toBe('broken');
  load();
  add('beside', UPLV, { isMultiplePop: true });
  const call = vi.fn();
  sequenceLayerMgr.add({ layerName: call, priority: UPLV, parm: 5, isMultiplePop: true });
  frames(4);
  expect(open.at(-1)).toBe('beside');
  load();
  frames();
  expect(call).toHaveBeenCalledWith(5);
});

test('a daily offer comes once a day, also on the day when the clocks change', () => {
  isPastStory(true);
  const enter = () => {
    eventDispatcher.dispatchEvent('global-msg-state', true);
    sequenceLayerMgr.starCheck();
    frames();
    eventDispatcher.dispatchEvent('global-msg-state', false);
    loading.clear();
  };
  addDailyPopUp({
    layerName: 'lyTip',
    priority: SequenceLayerPriority.LOGIN_XSRQ_TIP,
    key: 'test-tip',
    isDue: () => true,
  });
  gd.sysTs = new Date(2030, 4, 10, 0, 30).getTime();
  enter();
  gd.sysTs = new Date(2030, 4, 10, 23, 59).getTime();
  enter();
  expect(open).toEqual(['lyTip']);
  gd.sysTs = new Date(2030, 4, 11).getTime();
  enter();
  expect(open).toEqual(['lyTip', 'lyTip']);
});
