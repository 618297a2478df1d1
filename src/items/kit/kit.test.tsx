import { expect, it, vi } from 'vitest';
import { arrange, enter, loseNextReply, refuseNext, screen, skip, takeTips, wait, whileDelayed } from '#play';
import { give } from '#realm/server/goods';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { game } from '@/engine/game';
import { EStatusCode, gd, gnet, type Goods, gui, receiveStatus, sortByStatus, sprintfRich } from '@/game';
import { AttrListView, CountdownView, ETileListView, instantiate, part } from '@/ui';
import { AttrList, Countdown, List, type PrefabElement, Rich, RichText } from '@/ui/kit';
import { BagProto } from '../bag/bagData';
import * as kit from '.';

const [PILL, ELIXIR] = [1001, 1004];
const pills = (count: number) => Array.from({ length: count }, (_, index): Goods => [PILL, index + 1]);

/** Shows a piece to a player who owns five pills and no other item. */
async function show(piece: PrefabElement) {
  vi.restoreAllMocks();
  await enter('new', { arrange: ({ data }) => (data.bag = {}) });
  await arrange((player) => give(player, [[PILL, 5]]));
  const node = instantiate(<node name="sample">{piece}</node>);
  game.scene!.addChild(node);
  await wait(0.1);
  return { node: node.children[0]!, view: screen.part('sample') };
}

it('scrolls a long row of goods, and leaves nothing of it behind when it shows a short one', async () => {
  const { node, view } = await show(<kit.GoodsRow width={300} align="center" />);
  const row = part(node, '.', kit.GoodsRowView);
  const onTap = vi.fn();
  row.show(pills(6), { received: true, onTap });
  await view.part('goods').drag({ x: -320 });
  await wait(1);
  await view.tap('pfItem', '6');
  expect(onTap.mock.calls).toEqual([[5]]);

  row.show([{ id: ELIXIR, num: 9 }]);
  expect([view.texts, view.has('received')]).toEqual([['9'], false]);
  expect(row.cells[0]!.worldPosition.x).toBeCloseTo(node.worldPosition.x);
});

it('leads to the source of a missing cost, follows the bag, and pays once it can', async () => {
  const { node, view } = await show(<kit.CostButton tid="OK" />);
  const open = vi.spyOn(gui, 'openLayer').mockReturnValue();
  const onPay = vi.fn();
  part(node, '.', kit.CostButtonView).show({
    costs: [
      [PILL, 5],
      [ELIXIR, 2],
    ],
    onPay,
  });
  await view.tap('button');
  expect(view.textOf('cost')).toBe('5/5 0/2');
  expect(open.mock.calls).toEqual([['lyItemSource', { id: ELIXIR }]]);
  expect(onPay).not.toHaveBeenCalled();

  await arrange((player) => give(player, [[ELIXIR, 2]]));
  await view.tap('button');
  expect(view.textOf('cost')).toBe('5/5 2/2');
  expect(onPay).toHaveBeenCalledOnce();
});

it('orders a list of tasks by status, and claims the right one on reused cells', async () => {
  const { node, view } = await show(
    <List width={672} height={800}>
      <kit.TaskRow />
    </List>,
  );
  const claimed = new Set([1]);
  const onGo = vi.fn();
  const draw = () => {
    const tasks = [
      [5, 12],
      [2, 3],
      [1, 10],
      [3, 10],
    ].map(([id, cur]) => ({ id: id!, cur, status: receiveStatus(cur!, 10, claimed.has(id!)) }));
    part(node, '.', ETileListView<(typeof tasks)[number]>).setRows(sortByStatus(tasks), (cell, task) =>
      part(cell, '.', kit.TaskRowView).show({
        ...task,
        text: `T${task.id}`,
        total: 10,
        rewards: pills(task.status === EReceiveStatus.RECEIVED ? 1 : 2),
        onGo,
        onClaim: () => {
          claimed.add(task.id);
          draw();
        },
      }),
    );
  };
  const column = (name: string) => view.parts(name).map(({ text }) => text);
  draw();
  await wait(1);
  expect(column('text')).toEqual(['T3', 'T5', 'T2', 'T1']);
  expect(column('bar')).toEqual(['10/10', '10/10', '3/10']);

  await view.tap('btnClaim', 1);
  await wait(1);
  expect(column('text')).toEqual(['T3', 'T2', 'T1', 'T5']);
  expect(column('claim')).toEqual(['Claim', 'Go', 'Claimed', 'Claimed']);
  expect(view.parts('pfItem')).toHaveLength(6);
  await view.tap('btnGo');
  expect(onGo).toHaveBeenCalledOnce();
});

