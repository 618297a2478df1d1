import { expect, it } from 'vitest';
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
  refuseNext,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  startBattle,
  swallowNextReply,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { groupLogOf } from '#realm/server/logs';
import type { Player } from '#realm/server/player';
import { ask } from '#realm/server/testing';
import { changePull, logOf, plant } from '#realm/modes/veins/mountains';
import { changingMountain, mountainOf, neighboursOf } from '#realm/modes/veins/neighbours';
import { PINE_NUT } from '#content/modes/veins/define';
import { EASY, useMode } from '@/battle/flow/testing';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import type { MountainTree } from '@/net/proto/messages';
import { dtMgr } from './dongTianMgr';
import { VeinDot } from './veinRedPoints';
import { treeRow } from './veinRules';
import { DongTianProto as Proto, ETreeStatus } from './veinTypes';

const FRESH = 10_000;
/** One squirrel needs an hour for this tree. */
const [SMALL, SMALL_LEVEL] = [10, 1];

/** Clears a slot of everybody and grows a small tree there. */
const growSmall = (idx: number, owner = me()) =>
  arrange(() => {
    const mountain = changingMountain(owner);
    mountain.pulls = mountain.pulls.filter((pull) => pull.idx !== idx);
    plant(mountain, idx, realm().now(), SMALL_LEVEL);
    mountain.trees[idx]!.id = SMALL;
  });

const rob = (idx: number, uid: string, count = 1, speed = FRESH, owner = me()) =>
  arrange(() => {
    changePull(changingMountain(owner), idx, realm().now(), { target: { uid, count, speed } });
  });

/** Taps the tree in a slot. */
async function tapTree(idx: number): Promise<void> {
  const slots = layer('lyDTMainFD').parts('tree');
  await slots.find(({ node }) => node.x === 108 * idx - 270)!.tap('body');
}

it('follows the course of a pull', async () => {
  await enter('rich');
  const start = 1_000_000_000_000;
  const after = (self: number[], target: number[], seconds: number, value = 3600) => {
    const side = ([count = 0, speed = 0]: number[]) => (count ? { count, speed } : undefined);
    const pull = { value, startAt: start, self: side(self), target: side(target) };
    const pace = gxls.getter.calcPullValue(pull, { id: SMALL, value: 3600 }, start + seconds * 1000);
    return [pace, pull.value, (pull as { endAt?: number }).endAt! - start - seconds * 1000];
  };
  expect(after([2, FRESH], [1, FRESH], 600)).toEqual([1, 3000, 3_000_000]);
  expect(after([1, FRESH], [3, FRESH], 600)).toEqual([-2, 4800, 1_200_000]);
  // The owner's progress is rounded up and the robbers' down.
  expect(after([1, 8500], [1, 5000], 10)).toEqual([0.35, 3596, 10_274_286]);
  expect(after([1, 5000], [1, 8500], 10)).toEqual([-0.35, 3603, 10_277_143]);
  expect(after([2, 5000], [1, FRESH], 10)).toEqual([1, 3590, 3_590_000]);
  // A value of 0 has not begun.
  expect(after([], [1, FRESH], 0, 0)).toEqual([-1, 3600, 3_600_000]);
});

const newcomer = (player: Player) => {
  startAtLevel(player, 55);
  skipGuides(player);
};

it('turns round a tree that a neighbour is dragging away, and brings it home', async () => {
  await enter('new', { day: 6, arrange: newcomer });
  const training = await open('lyXLMain');
  await training.tap('lyDTMainFD');
  const mountain = layer('lyDTMainFD');
  const { idx = 0 } = dtMgr.pullInfo.find(({ target }) => target)!;
  await skip({ minutes: 90 });
  await tapTree(idx);
  const dialog = layer('lyDTResources');
  await dialog.tap('btnMore');
  await dialog.tap('btnMore');
  expect([dialog.textOf('chosen'), takeTips()]).toEqual(['2/2', ['No more squirrels fit round this tree']]);
  await dialog.tap('btnSend');
  expect([isOpen('lyDTResources'), mountain.textOf('free')]).toEqual([false, 'Free: 0']);
  expect(mountain.parts('team').map(({ text }) => text)).toContainEqual(expect.stringContaining('×2'));

  const [[item, amount] = [0, 0]] = treeRow(dtMgr.getTreeFromIdx(ETreeStatus.SELF, idx)!.id)!.resources;
  const before = amountOf(me(), item);
  // A battle isn't disturbed by what the squirrels bring home.
  useMode(EFightType.TASK);
  await startBattle(EFightType.TASK, { monsterTeam: EASY });
  await skip({ hours: 5 });
  await wait(3);
  expect(isOpen('lyShowReward')).toBe(false);
  await (await finishBattle()).tap('btnClose');
  await layer('lyShowReward').tap('ribbon');
  expect([amountOf(me(), item) - before, mountain.textOf('free')]).toEqual([amount, 'Free: 2']);
});

