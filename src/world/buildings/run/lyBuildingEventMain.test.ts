import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  relogin,
  requestsTo,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { hallId, taskBefore } from '#content/world/story/chapters';
import { landmarkId } from '#content/world/story/landmarks';
import { amountOf } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { changeNpc, npcOf } from '#realm/world/npcs.system';
import { EResourceId, EStatusCode } from '@/game';
import { fightMgr } from '@/battle/flow/fightMgr';
import { guideMgr } from '@/shell/guide/guideMgr';
import { EGuideType } from '@/shell/guide/guideTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { BuildingEventProto as Proto } from '../buildingProto';
import { choose, enterBuilding, fight, forgetBuildings, playOn, runScreen, savedRun } from '../testing';

const VILLAGE = hallId(1, 1);
const CAVE = landmarkId(1, 'cave');

const narration = () => runScreen().textOf('narration');
const verdict = () => layer('lyBuildingEventOver').textOf('verdict');

async function enterVillage(): Promise<void> {
  await enter('new', { arrange: (player) => changeNpc(player, VILLAGE, { isUnlock: true }) });
  await enterBuilding(VILLAGE);
}

it('lets a new player explore the village completely with the first three cards', async () => {
  await enterVillage();
  expect(await choose('Wind up the bucket')).toEqual(['lyShowReward']);

  // The map leads back to the fork, whose other branch is still open.
  await runScreen().tap('btnMap');
  await layer('lyBuildingEventMap').tap('place', 0);
  await playOn();
  expect(await choose('Ask a child on a doorstep')).toEqual(['lyBuildingEventGetDebuff']);
  await runScreen().tap('btnEffects');
  expect(layer('lyBuildingEventDebuff').text).toContain('Courage');
  await layer('lyBuildingEventDebuff').tap('btnClose');
  await choose('Go to the peach tree');
  await choose('Follow the path');
  await choose('Back to the tree');
  expect(narration()).toContain('The key to the mill');

  await runScreen().tap('btnBag');
  expect(layer('lyBuildingEventBag').has('pfItem')).toBe(true);
  await layer('lyBuildingEventBag').tap('btnClose');
  await runScreen().tap('btnTask');
  expect(layer('lyBuildingEventTask').text).toContain('Treasures 1/1');
  await layer('lyBuildingEventTask').tap('btnClose');

  const stones = amountOf(me(), EResourceId.XIAN_SHI);
  expect(await choose('Follow the path')).toEqual([]);
  expect(amountOf(me(), EResourceId.XIAN_SHI)).toBe(stones);
  await choose('Back to the tree');
  await choose('Unlock the mill');
  await runScreen().tap('btnFight');
  await fight();
  await wait(1);
  expect(runScreen().textOf('story')).toContain('The shadows go home');
  await playOn();
  expect([verdict(), npcOf(me(), VILLAGE).explore]).toEqual(['Journey’s End', 100]);

  await layer('lyBuildingEventOver').tap('btnClose');
  takeTips();
  await (await open('lyBuildingDetails', { npcId: VILLAGE })).tap('btnEntry');
  expect(takeTips()).toEqual(['You have seen everything here']);
});

async function reachTheKey(): Promise<void> {
  await enterVillage();
  await choose('Ask a child on a doorstep');
  await runScreen().tap('btnChoice');
  await until(() => isOpen('lyGuide') && layer('lyGuide').text.includes('It only works in here'), 10);
}

it('plays an event’s guide before its results, and lets the guide of its choices tap the screen', async () => {
  await reachTheKey();
  expect([isOpen('lyShowReward'), narration()]).toEqual([false, expect.stringContaining('Mine went to the mill')]);
  while (isOpen('lyGuide')) await tapOutside();
  await until(() => isOpen('lyShowReward'));
  await wait();
  await tapOutside();

  await until(() => isOpen('lyGuide') && layer('lyGuide').text.includes('Missed a branch?'), 10);
  await wait();
  expect(narration()).toContain('The key to the mill');
  await layer('lyGuide').tap('btnNode');
  expect([isOpen('lyGuide'), isOpen('lyBuildingEventMap')]).toEqual([false, true]);
});

it('drops a guide that a reload has interrupted, and goes on with the run', async () => {
  await reachTheKey();
  await relogin();
  guideMgr.check(EGuideType.LOCAL_GUIDE);
  await wait(5);
  expect([isOpen('lyGuide'), guideMgr.hasWaitGuides()]).toEqual([false, false]);
  await enterBuilding(VILLAGE);
  await choose('Unlock the mill');
  expect(runScreen().has('btnFight')).toBe(true);
});

