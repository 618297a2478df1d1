import { expect, it, onTestFinished, vi } from 'vitest';
import { enter, finishBattle, isOpen, layer, open, refuseNext, requestsTo, startBattle, takeProblems } from '#play';
import { tapOutside, until, wait, whileDelayed } from '#play';
import type { UnitInfo } from '@/battle/sim/fightManager';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { AudioDeviceType } from '@/core/audio/audioPipe';
import { assets } from '@/engine/assets/assets';
import { gaudio, gui, gxls } from '@/game';
import { EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import { FightController } from '../flow/controllers/fightController';
import { fightMgr } from '../flow/fightMgr';
import type { FightResult } from '../flow/flowTypes';
import { EASY, HOPELESS, PRIZE, useMode } from '../flow/testing';
import { adviceFor } from './defeat/advice';
import { exampleResult } from './results.examples';
import { mvpOf } from './victory/lyFightSuccess';

const { TASK, WORLD_EVENT, SI_LING_TOWER, XKRQ, JZFY, JM_DC, SHEN_KA_TRIAL, QIE_CUO } = EFightType;

it('pauses the countdown while something is read, replays without sending again, and closes by itself', async () => {
  await enter();
  useMode(WORLD_EVENT);
  await startBattle(WORLD_EVENT, { monsterTeam: EASY });
  const result = await finishBattle();
  expect([result.textOf('panelReward num'), result.textOf('desc1')]).toEqual([`${PRIZE}`, 'Your rewards']);
  await result.tap('btnRank');
  await wait(10);
  await layer('lyFightRecord').tapText('Endured');
  await layer('lyFightRecord').tap('btnClose');
  await result.tap('panelReward pfItem');
  await wait(10);
  expect(isOpen('lyFightSuccess')).toBe(true);
  await tapOutside();

  await result.tap('btnReplay');
  expect([isOpen('lyFightSuccess'), fightMgr.fighting]).toEqual([false, true]);
  await finishBattle();
  expect([result.has('panelReward num'), result.textOf('desc1')]).toEqual([false, 'Challenge complete']);
  expect(requestsTo(FightProto.RESULT)).toHaveLength(1);
  await wait(8);
  expect([fightMgr.hasFightLayer, fightMgr.fighting]).toEqual([false, false]);
});

it('asks for the next floor once when the countdown ends, and closes if that is refused', async () => {
  await enter();
  useMode(SI_LING_TOWER, {}, { controller: async () => FightController, nextBattle: ({ req }) => req });
  await startBattle(SI_LING_TOWER, { monsterTeam: EASY });
  await finishBattle();
  await whileDelayed(FightProto.DATA, async () => {
    await wait(11);
    expect(isOpen('lyFightSuccess')).toBe(true);
  });
  expect([isOpen('lyFightSuccess'), isOpen('lyFight'), requestsTo(FightProto.DATA).length]).toEqual([false, true, 2]);

  expect((await finishBattle()).textOf('panelReward num')).toBe(`${PRIZE}`);
  refuseNext(FightProto.DATA);
  await until(() => !fightMgr.hasFightLayer, 10);
});

it.each([
  [EASY, 'victory'],
  [HOPELESS, 'defeat'],
])('against team %i plays the jingle of a %s', async (monsterTeam, jingle) => {
  await enter();
  useMode(TASK);
  await startBattle(TASK, { monsterTeam });
  await finishBattle();
  expect(gaudio.device(EffectPipe.ONE, AudioDeviceType.EFFECT).handler.clip?.url).toContain(jingle);
});

it.each([EASY, HOPELESS])('can be left when its panel does not load, against team %i', async (monsterTeam) => {
  await enter();
  useMode(TASK, {}, { successPanel: 'pfNowhere', failurePanel: 'pfNowhere' });
  await startBattle(TASK, { monsterTeam });
  await finishBattle();
  expect(takeProblems()).not.toEqual([]);
  await tapOutside();
  expect([fightMgr.hasFightLayer, fightMgr.fighting]).toEqual([false, false]);
});

it('ends the battle when the layer itself does not load', async () => {
  await enter();
  useMode(TASK);
  await startBattle(TASK, { monsterTeam: EASY });
  const load = assets.load.bind(assets);
  const broken = vi
    .spyOn(assets, 'load')
    .mockImplementation((path, ...rest) => load(path.replace('lyFightSuccess', 'lyNowhere'), ...rest));
  onTestFinished(() => broken.mockRestore());
  await until(() => !fightMgr.fighting, 120);
  expect([takeProblems().join(), fightMgr.hasFightLayer]).toEqual([expect.stringContaining('lyNowhere'), false]);
});

it('offers a retry after a defeat, and ends the battle when it is closed from outside', async () => {
  await enter();
  useMode(TASK);
  await startBattle(TASK, { id: 4, monsterTeam: HOPELESS });
  const defeat = await finishBattle();
  await until(() => defeat.has('advice btn'), 2);
  await defeat.tap('btnContinue');
  expect(requestsTo(FightProto.DATA)).toMatchObject([{ id: 4 }, { id: 4 }]);
  expect([isOpen('lyFightFailure'), fightMgr.fighting]).toEqual([false, true]);
  await finishBattle();
  gui.closeLayer('all');
  await wait();
  expect([fightMgr.hasFightLayer, fightMgr.fighting]).toEqual([false, false]);
});

it('shows each mode its line', async () => {
  await enter();
  const cases: [EFightType, Partial<FightResult>, string][] = [
    [XKRQ, { ext: '{"jf":1200}' }, 'Points earned: 1.2K'],
    [XKRQ, { ext: '{"jf":7}', subFightType: EFightSubType.XKRQ_PVP }, 'Points taken: 7'],
    [JZFY, { ext: '{broken' }, 'Damage dealt to the seal: 0'],
    [JM_DC, { ext: '{"harm":900}' }, 'Damage dealt: 900'],
    [SHEN_KA_TRIAL, { reward: [] }, 'Reach the next tier to earn rewards'],
    [SHEN_KA_TRIAL, { ext: '{"isLate":true}', reward: [] }, 'The event ended during this fight, so it does not count'],
    [QIE_CUO, {}, 'A friendly bout: nothing won but honour'],
    [WORLD_EVENT, { subFightType: EFightSubType.NONE }, 'Encounter'],
  ];
  for (const [type, more, line] of cases) {
    const result = await open('lyFightSuccess', exampleResult(type, more));
    await wait(1.5);
    expect(result.texts).toContain(line);
    await result.tap('btnClose');
  }
});

it('takes the closing tap only once the result is there to be read', async () => {
  await enter();
  await open('lyFightSuccess', exampleResult(EFightType.SYXS));
  await tapOutside();
  expect(isOpen('lyFightSuccess')).toBe(true);
  await wait(1);
  await tapOutside();
  expect(isOpen('lyFightSuccess')).toBe(false);
});

it('names the first of two equally good cards', () => {
  const unit = (id: number, harm: number, treat: number, def: number) => ({ id, harm, treat, def }) as UnitInfo;
  expect(mvpOf([unit(1, 5, 0, 0), unit(2, 2, 2, 2), unit(3, 6, 0, 0)])?.id).toBe(2);
});

it('picks advice by level band, and the last band for a level outside all', async () => {
  await enter();
  const real = gxls.getter.getConfigByName('beStrong')!;
  gxls.set('beStrong', {
    1: { id: 1, max: [[1, 20]], road: [[1, 999, 2]] },
    2: { id: 2, max: 30, road: 3 },
    3: { id: 3, max: [[21, 40]], road: [[4]] },
    4: { id: 4, road: 5 },
  });
  const advice = [20, 30, 31, 90].map((lv) => adviceFor(lv).map(({ id }) => id));
  gxls.set('beStrong', real);
  expect(advice).toEqual([[1, 2], [3], [4], [4]]);
});
