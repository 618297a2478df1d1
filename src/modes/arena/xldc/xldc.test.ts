import { expect, it } from 'vitest';
import {
  arrange,
  cutConnection,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  realm,
  refuseNext,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, pay } from '#realm/server/goods';
import { useTries } from '#realm/server/limits';
import { placeOf } from '#realm/social/rankings';
import { EStatusCode, gxls } from '@/game';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { FormationLength } from '@/cards/formation/formationTypes';
import { XldcDot, xldcMgr } from './xldcMgr';
import { XldcProto } from './xldcProto';
import { FORMATION, isHiddenTeam } from './xldcRules';

const LADDER = ERankingType.XLDC;
const place = () => placeOf(me(), LADDER);
/** The cards by position, as the realm has them. */
const teams = () =>
  [0, 1, 2].map((team) =>
    me()
      .view.formations[FORMATION]!.filter(({ position }) => Math.ceil(position / FormationLength) === team + 1)
      .map(({ uniqueId }) => uniqueId)
      .sort(),
  );

async function enterGorge() {
  await enter('rich');
  const hub = await open('lyLLArenaMain');
  await hub.tapText('Arena of Xiongli');
  return layer('lyXLDCMain');
}

it('leads from the hub through a match to its chest, task, record and rank', async () => {
  const gorge = await enterGorge();
  expect(gorge.parts('rival')).toHaveLength(3);
  const before = place().score;
  await gorge.part('rival', 2).tap('btnChallenge');
  // The gorge asks for others when a battle closes in the background. That withdraws no challenge.
  for (let request = 0; request < 2; request++) {
    xldcMgr.getXldcPKList();
    await wait(0.2);
  }
  await layer('lyXLDCFightReady').tap('btnFight');
  const result = await finishBattle();
  expect(isOpen('lyXLDCFightReady')).toBe(false);
  const bouts = result.parts('bout').length;
  const [wins, losses] = result.textOf('totalScore score').split(':').map(Number);
  expect([wins! + losses!, Math.max(wins!, losses!)]).toEqual([bouts, 2]);
  expect(result.part('bout', 0).textOf('pName1')).toBe(me().view.name);
  await result.part('bout', 0).tap('btnReport');
  await layer('lyFightRecord').tap('btnClose');
  await result.tap('btnConfirm');
  expect([gorge.textOf('free'), gorge.textOf('fought')]).toEqual(['Free today: 4', 'Matches this week: 10']);
  expect(place().score).not.toBe(before);

  expect(hasDot(XldcDot.BOX)).toBe(true);
  for (const chest of [0, 1]) {
    await gorge.tap('pfBaoXiangItem', chest);
    await layer('lyShowReward').tap('ribbon');
  }
  expect(hasDot(XldcDot.BOX)).toBe(false);

  await gorge.tap('btnTask');
  await layer('lyXLDCTask').tapText('Claim');
  expect(layer('lyShowReward').text).toContain('Gorge scale');
  await layer('lyShowReward').tap('ribbon');
  expect(me().view.tallies!['ladder.tasks']!.counts).toEqual({ 0: 1 });
  await layer('lyXLDCTask').tap('btnClose');

  await gorge.tap('btnRecord');
  expect(layer('lyXLDCFightRecord').part('match', 0).textOf('score')).toMatch(/^Points [+-]\d+/);
  await layer('lyXLDCFightRecord').tap('btnClose');
  await gorge.tap('btnRank');
  await layer('lyXLDCRank').part('place', 0).tap('pfHeadInfo');
  expect(layer('lyXLDCRivalInfo').texts.filter((text) => text === '????')).toHaveLength(2);
});

it('rearranges cards and teams by dragging, and keeps each team fit to fight', async () => {
  const gorge = await enterGorge();
  await gorge.part('rival', 1).tap('btnChallenge');
  const ready = layer('lyXLDCFightReady');
  const COLUMN = 238;
  const [first, second, third] = teams();
  // Between its cards a team is taken as a whole.
  await ready.part('own0').drag({ x: 2 * COLUMN });
  expect(teams()).toEqual([third, second, first]);
  refuseNext('main.cardHandler.setFormation', EStatusCode.INVALID_PARAM);
  await ready.part('own0').drag({ x: COLUMN });
  expect(teams()).toEqual([third, second, first]);
  takeTips();

  await ready.part('own0').part('place0').drag({ x: COLUMN });
  const moved = teams();
  expect(moved[0]!.filter((card) => second!.includes(card))).toHaveLength(1);
  expect(moved[2]).toEqual(first);

  await arrange((player) => {
    const formation = player.data.formations[FORMATION]!;
    player.data.formations[FORMATION] = formation.filter(({ position }) => position > 6 || position === 2);
    player.notify({ card: { cardFormation: { [FORMATION]: player.data.formations[FORMATION] } } });
  });
  const again = await open('lyXLDCFightReady');
  await again.part('own0').part('place0').drag({ x: COLUMN });
  expect(takeTips()).toEqual(['Each team needs at least one card']);
});

