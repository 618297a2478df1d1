import { expect, it } from 'vitest';
import {
  alert,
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
  relogin,
  requestsTo,
  screen,
  skip,
  startAtLevel,
  takeTips,
  until,
  wait,
  whileDelayed,
} from '#play';
import { changingMines, livingMines } from '#realm/modes/mines/miners';
import { emptySlot, favouredSect, holdingOf, publishScores, settleAttack, takeSlot } from '#realm/modes/mines/mines';
import { found, sectsAround } from '#realm/sect/sectRecords';
import { leaveSect } from '#realm/sect/sects';
import { standingsOf } from '#realm/social/rankings';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { DAY_MS } from '@/core/time/days';
import { convertNum } from '@/game';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EJmZhiWeiId } from '@/sect/sectTypes';
import { YiYuZhanChangProto as Proto } from './mineProto';
import { eventsOfKind, mineKinds } from './mineRules';
import { EYfykMineStatus, YunFuYuKuangState } from './mineTypes';
import { MineDot, yiYuZhanChangMgr } from './yiYuZhanChangMgr';

const { NONE, MONSTER } = EYfykMineStatus;
const held = () => holdingOf(livingMines(me()), me().uid);
const energy = () => me().view.mines.energy.count;
const mailsOf = (id: number) => me().view.mails.filter(({ mailId }) => mailId === id);

/** Empties a slot, or gives it back to its monsters. */
const setSlot = (ksId: number, kcId: number, status: EYfykMineStatus) =>
  arrange((player) => void (changingMines(player).slots[ksId]![kcId - 1] = emptySlot(status, realm().now())));

it('takes a first mine without a question, and then opens the next kind', async () => {
  await enter('new', { day: 8, arrange: (player) => startAtLevel(player, 58) });
  // Only the first slot is free.
  await arrange((player) => {
    const [slots, now] = [changingMines(player).slots[1]!, realm().now()];
    slots.forEach((_slot, index) => (slots[index] = emptySlot(index ? MONSTER : NONE, now)));
  });
  const gate = await open('lyYYZCMain');
  await gate.tap('moonlight');
  const map = layer('lyYFYKMain');
  await wait(5);
  await map.part('kind', 'Vein 2').tap('art');
  expect(takeTips()).toEqual(['Hold a vein of the kind before this one first']);

  await map.part('kind', 'Vein 1').tap('art');
  await map.part('slot', 'Empty').tap('art');
  await layer('lyYuKuangDetail').tap('btnFight');
  expect(held()).toMatchObject({ ksId: 1, kcId: 1 });
  expect(map.textOf('energy')).toBe('Energy 4/5');
  await map.tap('btnClose');
  await map.part('kind', 'Vein 2').tap('art');
  expect(map.parts('slot').length).toBeGreaterThan(9);
});

it('counts the held slots only once the server has sent them', async () => {
  await enter('rich');
  await whileDelayed(Proto.YUN_FU_YU_KUANG_GET_BRIEF, async () =>
    expect((await open('lyYFYKMain')).text).not.toContain('Held'),
  );
  expect(layer('lyYFYKMain').text).toContain('Held');
});

it('fights two teams of monsters for a slot, and gets by mail what the former one had gathered', async () => {
  await enter('rich');
  await setSlot(9, 2, MONSTER);
  const detail = await open('lyYuKuangDetail', { ksId: 9, kcId: 2 });
  await detail.tap('btnFight');
  expect(alert.text).toContain('fight its monsters');
  await alert.confirm();
  const result = await finishBattle();
  expect(result.text).toContain('Vein 9');
  expect(result.text).toContain('3K');
  await result.tap('btnClose');
  expect([held(), energy()]).toEqual([expect.objectContaining({ ksId: 9, kcId: 2 }), 4]);
  expect(mailsOf(ELogId.MAIL_YFYK_GAIN)).toHaveLength(1);
});

const giveSlot = (place: number, ksId = 1) =>
  arrange((player) => takeSlot(changingMines(player), realm().standInsOf(101).at(place)!, { ksId, kcId: 2 }));

it.each([
  ['its monsters have left the slot', () => setSlot(1, 2, MONSTER), () => setSlot(1, 2, NONE)],
  ['somebody else has taken the slot', () => giveSlot(-1), () => giveSlot(-2)],
])('costs nothing if %s meanwhile', async (_what, prepare, change) => {
  await enter('rich');
  await prepare();
  const map = await open('lyYFYKMain');
  await wait(5);
  const detail = await open('lyYuKuangDetail', { ksId: 1, kcId: 2 });
  await change();
  await detail.tap('btnFight');
  await alert.confirm();
  expect([isOpen('lyFight'), energy(), requestsTo(FightProto.YFYK_FIGHT).length]).toEqual([false, 5, 1]);
  expect(takeTips()).toHaveLength(1);
  await map.tap('btnClose');
});

