import { expect, it } from 'vitest';
import { enter, isOpen, layer, me, requestsTo, until, wait } from '#play';
import { FightProto } from '@/battle/sim/kinds/fightProto';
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