it('settles each pull at its own end, also while nobody looks', async () => {
  await enter('rich');
  await growSmall(0);
  await growSmall(1);
  const { points } = me().view.mountain;
  await arrange((player) => {
    const self = { uid: player.uid, count: 1, speed: FRESH };
    changePull(changingMountain(player), 0, realm().now(), { self });
  });
  await rob(1, neighboursOf(me())[0]!.uid);
  await skip({ days: 1 });
  const news = groupLogOf(realm(), logOf(me().uid)).filter(({ params }) => params[1] === SMALL);
  const ages = news.map(({ id, ts }) => [id, Math.round((realm().now() - ts) / HOUR_MS)]);
  expect(ages).toContainEqual([ELogId.LOG_SHANG_GU_LING_MAI_PULL, 23]);
  expect(ages).toContainEqual([ELogId.LOG_SHANG_GU_LING_MAI_PLUNDER, 23]);
  expect(me().view.mountain.points).toBeGreaterThan(points);
  const { trees, pulls } = mountainOf(me());
  expect(pulls.every(({ endAt }) => endAt > realm().now())).toBe(true);
  expect(trees.every(({ id, refreshTs }) => id || refreshTs > realm().now())).toBe(true);
  expect(me().view.mountain.tired).toBe(0);
});

it('lets two players pull at one tree', async () => {
  await enter('new', { day: 6, arrange: newcomer });
  const bo = await join('Bo');
  await arrange(() => newcomer(bo.player));
  await growSmall(0);
  await arrange((player) => void (changingMountain(player).trees[5]!.expireTs = realm().now() + HOUR_MS));
  const mountain = await open('lyDTMainFD');
  const { uid } = me();
  const send = (idx: number, count: number, targetUid = uid) =>
    bo.send(Proto.PULL, { idx: [idx], count: [count], targetUid: [targetUid] });
  // The walking tree can't be robbed, and Bo has two squirrels.
  for (const [idx, count] of [[5, 1], [0, 3], [0, 0], [9, 1]] as const) expect((await send(idx, count)).rc).not.toBe(0); // prettier-ignore
  expect((await send(0, 1)).rc).toBe(0);
  await wait(2);
  expect(mountain.parts('team').map(({ text }) => text)).toContainEqual(expect.stringContaining('Bo'));
  expect(me().view.mountain.harvest).toEqual([]);
  await skip({ hours: 2 });
  const [[id, num] = [0, 0]] = treeRow(SMALL)!.resources;
  expect((await bo.send(Proto.GETINFO, {})).data?.rewards).toEqual([expect.objectContaining({ id, num })]);
  await wait(3);
  await mountain.tap('btnlog');
  const { node, text } = layer('lyDTLog');
  expect(text).toContain('The squirrels of Bo');
  expect(hasDot(VeinDot.LOG)).toBe(false);
  await skip({ hours: 1 });
  await wait(1);
  // Whoever reads it keeps the place, while the reports grow older.
  expect([layer('lyDTLog').node === node, layer('lyDTLog').text === text]).toEqual([true, false]);
});

it('tells a player whom nobody has robbed', async () => {
  await enter('rich', { arrange: (player) => (changingMountain(player).robbers = []) });
  const search = await open('lyDTSearch');
  await search.part('tab', 'Robbers').tap();
  expect(search.text).toContain('Nobody has robbed you');
});

