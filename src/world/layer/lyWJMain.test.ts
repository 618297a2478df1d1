import { expect, it } from 'vitest';
import {
  arrange,
  closeAll,
  enter,
  finishBattle,
  isOpen,
  layer,
  loseNextReply,
  me,
  refuseNext,
  relogin,
  requestsTo,
  screen,
  skip,
  skipGuides,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { landmarkId } from '#content/world/story/landmarks';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { EStatusCode, EXlsName, gxls } from '@/game';
import { input } from '@/engine/input/input';
import { distance } from '@/engine/math';
import { EPointKey } from '@/shell/points/pointKeys';
import { RenWuProto } from '@/social/tasks/taskEvents';
import { wanJieMgr } from '../wanJieMgr';
import { WanJieProto } from '../worldProto';
import { areaRow, eventText, parseCell, placeOf, placeOfNpc } from '../worldRules';
import { worldGuide } from './worldGuide';

const world = () => wanJieMgr.worldMap!;
const goal = () => screen.textOf('lbDesc');
const eventNamed = (name: string) => wanJieMgr.eventList.find(({ id }) => eventText(id) === name)!;

/** Shows the world tab of a player who has seen the tutorial. */
async function enterWorld(kind: 'new' | 'rich', lastTask = 0): Promise<void> {
  await enter(kind, {
    home: true,
    arrange(player) {
      skipGuides(player);
      if (lastTask) count(player, EPointKey.MAIN_TASK, lastTask);
    },
  });
  await closeAll();
  await screen.tap('panel_bottom lyWJMain');
  await until(() => !!wanJieMgr.worldMap);
  await wait(1.5);
}

async function arrive(): Promise<void> {
  await wait(0.8);
  await until(() => !world().target, 30);
  await wait(0.5);
}

async function followTask(): Promise<void> {
  await screen.tap('btnWJContent');
  await arrive();
}

async function claim(): Promise<void> {
  if (isOpen('lyWJRenWu')) await layer('lyWJRenWu').tapText('Claim');
  await wait(0.6);
  await layer('lyShowReward').tap('ribbon');
  await wait(0.5);
}

async function winTask(): Promise<void> {
  await followTask();
  await layer('lyWJRenWu').tapText('Challenge');
  await (await finishBattle()).tap('btnClose');
  await until(() => isOpen('lyWJRenWu'));
  await claim();
}

it('leads a new player through the first chapter into the second area', async () => {
  await enterWorld('new');
  const ferry = placeOf(gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, 1201)!.npcPos)!;
  takeTips();
  worldGuide(ferry);
  await wait(0.2);
  expect(takeTips()).toEqual(['There is no way there yet']);

  await followTask();
  await claim();
  await followTask();
  await layer('lyWJRenWu').tapText('Go');
  await until(() => goal() === 'Find: Wick grass (1/2)', 30);
  await until(() => goal() === 'Find: Wick grass (2/2)', 30);
  await followTask();
  await claim();

  const caskets = amountOf(me(), 1301);
  await screen.tap('randomBox btnOpen');
  await claim();
  expect([caskets, amountOf(me(), 1301), screen.has('randomBox')]).toEqual([3, 0, false]);

  await winTask();
  await followTask();
  await wait(2);
  expect(goal()).toBe('Light the lamp: Peach Village (1/1)');
  await screen.tap('btnWJContent');
  await claim();
  await winTask();

  await followTask();
  expect(layer('lyWJRenWu').textOf('des')).toContain('Ferryman Zhou');
  await wait(5);
  expect(me().data.worldPlace).toEqual({ ...world().actorRawPos, worldId: 1 });
});

it('goes on with the story after the replies to a claim and to a find are lost', async () => {
  await enterWorld('new');
  await followTask();
  loseNextReply(RenWuProto.GLOBALTASK_REWARD);
  await claim();

  await followTask();
  loseNextReply(WanJieProto.DOEVENT);
  await layer('lyWJRenWu').tapText('Go');
  await until(() => goal() === 'Find: Wick grass (1/2)', 30);
  await followTask();
  await wait(2);
  expect(goal()).toBe('Find: Wick grass (2/2)');
});

