import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { EHongBaoStatus, EJmSqStatus } from '@/sect/sectTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, getDayStartTime, HOUR_MS } from '@/core/time/days';
import type { Player } from '../../server/player';
import { ask, newPlayer, openTestRealm, type TestRealm } from '../../server/testing';

const CORES = 3001;

let test: TestRealm;
let player: Player;

/** A new member at eight in the morning. */
beforeAll(async () => void (test = await openTestRealm()));
afterAll(() => test.stop());
beforeEach(() => {
  const { realm } = test;
  player = newPlayer(realm, `Bo${realm.players.size}`);
  realm.transact(() => Object.assign(player.data.userInfo, { lv: 60, xianYu: 1000 }));
  realm.moveClock(addDays(getDayStartTime(realm.now()), 1) + 8 * HOUR_MS);
  const sects = ask(player, 'jm.jmHandler.getJmList', {}).data!.jmDetails!;
  ask(player, 'jm.jmHandler.apply', { id: sects.find(({ sqStatus = 0 }) => sqStatus === EJmSqStatus.FREE)!.id });
});

const pass = (hours: number) => test.realm.moveClock(test.realm.now() + hours * HOUR_MS);

it('gives a member something to do, and help within hours', () => {
  expect(ask(player, 'jm.jmHandler.publishAssistTask', { id: CORES }).rc).toBe(0);
  expect(ask(player, 'jm.jmHandler.getAssistReward', { id: CORES }).rc).toBe(EStatusCode.CONDITION_NOT_MET);
  pass(8);
  const others = ask(player, 'jm.jmHandler.getAssistList', {}).data!.tasks!;
  expect(others.length).toBeGreaterThan(1);
  const [task] = ask(player, 'jm.jmHandler.getInfo').data!.selfDetail!.assist!.tasks!;
  expect(task!.status).toBe(EReceiveStatus.FINISHED);
  expect(ask(player, 'jm.jmHandler.getAssistReward', { id: CORES }).data!.reward).toEqual([{ id: CORES, num: 5 }]);
  expect(ask(player, 'jm.jmHandler.getAssistReward', { id: CORES }).rc).toBe(EStatusCode.ALREADY_RECEIVED);
});

it('sends to a member who leaves what the others have brought', () => {
  ask(player, 'jm.jmHandler.publishAssistTask', { id: CORES });
  pass(8);
  ask(player, 'jm.jmHandler.leave');
  expect(player.view.mails.map(({ items }) => items)).toContainEqual([{ id: CORES, num: 5 }]);
  pass(9);
  ask(player, 'jm.jmHandler.apply', { id: ask(player, 'jm.jmHandler.getJmList', {}).data!.jmDetails![0]!.id });
  expect(ask(player, 'jm.jmHandler.getInfo').data!.selfDetail!.assist?.tasks ?? []).toEqual([]);
});

it('bargains the price down by evening, and sells to those who have bargained', () => {
  const price = () => {
    const { list = [] } = ask(player, 'jm.bargainHandler.getBargainList').data!;
    return 600 - list.reduce((sum, each) => sum + (each.price ?? 0), 0);
  };
  const morning = price();
  expect(ask(player, 'jm.bargainHandler.buyBargain').rc).toBe(EStatusCode.CONDITION_NOT_MET);
  expect(ask(player, 'jm.bargainHandler.bargain').data!.price).toBeGreaterThan(0);
  expect(ask(player, 'jm.bargainHandler.bargain').rc).toBe(EStatusCode.SECT_BARGAINED);
  pass(12);
  const evening = price();
  expect(evening).toBeLessThan(morning / 2);
  expect(ask(player, 'jm.bargainHandler.buyBargain').data!.reward!.length).toBeGreaterThan(0);
  expect(player.view.userInfo.xianYu).toBe(1000 - evening);
  pass(10);
  expect(price()).toBe(600);
});

it('hands out two packets a day, and leaves a share for each player', () => {
  pass(15);
  const packets = () => ask(player, 'jm.hongBaoHandler.getList').data!.list!;
  const open = packets().filter(({ status }) => status === EHongBaoStatus.RECEIVED);
  expect(open.length).toBeGreaterThanOrEqual(2);
  const { uniqueId } = open[0]!;
  ask(player, 'jm.hongBaoHandler.receive', { uniqueId });
  const share = player.view.userInfo.xianYu! - 1000;
  expect(share).toBeGreaterThan(0);
  ask(player, 'jm.hongBaoHandler.receive', { uniqueId });
  expect(player.view.userInfo.xianYu).toBe(1000 + share);
  const takers = ask(player, 'jm.hongBaoHandler.seeDetails', { uniqueId }).data!.list!;
  expect(takers.find(({ uid }) => uid === player.uid)!.money).toBe(share);
  expect(takers.length).toBeGreaterThan(1);
});
