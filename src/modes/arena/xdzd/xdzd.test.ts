import { expect, it, vi } from 'vitest';
import {
  arrange,
  cutConnection,
  enter,
  hasDot,
  isOpen,
  join,
  layer,
  me,
  open,
  realm,
  refuseNext,
  skip,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { standingsOf } from '#realm/social/rankings';
import { fightMgr } from '@/battle/flow/fightMgr';
import { playback } from '@/battle/flow/playback';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { ChatProto } from '@/social/chat/chatEvents';
import { xdzdMgr } from './xdzdMgr';
import { XdzdDot } from './xdzdStore';
import { XdzdProto } from './xdzdProto';
import { AUDITION, COIN, contestTimes, fieldOf, periodOf, stageAt } from './xdzdRules';

it('bets on the match of the round, watches it, and is paid for the right guess', async () => {
  await enter('rich');
  await (await open('lyLLArenaMain')).tapText('Tournament');
  const stands = layer('lyXDZDMain');
  await stands.tapText('To the stands');
  expect(stands.text).toContain('To be drawn');

  await skip({ minutes: 1 });
  expect(stands.textOf('lb_state')).toContain('Bets are open');
  await stands.tap('btnTake');
  expect(layer('lyXDZDGuessRedPacket').textOf('lb_amount')).toContain('+50');
  await tapOutside();
  expect(stands.has('btnTake')).toBe(false);

  await stands.part('eb_input').type('Hold the line');
  refuseNext(ChatProto.SEND_DATA, EStatusCode.CHAT_TOO_FAST);
  await stands.tap('btnSend');
  expect([takeTips().length, stands.textOf('eb_input')]).toEqual([1, 'Hold the line']);
  await stands.tap('btnSend');
  expect(stands.part('sv_chat').text).toContain('Hold the line');
  expect(stands.textOf('eb_input')).not.toContain('Hold the line');

  // A refused bet leaves the chips and the buttons as they were.
  refuseNext(XdzdProto.BET_UID, EStatusCode.DATA_CHANGE);
  await stands.tap('btn_guess');
  await layer('lyXDZDGuessSelect').tap('btnOk');
  expect(takeTips()).toHaveLength(1);
  expect(stands.textOf('lb_guess')).toContain('550');

  await stands.tap('btn_guess');
  const stake = layer('lyXDZDGuessSelect');
  await stake.tap('btnMin');
  await stake.tap('btnOk');
  expect(isOpen('lyXDZDGuessSelect')).toBe(true);
  await stake.tap('btnAdd');
  expect(stake.textOf('lb_win')).toContain('2');
  await stake.tap('btnMax');
  await stake.tap('btnOk');
  expect(stands.textOf('lb_guess')).toContain('0');
  await stands.tap('btn_guess', 1);
  expect(isOpen('lyXDZDGuessSelect')).toBe(false);

  // The replay begins by itself, and the winner is shown once it is over.
  await skip({ minutes: 30 });
  expect(isOpen('lyFight')).toBe(true);
  await until(() => {
    playback.director?.over(false);
    return !fightMgr.fighting;
  }, 30);
  const isRight = xdzdMgr.match.match!.winUid === xdzdMgr.match.match!.matchA!.userInfo!.uid;
  expect(stands.part('pfXDZDGuessSide').textOf('img_result txt')).toBe(isRight ? 'Won' : 'Lost');

  await skip({ minutes: 30 });
  expect(isOpen('lyXDZDRewards')).toBe(isRight);
  if (isRight) await tapOutside();
  expect(stands.textOf('lb_guess')).toContain(isRight ? '1100' : '0');
  await stands.tap('btn_guessSelf');
  const records = layer('lyXDZDGuessRecord');
  expect(records.text).toContain(isRight ? '+1100' : '+0');
  await records.tap('btnReplay');
  expect(layer('lyFightDetail').text).toContain('rich');
});

it('shows after a reconnection what a bet has won meanwhile', async () => {
  await enter('rich');
  await skip({ minutes: 1 });
  const stands = await open('lyXDZDMain', { idx: 1 });
  await stands.tap('btn_guess');
  await layer('lyXDZDGuessSelect').tap('btnMax');
  await layer('lyXDZDGuessSelect').tap('btnOk');
  await skip({ minutes: 30 });
  await arrange(({ data }) => void (data.tournament.bet!.uid = xdzdMgr.match.match!.winUid!));
  await cutConnection(() => skip({ minutes: 30 }));
  expect([layer('lyXDZDRewards').textOf('num'), xdzdMgr.match.amount]).toEqual(['1K', 1000]);
  // Two more are won before the player has closed it.
  for (const num of [200, 300]) xdzdMgr.notify({ amount: 1000 + num, reward: [{ id: COIN, num }] });
  await tapOutside();
  await wait(1);
  expect(layer('lyXDZDRewards').textOf('num')).toBe('500');
});

it('closes the replay of a match with its round', async () => {
  await enter('rich');
  await skip({ minutes: 1 });
  await open('lyXDZDMain', { idx: 1 });
  await skip({ minutes: 30 });
  expect(isOpen('lyFight')).toBe(true);
  await skip({ minutes: 30 });
  expect(isOpen('lyFight')).toBe(false);
});

it('puts the new winners on the podium as soon as a contest ends', async () => {
  await enter('rich', { at: '2027-03-03T20:50' });
  const hall = await open('lyXDZDMain');
  await skip({ minutes: 11 });
  const winners = standingsOf(me(), ERankingType.XDZD).slice(0, 3);
  expect(winners.filter(({ id }) => !hall.text.includes(realm().character(id)!.view.name))).toEqual([]);
});

it('empties the bracket as the day of the next contest begins', async () => {
  await enter('rich', { at: '2027-03-05T23:50' });
  const bracket = await open('lyXDZDMain', { idx: 2 });
  const isEmpty = () => !bracket.has('light');
  const before = isEmpty();
  await skip({ minutes: 11 });
  expect([before, isEmpty()]).toEqual([false, true]);
});

it('draws the bracket of a contest that began while the line was down', async () => {
  await enter('rich', { at: '2027-03-05T23:00' });
  const bracket = await open('lyXDZDMain', { idx: 2 });
  await cutConnection(() => skip({ hours: 18 }));
  await wait(1);
  const { rounds } = realm().view('tournaments')[me().sid]!;
  const [first] = rounds[AUDITION.rounds]!.matches[0]!.sides;
  expect(bracket.text).toContain(realm().character(first)!.view.name);
});

it('comes back from the last four to the group that it has left', async () => {
  await enter('rich');
  await skip({ hours: 12 });
  const bracket = await open('lyXDZDMain', { idx: 2 });
  const players = () => bracket.part('content32').texts;
  const first = players();
  await bracket.tapText('Group 3');
  const third = players();
  await bracket.tapText('Last 4');
  await bracket.tapText('Last 32');
  expect([first, players()]).toEqual([expect.not.arrayContaining(third), third]);
});

it("shows another player's bet at once", async () => {
  await enter('rich');
  await skip({ minutes: 1 });
  const bo = await join('Bo');
  const stands = await open('lyXDZDMain', { idx: 1 });
  const { match, betNums: [before = 0] = [] } = xdzdMgr.match;
  await bo.send(XdzdProto.BET_UID, { betUid: match!.matchA!.userInfo!.uid, amount: 100 });
  const { amount, betNums: [left = 0, right = 0] = [] } = xdzdMgr.match;
  expect(left).toBeGreaterThan(before);
  const share = Math.round((100 * left) / (left + right));
  expect([amount, stands.textOf('lb_percent')]).toEqual([500, `${share}%`]);
});

it('pays a bet task once, and its dot goes out', async () => {
  await enter('rich');
  await skip({ minutes: 1 });
  const stands = await open('lyXDZDMain', { idx: 1 });
  await stands.tap('btnTake');
  await tapOutside();
  expect(hasDot(XdzdDot.BETS)).toBe(true);
  await stands.tap('btn_guessReward');
  const tasks = layer('lyXDZDGuessReward');
  await tasks.tap('btnClaim');
  await tapOutside();
  expect(xdzdMgr.match.amount).toBe(580);
  expect(hasDot(XdzdDot.BETS)).toBe(false);

  // Whoever stays on the stands begins the next contest with new chips.
  await skip({ hours: 72 });
  expect([stands.textOf('lb_state'), xdzdMgr.match.amount]).toEqual([expect.stringContaining('Bets are open'), 500]);
});

it('announces the match of the round once, and leads to the tournament', async () => {
  await enter('rich', { home: true, at: '2027-03-03T16:10' });
  // The game announces it once a run, which may have been in an earlier test.
  xdzdMgr.checkMatchMop();
  await until(() => isOpen('lyXDZDPopMatch'), 20);
  await wait(1);
  expect(layer('lyXDZDPopMatch').textOf('goods num')).toBe('1K');
  await layer('lyXDZDPopMatch').tap('btnGo');
  expect(isOpen('lyXDZDMain')).toBe(true);
  const add = vi.spyOn(sequenceLayerMgr, 'add');
  xdzdMgr.checkMatchMop();
  expect(add).not.toHaveBeenCalled();
});

it('follows a contest through its rounds and the week', () => {
  const at = (day: number, hour = 0, minute = 0) => new Date(2027, 2, day, hour, minute).getTime();
  const start = at(3, 10);
  // Both midnights open their own window. Day -1 is the last Saturday of February.
  for (const [now, first, next] of [
    [at(2, 23, 59), -1, 3],
    [at(3), 3, 6],
    [at(5), 3, 6],
    [at(6), 6, 10],
  ] as const)
    expect(contestTimes(now)).toEqual({ startTs: at(first), fightStartTs: at(first, 10), endTs: at(next) });
  expect(stageAt(at(3, 12, 15), start)).toMatchObject({ round: 2, state: 1, endTs: at(3, 12, 30) });
  expect(stageAt(at(3, 21), start)).toMatchObject({ round: 0, state: 3 });
  const periods = Array.from({ length: 11 }, (_, index) => fieldOf(index)).map(({ finalNum, round }) =>
    periodOf(finalNum, round),
  );
  expect(periods).toEqual([0, 0, 0, 0, 0, 0, 1, 2, 3, 4, 5]);
});