it('follows one finger when others touch the map', async () => {
  await enterWorld('new');
  const start = { ...world().actorPos };
  const from = screen.part('touchNode').node.worldPosition;
  const moveTo = async (finger: number, x: number) => {
    input.move({ x: from.x + x, y: from.y }, finger);
    await wait(0.1);
    return Math.round(world().cameraPos.x);
  };
  input.press(from, 1);
  const dragged = await moveTo(1, -100);
  input.press(from, 2);
  expect([await moveTo(2, 60), await moveTo(1, -110)]).toEqual([dragged, dragged + 10]);
  input.release(from, 2);
  input.release(undefined, 1);
  await wait(1);
  expect({ ...world().actorPos }).toEqual(start);
});

it('drags without walking, shows the way back, and ends a hold with the next tap', async () => {
  await enterWorld('new');
  const start = { ...world().actorPos };
  for (const _ of [1, 2]) await screen.part('touchNode').drag({ x: -300 });
  expect([{ ...world().actorPos }, screen.has('dirNode')]).toEqual([start, true]);
  await screen.tap('dirNode');
  await wait(0.5);
  expect(screen.has('dirNode')).toBe(false);

  worldGuide(placeOf(eventNamed('Lost chest').pos));
  await until(() =>
    world()
      .getThings()
      .some(({ holding }) => holding),
  );
  world().target = start;
  await wait(3);
  expect(requestsTo(WanJieProto.DOEVENT)).toEqual([]);
});

it('teleports over long ways once the array is awake, and lands at a new world’s start otherwise', async () => {
  await enterWorld('new', 1405);
  const city = placeOfNpc(landmarkId(1, 'city'))!;
  worldGuide(city);
  await wait(0.5);
  expect(distance(world().actorRawPos!, city)).toBeGreaterThan(10);

  worldGuide(placeOfNpc(areaRow(1)!.zhenFa));
  await arrive();
  await until(() => isOpen('lyWJZhenFaUnlock'));
  const story = layer('lyWJZhenFaUnlock');
  await story.tap('bg');
  expect([story.texts.length, requestsTo(WanJieProto.DOEVENT)]).toEqual([2, []]);
  await until(() => !isOpen('lyWJZhenFaUnlock'), 10);
  await claim();
  worldGuide(city);
  await wait(0.2);
  expect(distance(world().actorRawPos!, city)).toBeLessThan(3);

  await screen.tap('btnWJContent');
  await until(() => world().worldId === 2);
  expect(distance(world().actorRawPos!, parseCell(areaRow(2)!.mainPos)!)).toBeLessThan(2);
  await arrive();
  expect([screen.textOf('lbMapName'), isOpen('lyWJRenWu')]).toEqual(['Ember Sands', true]);

  await relogin();
  expect(wanJieMgr.worldId).toBe(2);
  await enter('new');
  expect([wanJieMgr.worldId, wanJieMgr.curPos]).toEqual([1, parseCell(areaRow(1)!.mainPos)]);
});

it('fights a monster from its event; it leaves the map and is back the next day', async () => {
  await enterWorld('new');
  const { id, pos } = eventNamed('Stray soul');
  worldGuide(placeOf(pos));
  await arrive();
  await layer('lyWJEventInfo').tapText('Fight');
  await (await finishBattle()).tap('btnClose');
  await wait(0.5);
  expect([amountOf(me(), 3001), isOpen('lyWJEventInfo')]).toEqual([40, false]);
  const monsters = () =>
    world()
      .getThings()
      .filter((thing) => thing.id === id).length;
  expect(monsters()).toBe(0);
  for (const _ of [1, 2]) {
    await skip({ days: 1 });
    await closeAll();
    await wait(1);
    expect([monsters(), wanJieMgr.getNpcEvents(id).length]).toEqual([1, 1]);
  }
});

