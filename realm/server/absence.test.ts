/**
 * Whether the realm is on or off while nobody plays makes no difference to what players get, and neither does the time zone
 * in which it opens again, or one start with a wrong clock. The long form:
 * ABSENCES=6,14,25 npm run unit -- absence
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import type { ERankingType } from '@/core/constants/rankings';
import { addDays, DAY_MS, getWeekStartTime, HOUR_MS } from '@/core/time/days';
import { EPointKey } from '@/shell/points/pointKeys';
import type { Mail } from '@/social/mail/mailRecord';
import { reseed } from '../../play/luck';
import { setScore } from '../social/rankings';
import { amountOf } from './goods';
import { NEW_SERVER, RICH_SERVER } from './gameServers';
import type { Player } from './player';
import { count } from './points';
import { systems } from './systems';
import { ask, openTestRealm } from './testing';

const ABSENCES = (process.env.ABSENCES ?? '10').split(',').map(Number);
/** A Thursday on which all modes of the week run, in the present time zone. */
const startTime = () => new Date(2030, 0, 10, 10).getTime();
const STAY = 30 * HOUR_MS;
const LEFT = startTime() + STAY;
const DEEDS = 200;

const ACCOUNTS = [
  { name: 'Bo', sid: RICH_SERVER, rich: true },
  { name: 'Li', sid: RICH_SERVER, rich: true },
  { name: 'Mei', sid: NEW_SERVER, rich: true },
  { name: 'Wu', sid: NEW_SERVER, rich: false },
];

/** These reward a round in which players and stand-ins meet. Nobody gets them for one at which no player has looked. */
const SHARED = [
  ELogId.MAIL_GUILD_BATTLE_PERSONAL,
  ELogId.MAIL_GUILD_BATTLE,
  ELogId.MAIL_LL_DAILY_REWARD,
  ELogId.MAIL_LL_SEASON_REWARD,
  ELogId.MAIL_LL_KUA_FU_SEASON_REWARD,
  ELogId.MAIL_SYMY_SELF,
  ELogId.MAIL_SYMY_TEAM,
  ELogId.MAIL_JZJX,
  ELogId.MAIL_JZJX_DAY,
  ELogId.MAIL_JMZZ_REWARD,
  ELogId.MAIL_JMZZ_TOP_REWARD,
  ELogId.MAIL_JMZZ_USER_REWARD,
  ELogId.MAIL_XDZD,
  ELogId.MAIL_XLDC,
  ELogId.MAIL_WMZB_PERSON,
  ELogId.MAIL_WMZB_JM,
  ELogId.MAIL_XKRQ_JM,
  ELogId.MAIL_XKRQ_JM_KF,
  ELogId.MAIL_YFYK_RANKING,
  ELogId.MAIL_YFYK_JM_RANKING,
];

const pages = systems.flatMap(({ routes = {} }) => Object.keys(routes)).filter((route) => /\.get/i.test(route));
const boards = systems
  .flatMap(({ rankings = {} }) => Object.entries(rankings))
  .flatMap(([type, ranking]) => (ranking!.scoreOf || ranking!.lowestFirst ? [] : (Number(type) as ERankingType)));

/** Looks at every page, and earns points in every ranking, and whatever can be claimed for deeds. */
function play(player: Player, points: number): void {
  const { realm } = player;
  realm.transact(() => realm.visits.loginData(player));
  for (const route of pages) ask(player, route);
  realm.transact(() => boards.forEach((type) => setScore(player, type, (before) => before + points)));
  if (points) realm.transact(() => Object.values(EPointKey).forEach((key) => count(player, key, DEEDS)));
}

async function openAt(startTs: number, records?: Parameters<typeof openTestRealm>[2]) {
  let now = startTs;
  const host = await openTestRealm([], () => now, structuredClone(records));
  return {
    players: () => [...host.realm.players.values()],
    records: () => host.saves.readAll(),
    stop: host.stop,
    /** The realm stays on, and nobody is there. */
    wait(endTs: number) {
      while (now < endTs) {
        now = Math.min(endTs, now + HOUR_MS);
        host.realm.tick();
      }
    },
    join: () =>
      ACCOUNTS.forEach(({ name, sid, rich }) =>
        host.realm.transact(() => host.realm.characters.create(name, sid, { name, gender: 1, rich })),
      ),
  };
}

