import { expect, it } from 'vitest';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { clone } from '@/core/data/objects';
import { DAY_MS, HOUR_MS } from '@/core/time/days';
import { EJmZhiWeiId } from '@/sect/sectTypes';
import { jmWarParserMapKey } from '@/sect/war/warRules';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { ask, newPlayer, openTestRealm } from '../../server/testing';
import { admit, appoint } from '../sects';
import { sectIdOf } from '../sectRecords';
import { changeBand } from './bands';
import * as wars from './war';

/** A Sunday, an hour before the war begins. */
const SUNDAY = new Date(2027, 0, 3, 9).getTime();

const PRIZES = [ELogId.MAIL_JMZZ_REWARD, ELogId.MAIL_JMZZ_TOP_REWARD];

async function openWar(at = SUNDAY) {
  const test = await openTestRealm([], () => at);
  const player = newPlayer(test.realm, 'Bo', true);
  const pass = (hours: number) => test.realm.moveClock(test.realm.now() + hours * HOUR_MS);
  return { ...test, player, pass };
}

it.each([1, 7 * 24 - 10])('goes on for a week without any player, who looks every %s hours', async (step) => {
  const { player, pass, stop } = await openWar();
  const bases = new Set<string>();
  let hasWounds = false;
  let war = wars.warOf(player);
  for (let hour = 0; hour < 7 * 24 - 10; hour += step) {
    pass(step);
    war = clone(wars.warOf(player));
    for (const { base } of Object.values(war.sects)) bases.add(base);
    hasWounds ||= Object.values(war.places).some(({ bossRate }) => bossRate < 1);
    if (hour !== 3 * 24) continue;
    // By Wednesday sects have moved, taken towers and hurt each other.
    const places = Object.entries(war.places).filter(([, { jmId }]) => jmId);
    expect(bases.size).toBeGreaterThan(2 * Object.keys(war.sects).length);
    expect(places.filter(([key]) => wars.typeAt(key) === EJmWarGridType.TOWER).length).toBeGreaterThan(5);
    expect(hasWounds).toBe(true);
  }
  const standing = Object.keys(war.places).filter(
    (key) => wars.typeAt(key) === EJmWarGridType.BUILDING && !wars.hasFallen(war, key),
  );
  const rounds = Object.values(war.sects).map(({ outRound = 0 }) => outRound);
  expect([war.isOver, standing.length, Math.max(...rounds)]).toEqual([true, 1, 7]);
  expect([1, 2]).toContain(Math.min(...rounds));
  // A sect whose players sleep is looked after until Wednesday, and doesn't come near the first places.
  expect(war.sects[sectIdOf(player)]!.outRound).toBe(5);
  await stop();
});

it('a sect lasts a day longer when a player of it comes every day', async () => {
  const { realm, player, pass, stop } = await openWar(SUNDAY + 2 * HOUR_MS);
  for (let day = 0; day < 6; day++) {
    ask(player, 'jm.warHandler.getInfo');
    realm.transact(() => (changeBand(player).supplies = 1));
    pass(24);
  }
  expect(wars.warOf(player).sects[sectIdOf(player)]!.outRound).toBe(6);
  await stop();
});

it.each([true, false])('a sect in the innermost gate keeps it to the end if groups hold it: %s', async (isHeld) => {
  const { realm, player, pass, stop } = await openWar(SUNDAY + 2 * HOUR_MS);
  const own = () => wars.changeWar(player).sects[sectIdOf(player)]!;
  const [inmost] = wars.freeGates(wars.warOf(player)).slice(-1);
  realm.transact(() => wars.settleIn(realm, wars.changeWar(player), sectIdOf(player), inmost!));
  for (let hour = 0; hour < 7 * 24 - 13; hour++) {
    realm.transact(() => {
      const place = wars.changeWar(player).places[own().base];
      if (place) place.guards = isHeld ? Array.from({ length: 8 }, (_, group) => ({ uid: player.uid, group })) : [];
    });
    pass(1);
  }
  expect([wars.warOf(player).isOver, !wars.contenderOf(player)!.beatenBy]).toEqual([true, isHeld]);
  await stop();
});

it('begins anew on Sunday, and takes a new sect in at once', async () => {
  const { realm, player, pass, stop } = await openWar(SUNDAY + DAY_MS);
  const late = newPlayer(realm, 'Late', true);
  expect(ask(late, 'jm.warHandler.getInfo').data!.buildings!.some(({ jmId }) => jmId === sectIdOf(late))).toBe(true);
  pass(6 * 24);
  expect(ask(player, 'jm.warHandler.getInfo').rc).toBe(EStatusCode.WAR_OUT);
  pass(2);
  expect(ask(player, 'jm.warHandler.getInfo').data).toMatchObject({ round: 1, jmMoveNum: 0 });
  await stop();
});

