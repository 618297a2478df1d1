import { expect, it } from 'vitest';
import { arrange, closeAll, enter, isOpen, layer, loseNextReply, me, open, refuseNext, skip, takeTips } from '#play';
import { requestsTo, tapOutside, until, wait, whileDelayed } from '#play';
import { changeWar, cityOf, residueOf, warOf } from '#realm/sect/war/alliance/allianceWar';
import { savedSect } from '#realm/sect/sectRecords';
import { admit, leaveSect, sectOf } from '#realm/sect/sects';
import { charactersIn } from '#realm/sect/sectViews';
import { amountOf } from '#realm/server/goods';
import { placeOf } from '#realm/social/rankings';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode, gd, gui, gxls, today } from '@/game';
import { SJRankingProto } from '@/ranks/rankTypes';
import { meetPopUp } from '@/shell/popUps/testing';
import { byPlace, citiesIn, groupOf } from './cityGroups';
import { hitInterval, hitsOf } from './fight/hitPlan';
import { endOf, settlementAt, startOf, stateAt } from './warPhases';
import { ENTRANCE_SEEN, wmzbMgr } from './wmzbMgr';
import { WmzbProto } from './wmzbProto';
import { EWMZBCityWarStage, EWMZBState as State } from './wmzbTypes';

const { Review, Prepare, Fight1, Fight2, Fight3, Award, NotOpen } = State;

it('finds the phases of a war by its clock', () => {
  const states = [Review, Prepare, Fight1, Prepare, Fight2, Prepare, Fight3, Award];
  const phases = states.map((state, index) => ({ state, stamp: 110 + 10 * index }));
  const war = { startTs: 100, endTs: 180 };
  expect([99, 100, 110, 120, 129, 179, 180].map((now) => stateAt(phases, war, now))).toEqual(
    [NotOpen, Review, Prepare, Fight1, Fight1, Award, NotOpen], // prettier-ignore
  );
  // Three phases are preparations: the running or the next one counts.
  expect([100, 120, 135, 165].map((now) => endOf(phases, Prepare, now))).toEqual([120, 140, 140, 0]);
  expect([startOf(phases, Review, 100, 100), startOf(phases, Fight2, 100, 100)]).toEqual([100, 140]);
  // No settlement at the very end of a round.
  const settlements = [130, 131, 150, 151].map((now) => settlementAt(phases, stateAt(phases, war, now), now));
  expect([...settlements, settlementAt(phases, Award, 175)]).toEqual([0, 1, 0, 2, 3]);
});

it('plays one hit for each defender that an attack has met', () => {
  const guard = (left: number, index: number) => ({ uid: String(index), ce: 10, attackedGuard: left });
  const cases: [before: number, after: number[], hits: string][] = [
    [0, [4, 10], '0'],
    [0, [0, 0, 3], '012'],
    [1, [0, 0, 0], '12'],
    [1, [5, 0, 3], ''],
  ];
  for (const [shown, after, hits] of cases) {
    const list = after.map(guard);
    expect(hitsOf(list, list[shown]).map(({ uid }) => uid).join('')).toBe(hits); // prettier-ignore
  }
  expect([1, 2, 5].map(hitInterval)).toEqual([0.6, 0.5, 0.2]);
});

/** The first round, in which all sects take part. Who wins through to the next one is a matter of luck. */
const FIRST_ROUND = { at: '2027-03-02T10:00' };

/** A city with which the player's sect shares its group in the first round. */
const rivalOf = () => {
  const own = cityOf(me())!;
  return warOf(me()).cities.find(({ id, lowGroupId }) => id !== own.id && lowGroupId === own.lowGroupId)!;
};
const nameOf = (id: number) => wmzbMgr.wmzbCityWar.getCityInfoByCityID(id)!.name!;

async function openFight() {
  await (await open('lyWMZBMain')).tap('btnEnter');
  await wait(0.5);
  await layer('lyWMZBCityMap').tap('city', nameOf(rivalOf().id));
  return layer('lyWMZBFight');
}