it('visits a neighbour, robs him, and calls the squirrels home', async () => {
  await enter('rich', { at: '2027-03-03T10:59' });
  const mountain = await open('lyDTMainFD');
  await mountain.tap('btnsearch');
  const search = layer('lyDTSearch');
  await search.part('list').drag({ y: 600 });
  const [name] = search.parts('neighbour').at(-2)!.texts;
  // On the hour the list is read anew, and stays where the player has scrolled to. No squirrel comes home so soon.
  await skip({ minutes: 1 });
  await search.part('neighbour', name).tap('btnVisit');
  expect(isOpen('lyDTSearch')).toBe(false);
  const { uid } = dtMgr.otherUserInfo!;
  const isFree = ({ id, idx = 0, expireTs }: MountainTree) => id && !expireTs && !dtMgr.getMountainPull(idx, ETreeStatus.PLUNDER); // prettier-ignore
  const { idx = 0 } = dtMgr.mountainOtherTree.find(isFree)!;
  await tapTree(idx);
  loseNextReply(Proto.PULL);
  await layer('lyDTResources').tap('btnSend');
  await wait(12);
  takeTips();
  expect(me().view.mountain.away).toContain(uid);
  const pulls = await open('lyDTDetails', { status: ETreeStatus.SELF });
  const { length } = dtMgr.getSelfPull();
  await pulls.drag({ y: 400 });
  await pulls.part('pull', length - 1).tap('btnBack');
  await alert.confirm();
  expect(dtMgr.getSelfPull()).toHaveLength(length - 1);
  expect(me().view.mountain.away).not.toContain(uid);

  // A line that stays silent is replaced, and then the mountain is there. Until then a spinner shows that it is late.
  await mountain.tap('btnsearch');
  swallowNextReply(Proto.GET_ONE_INFO);
  await search.part('neighbour', 1).tap('btnVisit');
  expect(screen.has('lyLoading')).toBe(false);
  await wait(1);
  expect(screen.has('lyLoading')).toBe(true);
  // It blocks nothing, and stays when other layers open.
  await mountain.tap('btnsearch');
  await tapOutside();
  expect(screen.has('lyLoading')).toBe(true);
  await until(() => mountain.textOf('owner') === 'Mountain of Guwei', 20);
  expect(screen.has('lyLoading')).toBe(false);
});

it('shows on a visited mountain within a minute who else has come to rob', async () => {
  await enter('rich');
  const [owner, robber] = neighboursOf(me());
  await growSmall(0, owner);
  await open('lyDTMainFD');
  dtMgr.goToOther(owner!.uid);
  await wait(1);
  await rob(0, robber!.uid, 1, FRESH, owner);
  expect(dtMgr.getMountainPull(0, ETreeStatus.PLUNDER)).toBeUndefined();
  await skip({ minutes: 1 });
  expect(dtMgr.getMountainPull(0, ETreeStatus.PLUNDER)?.target?.uid).toBe(robber!.uid);
});

it('shows the mountain anew after a refusal, and when a tree walks away', async () => {
  await enter('new', { day: 6, arrange: newcomer });
  await growSmall(0);
  await arrange((player) => {
    const leavesTs = realm().now() + HOUR_MS;
    Object.assign(changingMountain(player).trees[1]!, { expireTs: leavesTs, refreshTs: leavesTs });
  });
  const mountain = await open('lyDTMainFD');
  await tapTree(0);
  await rob(0, neighboursOf(me())[0]!.uid, 2);
  expect(layer('lyDTResources').textOf('time')).toContain('Done in');
  refuseNext(Proto.PULL, EStatusCode.DATA_CHANGE);
  await layer('lyDTResources').tap('btnSend');
  await wait(1);
  expect(isOpen('lyDTResources')).toBe(false);
  await tapTree(0);
  expect(layer('lyDTResources').textOf('time')).toContain('Too weak');
  await layer('lyDTResources').tap('btnClose');
  const grows = (idx: number) => mountain.parts('tree').some(({ node }) => node.x === 108 * idx - 270);
  expect(grows(1)).toBe(true);
  await skip({ minutes: 61 });
  await wait(3);
  expect(grows(1)).toBe(false);
});

it('keeps the dialog of a tree open over a reconnection, and then shows what was missed', async () => {
  await enter('new', { day: 6, arrange: newcomer });
  await growSmall(0);
  const mountain = await open('lyDTMainFD');
  await tapTree(0);
  const dialog = layer('lyDTResources');
  await dialog.tap('btnMore');
  const chosen = dialog.textOf('chosen');
  await cutConnection(() => arrange((player) => void player.data.mountain.squirrels++));
  await wait(1);
  expect([isOpen('lyDTResources'), dialog.textOf('chosen')]).toEqual([true, chosen]);
  await dialog.tap('btnClose');
  await wait(6);
  expect(mountain.textOf('owned')).toBe('Squirrels: 3');
});