it('lets members guard only the places of their own sect, also those who have just joined it', async () => {
  const { realm, player, pass, stop } = await openWar(SUNDAY + 2 * HOUR_MS);
  wars.warOf(player);
  pass(23);
  const guards = () =>
    Object.values(wars.warOf(player).places).flatMap(({ jmId, guards: held }) =>
      held.map(({ uid }) => ({ guard: realm.character(uid)!, jmId })),
    );
  const recruits = guards().filter(({ guard, jmId }) => guard.sid === player.sid && jmId !== sectIdOf(player));
  for (const { guard } of recruits.slice(0, 3)) realm.transact(() => admit(guard, sectIdOf(player)));
  const strangers = () => guards().filter(({ guard, jmId }) => sectIdOf(guard) !== jmId).length;
  expect(strangers()).toBe(3);
  pass(1);
  expect(strangers()).toBe(0);
  await stop();
});

it('pays a sect each week, also after one that was settled late', async () => {
  const { realm, player, pass, stop } = await openWar(SUNDAY + 2 * HOUR_MS);
  const paid = () => player.view.mails.filter(({ mailId }) => PRIZES.includes(mailId)).length;
  wars.warOf(player);
  // The calendar doesn't know of the war yet, as after an update that brings it.
  realm.transact(() => void delete realm.record('calendar')['sectWar@101']);
  // Nobody is there between Friday and Sunday.
  pass(7 * 24);
  wars.warOf(player);
  expect(paid()).toBe(1);
  pass(6 * 24 + 12);
  wars.warOf(player);
  expect(paid()).toBe(2);
  await stop();
});

it('opens tiles next to open land, and moves the sect where nobody lives', async () => {
  const { realm, player, stop } = await openWar(SUNDAY + DAY_MS + 2 * HOUR_MS);
  const unlock = (col: number, row: number) => ask(player, 'jm.warHandler.unlockArea', { col, row }).rc;
  const move = (id: string) => ask(player, 'jm.warHandler.move', { id }).rc;
  const land = () => wars.landOf(realm, wars.warOf(player), sectIdOf(player));
  ask(player, 'jm.warHandler.getInfo');
  const tiles = Array.from({ length: 37 * 37 }, (_, tile) => [Math.floor(tile / 37), tile % 37] as const);
  const near = tiles.find(([col, row]) => wars.isReachable(land(), col, row))!;
  const far = tiles.find(([col, row]) => !wars.isOpen(land(), col, row) && !wars.isReachable(land(), col, row))!;
  expect([unlock(...near), unlock(...near), unlock(...far), unlock(37, 0), unlock(0.5, 0)]).toEqual([
    EStatusCode.SUCCESS,
    ...Array.from({ length: 4 }, () => EStatusCode.WAR_PLACE_CHANGED),
  ]);
  realm.transact(() => (changeBand(player).supplies = 30));
  const next = tiles.find(([col, row]) => wars.isReachable(land(), col, row))!;
  expect(unlock(...next)).toBe(EStatusCode.NO_TIMES_LEFT);

  const war = wars.warOf(player);
  const free = wars.freeGates(war);
  const hidden = free.find((key) => !wars.isKeyOpen(land(), key))!;
  const held = Object.values(war.sects).find(({ base }) => base && base !== wars.contenderOf(player)!.base)!.base;
  expect([move(hidden), move('301_99_1'), move('toString')]).toEqual([
    EStatusCode.WAR_PLACE_CHANGED,
    EStatusCode.INVALID_PARAM,
    EStatusCode.INVALID_PARAM,
  ]);
  realm.transact(() => {
    const own = wars.changeLand(realm, war, sectIdOf(player));
    for (const key of [held, ...free]) wars.openTile(own, ...(jmWarParserMapKey(key).slice(1) as [number, number]));
  });
  expect(move(held)).toBe(EStatusCode.WAR_PLACE_CHANGED);
  expect(free.slice(0, 4).map(move)).toEqual([0, 0, 0, EStatusCode.WAR_NO_MOVES]);
  expect(wars.contenderOf(player)!.base).toBe(free[2]);
  realm.transact(() => appoint(player, EJmZhiWeiId.MEMBER));
  expect(move(free[5]!)).toBe(EStatusCode.SECT_NO_RIGHT);
  await stop();
});
