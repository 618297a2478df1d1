import { afterEach, expect, test, vi } from 'vitest';
import { EStatusCode } from '@/core/constants/statusCode';
import { gd } from '@/core/data/gd';
import { getServerOpenDay } from '@/core/time/days';
import { byServerDays, daily, weekly } from '@/core/time/rounds';
import { EGmCommand } from '@/debug/gm/gmCommands';
import { calendarEvent, type Occasion, spanOf } from './calendar';
import { timeOf } from './clock';
import type { LivingGroup } from './life';
import { Realm } from './realm';
import { SharedRound } from './sharedRounds';
import { refuse, type System } from './system';
import { ask, newPlayer, openTestRealm, type TestRealm } from './testing';

/** January 2030; the 7th is a Monday. */
const jan = (day: number, hour = 0) => new Date(2030, 0, day, hour).getTime();

let now: number;
let open: TestRealm;
let log: string[];
const note = (what: string) => (occasion: Occasion) => void log.push(`${what} ${occasion.span.round}`);

const season = calendarEvent({
  spanAt: weekly({ signUp: [1], fight: [3] }),
  begin: { signUp: note('reset'), fight: note('fight') },
  end: { fight: note('season pay') },
});
const feast = calendarEvent({ spanAt: daily({ open: [0] }), end: { open: note('day pay') } });

async function start(events: System['events'], ts: number, further: System = {}) {
  [now, log] = [ts, []];
  open = await openTestRealm([{ events, ...further }], () => now);
  return newPlayer(open.realm);
}
async function restartAt(ts: number) {
  await open.stop();
  now = ts;
  await open.restart();
}
afterEach(async () => {
  vi.restoreAllMocks();
  await open?.stop();
});

test('catches up once and in order on what fell due while the realm was off', async () => {
  await start({ season, feast }, jan(12, 9));
  expect(log.splice(0)).toEqual(['reset 1', 'fight 1']);

  await restartAt(jan(16, 1));
  // At midnight before the 14th, both payouts come before the reset, and the day's before the week's.
  expect(log.splice(0)).toEqual([
    'day pay 1',
    'day pay 2',
    'season pay 1',
    'reset 2',
    'day pay 3',
    'day pay 4',
    'fight 2',
  ]);

  await restartAt(jan(16, 2));
  open.realm.tick();
  expect(log).toEqual([]);
});

test('an event that older saves lack begins with the round in which they were last played', async () => {
  await start({ feast }, jan(12, 9));
  const records = [...open.saves.readAll()];
  await open.stop();
  now = jan(16, 1);
  log = [];
  open = await openTestRealm([{ events: { feast, season } }], () => now, records);
  expect(log).toEqual(expect.arrayContaining(['reset 1', 'season pay 1', 'reset 2']));
});

test('a new version that moves a running phase leaves the clock alone', async () => {
  let hour = 10;
  const spanAt: typeof feast.spanAt = (ts, openTs) => daily({ open: [hour] })(ts, openTs);
  await start({ feast: calendarEvent({ spanAt }) }, jan(12, 11));
  hour = 20;
  await restartAt(jan(12, 12));
  expect(open.realm.now()).toBe(now);
});

test('a phase ends before the first request at its end time, and a refusal does not undo that', async () => {
  const player = await start({ season }, jan(14) - 1);
  const rename = () => ask(player, 'main.userHandler.rename', { name: '' });
  rename();
  expect([spanOf(player, season).phase, log.splice(0)]).toEqual(['fight', ['reset 1', 'fight 1']]);
  now += 1;
  expect([rename().rc, rename().rc]).not.toContain(EStatusCode.SUCCESS);
  expect([spanOf(player, season).phase, log]).toEqual(['signUp', ['season pay 1', 'reset 2']]);
});

test('an event runs for each server that has players, and a cross-server event once for the group', async () => {
  const eventOf = (crossServer: boolean) =>
    calendarEvent({
      spanAt: byServerDays({ run: [1] }),
      crossServer,
      begin: { run: ({ sids }) => log.push(sids.join()) },
    });
  const { realm } = await start({ local: eventOf(false), across: eventOf(true) }, jan(9));
  realm.transact(() => realm.characters.create('li', 202, { name: 'Li', gender: 1, rich: false }));
  expect(log).toEqual(['201', '201,202', '202']);
});

test('a hook that throws is rolled back, holds up only its own event, and runs again after a restart', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  let isBroken = true;
  const payday = calendarEvent({
    spanAt: daily({ work: [0] }),
    end: {
      work({ realm, sid }) {
        realm.playersOf(sid)[0]!.data.userInfo.xianYu += 1;
        if (isBroken) throw new Error('broken');
      },
    },
  });
  const { realm, uid } = await start({ payday, feast }, jan(9));
  const wages = () => open.realm.character(uid)!.view.userInfo.xianYu;
  realm.moveClock(jan(11));
  realm.tick();
  expect([wages(), log, error.mock.calls.length]).toEqual([0, ['day pay 1', 'day pay 2'], 1]);

  isBroken = false;
  await restartAt(now);
  expect(wages()).toBe(2);
});

test('a shared round whose payout has failed goes on until the prizes are paid', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const paid: number[] = [];
  let isBroken = true;
  const races = new SharedRound<LivingGroup & { round: number; wins: number }, 'run'>({
    savedAt: (id) => ['races' as 'mountains', id],
    spanAt: weekly({ run: [1] }),
    begin: (_on, { round }) => ({ round, wins: 0 }),
  });
  function pay(_on: Occasion, { wins }: { wins: number }) {
    if (isBroken) throw new Error('broken');
    paid.push(wins);
  }
  const events = { races: races.event({ deeds: [], end: { run: pay } }) };
  const { realm, uid } = await start(events, jan(9), { records: () => ({ races: {} }) as object });
  const win = () => realm.transact(() => (races.change(realm.character(uid)!).wins += 1));
  win();
  now = jan(15);
  realm.tick();
  win();

  isBroken = false;
  await restartAt(now);
  expect([paid, races.read(open.realm.character(uid)!).wins]).toEqual([[2], 0]);
});

