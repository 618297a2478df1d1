import { expect, it } from 'vitest';
import { meetPopUp } from '@/shell/popUps/testing';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  open,
  realm,
  skip,
  startAtLevel,
  startBattle,
  takeTips,
  tapOutside,
  wait,
} from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import { abyssOf, changeAbyss, tellAbyss } from '#realm/modes/abyss/season';
import { teamOf } from '#realm/modes/abyss/teams';
import { gxls } from '@/game';
import { EASY, useMode } from '@/battle/flow/testing';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ELogId } from '@/core/constants/logIds';
import { NOTE_HEIGHT } from '@/ui/controls/list/endWithRows';
import { shenyuanMgr } from './shenYuanMgr';
import { AbyssDot } from './shenYuanRedPoints';
import { ShenYuanProto } from './shenYuanProto';
import { EShenYuanOpenState } from './shenYuanTypes';

const crystal = () => gxls.getter.getYyzcBaseConfig().symySyzxId!;

/** Times on the first day of a season and on the second; the server has been open for three weeks by then. */
const [MONDAY, TUESDAY] = ['2027-03-01T08:30', '2027-03-02T20:00'];

/** The abyss, as a player of a sufficient level reaches it for the first time. */
async function lookDown(at = TUESDAY) {
  await enter('new', { at, day: 22, arrange: (player) => startAtLevel(player, 84) });
  const hub = await open('lyYYZCMain');
  await hub.tapText('The abyss');
  return layer('lyShenYuanMain');
}

it('founds a team, which others join and its captain dismisses', async () => {
  const main = await lookDown(MONDAY);
  expect(alert.text).toContain('you have no team yet');
  await alert.cancel();
  await layer('lyShenYuanTeamSetting').tap('btnOk');
  expect(takeTips()).toEqual(['Type a name first']);
  await layer('lyShenYuanTeamSetting').type('Lamp Oil');
  await layer('lyShenYuanTeamSetting').tap('btnOk');
  expect(layer('lyShenYuanReward').text).toContain('Lamp Oil');
  await tapOutside();
  const team = layer('lyShenYuanMainTeamDetail');
  expect(team.parts('pfShenYuanMainTeamItem')).toHaveLength(1);

  await skip({ hours: 1 });
  await team.tap('btnTeam');
  await layer('lyShenYuanTeamSetting').tap('btnOk');
  const applications = layer('lyShenYuanApply');
  expect(applications.textOf('count')).toBe('Applications: 3');
  await applications.tap('btnAgree');
  expect(applications.textOf('count')).toBe('Applications: 2');
  await applications.tap('btnRefuseAll');
  expect(applications.textOf('count')).toBe('Applications: 0');
  await applications.tap('btnRefuseAll');
  expect(takeTips()).toEqual(['There are no applications']);
  await applications.tap('btnClose');
  expect(team.parts('pfShenYuanMainTeamItem')).toHaveLength(2);

  await team.tap('btnTeam');
  await layer('lyShenYuanTeamSetting').tap('btnCancel');
  expect(alert.text).toContain('disband Lamp Oil');
  await alert.confirm();
  expect([isOpen('lyShenYuanMainTeamDetail'), teamOf(me())]).toEqual([false, undefined]);
  await main.tap('btnGift');
  expect(hasDot(AbyssDot.GIFT)).toBe(true);
  await layer('lyShenYuanGift').tapText('Free');
  expect(layer('lyShowReward').text).toContain('Lamp oil');
  await tapOutside();
  await layer('lyShenYuanGift').tap('btnClose');
  expect(hasDot(AbyssDot.GIFT)).toBe(false);
  // The next one isn't free.
  await main.tap('btnTeam');
  await alert.cancel();
  expect(layer('lyShenYuanTeamSetting').textOf('cost')).toContain('100');
});

it('finds members for each captain, and lets a friend take the place of one', async () => {
  await lookDown(MONDAY);
  const captains = [await join('Al'), await join('Bo'), await join('Cy')];
  await arrange(() => captains.forEach(({ player }) => startAtLevel(player, 84)));
  for (const captain of captains) {
    await captain.send(ShenYuanProto.CREATETEAM, { name: `Lamp of ${captain.player.view.name}` });
    await skip({ hours: 1 });
    for (const { uid } of teamOf(captain.player)!.applications) await captain.send(ShenYuanProto.HANDLESQ, { uid });
  }
  expect(captains.map(({ player }) => teamOf(player)!.members.length)).toEqual([4, 4, 4]);

  // A friend who comes later takes the place of a stand-in.
  const [al, di] = [captains[0]!, await join('Di')];
  await arrange(() => startAtLevel(di.player, 84));
  expect((await di.send(ShenYuanProto.APPLY, { id: teamOf(al.player)!.id })).rc).toBe(0);
  await al.send(ShenYuanProto.HANDLESQ, { uid: di.uid });
  expect(teamOf(al.player)!.members).toEqual([al.uid, expect.anything(), expect.anything(), di.uid]);
});

