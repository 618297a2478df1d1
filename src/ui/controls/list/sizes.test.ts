import { afterEach, expect, test } from 'vitest';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { box, steps } from '@/engine/testing';
import { tween } from '@/engine/tween';
import { ScrollView } from '@/engine/widgets/scrollView';
import type { TileNode } from '../tile/tileNode';
import { ListViewDir, type ListOptions } from './listOptions';
import { PfScrollView } from './pfScrollView';
import { PfTileScrollView } from './pfTileScrollView';
import { TileRSListView } from './rsListView';

function listOf(heights: number[], window: number, options: Partial<ListOptions<number>> = {}) {
  const scrollview = box('list', 300, window, game.root).addComponent(ScrollView);
  const list = new TileRSListView<number>({
    scrollview,
    item_tpl: box('cell', 100, 100),
    auto_render: false,
    effect: false,
    item_setter() {},
    item_preSetter: (height) => ({ x: 0, y: 0, width: 100, height, data: height, node: null, is_select: false }),
    ...options,
  });
  list.set_data(heights);
  const tops = () => list.listItems.map(({ y, height }) => y + height / 2);
  return { list, scrollview, tops };
}

afterEach(() => {
  game.root.destroyAllChildren();
  steps(1);
});

test('rows of different heights lie below each other, and move with one that grows step by step', () => {
  const { list, scrollview, tops } = listOf([100, 40, 100], 200, { gap_y: 10 });
  expect(tops()).toEqual([0, -110, -160]);
  expect(scrollview.content!.height).toBe(260);

  const size = { height: 40 };
  tween(size)
    .to(0.2, { height: 140 }, { onUpdate: () => list.resize_one(1, size) })
    .start();
  steps(6);
  expect(tops()[2]).toBeCloseTo(-210, 0);
  steps(10);
  expect(tops()).toEqual([0, -110, -260]);
  expect(list.listItems[1]!.node!.height).toBe(140);

  list.scroll_to_end();
  list.resize_one(2, 300);
  steps(1);
  expect(scrollview.offset).toEqual({ x: 0, y: scrollview.maxOffset.y });
});

test('an item added to a variable-size grid takes the next free column; a short list stays centred', () => {
  const { list } = listOf([100, 100, 40, 100], 400, { column: 3 });
  list.insert_data(4, 100);
  steps(1);
  expect(list.listItems.map(({ x, y }) => [x, y])).toEqual([
    [-100, -50],
    [0, -50],
    [0, -20],
    [-100, -90],
    [0, -90],
  ]);

  const short = listOf([100, 100], 400, { auto_center_on_dir: true });
  expect(short.tops()).toEqual([-100, -200]);
  short.list.resize_one(1, 60);
  steps(1);
  expect(short.tops()).toEqual([-120, -220]);
});

interface Line {
  itemPIdx?: number;
  length: number;
}

test.each([
  ['down', ListViewDir.Vertical, false],
  ['up', ListViewDir.Vertical, true],
  ['right', ListViewDir.Horizontal, false],
  ['left', ListViewDir.Horizontal, true],
])('cells that are measured when they are filled: %s', (_name, direction, inverted) => {
  const size = direction === ListViewDir.Vertical ? 'height' : 'width';
  const list = box('list', 300, 300, game.root).addComponent(PfScrollView<Line>, {
    direction,
    inverted,
    spacing: { x: 10, y: 10 },
    pandingBegin: 5,
    pandingEnd: 7,
  });
  const itemSetter = (cell: TileNode, { length }: Line) => (cell[size] = length);
  const kinds = [box('a', 50, 50), box('b', 60, 60)];
  kinds[1]!.setAnchor(0.2, 0.9);
  list.initDatas({ host: null, itemDatas: kinds.map((pfItem) => ({ pfItem, itemSetter })) });
  const lines = Array.from({ length: 40 }, (_, index): Line => ({
    itemPIdx: index % 2,
    length: 80 + (index % 3) * 20,
  }));
  list.setItems(lines);
  /** The gaps that the player sees between neighbours, which no growth may change. */
  const gaps = () => {
    const cells = list.content!.children.filter((cell) => cell.active).map((cell) => cell.bounds());
    const spans = cells
      .map(({ x, y, width, height }) => (size === 'height' ? [y, y + height] : [x, x + width]))
      .sort(([a], [b]) => a! - b!);
    return new Set(spans.slice(1).map(([start], index) => Math.round(start! - spans[index]![1]!)));
  };
  expect(gaps()).toEqual(new Set([10]));

  // Scrolling back over unmeasured cells must not move the visible ones.
  const { SV } = list;
  const forward = direction === ListViewDir.Vertical ? { y: inverted ? 0 : 1e9 } : { x: inverted ? 0 : 1e9 };
  SV.scrollTo(forward);
  steps(2);
  expect(gaps()).toEqual(new Set([10]));
  const last = list.content!.children.find((cell) => cell.active)!;
  const place = last.worldPosition;
  const by = 30;
  const sign = inverted ? 1 : -1;
  SV.scrollTo(direction === ListViewDir.Vertical ? { y: SV.offset.y + sign * by } : { x: SV.offset.x + sign * by });
  const moved = { x: last.worldPosition.x - place.x, y: last.worldPosition.y - place.y };
  expect(Math.hypot(moved.x, moved.y)).toBeCloseTo(by, 3);
});

