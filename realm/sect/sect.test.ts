import { afterAll, beforeAll, beforeEach, expect, it, onTestFinished } from 'vitest';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { EGmCommand } from '@/debug/gm/gmCommands';
import { EJmSqStatus, EJmZhiWeiId } from '@/sect/sectTypes';
import { EChatType } from '@/social/chat/chatTypes';
import type { Player } from '../server/player';
import { ask, newPlayer, openTestRealm, type TestRealm } from '../server/testing';
import { admit, applyTo, buildFor, changeSect, leaveSect, sectOf, standInsIn } from './sects';

let test: TestRealm;
let player: Player;

beforeAll(async () => void (test = await openTestRealm()));
afterAll(() => test.stop());
beforeEach(() => {
  player = newPlayer(test.realm, `Bo${test.realm.players.size}`);
  test.realm.transact(() => Object.assign(player.data.userInfo, { lv: 60, xianYu: 1000 }));
});

const pass = (hours: number) => test.realm.moveClock(test.realm.now() + hours * HOUR_MS);
const listed = () => ask(player, 'jm.jmHandler.getJmList', {}).data!.jmDetails!;

it('lists the sects of the stand-ins, and lets a player join and rise', () => {
  const sects = listed();
  expect(sects.length).toBeGreaterThanOrEqual(5);
  const free = sects.find(({ sqStatus = 0 }) => sqStatus === EJmSqStatus.FREE)!;
  expect(ask(player, 'jm.jmHandler.apply', { id: free.id })).toMatchObject({ rc: 0, data: { isJoined: true } });
  expect(ask(player, 'jm.jmHandler.getMembers').data!.list).toHaveLength(free.memberNum! + 1);
  expect(ask(player, 'jm.jmHandler.apply', { id: free.id }).rc).toBe(EStatusCode.SECT_HAS_ONE);
  test.realm.transact(() => buildFor(player, 100));
  pass(49);
  expect(ask(player, 'jm.jmHandler.getInfo').data!.selfDetail!.zhiWeiId).toBe(EJmZhiWeiId.HU_FA);
});

it('waits for the answer of a sect that reviews its applicants', () => {
  const { id } = listed().find(({ sqStatus }) => sqStatus === EJmSqStatus.SHEN_HE)!;
  expect(ask(player, 'jm.jmHandler.apply', { id }).data!.isJoined).toBe(false);
  expect(ask(player, 'jm.jmHandler.apply', { id }).rc).toBe(EStatusCode.SECT_APPLIED);
  pass(1);
  expect(ask(player, 'jm.jmHandler.getInfo').data!.jmDetail!.id).toBe(id);
});

it('lets the members talk without saying a line twice in a row', () => {
  const { id } = listed().find(({ sqStatus = 0 }) => sqStatus === EJmSqStatus.FREE)!;
  ask(player, 'jm.jmHandler.apply', { id });
  pass(7 * 24);
  sectOf(player);
  // Each newcomer is welcomed, and an earlier one may have been the last to hear anything.
  const heard = test.realm.view('chatMessages')[`${EChatType.JM}:${id}`]!.map((message) => message.id);
  const lines = heard.filter((line) => line !== ELogId.SECT_TALK_WELCOME);
  expect(lines.length).toBeGreaterThan(5);
  expect(lines.filter((line, index) => line === lines[index - 1])).toEqual([]);
});

it('founds a sect, which stand-ins join within hours, and dissolves it with its last member', () => {
  const name = `Sect${test.realm.players.size}`;
  expect(ask(player, 'jm.jmHandler.create', { name: listed()[0]!.name, icon: 1 }).rc).toBe(EStatusCode.SECT_NAME_TAKEN);
  const { jmDetail, selfDetail } = ask(player, 'jm.jmHandler.create', { name, icon: 1 }).data!;
  expect([jmDetail!.name, jmDetail!.memberNum, selfDetail!.zhiWeiId]).toEqual([name, 1, EJmZhiWeiId.MENG_ZHU]);
  pass(6);
  expect(Object.keys(sectOf(player)!.members).length).toBeGreaterThanOrEqual(5);
  changeSect(test.realm, jmDetail!.id!, (sect) => void (sect.members = { [player.uid]: sect.members[player.uid]! }));
  test.realm.transact(() => leaveSect(player));
  expect(listed().map((each) => each.name)).not.toContain(name);
  expect(ask(player, 'jm.jmHandler.apply', { id: jmDetail!.id }).rc).toBe(EStatusCode.INVALID_PARAM);
});