it('joins a team of the list or the search, and a player’s team once its captain agrees', async () => {
  const main = await lookDown();
  const bo = await join('Bo');
  await arrange(() => startAtLevel(bo.player, 84));
  await bo.send(ShenYuanProto.CREATETEAM, { name: 'Deep Well' });

  await alert.confirm();
  const list = layer('lyShenYuanAllTeams');
  await list.tap('btnSearch');
  const search = layer('lyShenYuanTeamSearch');
  await search.tap('btnSearch');
  await search.type('nobody');
  await search.tap('btnSearch');
  expect(takeTips()).toEqual(['Type a number or a name first', 'No team was found']);
  await search.type('deep w');
  await search.tap('btnSearch');
  expect(search.textOf('result name')).toBe('Deep Well');
  await search.tap('btnInfo');
  expect(layer('lyShenYuanRankTeam').textOf('lb_name')).toBe('Bo');
  await layer('lyShenYuanRankTeam').tap('btnClose');
  loseNextReply(ShenYuanProto.APPLY);
  await search.tap('btnApply');
  expect(search.textOf('btnApply txt')).toBe('Withdraw');
  // A double click withdraws, and doesn't apply again.
  for (const meaning of ['Apply', 'Withdraw']) {
    await search.doubleClick('btnApply');
    expect(search.textOf('btnApply txt')).toBe(meaning);
  }
  await search.tap('btnClose');
  expect(
    list.textOf(
      'btnApply txt',
      list.parts('name').findIndex(({ text }) => text === 'Deep Well'),
    ),
  ).toBe('Withdraw');

  await bo.send(ShenYuanProto.HANDLESQ, { uid: me().uid });
  await wait();
  expect([takeTips(), isOpen('lyShenYuanAllTeams')]).toEqual([['You have joined the team'], false]);
  const bearers = () => main.parts('bearer').map(({ text }) => text);
  // From the top down: the free lanterns still hang at the beam.
  expect(bearers()).toEqual(['Free', 'Free', 'Bo', me().view.name]);

  await skip({ days: 6 });
  while (alert.text) await alert.confirm();
  await open('lyShenYuanMain');
  expect([bearers(), teamOf(me())]).toEqual([Array(4).fill('Free'), undefined]);
});

it('adds a new team to the open list', async () => {
  await lookDown(MONDAY);
  const bo = await join('Bo');
  await arrange(() => startAtLevel(bo.player, 84));
  await alert.confirm();
  const names = () => layer('lyShenYuanAllTeams').parts('name').map(({ text }) => text); // prettier-ignore
  const before = names();
  await bo.send(ShenYuanProto.CREATETEAM, { name: 'Deep Well' });
  await wait(61);
  expect([before.includes('Deep Well'), names().includes('Deep Well')]).toEqual([false, true]);
});

it('leaves the list of teams if a captain has agreed while the connection was down', async () => {
  await lookDown(MONDAY);
  const bo = await join('Bo');
  await arrange(() => startAtLevel(bo.player, 84));
  const { team } = (await bo.send(ShenYuanProto.CREATETEAM, { name: 'Deep Well' })).data!;
  await alert.confirm();
  shenyuanMgr.applyTeam(team!.id!, 0);
  await wait();
  await cutConnection(() => bo.send(ShenYuanProto.HANDLESQ, { uid: me().uid }));
  expect([shenyuanMgr.teamSelf.name, isOpen('lyShenYuanAllTeams')]).toEqual(['Deep Well', false]);

  // Its end is told after a battle, not over it.
  useMode(EFightType.TASK);
  await startBattle(EFightType.TASK, { monsterTeam: EASY });
  await bo.send(ShenYuanProto.LEAVE, {});
  await wait(1);
  expect(alert.text).toBeUndefined();
  await (await finishBattle()).tap('btnClose');
  await wait(1);
  expect(alert.text).toBe('Your team has been disbanded');
});

it('shows at once who joins the team and who leaves it', async () => {
  await enter('rich', { at: MONDAY });
  const bo = await join('Bo');
  const main = await open('lyShenYuanMain');
  await bo.send(ShenYuanProto.LEAVE, {});
  await bo.send(ShenYuanProto.APPLY, { id: teamOf(me())!.id });
  shenyuanMgr.handleSq(true, bo.uid);
  await wait();
  expect(main.has('bearer', 'Bo')).toBe(true);

  // The other applicant can come once there is room again.
  const applications = await open('lyShenYuanApply');
  await applications.tap('btnAgree');
  expect([takeTips(), applications.textOf('count')]).toEqual([['Your team is full'], 'Applications: 1']);
  await bo.send(ShenYuanProto.LEAVE, {});
  expect(main.has('bearer', 'Bo')).toBe(false);
  await applications.tap('btnAgree');
  expect(applications.textOf('count')).toBe('Applications: 0');
  // The single row was lower than the note that takes its place.
  expect(applications.part('list').node.height).toBe(NOTE_HEIGHT);
});

