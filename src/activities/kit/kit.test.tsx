/*
 * Puts the shared task and pack pages on a running game's scene, feeds them config rows written
 * here, and checks what the player can read and tap. `rows` builds the config table of one turn,
 * and `show` returns the page twice: as a node, to call its view, and as a screen part, to read
 * and tap it. Rows that a test changes in place are restored through `onTestFinished`, because
 * other tests share them.
 */
import { expect, it, onTestFinished } from 'vitest';
import { enter, isOpen, me, refuseNext, requestsTo, screen, takeTips, wait } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { game } from '@/engine/game';
import { EStatusCode, EXlsName, gnet, gxls, rowsOf } from '@/game';
import { ERechargeType } from '@/core/constants/recharge';
import { instantiate, part } from '@/ui';
import type { PrefabElement } from '@/ui/kit';
import { BagProto } from '@/items/bag/bagData';
import { takeReward } from '@/recharge/testing';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { Packs, PacksView } from './packs';
import { PointTasks, PointTasksView } from './pointTasks';
import { packsOfTurn, tasksOfTurn } from './turnRows';

/**
 * The item that pays for a pack, and the turn whose rows `tasksOfTurn` and `packsOfTurn` filter by
 * `type`.
 */
const [PILL, TURN] = [1001, 11];
/**
 * Ids count from 1 in the order of the arguments, so the claimed id 3 below means the third row.
 */
const rows = (...list: object[]) =>
  Object.fromEntries(list.map((row, index) => [index + 1, { id: index + 1, type: TURN, ...row }]));

/**
 * The wrapper's name lets `screen.part` find any piece, whatever its own root is called. The wait
 * gives the page time to come up before a test calls its view.
 */
async function show(piece: PrefabElement) {
  const node = instantiate(<node name="sample">{piece}</node>);
  game.scene!.addChild(node);
  await wait(0.1);
  return { node: node.children[0]!, view: screen.part('sample') };
}

// With 12 points, the rows for 30, 10 and 5 become unfinished, claimable and already claimed,
// which `sortByStatus` turns into 10, 30, 5. The point needs a link, since a task without one gets
// no `onGo`.
it("lists a turn's tasks, claims one at a time and leads to the others", async () => {
  await enter('rich');
  const point = gxls.getter.getPointType(EPointKey.ANY_CARD, EPointCycleType.FOREVER);
  const counter = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, point)!;
  counter.link = 2003;
  onTestFinished(() => void delete counter.link);
  const targets = [30, 10, 5].map((para) => ({ point, para, itemReward: 1301 }));
  Object.assign(gxls.getter.xlsConfig, { miniActPointTask: rows(...targets) });
  const { node, view } = await show(<PointTasks height={700} />);
  const record = { task: { receivedIds: [3] }, point: { forever: { keyValue: { anyCard: 12 } } } };
  const claim = ({ id }: { id: number }) => gnet.request(BagProto.ITEM_SELL, { items: [{ idx: id, num: 1 }] });
  part(node, '.', PointTasksView).show(tasksOfTurn(TURN, record), claim);
  await wait(0.1);
  expect(view.parts('task').map((task) => task.textOf('text'))).toEqual(
    [10, 30, 5].map((times) => `Summon ${times} times`),
  );
  // Progress beyond the target is cut off in the bar: 12 of 10 reads 10/10.
  expect([view.textOf('bar', 0), view.textOf('bar', 1)]).toEqual(['10/10', '12/30']);

  // A refusal must end the wait, or `onClaim` would ignore the second tap. Two requests prove that
  // the button works again.
  refuseNext(BagProto.ITEM_SELL, EStatusCode.NOT_OPEN);
  await view.tapText('Claim');
  refuseNext(BagProto.ITEM_SELL, EStatusCode.NOT_OPEN);
  await view.tapText('Claim');
  expect(requestsTo(BagProto.ITEM_SELL)).toHaveLength(2);
  takeTips();
  await view.tapText('Go');
  expect(isOpen('lyDFRecruit')).toBe(true);
});

// Setting `money` to 0 makes `giftOf` fall back to the item price, here one pill. The player is
// given a pill beforehand, so this pack is affordable and has a dot like the free one.
it("sells a turn's packs for goods, and lists the sold-out ones last", async () => {
  await enter('rich', { arrange: (player) => give(player, [[PILL, 1]]) });
  const [free, priced] = rowsOf(EXlsName.RECHARGE).filter(({ type }) => type === ERechargeType.XIN_YUAN);
  const { money, xianYu } = priced!;
  onTestFinished(() => void Object.assign(priced!, { money, xianYu }));
  Object.assign(priced!, { money: 0, xianYu: [[PILL, 1]] });
  Object.assign(gxls.getter.xlsConfig, { miniActRecharge: rows({ rechargeId: free!.id }, { rechargeId: priced!.id }) });
  const { node, view } = await show(<Packs height={700} />);
  part(node, '.', PacksView).show(() => packsOfTurn(TURN));
  await wait(0.1);
  expect(view.parts('gift').map((gift) => [gift.textOf('price'), gift.has('dot')])).toEqual([
    ['Free', true],
    ['1', true],
  ]);

  // Buying the free pack sells it out and moves it to the end. Index 0 is then the pack for a
  // pill, so the second tap on the same index costs one.
  await view.tap('btnBuy', 0);
  await takeReward();
  expect(view.parts('gift').map((gift) => gift.has('soldOut'))).toEqual([false, true]);
  const held = amountOf(me(), PILL);
  await view.tap('btnBuy', 0);
  await takeReward();
  expect(amountOf(me(), PILL)).toBe(held - 1);
});