it('shows after a reconnection what was taken before it', async () => {
  await enter('rich');
  await setSlot(2, 1, NONE);
  const map = await open('lyYFYKMain');
  await wait(5);
  const detail = await open('lyYuKuangDetail', { ksId: 2, kcId: 1 });
  loseNextReply(Proto.YUN_FU_YU_KUANG_OCCUPY_NONE);
  await detail.tap('btnFight');
  await alert.confirm();
  await wait(12);
  expect([held(), map.textOf('energy')]).toEqual([expect.objectContaining({ ksId: 2, kcId: 1 }), 'Energy 4/5']);
  expect(map.part('kind', 'Vein 3').text).toMatch(/Held [1-9]/);
  await map.tap('btnAdd');
  await alert.confirm();
  expect(map.textOf('energy')).toBe('Energy 5/5');
  takeTips();
});

it('shows the kind that was tapped last, also on a slow line and after a reconnection', async () => {
  await enter('rich');
  const map = await open('lyYFYKMain');
  await wait(5);
  await whileDelayed(Proto.YUN_FU_YU_KUANG_GET_DETAIL, async () => {
    await map.part('kind', 'Vein 7').tap('art');
    await map.tap('btnClose');
    await map.part('kind', 'Vein 5').tap('art');
  });
  await wait(1);
  expect(map.parts('slot').length).toBeGreaterThan(9);
  await cutConnection();
  expect(map.parts('slot').length).toBeGreaterThan(9);
  expect(yiYuZhanChangMgr.getYFYKBriefData()).toHaveLength(mineKinds().length);
});

it('shows on an open map within a minute who has taken a slot', async () => {
  await enter('rich');
  await giveSlot(-1);
  const map = await open('lyYFYKMain');
  await wait(5);
  await map.part('kind', 'Vein 5').tap('art');
  const isThere = () => map.has('slot', `S101 ${realm().standInsOf(101).at(-1)!.view.name}`);
  expect(isThere()).toBe(false);
  await giveSlot(-1, 5);
  await skip({ minutes: 1 });
  expect(isThere()).toBe(true);
});

it('reports an attack, and leads to the attacker', async () => {
  await enter('rich', { home: true });
  const rival = realm().standInsOf(101).at(-1)!;
  await arrange((player) => {
    const mines = changingMines(player);
    const address = holdingOf(mines, player.uid)!;
    settleAttack(mines, rival, address, false);
    settleAttack(mines, rival, address, true);
  });
  await until(() => hasDot(MineDot.REVENGE));
  await screen.part('pfNotifyBtns').tapText('Mines');
  await alert.confirm();
  const log = layer('lyYFYKLog');
  expect(log.parts('outcome').map(({ text }) => text)).toEqual(['Lost', 'Held', 'Held', 'Held']);
  expect(hasDot(MineDot.REVENGE)).toBe(false);
  await log.part('report', 0).tap('btnRevenge');
  const detail = layer('lyYuKuangDetail');
  expect(detail.text).toContain(rival.view.name);
  // What the player had gathered there comes by letter.
  expect([held(), mailsOf(ELogId.MAIL_YFYK_GAIN).length]).toEqual([undefined, 1]);

  await detail.tap('btnFight');
  await alert.confirm();
  await (await finishBattle()).tap('btnClose');
  expect(yiYuZhanChangMgr.yfykState).toBe(YunFuYuKuangState.Occupy);
  await log.part('report', 0).tap('btnRevenge');
  expect(takeTips()).toEqual(['The attacker holds no mine now']);
});

it('gives notice of a loss once, also across a reconnection and a new login', async () => {
  await enter('rich', { home: true });
  const hasNotice = () => screen.part('pfNotifyBtns').text.includes('Mines');
  await arrange((player) => {
    const mines = changingMines(player);
    settleAttack(mines, realm().standInsOf(101).at(-1)!, holdingOf(mines, player.uid)!, true);
  });
  await until(hasNotice);
  await screen.part('pfNotifyBtns').tapText('Mines');
  await alert.cancel();
  await cutConnection();
  expect([hasNotice(), hasDot(MineDot.REVENGE)]).toEqual([false, true]);
  await relogin();
  expect([hasNotice(), hasDot(MineDot.REVENGE)]).toEqual([false, true]);
});