it('attacks a city until its guard has fallen, and pays for more attacks', async () => {
  await enter('rich', FIRST_ROUND);
  const fight = await openFight();
  const { id, cityHp } = rivalOf();
  const residue = () => residueOf(rivalOf());
  const before = residue();
  const score = placeOf(me(), ERankingType.WMZB_PERSON).score;

  await fight.tap('btnFight');
  await fight.tap('btnFight');
  expect(takeTips()).toEqual(['The attack is still under way']);
  await until(() => isOpen('lyShowReward2') || isOpen('lyShowReward'));
  await tapOutside();
  expect(residue()).toBeLessThan(before);
  expect(placeOf(me(), ERankingType.WMZB_PERSON).score).toBeGreaterThan(score);
  expect(fight.textOf('stamina')).toBe('Free attacks: 5/6');
  expect(fight.textOf('cityPanel hp')).toBe(`${Math.ceil((10_000 * residue()) / cityHp) / 100}%`);

  loseNextReply(WmzbProto.FIGHT_JM_CITY);
  await fight.tap('btnFight');
  await until(() => isOpen('lyShowReward2') || isOpen('lyShowReward'));
  await tapOutside();
  expect(fight.textOf('stamina')).toBe('Free attacks: 4/6');

  // Without a free attack the next one costs drums, and each further one more of them.
  const [[drum] = [0]] = gxls.getter.getYyzcBaseConfig().wmzbStaminaItem!;
  await arrange((player) => {
    player.data.allianceWar!.stamina = { count: 0, lastTs: player.realm.now() };
    for (const guard of changeWar(player).cities.find((city) => city.id === id)!.guards) guard.left = 1;
  });
  wmzbMgr.sendGetInfoRequest();
  await wait(1);
  refuseNext(WmzbProto.FIGHT_JM_CITY, EStatusCode.WAR_CITY_FALLEN);
  await fight.tap('btnFight');
  expect(takeTips()).toEqual(['This city has just fallen. Choose another']);
  const held = amountOf(me(), drum);
  await fight.tap('btnFight');
  await until(() => isOpen('lyShowReward2'));
  await tapOutside();
  await wait(1);
  expect([residue(), wmzbMgr.wmzbCityWar.payCount, amountOf(me(), drum) <= held + 5]).toEqual([0, 1, true]);
  expect(fight.text).toContain('Nobody defends this city any more');
  await fight.tap('btnFight');
  expect(takeTips()).toEqual(['Nobody defends this city any more']);
});

it('names the spoils of an attack that is answered after the player has left the war', async () => {
  await enter('rich', FIRST_ROUND);
  const fight = await openFight();
  await whileDelayed(WmzbProto.FIGHT_JM_CITY, async () => {
    await fight.tap('btnFight');
    closeAll();
  });
  await until(() => isOpen('lyShowReward2') || isOpen('lyShowReward'));
});

it('announces a war on its first day, until the player has enough of it', async () => {
  await enter('rich', { home: true, at: '2027-03-08T13:00' });
  expect(await meetPopUp('lyWMZBEntrance')).toBe(true);
  const notice = layer('lyWMZBEntrance');
  await notice.tap('toggle');
  expect(gd.user.get(ENTRANCE_SEEN, '')).toBe(today());
  await notice.tap('btnGoto');
  expect(isOpen('lyWMZBMain')).toBe(true);
});

it('brings down thunder on all cities of the group', async () => {
  await enter('rich', FIRST_ROUND);
  await (await open('lyWMZBMain')).tap('btnEnter');
  await wait(0.5);
  const map = layer('lyWMZBCityMap');
  await map.tap('city', nameOf(cityOf(me())!.id));
  expect(takeTips()).toEqual(['This is your own city']);
  await map.tap('btnTLZH');
  const strike = layer('lyWMZBTLZH');
  await strike.tapText('Thunder on all');
  expect(strike.part('costButton').text).toMatch(/\/2 /);
  const before = residueOf(rivalOf());
  await strike.tapText('Strike');
  await until(() => !isOpen('lyWMZBTLZH'));
  expect(residueOf(rivalOf())).toBeLessThan(before);
  await until(() => isOpen('lyShowReward2') || isOpen('lyShowReward'));
});

it('sends the dragon when all cities of a group have fallen', async () => {
  await enter('rich', FIRST_ROUND);
  await arrange((player) => {
    const { lowGroupId: group } = cityOf(player)!;
    const guards = changeWar(player).cities.flatMap((city) => (city.lowGroupId === group ? city.guards : []));
    for (const guard of guards) guard.left = 0;
  });
  await (await open('lyWMZBMain')).tap('btnEnter');
  await wait(0.5);
  const map = layer('lyWMZBCityMap');
  await map.tap('city', nameOf(rivalOf().id));
  expect(takeTips()).toEqual(['This city has fallen']);
  await map.tap('city', 'Dragon of ashes');
  const fight = layer('lyWMZBFight');
  const harm = () => cityOf(me())!.roundHarms.lowRoundHarm ?? 0;
  for (const left of [5, 4]) {
    const before = harm();
    await fight.tap('btnFight');
    await until(() => isOpen('lyShowReward'));
    await tapOutside();
    await wait(1);
    expect(harm()).toBeGreaterThan(before);
    expect(fight.textOf('stamina')).toBe(`Free attacks: ${left}/6`);
  }
  await fight.tap('btnClose');

  // A tap during the thunder ends its show, but not the sight of what it has brought.
  await map.tap('btnTLZH');
  await layer('lyWMZBTLZH').tapText('Strike');
  await until(() => !isOpen('lyWMZBTLZH'));
  await map.tap('city', 'Dragon of ashes');
  await until(() => isOpen('lyShowReward'));
});

