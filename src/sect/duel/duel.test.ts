import { expect, it } from 'vitest';
import { alert, arrange, enter, finishBattle, isOpen, layer, me, open, takeTips, until, wait } from '#play';
import { stateOf } from '#realm/sect/duel/duelRun';
import { savedSect } from '#realm/sect/sectRecords';
import { activityNormal } from '@/activities/normal/activityNormal';
import { guildFightMgr } from './guildFightMgr';

const ENTRANCE = 3;

it('finds a rival, fights at its gate and sums up the run', async () => {
  await enter('rich');
  const home = await open('lyGuildFight');
  await wait(ENTRANCE);
  await home.tap('btnMatch');
  expect(isOpen('lyGuildFightMate')).toBe(true);
  await until(() => isOpen('lyGuildFightChallenge'));
  await wait(0.5);
  await layer('lyGuildFightBuyState').tap('btnBuy');
  await wait(2.5);
  const gate = layer('lyGuildFightChallenge');
  expect([activityNormal.battle?.idx, activityNormal.battle?.count]).toEqual([[0], 4]);
  await gate.tap('btnFight');
  const result = await finishBattle();
  expect(result.text).toContain('Run');
  await result.tap('btnClose');
  const { winCount, energy, died } = stateOf(me());
  expect([winCount, energy, died.length]).toEqual([1, 460, 1]);
});