it('goes on after a refusal, a lost reply, a lost connection, a stale view and a reload', async () => {
  await enterVillage();
  const opening = narration();
  refuseNext(Proto.DO_BUILDING_EVENT, EStatusCode.INVALID_PARAM);
  await choose('Ask a child on a doorstep');
  expect(narration()).toBe(opening);

  loseNextReply(Proto.DO_BUILDING_EVENT);
  await runScreen().tap('btnChoice', 'Ask a child on a doorstep');
  await wait(11);
  await playOn();
  expect(narration()).toContain('Mine went to the mill');

  const step = () => {
    const { events, curEventId } = savedRun(VILLAGE)!;
    const eventId = events.find(({ id }) => id === curEventId)!.nextIds[0];
    expect(ask(me(), Proto.DO_BUILDING_EVENT, { buildingId: VILLAGE, eventId }).rc).toBe(0);
  };
  await cutConnection(step);
  await playOn();
  expect(narration()).toContain('The key to the mill');

  await arrange(step);
  await choose('Unlock the mill');
  expect(narration()).toContain('It ends at a cellar');

  await relogin();
  await enterBuilding(VILLAGE);
  expect(narration()).toContain('It ends at a cellar');
  expect(requestsTo(Proto.EXIT_BUILDING)).toEqual([]);
});

it('keeps a door shut without its key, and a battle unwon without fighting', async () => {
  await enter('rich');
  const tower = landmarkId(1, 'tower');
  const { events, curEventId } = savedRun(tower)!;
  const [, sentry = 0] = events.find(({ id }) => id === curEventId)!.nextIds;
  const send = (eventId: number) => ask(me(), Proto.DO_BUILDING_EVENT, { buildingId: tower, eventId }).rc;
  expect([send(sentry), send(events.at(-1)!.id)]).toEqual([
    EStatusCode.CONDITION_NOT_MET,
    EStatusCode.WORLD_BUILDING_EVENT_ERROR,
  ]);

  await enterBuilding(tower);
  await layer('lyWJFanPaiEvent').tap('btnClose');
  await choose('Up to the seventh floor');
  await fight();
  await playOn();
  takeTips();
  await choose('Unlock the hatch');
  expect(takeTips()).toEqual(['Not enough items']);
  expect(send(sentry + 2)).toBe(EStatusCode.CONDITION_NOT_MET);
});

it('carries a trap’s damage into battle, and ends the run when the player escapes', async () => {
  await enter('rich', { arrange: forgetBuildings });
  const gate = hallId(1, 4);
  await enterBuilding(gate);
  takeTips();
  await choose('Climb into the gale');
  expect(takeTips()).toEqual(['Your cards lose 15% of their health']);
  const wounded = savedRun(gate)!.cardHpMpList;
  for (const { curHp = 0, maxHp = 1 } of wounded) expect(curHp / maxHp).toBeCloseTo(0.85);

  await choose('Go for the bolt');
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  const fighters = fightMgr.parseSelfCards(fightMgr.current!.fightType).cards;
  expect(fighters.map(({ opts }) => opts.curHp)).toEqual(wounded.map(({ curHp }) => curHp));
  fightMgr.close(true);
  await playOn();
  expect([verdict(), savedRun(gate)]).toEqual(['Until Next Time', undefined]);
});

it('ends the run after a defeat, and lets the next one start fresh and skip what was passed', async () => {
  const palace = hallId(3, 4);
  await enter('new', {
    arrange(player) {
      count(player, EPointKey.MAIN_TASK, taskBefore(3, 4));
      changeNpc(player, palace, { isUnlock: true });
    },
  });
  await enterBuilding(palace);
  await choose('Take a turn at the axe');
  await choose('Enter the post room');
  await fight();
  await playOn();
  expect([verdict(), savedRun(palace)]).toEqual(['Until Next Time', undefined]);

  await layer('lyBuildingEventOver').tap('btnClose');
  await enterBuilding(palace);
  expect([runScreen().has('dead'), runScreen().textOf('tip')]).toEqual([false, 'Visited']);
});

it('shows a card that is revived from the battle preview as alive there', async () => {
  await enter('rich');
  await enterBuilding(CAVE);
  await layer('lyDYMain').tap('btnBack');
  await runScreen().tap('btnFight');
  const preview = layer('lyMonsterInfo');
  expect(preview.has('panelSelf zW')).toBe(true);
  await preview.tap('btnP');
  await layer('lyBuildingEventRevive').tap('btnRevive');
  await layer('lyBuildingEventRevive').tap('btnClose');
  expect(preview.has('panelSelf zW')).toBe(false);
});

it('revives a fallen card for a rising price, and asks before leaving a cave', async () => {
  await enter('rich');
  await enterBuilding(CAVE);
  await layer('lyDYMain').tap('btnBack');
  const jade = amountOf(me(), EResourceId.XIAN_YU);
  await runScreen().tap('btnRevive');
  const revive = layer('lyBuildingEventRevive');
  await revive.tap('btnRevive');
  takeTips();
  await revive.tap('btnRevive');
  expect(takeTips()).toEqual(['Choose a fallen card']);
  expect([jade - amountOf(me(), EResourceId.XIAN_YU), revive.has('dead')]).toEqual([10, false]);
  expect(revive.textOf('amount')).toMatch(/\/20$/);

  await revive.tap('btnClose');
  await runScreen().tap('btnLeave');
  expect(isOpen('lyBuildingEventOver')).toBe(false);
  await alert.confirm();
  expect([verdict(), savedRun(CAVE)]).toEqual(['Until Next Time', undefined]);
});