it('lets a new member of a sect fight for its city at once', async () => {
  await enter('rich', { arrange: leaveSect });
  const home = await open('lyWMZBMain');
  await home.tap('btnEnter');
  expect(takeTips()).toEqual(['You belong to no sect at war. The next war begins on Monday']);
  const { id } = warOf(me()).cities[0]!;
  await arrange((player) => void admit(player, id));
  expect(wmzbMgr.getMyCityId()).toBe(id);
  await home.tap('btnEnter');
  expect(isOpen('lyWMZBCityMap')).toBe(true);
});

it('goes on without the city of a sect that is dissolved during a round', async () => {
  await enter('rich', FIRST_ROUND);
  await (await open('lyWMZBMain')).tap('btnEnter');
  await wait(0.5);
  const { id } = rivalOf();
  await arrange(({ realm }) => {
    for (const member of charactersIn(realm, savedSect(realm, id)!)) leaveSect(member);
  });
  await layer('lyWMZBCityMap').tap('btnTLZH');
  await layer('lyWMZBTLZH').tapText('Thunder on all');
  await layer('lyWMZBTLZH').tapText('Strike');
  await until(() => !isOpen('lyWMZBTLZH'));
  const { phase } = warOf(me());
  await skip({ days: 1 });
  expect(warOf(me()).phase).toBeGreaterThan(phase);
  expect(warOf(me()).cities.some((city) => city.id === id)).toBe(false);
});

it('asks for a settlement again after a failure, but not every second', async () => {
  await enter('rich', { at: '2027-03-04T12:00' });
  refuseNext(SJRankingProto.GET_JM_RANKING);
  await open('lyWMZBMain');
  await wait(3);
  takeTips();
  expect([requestsTo(SJRankingProto.GET_JM_RANKING).length, isOpen('lyWMZBSettlement')]).toEqual([1, false]);
  await until(() => isOpen('lyWMZBSettlement'));
});

it('shows a settlement once, however soon the player closes it', async () => {
  await enter('rich', { at: '2027-03-04T12:00' });
  await open('lyWMZBMain');
  await until(() => isOpen('lyWMZBSettlement'));
  gui.closeLayer('lyWMZBSettlement');
  await wait(3);
  expect(isOpen('lyWMZBSettlement')).toBe(false);
});

it('names the place in a round that has ended while the machine slept', async () => {
  await enter('rich', FIRST_ROUND);
  await open('lyWMZBMain');
  const before = placeOf(me(), ERankingType.WMZB_JM).score;
  await skip({ hours: 15 });
  await until(() => isOpen('lyWMZBSettlement'));
  await wait(1);
  const own = cityOf(me())!;
  const { Low } = EWMZBCityWarStage;
  const group = byPlace(citiesIn(warOf(me()).cities, Low, groupOf(own, Low)), Low);
  expect(layer('lyWMZBSettlement').textOf('place num')).toBe(String(1 + group.indexOf(own)));
  const { score } = placeOf(me(), ERankingType.WMZB_JM);
  expect(layer('lyWMZBSettlement').textOf('points num')).toBe(String(score - before));
});

it('leaves the battlefield for the winners after the last round', async () => {
  await enter('rich', { at: '2027-03-05T23:59' });
  await (await open('lyWMZBMain')).tap('btnEnter');
  await skip({ minutes: 2 });
  await until(() => isOpen('lyWMZBSettlement'));
  expect([isOpen('lyWMZBCityMap'), isOpen('lyWMZBMain')]).toEqual([false, true]);
});

it('fights its week without the player, pays the winners and begins anew', async () => {
  await enter('rich');
  const weakest = () => Math.min(...warOf(me()).cities.map(residueOf));
  const [start, half] = [warOf(me()), weakest() / 2];
  expect([start.cities.length, start.cities.filter(({ mediumWar }) => mediumWar).length]).toEqual([11, 6]);
  await skip({ hours: 13 });
  expect(weakest()).toBeLessThan(half);
  await skip({ hours: 2 });
  expect(warOf(me()).cities.filter(({ advancedWar }) => advancedWar)).toHaveLength(4);
  expect(weakest()).toBeGreaterThan(half);

  // Whatever the new day offers comes first.
  closeAll();
  await open('lyWMZBMain');
  await until(() => isOpen('lyWMZBSettlement'));
  await skip({ days: 2 });
  const { rank, score } = placeOf(me(), ERankingType.WMZB_JM);
  expect([rank > 0, score > 0]).toEqual([true, true]);
  expect(me().view.mails.length).toBeGreaterThan(1);
  const ranking = await open('lyWMZBRank');
  expect(ranking.texts).toContain(me().view.name);
  await ranking.tapText('Sects');
  expect([ranking.texts.includes(me().view.name), ranking.texts]).toEqual([
    false,
    expect.arrayContaining([sectOf(me())!.name]),
  ]);
  await skip({ days: 2 });
  expect([placeOf(me(), ERankingType.WMZB_JM).rank, wmzbMgr.getCurrentState()]).toEqual([-1, Review]);
  expect(isOpen('lyWMZBMain')).toBe(false);
});