it.each<[Partial<kit.Gift>, string, boolean, number]>([
  [{}, 'Free', true, 1],
  [{ price: '6 yuan', bought: 9 }, '6 yuan', false, 1],
  [{ price: [PILL, 5], limit: 3, bought: 1 }, '2 left 5', false, 1],
  [{ price: [PILL, 6] }, '6', false, 0],
  [{ limit: 1, bought: 2 }, 'Sold out', false, 0],
])('a gift %j reads "%s"', async (gift, text, hasDot, purchases) => {
  const { node, view } = await show(<kit.GiftRow />);
  const onBuy = vi.fn();
  part(node, '.', kit.GiftRowView).show({ title: '', goods: [], onBuy, ...gift });
  if (view.has('btnBuy')) await view.tap('btnBuy');
  expect([view.text, view.has('dot'), onBuy.mock.calls.length]).toEqual([text, hasDot, purchases]);
  expect(takeTips()).toHaveLength(text === '6' ? 1 : 0);
});

it('blocks draws while one is open, and frees the panel after a reply, a refusal and a lost reply', async () => {
  const { node, view } = await show(<kit.DrawPanel skipKey="test" />);
  const panel = part(node, '.', kit.DrawPanelView);
  const route = BagProto.ITEM_USE;
  const onDraw = vi.fn(() => gnet.request(route, { items: [{ id: PILL, num: 1 }] }));
  const onShort = vi.fn();
  panel.show({ single: [[ELIXIR, 1]], ten: [[ELIXIR, 10]], free: 'Free', onDraw, onShort });
  const draw = async () => {
    await view.tap('one button');
    await wait(0.2);
  };

  await whileDelayed(route, async () => {
    await draw();
    await draw();
  });
  expect(onDraw.mock.calls).toEqual([[1]]);
  refuseNext(route, EStatusCode.NOT_ENOUGH_ITEM);
  await draw();
  expect([onDraw.mock.calls.length, panel.isWaiting]).toEqual([2, false]);
  loseNextReply(route);
  await draw();
  await wait(10);
  expect([onDraw.mock.calls.length, panel.isWaiting]).toEqual([3, false]);

  await view.tap('ten button');
  expect(onShort.mock.calls).toEqual([[10, { id: ELIXIR, num: 10 }]]);
  await view.tap('btnSkip');
  expect([panel.skipsAnimation, view.has('tick')]).toEqual([true, true]);
});

it('reports the end of a countdown once, even if the screen redraws in response', async () => {
  const { node, view } = await show(<Countdown />);
  const endTs = gd.sysTs + 90_000;
  const start = () => part(node, '.', CountdownView).until(endTs, { template: '%s left', onEnd });
  const onEnd = vi.fn(() => void start());
  start();
  expect(view.text).toBe('00:01:30 left');
  await skip({ minutes: 2 });
  await wait(3);
  expect([view.text, onEnd.mock.calls.length]).toEqual(['The event is over', 1]);
});

it('formats attributes by their table row', async () => {
  const { node, view } = await show(<AttrList showsGain />);
  const list = part(node, '.', AttrListView);
  list.show([
    { attr: 1, value: 120.7, next: 90 },
    { attr: 'hpPer', value: 550, next: 600 },
  ]);
  await wait(0.1);
  expect(view.text).toBe('Attack 120 90 (-30) Health bonus 5.5% 6% (+0.5%)');
  list.show([{ name: 'Level', value: 'Max' }]);
  expect(view.text).toBe('Level Max');
});

it("shows a player's markup as plain text", async () => {
  const { node, view } = await show(<Rich />);
  part(node, '.', RichText).text = sprintfRich('<b>%s</b> won', '<size=99>Bo</b>');
  expect(view.text).toBe('<size=99>Bo</b> won');
});