it('shows the applications to the member who leads once the captain has deleted his account', async () => {
  await enter('rich', { at: MONDAY });
  const bo = await join('Bo');
  shenyuanMgr.leaveTeam();
  shenyuanMgr.applyTeam(teamOf(bo.player)!.id, 0);
  await wait();
  await bo.send(ShenYuanProto.HANDLESQ, { uid: me().uid });
  await wait();
  expect([shenyuanMgr.teamSelf.captain, shenyuanMgr.sqList.length]).toEqual([bo.uid, 0]);
  await arrange(() => {
    for (const hook of realm().hooks('onDeleted')) hook(bo.player);
  });
  await wait(1);
  expect(shenyuanMgr.teamSelf.captain).toBe(me().uid);
  expect([shenyuanMgr.sqList.length, hasDot(AbyssDot.APPLY)]).toEqual([1, true]);
});

it('follows the season from phase to phase, and pays its ranks', async () => {
  await enter('rich', { at: '2027-03-01T07:30' });
  const main = await open('lyShenYuanMain');
  const countdown = () => main.textOf('countdown');
  expect(countdown()).toMatch(/^Next season in: 00:\d\d:\d\d$/);
  await main.tap('btnState');
  await main.tap('btnTeam');
  expect(takeTips()).toEqual(Array(2).fill('The abyss is closed at this time'));

  await skip({ minutes: 40 });
  expect(countdown()).toMatch(/^Teams form for: 03:/);
  await skip({ hours: 4 });
  // Today's hours and those of the six days that follow.
  expect(countdown()).toMatch(/^Time to explore this season: 1\d\d:/);
  await main.tap('btnState');
  expect(isOpen('lyShenYuanExplore')).toBe(true);

  await skip({ hours: 12 });
  expect(alert.text).toBe('Exploration is over');
  await alert.confirm();
  expect([isOpen('lyShenYuanExplore'), isOpen('lyShenYuanMain')]).toEqual([false, false]);
  const atNight = await open('lyShenYuanMain');
  expect([alert.text, atNight.textOf('countdown').slice(0, 12)]).toEqual([undefined, 'Opens in: 07']);

  await atNight.tap('btnClose');
  await skip({ days: 5, hours: 20 });
  await open('lyShenYuanMain');
  await skip({ hours: 3 });
  expect(alert.text).toBe('The season is over');
  await alert.confirm();
  const mails = me().view.mails.map(({ mailId }) => mailId);
  expect(mails).toEqual(expect.arrayContaining([ELogId.MAIL_SYMY_SELF, ELogId.MAIL_SYMY_TEAM]));
  expect(shenyuanMgr.getCurState()).toBe(EShenYuanOpenState.END);
  await skip({ days: 1 });
  expect([shenyuanMgr.getCurState(), abyssOf(me()).hearts]).toEqual([EShenYuanOpenState.START, 612]);
});

it('names the next season on a dialog that was left open, once nothing lies over it', async () => {
  await enter('rich', { at: '2027-03-07T12:00' });
  const schedule = await open('lyShenYuanDetail');
  await open('lyShenYuanOnLine');
  await skip({ days: 1 });
  expect([layer('lyShenYuanOnLine').textOf('start date'), schedule.text]).toEqual([
    '3/8',
    expect.stringContaining('3/1'),
  ]);
  await layer('lyShenYuanOnLine').tap('btnClose');
  await wait(1);
  expect(schedule.text).toContain('3/8');
});

it('leads from floor to floor for crystals, or past a beaten guardian', async () => {
  await enter('rich', { at: TUESDAY });
  await arrange((player) => {
    Object.assign(changeAbyss(player), { curFloor: 1, eventCounts: {} });
    pay(player, [[crystal(), amountOf(player, crystal())]]);
    tellAbyss(player, 'curFloor');
  });
  shenyuanMgr.getSYMYData().eventCounts = {};
  const map = await open('lyShenYuanMap');
  await map.tap('floor3 view');
  await map.tap('floor2 view');
  const way = layer('lyShenYuanNextFloor');
  await way.tap('btnPay');
  expect(takeTips()).toEqual(['One floor at a time', 'Not enough: Abyssal crystal']);
  await arrange((player) => give(player, [[crystal(), 300]]));
  await way.tap('btnClose');
  await map.tap('floor2 view');
  loseNextReply(ShenYuanProto.CHANGE_FLOOR);
  await layer('lyShenYuanNextFloor').tap('btnPay');
  expect([abyssOf(me()).curFloor, amountOf(me(), crystal())]).toEqual([2, 220]);

  await arrange((player) => {
    changeAbyss(player).eventCounts[209] = 1;
    tellAbyss(player, 'eventCounts');
  });
  expect(map.part('floor2').has('selfNode')).toBe(true);
  await map.tap('floor3 view');
  await layer('lyShenYuanNextFloor').tap('btnGo');
  expect([isOpen('lyShenYuanReward'), amountOf(me(), crystal())]).toEqual([true, 280]);
});

it.each([
  ['its first day', MONDAY, true],
  ['its first day to whoever was there before', '2027-03-01T07:58', true],
  ['no other day', TUESDAY, false],
])('announces a season on %s', async (_day, at, isDue) => {
  await enter('rich', { at, home: true });
  await skip({ minutes: 3 });
  expect(await meetPopUp('lyShenYuanOnLine')).toBe(isDue);
});
