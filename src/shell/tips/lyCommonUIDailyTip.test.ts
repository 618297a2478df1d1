import '#content/testing';
import { expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EMgr, gmgr, type ManagerOf } from '@/core/registry';
import { timerSys } from '@/core/time/timer';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { Label } from '@/engine/text/label';
import { uiLink } from '../links/uiLink';
import prefab from './lyCommonUIDailyTip.prefab';

it('lists finished, then available, then running entries with their timers, and tells the main screen whether there are any', () => {
  // A fixed clock: timers start out at second 0, so a first step that lands on it doesn't tick.
  gd.sysTs = new Date(2024, 4, 1, 12, 0, 30).getTime();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(uiLink, 'check').mockReturnValue(true);
  const managers: Partial<Record<string, object>> = {
    [EMgr.MAKE]: { makeState: [0, 3], getMakeData: () => undefined, lockList: [] },
    [EMgr.SHEN_YOU]: { shenYouState: 0 },
    [EMgr.DONGTIAN]: { dongTianState: 2, getLastTimeByStatus: () => gd.sysTs + 90_000 },
    [EMgr.REN_WU]: { dispatchState: 2 },
  };
  const get = gmgr.get.bind(gmgr);
  vi.spyOn(gmgr, 'get').mockImplementation((key) => (managers[key] ?? get(key)) as ManagerOf<typeof key>);
  const heard = vi.fn();
  eventDispatcher.addListener('commonui-dailyTip-refresh', { events: [], onEvents: (_name, data) => void heard(data) });

  const tip = instantiate(prefab);
  game.root.addChild(tip);
  const layer = tip.childByName('layer')!;
  const textOf = (name: string) => (node: (typeof layer.children)[number]) =>
    node.childByName(name)!.getComponent(Label)!.text;
  const shown = () => layer.children.filter(({ active }) => active).toSorted((a, b) => b.y - a.y);
  expect([layer.active, shown().map(textOf('itemName'))]).toEqual([false, ['炼丹', '派遣', '上古灵脉']]);

  eventDispatcher.dispatchEvent('commonui-dailyTip-open');
  gd.sysTs += 1000;
  timerSys.step(1);
  expect([layer.active, shown().map(textOf('stateLabel'))]).toEqual([true, ['', '可派遣', '00:01:29']]);

  managers[EMgr.SHEN_YOU] = { shenYouState: 2 };
  eventDispatcher.dispatchEvent('shenYouEvent-state-change', 2);
  expect(shown().map(textOf('itemName'))).toEqual(['炼丹', '神游', '派遣', '上古灵脉']);
  for (const linkID of [2001, 2044, 2045, 5018]) eventDispatcher.dispatchEvent('layer-unlock-close', { linkID });
  expect([shown().length, heard.mock.calls.map(([{ active }]) => active)]).toEqual([
    0,
    [true, true, true, true, false],
  ]);
});