it('gives the sect of a second founder enough members, although the first one has taken in all who were to spare', async () => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  const sizeAfter = (name: string, weeks: number) => {
    const founder = newPlayer(realm, name);
    realm.transact(() => Object.assign(founder.data.userInfo, { lv: 60, xianYu: 1000 }));
    ask(founder, 'jm.jmHandler.create', { name: `Gate of ${name}`, icon: 1 });
    for (let week = 0; week < weeks; week++) {
      realm.moveClock(realm.now() + 7 * 24 * HOUR_MS);
      sectOf(founder);
    }
    return Object.keys(sectOf(founder)!.members).length;
  };
  expect(sizeAfter('Al', 3)).toBeGreaterThan(10);
  expect(sizeAfter('Bo', 1)).toBeGreaterThanOrEqual(5);
});

it('has a place for each of twelve friends, however many stand-ins have joined before them', async () => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  const [founder, ...friends] = Array.from({ length: 12 }, (_, index) => newPlayer(realm, `Friend${index}`));
  realm.transact(() => {
    for (const each of [founder!, ...friends]) Object.assign(each.data.userInfo, { lv: 60, xianYu: 1000 });
  });
  const { id } = ask(founder!, 'jm.jmHandler.create', { name: 'Twelve', icon: 1 }).data!.jmDetail!;
  for (let week = 0; week < 3; week++) {
    realm.moveClock(realm.now() + 7 * 24 * HOUR_MS);
    sectOf(founder!);
  }
  expect(standInsIn(realm, sectOf(founder!)!).length).toBeGreaterThan(8);
  const [last, ...others] = friends;
  expect(others.map((each) => ask(each, 'jm.jmHandler.apply', { id }).rc)).toEqual(others.map(() => 0));

  // The founder hasn't answered the stand-ins' applications for days.
  changeSect(realm, id!, (sect) => void (sect.sqStatus = EJmSqStatus.SHEN_HE));
  const strangers = realm.standInsOf(founder!.sid).filter(({ uid }) => !sectOf(founder!)!.members[uid]);
  realm.transact(() => strangers.forEach((each) => applyTo(each, id!)));
  expect(ask(last!, 'jm.jmHandler.apply', { id })).toMatchObject({ rc: 0, data: { isJoined: false } });
  expect(sectOf(founder!)!.applications.at(-1)!.uid).toBe(last!.uid);
});

it('hands a sect to its other player when a test account leaves it by command', () => {
  const { realm } = test;
  const [leader, other] = ['richAl', 'richBo'].map((name) => newPlayer(realm, name, true)) as [Player, Player];
  const leave = (from: Player) => ask(from, 'main.mainHandler.sendGM', { type: EGmCommand.LEAVE_SECT, res: [] }).rc;
  const sect = sectOf(leader)!;
  realm.transact(() => standInsIn(realm, sect).forEach(leaveSect));
  expect(leave(other)).toBe(0);
  realm.transact(() => admit(other, sect.id));
  expect(leave(leader)).toBe(0);
  expect(sectOf(other)!.members).toMatchObject({ [other.uid]: { zhiWeiId: EJmZhiWeiId.MENG_ZHU } });
  expect(leave(leader)).toBe(EStatusCode.NO_SECT);
});

it('gives the same life to a sect however often somebody looks', async () => {
  const lives = await Promise.all(
    [1, 24].map(async (looks) => {
      const { realm: other, stop } = await openTestRealm([], () => 1_800_000_000_000);
      const founder = newPlayer(other);
      other.transact(() => Object.assign(founder.data.userInfo, { lv: 30, xianYu: 1000 }));
      ask(founder, 'jm.jmHandler.create', { name: 'Twice', icon: 1 });
      for (let look = 0; look < looks; look++) {
        other.moveClock(other.now() + (48 * HOUR_MS) / looks);
        sectOf(founder);
      }
      const { members } = sectOf(founder)!;
      await stop();
      return members;
    }),
  );
  expect(lives[1]).toEqual(lives[0]);
});
