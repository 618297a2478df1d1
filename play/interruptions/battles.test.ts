/** A battle that was begun counts, whatever comes between its two requests. */
import { describe, expect, it } from 'vitest';
import { amountOf } from '#realm/server/goods';
import { triesOf, useTries } from '#realm/server/limits';
import type { Player } from '#realm/server/player';
import { Refusal, type System } from '#realm/server/system';
import { ask, newPlayer, openTestRealm } from '#realm/server/testing';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EResourceId } from '@/core/constants/goods';
import { DAY_MS, getDayStartTime } from '@/core/time/days';
import { DaYuZhiShuiProto } from '@/modes/trials/liLianProto';
import { fixLuck } from '../luck';
import { battleRequests } from './battleRequests';

/** A Wednesday, so that no test depends on when it runs. */
const now = () => new Date('2027-03-03T10:00').getTime();
/** Two activities with battles, which never run at the same time. */
const TURNS = ['syxs', 'shenKa'];
/** Longer than any run or event. */
const ALL_ROUNDS = 15 * DAY_MS;

const meetAgain = (player: Player, { type, ...request }: { type?: EFightType }) =>
  player.realm.lists.battles[type!]!.meet(player, { type, ...request });

/** Begins a battle of every kind that is open at the time. Returns the kinds, and what the realm has saved. */
async function beginAll(during: string) {
  const { realm, saves, stop } = await openTestRealm([], now, [], { during, sid: 101 });
  const player = newPlayer(realm, 'Bo', true);
  const kinds = Object.entries(realm.lists.battles).flatMap(([type, { isOneStep }]) => (isOneStep ? [] : Number(type)));
  const begun = kinds.filter((type: EFightType) => {
    const requests = realm.transact(() => battleRequests[type]?.(player) ?? []);
    const answers = requests.map((request) => {
      const met = meetAgain(player, { type, ...request });
      const monsterTeam = met instanceof Refusal ? undefined : (met.enemy as number);
      return ask(player, FightProto.DATA, { type, ...request, monsterTeam }).rc;
    });
    return answers.includes(0);
  });
  await stop();
  return { kinds, begun, records: saves.readAll() };
}

/** What tasks have counted since the last battle. */
let counted: string[] = [];
const counter: System = { onCount: ({ standIn }, key, num) => void (standIn || counted.push(`${key} ${num}`)) };

/** Claims all battles as victories. Returns what each has brought and cost, and which have taken a try of this day. */
function settleAll(player: Player) {
  const { realm } = player;
  const today = getDayStartTime(realm.now());
  const triesOfToday = () =>
    JSON.stringify(Object.values(player.view.tallies ?? {}).filter(({ period }) => period === today));
  const jade = () => amountOf(player, EResourceId.XIAN_YU);
  realm.transact(() => player.data.battles.forEach(({ result }) => (result.win = true)));
  const takers: string[] = [];
  // The first request of a day also counts the login.
  ask(player, FightProto.MONSTER_TEAM, { monsterTeam: 1 });
  const outcomes = [...player.view.battles].map(({ key, seed }) => {
    const [before, tries] = [jade(), triesOfToday()];
    counted = [];
    const { rc, data } = ask(player, FightProto.RESULT, { seed, typeStr: key, info: '{"win":true}' });
    if (triesOfToday() !== tries) takers.push(key);
    return { key, rc, reward: data?.reward, jade: jade() - before, counted: [...counted] };
  });
  return { outcomes, takers, day: today };
}

const pass = (ms: number) => (player: Player) => {
  player.realm.moveClock(player.realm.now() + ms);
  player.realm.tick();
};

/** As sweeps do. */
function useUpTries(player: Player): void {
  for (const { request } of player.view.battles) {
    const met = meetAgain(player, request);
    const tries = met instanceof Refusal ? undefined : met.price?.tries;
    if (tries && triesOf(player, tries).left) useTries(player, tries, triesOf(player, tries).left);
  }
}

const beginnings = new Map<string, ReturnType<typeof beginAll>>();
const beginningOf = (during: string) => {
  if (!beginnings.has(during)) beginnings.set(during, beginAll(during));
  return beginnings.get(during)!;
};

async function settleAfter(during: string, meanwhile: (player: Player) => void) {
  const { realm, stop } = await openTestRealm([counter], now, (await beginningOf(during)).records);
  const player = realm.charactersOf('Bo')[0]!;
  meanwhile(player);
  const settled = settleAll(player);
  await stop();
  return settled;
}

describe.each(TURNS)('battles that were begun during %s', (during) => {
  it.each([
    ['the tries are used up elsewhere', useUpTries],
    ['midnight passes', pass(DAY_MS)],
    ['all runs and events end', pass(ALL_ROUNDS)],
  ])('pay and cost what was agreed if %s', async (_name, meanwhile) => {
    fixLuck();
    const { day, ...atOnce } = await settleAfter(during, () => {});
    const late = await settleAfter(during, meanwhile);
    expect(late.outcomes).toEqual(atOnce.outcomes);
    expect(late.outcomes.filter(({ rc }) => rc)).toEqual([]);
    if (late.day > day) expect(late.takers).toEqual([]);
  });
});

it('pays once for a demon that a sweep has slain during the battle', async () => {
  const { realm, stop } = await openTestRealm([], now, (await beginningOf(TURNS[0]!)).records);
  const player = realm.charactersOf('Bo')[0]!;
  const { seed, key } = player.view.battles.find(({ request }) => request.type === EFightType.DYZS)!;
  expect(ask(player, DaYuZhiShuiProto.DYZS_SAO_DANG).rc).toBe(0);
  pass(ALL_ROUNDS)(player);
  realm.transact(() => player.data.battles.forEach(({ result }) => (result.win = true)));
  expect(ask(player, FightProto.RESULT, { seed, typeStr: key, info: '{"win":true}' }).data?.reward).toBeUndefined();
  await stop();
});

it('covers every kind', async () => {
  const all = await Promise.all(TURNS.map(beginningOf));
  const begun = all.flatMap((each) => each.begun);
  const missing = all[0]!.kinds.filter((type) => !begun.includes(type)).map((type) => EFightType[type]);
  expect(missing, 'say in battleRequests.ts how these begin').toEqual([]);
});
