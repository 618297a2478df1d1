import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  join,
  layer,
  me,
  open,
  realm,
  skip,
  skipGuides,
  takeTips,
  tapOutside,
  wait,
  whileDelayed,
} from '#play';
import { setDuelScore } from '#realm/modes/arena/duels';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { checkChengHao } from '@/growth/additional/lookRules';
import { LLArenaProto } from '../arenaProto';
import { ArenaDot } from '../lLArenaMgr';
import { guardianTeam } from './seatRules';

const GATE_TITLE = 1106;
const GATE = 6;
const hasTitle = ({ view } = me()) => !!checkChengHao(view.looks.title.find(({ id }) => id === GATE_TITLE));
const rank = (score: number) => arrange((player) => setDuelScore(player, score));

it('calls no seat vacant, and no player unranked, before the server has sent the seats', async () => {
  await enter('rich');
  await whileDelayed(LLArenaProto.GETMEISHAN, async () => {
    const mountain = await open('lyMeiShanOfBattle');
    expect(mountain.text).not.toContain('Vacant');
    await mountain.part('seat', 'Gate Keeper').tap();
    expect(layer('lyAltarOfChallenge').text).not.toMatch(/Vacant|unranked/);
  });
  expect(layer('lyAltarOfChallenge').text).toContain('Your rank');
});

it('gives a seat with its title to whoever beats the guardian, until a stand-in takes it back', async () => {
  await enter('rich', { at: '2027-03-01T10:00' });
  await rank(1);
  const mountain = await open('lyMeiShanOfBattle');
  await mountain.part('seat', 'Gate Keeper').tap();
  const seat = layer('lyAltarOfChallenge');
  await seat.tap('btnChallenge');
  expect(takeTips()).toEqual(['Only for the first 12 duellists of this server']);

  await rank(2000);
  await seat.tap('btnClose');
  await mountain.part('seat', 'Gate Keeper').tap();
  const levelOf = () => Number(/\d+/.exec(seat.textOf('seatLv'))![0]);
  const before = levelOf();
  await seat.tapText('Level +3');
  await seat.tap('btnChallenge');
  await (await finishBattle()).tap('btnClose');
  expect([seat.textOf('holderName'), levelOf()]).toEqual([me().view.name, before + 3]);
  expect(hasTitle()).toBeTruthy();
  expect(layer('lyReceiveChengHao').text).toContain('Gate Keeper');
  await wait();
  await tapOutside();
  await seat.tap('btnChallenge');
  expect(takeTips()).toContain('This seat is yours already');

  // Within the same season somebody comes for it, eight hours later at the earliest.
  for (let day = 1; day < 7 && hasTitle(); day++) await skip({ days: 1 });
  expect(hasTitle()).toBeFalsy();
  expect(hasDot(ArenaDot.SEATS)).toBe(true);
  await seat.tap('btnRecord');
  expect(layer('lyChallengeRecord').parts('challenge').length).toBeGreaterThan(1);
  expect(hasDot(ArenaDot.SEATS)).toBe(false);
  expect(me().view.seats.isRobbed).toBe(0);
});

