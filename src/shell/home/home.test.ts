import '#content/testing';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EMgr, gmgr, type ManagerOf } from '@/core/registry';
import { gui } from '@/ui/frame/gui';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { Button } from '@/engine/widgets/button';
import { gnet } from '@/net/gnet';
import { operators } from '../buttons/bossOperators';
import { EActivityStatus } from '@/activities/activityTypes';
import { bringIntoView } from '../guide/runner/screens';
import { uiLink } from '../links/uiLink';
import { LyDFMain } from './lyDFMain';
import prefab from './lyDFMain.prefab';

const tap = (node: Node) => node.emit('click', node.getComponent(Button)!, undefined as never);
const open = new Set<string | number>();
let home: Node;

beforeEach(() => {
  vi.restoreAllMocks();
  open.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(uiLink, 'check').mockImplementation((target) => open.has(target));
  vi.spyOn(uiLink, 'checkLink').mockReturnValue(true);
  home = instantiate(prefab);
  home.setSize(720, 1280);
});

afterEach(() => home.destroy());
// The figure is still being loaded.
afterAll(() => vi.waitUntil(() => !assets.loading, 10_000));

function show(): void {
  game.root.addChild(home);
  home.getComponent(LyDFMain)!.init();
  game.step();
}

it('a building opens with its link', () => {
  open.add('lyDFRecruit');
  show();
  const locks = () =>
    ['lyDFRecruit', 'lyZSD', 'lyMakeMain'].map((name) => home.search(name)!.childByName('lock')!.active);
  expect(locks()).toEqual([false, true, true]);
  open.add('lyZSD');
  eventDispatcher.dispatchEvent('point-data-change', {});
  expect(locks()).toEqual([false, false, true]);
});

it.each(['lyDFGuanShenTai', 'lyDFRecruit', 'lyMakeMain', 'lyZSD', 'lyDFGongMing'])(
  'the guide scrolls %s clear of the button columns from either end of the valley',
  (name) => {
    show();
    const view = home.getComponent(LyDFMain)!.SV!;
    const building = home.search(name)!;
    view.enabled = true;
    for (const x of [0, view.maxOffset.x]) {
      view.scrollTo({ x });
      bringIntoView(building, home, `lyDFMain/${name}`);
      for (let frame = 0; frame < 40; frame++) game.step();
      expect(Math.abs(building.x + view.content!.x)).toBeLessThan(200);
    }
  },
);

it('the sect is asked for its data once, however often the gate is tapped', () => {
  const sect = { hasInit: false, id: 0, getDcBossInfo: () => undefined };
  const get = gmgr.get.bind(gmgr);
  vi.spyOn(gmgr, 'get').mockImplementation((key) => (key === EMgr.ZONG_MEN ? sect : get(key)) as ManagerOf<typeof key>);
  const send = vi.spyOn(gnet, 'query').mockReturnValue({} as ReturnType<typeof gnet.query>);
  const go = vi.spyOn(uiLink, 'open').mockReturnValue();
  open.add('lyZMMain');
  show();
  const gate = home.search('lyZMMain')!;
  tap(gate);
  tap(gate);
  expect([send.mock.calls.length, go.mock.calls.length]).toEqual([1, 0]);
  sect.hasInit = true;
  for (let frame = 0; frame < 15; frame++) game.step();
  tap(gate);
  expect(go).toHaveBeenCalledWith('lyZMSearch');
});

it('an event’s notice shows until it is opened, and again for the next occurrence', () => {
  const seal = { id: 1, type: 2, status: EActivityStatus.ACTIVE, startTs: 0, endTs: gd.sysTs + 60_000 };
  operators.activityJZFY = { checkShowAcitivity: () => seal, count: -1 };
  const ask = vi.spyOn(gui, 'alert').mockReturnValue();
  show();
  const calls = () => {
    eventDispatcher.dispatchEvent('activity-change', [seal]);
    return home.search('btnSv')!.children.filter(({ active }) => active);
  };
  expect(calls().length).toBe(1);
  tap(calls()[0]!);
  expect([ask.mock.calls.length, calls().length]).toEqual([1, 0]);
  seal.endTs += 1000;
  expect(calls().length).toBe(1);
});