const tally = (entries: Iterable<readonly [key: string | number, num: number]>): Record<string, number> => {
  const counts: Record<string, number> = {};
  for (const [key, num] of entries) counts[key] = (counts[key] ?? 0) + num;
  return counts;
};

/** It goes to somebody who is lucky. */
const isLuck = ({ mailId }: Mail) => mailId === ELogId.MAIL_XSRQ_LUCKY;

/** Of the ranks, only this one is free of luck. It depends on how far the stand-ins have come on each day. */
const rankIn = ({ mailId, param }: Mail) => (mailId === ELogId.MAIL_XIN_MO_RANK ? param : '');

/** Each player's letters since then by kind and rank, and what he holds. */
const fortunes = (players: readonly Player[], sinceTs: number) =>
  players.map((player) => {
    const { name, mails, bag } = player.view;
    const currencies = Object.keys(gxls.getter.getConfigByName(EXlsName.ID_TO_ATTR) ?? {}).map(Number);
    return {
      name,
      letters: tally(
        mails.flatMap((mail) => (mail.ts > sinceTs && !isLuck(mail) ? [[`${mail.mailId}: ${rankIn(mail)}`, 1]] : [])),
      ),
      currencies: tally(currencies.map((id) => [id, amountOf(player, id)])),
      items: tally(Object.values(bag).flatMap((items) => items.flatMap((item) => (item ? [[item.id, item.num]] : [])))),
    };
  });

/** The records of players who have played on two days. */
async function playedRecords() {
  const startTs = startTime();
  const first = await openAt(startTs);
  first.join();
  first.players().forEach((player, index) => play(player, 50_000 - index));
  first.wait(startTs + STAY);
  first.players().forEach((player, index) => play(player, 50_000 - index));
  await first.stop();
  return first.records();
}

test('a realm that was off pays the same as one that stayed on', { timeout: 900_000 }, async () => {
  const records = await playedRecords();
  const on = await openAt(LEFT, records);
  for (const days of ABSENCES) {
    const backTs = addDays(LEFT, days);
    on.wait(backTs);
    const off = await openAt(backTs, records);
    expect(fortunes(off.players(), LEFT), `after ${days} days`).toEqual(fortunes(on.players(), LEFT));

    const unseenTs = addDays(getWeekStartTime(LEFT), 7);
    const letters = off.players().flatMap(({ view }) => view.mails.filter(({ ts }) => ts > unseenTs));
    expect(letters.filter(({ mailId }) => SHARED.includes(mailId))).toEqual([]);

    // What is paid when a player returns.
    const returned = await openAt(backTs, on.records());
    for (const { players } of [off, returned]) players().forEach((player) => play(player, 0));
    expect(fortunes(off.players(), LEFT), `on return after ${days} days`).toEqual(fortunes(returned.players(), LEFT));
    await Promise.all([off.stop(), returned.stop()]);
  }
  await on.stop();
});

test('another time zone, or one start with a wrong clock, changes nothing', { timeout: 900_000 }, async () => {
  onTestFinished(() => void vi.unstubAllEnvs());
  vi.stubEnv('TZ', 'UTC');
  const records = await playedRecords();
  /** There, the first night is still on the day of the last claims at home, by the clock at home. */
  const fortunesIn = async (zone: string, clockError = 0) => {
    reseed('journey');
    vi.stubEnv('TZ', zone);
    const there = await openAt(new Date(2030, 0, 12, 2).getTime() + clockError, records);
    for (const player of there.players()) play(player, 0);
    await there.stop();
    vi.stubEnv('TZ', 'UTC');
    const back = await openAt(new Date(2030, 0, 17, 12).getTime(), there.records());
    for (const player of back.players()) play(player, 0);
    await back.stop();
    return fortunes(back.players(), 0);
  };
  const atHome = await fortunesIn('UTC');
  expect(await fortunesIn('America/New_York')).toEqual(atHome);
  expect(await fortunesIn('Asia/Tokyo')).toEqual(atHome);
  vi.spyOn(console, 'warn').mockReturnValue();
  for (const years of [1, -9]) expect(await fortunesIn('UTC', years * 365 * DAY_MS)).toEqual(atHome);
});
