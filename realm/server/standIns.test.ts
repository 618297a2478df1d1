import { expect, onTestFinished, test, vi } from 'vitest';
import { EFormationType } from '@/cards/formation/formationTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS } from '@/core/time/days';
import { FriendProto } from '@/social/friends/friendEvents';
import { toTraditional } from '../../tools/traditional';
import { sideOf } from '../cards/formation.system';
import { briefOf, briefPowerOf, powerOfStandIn } from '../player/brief';
import { profileOf } from '../player/profile';
import { groupOf } from './gameServers';
import {
  isStandInName,
  standInName,
  standInSectName,
  standInSectNotice,
  standInTeamName,
  standInWishes,
  withNamesIn,
} from './standInNames';
import { refuse, type System } from './system';
import { ask, newPlayer, openTestRealm } from './testing';

const range = <T>(length: number, make: (index: number) => T) => Array.from({ length }, (_, index) => make(index));

async function start(further: System[] = []) {
  const open = await openTestRealm(further);
  onTestFinished(() => open.stop());
  return open;
}

test.each([101, 201])(
  'the stand-ins of server %d have names of their own, rising power and a team that can fight',
  async (sid) => {
    const { realm } = await start();
    const group = groupOf(sid).flatMap((each) => realm.standInsOf(each));
    expect(new Set(group.map((each) => profileOf(each).name)).size).toBe(60);
    for (const each of group)
      expect(sideOf(each, each.view.formations[EFormationType.DEFAULT]!).cards.length).toBeGreaterThan(1);

    const powers = realm.standInsOf(sid).map((each) => profileOf(each).ce);
    expect(powers[0]).toBeLessThan(newPlayer(realm).view.userInfo.ce);
    expect(powers[15]).toBeGreaterThan(5 * powers[0]!);
    expect(powers[29]).toBeGreaterThan(2 * powers[15]!);
  },
);

test.each([101, 201])('a stand-in of server %d looks the same before its record is built', async (sid) => {
  const { realm } = await start();
  const unmet = realm.standInsOf(sid).filter(({ uid }) => !realm.characters.isBuilt(uid));
  const briefs = unmet.map(briefOf);
  expect(unmet.length).toBeGreaterThan(10);
  expect(unmet.some(({ uid }) => realm.characters.isBuilt(uid))).toBe(false);
  for (const { ce = 0, logoutTs: _leftAt, ...brief } of briefs) {
    const profile = profileOf(realm.character(brief.uid!)!);
    expect(profile).toMatchObject(brief);
    expect(ce / profile.ce).toBeGreaterThan(0.6);
    expect(ce / profile.ce).toBeLessThan(1.6);
  }
});

test('strong stand-ins of a young server grow with it, whether they have been met or not', async () => {
  const { realm } = await start();
  const powers = () => [0, 25, 29].map((index) => profileOf(realm.standInsOf(201)[index]!).ce);
  const levels = () => [0, 28, 29].map((index) => realm.standInsOf(201)[index]!.view.userInfo.lv);
  const [before, first] = [powers(), levels()];
  realm.moveClock(realm.now() + 7 * DAY_MS);
  realm.tick();
  const [after, last] = [powers(), levels()];
  expect([after[0], after[1]! > 1.1 * before[1]!, after[2]! > 1.2 * before[2]!]).toEqual([before[0], true, true]);
  expect(last.map((lv, index) => lv - first[index]!)).toEqual([0, 15, 14]);
  expect(realm.standInsOf(101)[29]!.standIn!.lv).toBe(101);
});

test('a stand-in that was met when it was weak is no weaker later than others of its level', async () => {
  const { realm } = await start();
  const rivals = [2, 6, 10, 14].map((index) => realm.standInsOf(201)[index]!);
  for (const each of rivals) void each.view;
  realm.moveClock(realm.now() + 28 * DAY_MS);
  realm.tick();
  for (const each of rivals) {
    const ratio = profileOf(each).ce! / powerOfStandIn(each.standIn!);
    expect(ratio).toBeGreaterThan(0.75);
    expect(ratio).toBeLessThan(1.5);
  }
});

test('no stand-in grows weaker overnight, whether its record has been read since or not', async () => {
  const { realm } = await start();
  const rivals = realm.standInsOf(201);
  const passDay = () => {
    realm.moveClock(realm.now() + DAY_MS);
    realm.tick();
  };
  passDay();
  const known = rivals.map((each) => profileOf(each).ce!);
  passDay();
  const seen = rivals.map(briefPowerOf);
  const read = rivals.map((each) => profileOf(each).ce!);
  expect(seen.filter((ce, index) => ce < known[index]!)).toEqual([]);
  expect(read.filter((ce, index) => ce < known[index]!)).toEqual([]);
});

test("a Chinese client gets the stand-ins' names in Chinese and finds them by these, and nobody can take them", async () => {
  const { realm } = await start();
  const player = newPlayer(realm);
  const search = (str: string) => JSON.stringify(ask(player, FriendProto.SEARCH_FRIEND, { str }));
  const { uid, view } = realm.standInsOf(201)[0]!;
  expect(search(uid)).toContain(`"${view.name}"`);

  player.language = 'zh';
  const [, chinese = ''] = /"name":"(\p{sc=Han}{2})"/u.exec(search(uid)) ?? [];
  expect([chinese.length, search(chinese).includes(uid), view.userInfo.name]).toEqual([2, true, view.name]);
  expect(ask(player, 'main.userHandler.rename', { name: chinese }).rc).toBe(EStatusCode.NAME_TAKEN);
});

test('a stand-in is built when it is first read, survives a rollback, and keeps its changes over a restart', async () => {
  const built = vi.fn(() => ({}));
  const open = await start([{ start: built }]);
  const player = newPlayer(open.realm);
  const other = open.realm.standInsOf(201)[9]!;
  expect(built).toHaveBeenCalledTimes(1);

  let cards: unknown;
  open.realm.transact(() => {
    cards = other.view.cards;
    other.data.userInfo.declaration = 'lost';
    return refuse(EStatusCode.NOT_OPEN);
  });
  expect([other.view.cards, other.view.userInfo.declaration]).toEqual([cards, '']);
  expect(ask(player, 'main.userHandler.rename', { name: other.view.name }).rc).toBe(EStatusCode.NAME_TAKEN);
  expect(built).toHaveBeenCalledTimes(3);

  open.realm.transact(() => (other.data.userInfo.declaration = 'kept'));
  await open.stop();
  await open.restart();
  expect(profileOf(open.realm.character(other.uid)!).declaration).toBe('kept');
});

test('no two sects, teams or stand-ins share a name in either language', () => {
  const names = [...range(132, standInName), ...range(24, standInSectName), ...range(28, standInTeamName)];
  const both = [...names, ...withNamesIn('zh', names)];
  expect(new Set(both).size).toBe(2 * names.length);
  expect(both.every(isStandInName)).toBe(true);
});

test('names and notices are spelt in traditional Chinese as the texts of the game are', () => {
  const groups = [...range(24, standInSectName), ...range(28, standInTeamName)];
  const english = [...groups, ...range(8, standInSectNotice), ...standInWishes];
  expect(withNamesIn('zh-tw', english)).toEqual(withNamesIn('zh', english).map(toTraditional));
  expect(withNamesIn('zh-tw', 'Yunfei')).toBe('雲飛');
});

test("names are spelt for the client's language inside JSON texts too", () => {
  const battle = (name: string) => JSON.stringify({ role: { name }, record: JSON.stringify([{ name, word: 'Own' }]) });
  expect(withNamesIn('zh', { target: battle('Yunfei') })).toEqual({ target: battle('云飞') });
});