it('collects what the mine has gathered, a minute after the last time at the earliest', async () => {
  await enter('rich');
  const mine = await open('lyMyYuKuang');
  const before = me().view.userInfo.yunFuLu;
  await mine.tap('btnCollect');
  await layer('lyShowReward').tap('ribbon');
  expect(me().view.userInfo.yunFuLu).toBeGreaterThan(before);
  await mine.tap('btnCollect');
  expect(takeTips()).toEqual(['You have just collected. Wait a minute']);
  expect(mine.text).toContain('Nothing gathered yet');
  await wait(121);
  expect(mine.text).not.toContain('Nothing gathered yet');
  await skip({ hours: 9 });
  expect(hasDot(MineDot.GAIN)).toBe(true);
});

it('gathers for eight hours, and half as much again at the weekend', async () => {
  await enter('rich', { at: '2027-03-05T20:00' });
  const days = [0, 1].map((day) => realm().now() + day * DAY_MS);
  const plain = mineKinds().find((kind) => days.every((ts) => !eventsOfKind(kind, ts).some((event) => event > 1)))!;
  await arrange((player) => takeSlot(changingMines(player), player, { ksId: plain.id, kcId: 1 }));
  await skip({ hours: 10 });
  // Four hours on Friday, and four on Saturday that count as six.
  const [[item, num]] = plain.reward2;
  await open('lyMyYuKuang');
  const reward = yiYuZhanChangMgr.getYFYKMyMineData()!.gain!.reward!;
  expect(reward.find(({ id }) => id === item)!.num).toBe(num * 60);
});

it('shows the events of the new day on a map that is open at midnight', async () => {
  await enter('rich', { at: '2027-03-03T23:59' });
  await open('lyYFYKMain');
  await skip({ minutes: 2 });
  await wait(1);
  const shown = yiYuZhanChangMgr.getYFYKBriefData().map(({ events = [] }) => events.map(({ id }) => id));
  expect(shown).toEqual(mineKinds().map((kind) => eventsOfKind(kind, realm().now())));
});

it('closes on Sunday night and pays by rank', async () => {
  await enter('rich', { at: '2027-03-07T21:59' });
  const prizes = (await open('lyYFYKRanking', { idx: 3 })).part('ownRow').texts;
  await open('lyYFYKMain');
  await wait(5);
  await skip({ minutes: 2 });
  await alert.confirm();
  expect(isOpen('lyYFYKMain')).toBe(false);
  // The item that is gathered there leads to it, too.
  await open('lyYFYKMain');
  await alert.confirm();
  expect(isOpen('lyYFYKMain')).toBe(false);
  expect(mailsOf(ELogId.MAIL_YFYK_RANKING)).toHaveLength(1);
  const [letter] = mailsOf(ELogId.MAIL_YFYK_JM_RANKING);
  expect(prizes).toEqual(expect.arrayContaining(letter!.items.map(({ num }) => convertNum(num))));
  expect(mailsOf(ELogId.MAIL_YFYK_GAIN)).toHaveLength(1);
});

it('favours the same sects all day, also when others are founded and one is dissolved', async () => {
  await enter('rich');
  await arrange((player) => {
    const favoured = () => mineKinds().map((kind) => favouredSect(realm(), changingMines(player), kind, realm().now())?.id); // prettier-ignore
    const before = favoured();
    const other = sectsAround(realm(), player.sid).find((id) => !before.includes(id))!;
    realm().record(`sect-${other}`).members = {};
    const founder = { zhiWeiId: EJmZhiWeiId.MENG_ZHU, buildValue: 0, joinTs: realm().now() };
    const sect = { sid: player.sid, icon: 1, livedHour: 0, members: { founder } };
    for (const name of 'ABCDEFGHIJ') found(realm(), { ...sect, id: realm().nextId('sect'), name });
    expect(favoured()).toEqual(before);
  });
});

it('takes a sect off the ranking once all who have earned its points have left it', async () => {
  await enter('rich');
  await arrange((player) => {
    const mines = changingMines(player);
    mines.scores = { [player.uid]: 500 };
    for (const sects of [1, 0]) {
      publishScores(realm(), mines);
      expect(standingsOf(player, ERankingType.YFYK_JM)).toHaveLength(sects);
      leaveSect(player);
    }
  });
});

it('forgets the own mine after a Sunday night that the game has slept over', async () => {
  await enter('rich', { at: '2027-03-07T20:00' });
  expect(yiYuZhanChangMgr.yfykState).toBe(YunFuYuKuangState.Occupy);
  await skip({ hours: 12 });
  expect([hasDot(MineDot.GAIN), yiYuZhanChangMgr.yfykState]).toEqual([false, YunFuYuKuangState.NoOccupy]);
});

it('hears of returned energy without the map, for the list of what can be done today', async () => {
  await enter('rich', {
    arrange: (player) => void (player.data.mines.energy = { count: 0, lastTs: player.realm.now() }),
  });
  await skip({ hours: 4, minutes: 1 });
  expect(yiYuZhanChangMgr.getYFYKEnergyData()?.free).toBe(4);
});
