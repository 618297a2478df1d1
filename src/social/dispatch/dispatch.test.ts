import { expect, it, vi } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  open,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { gd } from '@/core/data/gd';
import { HOUR_MS } from '@/core/time/days';
import { gnet } from '@/net/gnet';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { renWuMgr } from '../tasks/renWuMgr';
import { RenWuProto } from '../tasks/taskEvents';
import { getRightShenMo } from './dispatchRules';

const { XIAN_YU, YOU_LI } = EResourceId;
const qualityOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.DISPATCH_TASK, id)!.quality;
const missions = () => me().view.dispatch.tasks;

// A card's name is its camp, a letter and its stars.
it.each([
  ['a card of each camp', [1, 2], 2, 3, '1a5 2a3 1b2', '1a5 2a3'],
  ['no card twice', [1, 1], 2, 3, '1a5 1b2', '1a5 1b2'],
  ['an extra card for the stars', [1], 2, 5, '2a5 1a3', '1a3 2a5'],
  ['a swap only of a card whose camp stays covered', [1, 1, 2], 3, 5, '3a5 1a3 1b3 2a3', '1a3 3a5 2a3'],
  ['no swap that loses a camp', [1], 1, 5, '2a5 1a3', '1a3'],
])('picks %s', (_name, camps, cardLimit, star, idle, party) => {
  const cards = idle.split(' ').map((uniqueId) => ({ uniqueId, camp: Number(uniqueId[0]), star: Number(uniqueId[2]) }));
  expect(
    getRightShenMo({ camps, cardLimit, star }, cards)
      .map(({ uniqueId }) => uniqueId)
      .join(' '),
  ).toBe(party);
});

it('sends a party, waits for it and collects its reward', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 16) });
  await arrange((player) => {
    const mission = Object.assign(player.data.dispatch.tasks[0]!, { id: 2405020, reward: [{ id: XIAN_YU, num: 7 }] });
    mission.camps.length = 1;
    player.data.dispatch.tasks = [mission];
  });
  gnet.send(RenWuProto.DATA, {});
  const board = await open('lyMissionsMain');
  await board.tap('btnType');
  await arrange((player) => give(player, [[YOU_LI, 200]]));
  expect(hasDot('lyWJMain_lyMissionsMain')).toBe(true);
  await board.tap('btnType');
  const dialog = layer('lyMissionsShenMo');
  await dialog.tap('btnDispatch');
  expect(takeTips()).toEqual(['Not enough travel points', 'Choose a card first']);
  await dialog.tap('btnQuickDispatch');
  await dialog.tap('btnDispatch');
  expect([isOpen('lyMissionsShenMo'), amountOf(me(), YOU_LI), hasDot('lyWJMain_lyMissionsMain')]).toEqual([
    false,
    0,
    false,
  ]);

  await skip({ hours: 1 });
  await wait(1);
  expect([board.textOf('pfMissionsItem bar'), hasDot('lyWJMain_lyMissionsMain')]).toEqual(['Done', true]);
  const jade = amountOf(me(), XIAN_YU);
  await board.tap('btnGetRewards');
  expect([isOpen('lyShowReward'), amountOf(me(), XIAN_YU) - jade, missions()]).toEqual([true, 7, []]);
});

it('dispatches or speeds up one mission at a double click, and keeps started missions at a refresh', async () => {
  await enter('rich');
  const board = await open('lyMissionsMain');
  await board.tap('autoDispatch');
  await board.doubleClick('btnType');
  const [started, ...others] = missions().flatMap(({ _id, ts }) => (ts ? _id : []));
  expect(others).toEqual([]);
  const jade = amountOf(me(), XIAN_YU);
  for (const label of ['Free refresh', 'Free refresh', expect.stringMatching(/^Refresh/)]) {
    expect(board.textOf('btnReflash')).toEqual(label);
    const warns = missions().some(({ id, ts }) => !ts && qualityOf(id) >= 5);
    loseNextReply(RenWuProto.REFRESHDISPATCH);
    await board.tap('btnReflash');
    if (warns) await alert.confirm();
    expect(renWuMgr.getDispatchTaskList().map(({ _id }) => _id)).toEqual(missions().map(({ _id }) => _id));
  }
  expect(missions().map(({ _id }) => _id)).toContain(started);

  // All others are under way as well.
  await arrange(({ data }) => data.dispatch.tasks.forEach((mission) => (mission.ts ||= gd.sysTs + HOUR_MS)));
  gnet.send(RenWuProto.DATA, {});
  await board.part('list').drag({ y: 900 });
  await wait(1);
  await board.doubleClick('btnType', board.parts('btnType').length - 1);
  expect(amountOf(me(), XIAN_YU)).toBeLessThan(jade);
  expect(missions().filter(({ ts }) => ts <= gd.sysTs)).toHaveLength(1);
  expect(board.has('btnGetRewards')).toBe(true);
});

it('refuses busy, doubled and foreign cards, and early collection', async () => {
  await enter('rich');
  const bo = await join('Bo');
  await bo.send(RenWuProto.DATA, {});
  const [first, second] = bo.player.data.dispatch.tasks.map((mission) =>
    Object.assign(mission, { id: 2405030, camps: [] }),
  );
  const card = String(bo.player.view.cards.find(({ star = 0 }) => star >= 3)!.uniqueId);
  const send = async (_id: string, ...uniqueIds: string[]) =>
    (await bo.send(RenWuProto.DISPATCH, { _id, uniqueIds })).rc;
  expect(await send(first!._id, card)).toBe(0);
  expect(await send(first!._id, card)).toBe(EStatusCode.DATA_CHANGE);
  for (const party of [[card], ['spare-3101', 'spare-3101'], ['nobody']])
    expect(await send(second!._id, ...party)).toBe(EStatusCode.INVALID_PARAM);
  expect((await bo.send(RenWuProto.RECEIVE_DISPATCH_REWARD, {})).rc).toBe(EStatusCode.DATA_CHANGE);
});

it("adds a privilege's mission at the purchase and then once a day, and starts rare ones after a refresh", async () => {
  await enter('rich', { arrange: (player) => give(player, [[EResourceId.YOU_LI, 10_000]]) });
  const offered = () => renWuMgr.getDispatchTaskList().filter(({ ts }) => !ts);
  gnet.send(ChongZhiProto.GET_BUY_PRIVILEGE, { id: 2003 });
  await wait();
  expect([offered().length, offered().at(-1)!.quality]).toEqual([6, 4]);
  await skip({ days: 1 });
  expect([offered().length, offered().at(-1)!.quality]).toEqual([6, 4]);

  const board = await open('lyMissionsMain');
  await board.tap('autoPick');
  const warns = offered().some(({ quality }) => quality >= 5);
  // The highest draw makes every new mission a red one.
  const draw = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await board.tap('btnReflash');
  if (warns) await alert.confirm();
  draw.mockRestore();
  await wait(5);
  // The privilege's mission is replaced by another violet one.
  expect([offered().map(({ quality }) => quality), missions().length]).toEqual([[4], 6]);
});