it('takes ropes once the free matches are used up, and gets over refusals and a lost reply', async () => {
  const gorge = await enterGorge();
  const rope = gxls.getter.getArenaConfig('xldcChallItem')![0]![0];
  await arrange((player) => {
    useTries(player, { key: 'ladder.free', per: 'day', free: 5 }, 5);
    pay(player, [[rope, amountOf(player, rope)]]);
    player.notify({ arena: { xldc: { free: 5 } } });
  });
  const challenge = async () => {
    await gorge.part('rival', 1).tap('btnChallenge');
    await layer('lyXLDCFightReady').tap('btnFight');
  };
  await challenge();
  expect(takeTips()).toEqual(['Not enough: Crossing rope']);
  await layer('lyShangHuiSelect').tap('btnGo');
  expect([layer('lyXLDCFightReady').textOf('attempts'), amountOf(me(), rope)]).toEqual(['Attempts: 1', 1]);
  refuseNext(XldcProto.FIGHT, EStatusCode.DATA_CHANGE);
  await layer('lyXLDCFightReady').tap('btnFight');
  await wait(1);
  expect(isOpen('lyXLDCFightReady')).toBe(true);
  await layer('lyXLDCFightReady').tap('btnClose');

  takeTips();
  loseNextReply(XldcProto.FIGHT);
  await challenge();
  await until(() => isOpen('lyFight'), 20);
  await finishBattle();
  expect([gorge.textOf('ropes num'), gorge.textOf('fought')]).toEqual(['0', 'Matches this week: 10']);
});

it('closes its screens on Sunday evening, pays by rank, and opens again on Monday', async () => {
  const gorge = await enterGorge();
  await gorge.tap('btnTask');
  await skip({ days: 4, hours: 12 });
  expect([isOpen('lyXLDCMain'), isOpen('lyXLDCTask')]).toEqual([false, false]);
  expect(takeTips()).toContain('The gorge is closed until Monday');
  expect(me().view.mails.map(({ mailId }) => mailId)).toContain(ELogId.MAIL_XLDC);
  expect(hasDot(XldcDot.FREE)).toBe(false);
  await layer('lyLLArenaMain').tapText('Arena of Xiongli');
  expect(takeTips()).toEqual(['The gorge opens on Monday at 08:00']);
  // Other links open the empty gorge, which comes to life in the morning.
  const empty = await open('lyXLDCMain');
  expect([empty.textOf('nobody'), empty.parts('rival')]).toEqual(['The gorge opens on Monday at 08:00', []]);

  await skip({ hours: 10 });
  await wait(1);
  expect(hasDot(XldcDot.FREE)).toBe(true);
  expect(empty.parts('rival')).toHaveLength(3);
  await empty.tap('btnClose');
  await layer('lyLLArenaMain').tapText('Arena of Xiongli');
  const fresh = layer('lyXLDCMain');
  expect([fresh.textOf('myRank'), fresh.textOf('fought')]).toEqual(['Unranked', 'Matches this week: 0']);
  expect(fresh.textOf('countdown')).toMatch(/^Ends in 06d/);
});

it('shows in the open gorge what the realm tells at the next login', async () => {
  const gorge = await enterGorge();
  expect(hasDot(XldcDot.FREE)).toBe(true);
  await cutConnection(() => realm().transact(() => useTries(me(), { key: 'ladder.free', per: 'day', free: 5 }, 5)));
  expect([gorge.textOf('free'), hasDot(XldcDot.FREE)]).toEqual(['Free today: 0', false]);
});

it('hides the last teams of the best, and none of an unranked player', () => {
  const hidden = (rank: number) => [0, 1, 2].filter((team) => isHiddenTeam(rank, team));
  expect([5, 30, 60, 0].map(hidden)).toEqual([[1, 2], [2], [], []]);
});
