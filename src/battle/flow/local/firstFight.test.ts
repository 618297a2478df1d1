import { expect, it, onTestFinished, vi } from 'vitest';
import { alert, enter, isOpen, layer, me, requestsTo, screen, until, wait } from '#play';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { loader } from '@/core/assets/loader';
import { game } from '@/engine/game';
import { gui, gutil_char } from '@/game';
import type { LayerName } from '@/ui/frame/base/layers';
import { fightMgr } from '../fightMgr';
import { playback } from '../playback';

it('opens the story: the dream stops for a talk, ends in victory, and the guide goes on', async () => {
  await enter('new', { home: true });
  await until(() => isOpen('lyDilog'));
  await wait(10);
  expect([playback.director!.roundIdx, isOpen('lyFightSuccess')]).toEqual([0, false]);
  for (let taps = 0; isOpen('lyDilog') && taps < 10; taps++) await layer('lyDilog').tap('nContinue');

  await until(() => isOpen('lyFightSuccess'));
  await wait(10);
  const result = layer('lyFightSuccess');
  expect([result.textOf('mvpName'), result.has('btnRank'), result.has('btnReplay')]).toEqual([
    'Yinglong',
    false,
    false,
  ]);

  await layer('lyGuide').tap('btnNode');
  await until(() => layer('lyGuide').text.includes('Awake at last?'), 10);
  expect([fightMgr.hasFightLayer, fightMgr.fighting, requestsTo(FightProto.DATA)]).toEqual([false, false, []]);
  expect(me().data.guide.juQing.id).toBeGreaterThan(0);
});

it('ends the dream when the player skips it', async () => {
  await enter('new', { home: true });
  await until(() => isOpen('lyFight'));
  await wait(3);
  await layer('lyGuide').tapText('Skip step');
  await until(() => layer('lyGuide').text.includes('Awake at last?'), 10);
  expect([fightMgr.hasFightLayer, fightMgr.fighting]).toEqual([false, false]);
});

/** Holds back the answer to each load of the layer until the test gives it. */
function delay(layer: LayerName): ((isLost: boolean) => void)[] {
  const { load } = loader;
  const answers: ((isLost: boolean) => void)[] = [];
  const spy = vi.spyOn(loader, 'load').mockImplementation(function (
    this: typeof loader,
    ...call: Parameters<typeof load>
  ) {
    const [path, , , done] = call;
    if (path !== `prefab/layer/${layer}`) return load.apply(this, call);
    answers.push((isLost) => (isLost ? done?.(new Error('offline'), null) : void load.apply(this, call)));
  } as typeof load);
  onTestFinished(() => void spy.mockRestore());
  return answers;
}
const answer = (loads: ((isLost: boolean) => void)[], isLost: boolean) => loads.splice(0).forEach((one) => one(isLost));

it.each(['lyFight', 'lyGuide'] as const)('shows a loading bar however long %s takes', async (late) => {
  const loads = delay(late);
  await enter('new', { home: true });
  const { now } = performance;
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => now.call(performance) + 20_000);
  onTestFinished(() => void clock.mockRestore());
  await wait(20);
  expect([screen.has('loadingBar'), isOpen('lyFight'), alert.text]).toEqual([true, false, undefined]);
  answer(loads, false);
  await until(() => isOpen('lyFight'));
  await wait(2);
  expect([game.root.search('dreamCurtain'), game.scene!.search('frame')!.opacity]).toEqual([null, 255]);
});

it.each([
  ['lost', true, 0],
  ['late', false, 0],
  ['late, and he has been here before', false, 1000],
])('lets the player go on without the battle: %s', async (_, isLost, onlineMs) => {
  const loads = delay('lyFight');
  await enter('new', { home: true, arrange: ({ data }) => (data.visits.onlineMs = onlineMs) });
  await wait(2);
  if (isLost) answer(loads, true);
  await wait(1);
  expect(alert.text).toBe(isLost ? gutil_char('NET_UNSTABLE') : undefined);
  gui.closeAlert('RESTART');
  await layer('lyGuide').tapText('Skip step');
  await until(() => layer('lyGuide').text.includes('Awake at last?'), 10);
  answer(loads, false);
  await wait(1);
  expect([screen.has('loadingBar'), isOpen('lyFight'), fightMgr.fighting]).toEqual([false, false, false]);
});