it('trades with the pedlar, who explains a shortage, survives a refusal and keeps a shop', async () => {
  await enterWorld('new', 1105);
  const { pos } = eventNamed('Lucky bag');
  const visit = async (offer: string) => {
    worldGuide(placeOf(pos));
    await arrive();
    await layer('lyWJEventInfo').tap('btnNpc');
    await layer('lyWJNPCInfo').tapText(offer);
  };
  await visit('Lucky bag');
  takeTips();
  await layer('lyWJEventInfo').tapText('Buy it');
  expect(takeTips()).toEqual(['You don’t have enough spirit stones']);

  await arrange((player) => give(player, [[201, 2000]]));
  refuseNext(WanJieProto.DOEVENT, EStatusCode.SERVER_ERROR);
  await layer('lyWJEventInfo').tapText('Buy it');
  await layer('lyWJEventInfo').tapText('Buy it');
  await claim();
  expect([amountOf(me(), 201), eventNamed('Lucky bag')]).toEqual([0, undefined]);

  await visit('Buy');
  expect(layer('lyNPCShop').text).toMatch(/Light baskets.*600/s);
});

it('goes from the exploration list to a chest, whose herbs finish a side task', async () => {
  await enterWorld('new', 1104);
  await winTask();
  await screen.tap('btnExplore');
  await layer('lyExploreTask').part('line', 'Find the lost chest').tapText('Go');
  await wait(2);
  await arrive();
  await wait(2);
  expect([isOpen('lyExploreTask'), screen.textOf('btnExplore num')]).toEqual([false, '5/100']);

  await screen.tap('small_right lyWJRenWu');
  expect(layer('lyWJRenWu').textOf('lbTaskPro')).toBe('2/3');
  await arrange((player) => give(player, [[3104, 1]]));
  await layer('lyWJRenWu').tapText('Hand in');
  await claim();
  expect([amountOf(me(), 3104), isOpen('lyWJRenWu')]).toEqual([0, false]);
});

it('clears a spring, which gives cultivation at once and a lasting bonus', async () => {
  await enterWorld('new', 1205);
  const npcId = landmarkId(1, 'spring');
  worldGuide(placeOfNpc(npcId));
  await arrive();
  await until(() => isOpen('lyWJLingQuan'), 10);
  await wait(1);
  expect(layer('lyWJLingQuan').texts).toEqual(
    expect.arrayContaining(['Cultivation +600', 'Permanent cultivation speed +3%']),
  );
  expect(me().realm.lists.bonusReaders.npc!(me())).toContainEqual(
    expect.objectContaining({ id: npcId, isUnlock: true }),
  );
  await tapOutside();
  expect(isOpen('lyWJLingQuan')).toBe(false);
});

it.each([
  ['city', 'lyZCMain'],
  ['field', 'lyWJBuildingRes'],
  ['spring', 'lyFDShop'],
] as const)('enters an unlocked %s on arrival', async (name, screenName) => {
  await enterWorld('rich');
  const npcId = landmarkId(1, name);
  await arrange((player) => {
    const { _id, id } = wanJieMgr.getNpcEvent(npcId) ?? {};
    if (id) ask(player, WanJieProto.DOEVENT, { _id, eventId: id, buttonId: id });
  });
  worldGuide(placeOfNpc(npcId));
  await until(() => isOpen(screenName), 30);
});

it('travels to another world through the radar, which explains the locked ones', async () => {
  await enterWorld('new', 1405);
  await screen.tap('lyWJLeiDa');
  const radar = layer('lyWJLeiDa');
  takeTips();
  await radar.tap('tab', 2);
  await radar.tap('btnGo');
  await radar.tap('btnRight');
  await radar.tap('btnGo');
  expect(takeTips()).toEqual(['Finish the story of Ember Sands first', 'Coming soon']);
  await radar.part('touch').drag({ x: 120 });
  await radar.tap('btnLeft');
  await radar.tap('btnGo');
  await layer('lyWJMiniMap').tap('btnGo');
  await until(() => world().worldId === 2);
  expect(isOpen('lyWJLeiDa')).toBe(false);
});