test('a shared round also goes on until the prizes of its evenings are paid', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const paid: string[] = [];
  let isBroken = true;
  const races = new SharedRound<LivingGroup & { round: number; wins: number }, 'run'>({
    savedAt: (id) => ['races' as 'mountains', id],
    spanAt: weekly({ run: [1] }),
    begin: (_on, { round }) => ({ round, wins: 1 }),
  });
  const evening = calendarEvent({
    spanAt: daily({ morning: [0], paid: [20] }),
    begin: {
      paid: races.ifSeen(({ span }, { wins }) => {
        if (isBroken) throw new Error('broken');
        paid.push(`${new Date(span.startTs).getDate()}: ${wins}`);
      }),
    },
  });
  const end = { run: (_on: Occasion, { wins }: { wins: number }) => void paid.push(`week: ${wins}`) };
  const events = { races: races.event({ deeds: [], end, after: evening }), evening };
  const { realm, uid } = await start(events, jan(9), { records: () => ({ races: {} }) as object });
  races.read(realm.character(uid)!);
  now = jan(15);
  realm.tick();
  races.read(realm.character(uid)!);

  isBroken = false;
  await restartAt(now);
  expect(paid).toEqual(['9: 1', '10: 1', '11: 1', '12: 1', '13: 1', 'week: 1']);
});

test('an event waits for the next tick while nothing can be saved', async () => {
  const { realm } = await start({ feast }, jan(9));
  vi.spyOn(console, 'error').mockReturnValue();
  const write = vi.spyOn(open.saves, 'write').mockImplementation(() => {
    throw Object.assign(new Error('disk full'), { code: 'SQLITE_FULL' });
  });
  now = jan(10, 1);
  realm.tick();
  write.mockRestore();
  log = [];
  realm.tick();
  expect(log).toEqual(['day pay 1']);
});

test('the moved clock is saved, never goes back, and is what shared rules read during a transaction', async () => {
  const { realm } = await start({}, jan(9, 15));
  const clientTs = gd.sysTs;
  realm.moveClock(jan(38, 15));
  expect([realm.openDay(201), realm.openDay(101)]).toEqual([30, 430]);
  expect([realm.transact(() => getServerOpenDay(realm.openTs(201))), gd.sysTs]).toEqual([30, clientTs]);
  expect(() => realm.moveClock(jan(20))).toThrow('forward');

  realm.transact(() => (realm.moveClock(jan(50)), refuse(EStatusCode.NOT_OPEN)));
  await restartAt(jan(9, 16));
  expect(open.realm.now()).toBe(jan(38, 16));
});

test('a realm opens at the time that was asked for, and catches up on the way', async () => {
  await start({ feast }, jan(9, 15));
  await open.stop();
  const systems = [{ events: { feast } }];
  const startAt = { day: 3, at: '20:00' };
  const realm = await Realm.open({ io: open.io, saves: open.saves, systems, now: () => now, startAt });
  expect([realm.now(), log]).toEqual([jan(11, 20), ['day pay 1', 'day pay 2']]);
  realm.close();
});

test('a test account can go to a phase, and nobody else can', async () => {
  const player = await start({ season }, jan(7, 9));
  const rich = newPlayer(player.realm, 'rich', true);
  const send = (from: typeof player, type: EGmCommand, ...res: string[]) =>
    ask(from, 'main.mainHandler.sendGM', { type, res }).rc;
  log.length = 0;

  expect(send(player, EGmCommand.GO_TO_PHASE, 'season', 'fight')).toBe(EStatusCode.NOT_OPEN);
  for (const [type, ...res] of [
    [EGmCommand.GO_TO_PHASE, 'season', 'nap'],
    [EGmCommand.PASS_HOURS, '-1'],
    [EGmCommand.PASS_HOURS, '1e9'],
    [EGmCommand.GIVE, '202', '0.5'],
    [EGmCommand.GIVE, '77', '1'],
    [EGmCommand.SET_LEVEL, ''],
  ] as const)
    expect(send(rich, type, ...res)).toBe(EStatusCode.INVALID_PARAM);
  expect([player.realm.now(), log]).toEqual([jan(7, 9), []]);

  send(rich, EGmCommand.GO_TO_PHASE, 'season', 'fight');
  expect([player.realm.now(), log]).toEqual([jan(9), ['fight 1', expect.stringMatching(/^fight/)]]);
  const before = rich.view.userInfo.xianYu;
  send(rich, EGmCommand.GIVE, '202', '5');
  send(rich, EGmCommand.SET_LEVEL, '7');
  expect(rich.view.userInfo).toMatchObject({ xianYu: before + 5, lv: 7 });
});

test.each([
  [{ day: '8' }, jan(16, 15)],
  [{ day: 8, at: '09:00' }, jan(16, 9)],
  [{ at: '20:00' }, jan(10, 20)],
  [{ at: '9:00' }, jan(11, 9)],
  [{ at: '2030-01-31' }, jan(31)],
  [{ at: '2030-01-31T20:00' }, jan(31, 20)],
  [{ at: '25:00' }, NaN],
  [{ day: 'soon' }, NaN],
])('the clock target %o', (target, ts) => {
  expect(timeOf(target, jan(10, 15), jan(9))).toBe(ts);
});