it('passes a seat from one player to the other, with its title and a notice', async () => {
  await enter('rich');
  const bo = await join('Bo');
  await arrange((player) => [player, bo.player].forEach((each) => setDuelScore(each, 2000)));
  const takeSeat = () => {
    const lv = realm().view('mountains')[me().sid]?.seats[GATE]?.lv ?? 0;
    const monsterTeam = guardianTeam(gxls.getter.getByIdAndName(EXlsName.MEI_SHAN_BASE, GATE)!, lv, 1);
    const request = { type: EFightType.MEI_SHAN, id: GATE, monsterTeam, ext: '{"num":1}' };
    return bo.send('main.fightHandler.prepareAndReward', request);
  };
  const mountain = await open('lyMeiShanOfBattle');
  await mountain.part('seat', 'Gate Keeper').tap();
  const seat = layer('lyAltarOfChallenge');
  await takeSeat();
  // The guardian has grown since the seat was shown, so the challenge is refused, and costs no rest.
  await seat.doubleClick('btnChallenge');
  expect([takeTips(), seat.textOf('holderName')]).toEqual([['Things have changed. Please try again'], 'Bo']);
  await seat.tap('btnChallenge');
  await (await finishBattle()).tap('btnClose');
  await wait();
  await tapOutside();
  expect([hasTitle(), hasTitle(bo.player), bo.player.view.seats.isRobbed]).toEqual([true, false, GATE]);

  await skip({ minutes: 11 });
  await takeSeat();
  expect([seat.textOf('holderName'), hasDot(ArenaDot.SEATS)]).toEqual(['Bo', true]);
  expect([hasTitle(), hasTitle(bo.player)]).toEqual([false, true]);

  // A title that is lost while its battle still plays is not announced.
  await seat.tap('btnChallenge');
  await skip({ minutes: 11 });
  await takeSeat();
  await (await finishBattle()).tap('btnClose');
  expect([seat.textOf('holderName'), isOpen('lyReceiveChengHao')]).toEqual(['Bo', false]);
});

it('has guardians that keep pace with the stand-ins, who take the seats from each other', async () => {
  await enter('rich', { at: '2027-03-01T08:00' });
  await open('lyMeiShanOfBattle');
  const seats = () => Object.values(realm().view('mountains')[me().sid]!.seats);
  const start = seats().map(({ lv }) => lv);
  expect(start.at(-1)).toBeGreaterThan(0);
  await skip({ days: 5 });
  expect(seats().filter(({ uid }) => uid).length).toBeGreaterThan(3);
  expect(seats().some(({ lv }, index) => lv > start[index]! + 5)).toBe(true);
});

it('marks both seats that a player has lost while he was away', async () => {
  await enter('rich');
  await arrange((player) => player.notify({ arena: { meiShan: { isRobbed: GATE, lost: [2, GATE] } } }));
  const mountain = await open('lyMeiShanOfBattle');
  const marked = () => mountain.parts('seat').filter((seat) => seat.has('pfRedPoint')).length;
  expect(marked()).toBe(2);
  await mountain.part('seat', 'Gate Keeper').tap();
  await layer('lyAltarOfChallenge').tap('btnRecord');
  await tapOutside();
  await layer('lyAltarOfChallenge').tap('btnClose');
  expect([marked(), hasDot(ArenaDot.SEATS)]).toEqual([1, true]);
});

it('returns the seats to their guardians with a new season, also while one is on screen', async () => {
  await enter('rich', { at: '2027-03-07T22:00' });
  await rank(2000);
  const seat = await open('lyAltarOfChallenge', { pos: 6 });
  await seat.tap('btnChallenge');
  await (await finishBattle()).tap('btnClose');
  expect(hasTitle()).toBeTruthy();
  // Whoever holds several seats gets one letter, too.
  await arrange(({ sid, uid }) => void (realm().record('mountains')[sid]!.seats[2]!.uid = uid));
  expect(seat.textOf('holderName')).toBe(me().view.name);
  await skip({ hours: 3 });
  // A stand-in may have taken it by now.
  expect(seat.textOf('holderName')).not.toBe(me().view.name);
  expect(hasTitle()).toBeFalsy();
  expect(me().view.mails.filter(({ mailId }) => mailId === ELogId.MAIL_SEAT_ENDED)).toHaveLength(1);
});

it('tells of the power that a title brings once its battle is over', async () => {
  await enter('rich', { home: true, arrange: skipGuides });
  await rank(2000);
  const seat = await open('lyAltarOfChallenge', { pos: GATE });
  await seat.tap('btnChallenge');
  expect([isOpen('lyFight'), takeTips()]).toEqual([true, []]);
  await (await finishBattle()).tap('btnClose');
  expect(takeTips()).toEqual([expect.stringMatching(/^fight_\d+_\+\d+$/)]);
});