it('hires a squirrel, replaces idle trees, and says what is missing', async () => {
  await enter('new', { day: 6, arrange: newcomer });
  const mountain = await open('lyDTMainFD');
  await mountain.tap('btnRefresh');
  await alert.confirm();
  expect(takeTips()).toEqual([expect.stringContaining('Spirit nut')]);
  await arrange((player) => give(player, [[PINE_NUT, 50]]));
  const pulled = dtMgr.pullInfo.map(({ idx = 0 }) => dtMgr.mountainTree[idx]);
  await mountain.tap('btnRefresh');
  await alert.confirm();
  expect(amountOf(me(), PINE_NUT)).toBe(40);
  expect(dtMgr.mountainTree).toEqual(expect.arrayContaining(pulled));
  await mountain.tap('btnDetails');
  await layer('lyDTDetails').tap('btnBuy');
  expect([takeTips(), mountain.textOf('owned')]).toEqual([['Another squirrel has joined you'], 'Squirrels: 3']);
  await arrange((player) => void (player.data.mountain.tired = 115));
  await layer('lyDTDetails').tap('btnClose');
  await mountain.tap('btnClose');
  await open('lyDTMainFD');
  await tapTree(0);
  expect(takeTips()).toEqual(['Your squirrels are too tired. Come back after midnight']);
});

it('asks no price for new trees while squirrels pull at all of them', async () => {
  await enter('new', {
    day: 6,
    arrange(player) {
      newcomer(player);
      give(player, [[PINE_NUT, 50]]);
    },
  });
  await arrange((player) => {
    const mountain = changingMountain(player);
    for (const { idx } of mountain.trees)
      changePull(mountain, idx, realm().now(), { self: { uid: player.uid, count: 1, speed: FRESH } });
  });
  const mountain = await open('lyDTMainFD');
  await mountain.tap('btnRefresh');
  expect(takeTips()).toEqual(['Squirrels pull at every tree. There is none to replace']);
  expect([ask(me(), Proto.REFRESH, {}).rc, amountOf(me(), PINE_NUT)]).toEqual([EStatusCode.CONDITION_NOT_MET, 50]);
});

it('shows on the next visit what was won meanwhile, also after a lost connection', async () => {
  await enter('new', { day: 6, arrange: newcomer });
  await growSmall(1);
  await open('lyDTMainFD');
  await tapTree(1);
  await layer('lyDTResources').tap('btnSend');
  await layer('lyDTMainFD').tap('btnClose');
  loseNextReply(Proto.GETINFO);
  await skip({ hours: 1, minutes: 1 });
  await wait(2);
  expect([me().view.mountain.harvest, dtMgr.rewards.length]).toEqual([[], 1]);
  await cutConnection();
  await open('lyDTMainFD');
  expect([isOpen('lyShowReward'), dtMgr.rewards]).toEqual([true, []]);
});

it('has all its buttons as soon as the player has reached the level', async () => {
  await enter('new', { day: 6, arrange: (player) => startAtLevel(player, 54) });
  await arrange((player) => {
    player.data.userInfo.lv = 55;
    player.notify({ userInfo: { lv: 55 } });
  });
  const mountain = await open('lyDTMainFD');
  expect(['btnding', 'btnGift', 'btnRefresh'].map((name) => mountain.has(name))).toEqual([true, true, true]);
});

it('empties the free part of the storehouse, and takes the free pack once a day', async () => {
  await enter('new', {
    day: 6,
    arrange(player) {
      newcomer(player);
      player.data.mountain.points = 310;
    },
  });
  const mountain = await open('lyDTMainFD');
  expect([hasDot(VeinDot.STOREHOUSE), hasDot(VeinDot.FREE)]).toEqual([true, true]);
  await mountain.tap('btnding');
  const store = layer('lyStoreHouse');
  await store.tap('btnFree');
  await layer('lyShowReward').tap('ribbon');
  expect(me().view.mountain).toMatchObject({ tier: 2, points: 10 });
  expect(store.textOf('btnFree')).toBe('Already claimed');
  await store.tap('btnClose');
  await mountain.tap('btnGift');
  await layer('lyDTGiftCost').tapText('Free');
  await layer('lyShowReward').tap('ribbon');
  expect([hasDot(VeinDot.STOREHOUSE), hasDot(VeinDot.FREE)]).toEqual([false, false]);
  await skip({ days: 1 });
  expect(hasDot(VeinDot.FREE)).toBe(true);
});