test('a feed scrolls to its newest entry and stays there, even if entries turn out taller than estimated', () => {
  const feed = box('feed', 300, 300, game.root).addComponent(PfTileScrollView<{ height?: number }>, {
    itemPs: [box('line', 280, 40)],
  });
  const shown: unknown[] = [];
  feed.init({
    setItemCB(_cell, entry) {
      entry.height = 90;
      shown.push(entry);
    },
  });
  const entries = Array.from({ length: 100 }, () => ({}));
  let done = 0;
  feed.set_list(entries, 0, () => done++);
  expect([shown.length, done]).toEqual([4, 1]);
  feed.scrollToBottom(true, () => done++);
  expect([shown.at(-1), done]).toEqual([entries[99], 2]);

  const view = feed.node.getComponent(ScrollView)!;
  const { y } = view.offset;
  feed.set_list(
    Array.from(entries, () => ({})),
    -1,
  );
  steps(30);
  expect([view.offset.y, shown.at(-1)]).toEqual([y, feed.listData[99]]);
  const newest = {};
  feed.insert_one(newest);
  expect(view.offset.y).toBe(y);
  feed.scrollToBottom(false, () => done++);
  steps(10);
  expect([shown.at(-1), done]).toEqual([newest, 3]);
  feed.scrollToTop();
  steps(400);
  expect(view.offset.y).toBe(0);
});

test("a feed's entry is as high as it says, else as its cell", () => {
  const feed = box('feed', 300, 400, game.root).addComponent(PfTileScrollView<{ height?: number; tall?: boolean }>, {
    itemPs: [box('line', 280, 40)],
  });
  feed.init({ setItemCB: (cell, { tall }) => tall && (cell.height = 120) });
  const heightOf = (entries: typeof feed.listData) => {
    feed.set_list([...entries, {}]);
    const [first, second] = feed.node
      .getComponent(ScrollView)!
      .content!.children.map((cell) => cell.y + cell.height / 2);
    return first - second;
  };
  expect([heightOf([{ tall: true }]), heightOf([{ height: 0 }])]).toEqual([120, 40]);
});

test('a feed that shows its end makes room when a drawn entry grows, as a text does when its font arrives', () => {
  const feed = box('feed', 300, 100, game.root).addComponent(PfTileScrollView<object>, {
    itemPs: [box('line', 280, 40)],
  });
  const cells: Node[] = [];
  feed.init({ setItemCB: (cell) => void cells.push(cell) });
  feed.set_list([{}, {}]);
  cells[0]!.height = 120;
  steps(2);
  expect(cells[0]!.y - cells[0]!.height / 2).toBe(cells[1]!.y + cells[1]!.height / 2);
  expect(feed.node.getComponent(ScrollView)!.offset.y).toBe(60);
});

test("a feed that becomes lower, as above a phone's keyboard, still shows its end, or else what is being read", () => {
  const feed = box('feed', 300, 300, game.root).addComponent(PfTileScrollView<object>, {
    itemPs: [box('line', 280, 40)],
  });
  feed.init({ setItemCB() {} });
  feed.set_list(Array.from({ length: 6 }, () => ({})));
  const view = feed.node.getComponent(ScrollView)!;
  const offsetAt = (height: number) => {
    feed.node.height = height;
    steps(1);
    return view.offset.y;
  };
  expect([200, 100, 300, 200].map(offsetAt)).toEqual([40, 140, 0, 40]);
  view.scrollTo({ y: 30 });
  expect(offsetAt(100)).toBe(30);
});
