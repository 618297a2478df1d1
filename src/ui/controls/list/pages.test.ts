import { afterEach, expect, test } from 'vitest';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { box, steps } from '@/engine/testing';
import { ScrollView } from '@/engine/widgets/scrollView';
import { EScrollView } from './eScrollView';
import { ListViewDir } from './listOptions';
import { LayoutUtil } from './core/layoutUtil';
import { listViewType, PageListView } from './pageListView';
import { PfScrollPageView } from './pfScrollPageView';

/** A finger that moves sideways over the middle of the screen, evenly, one step a frame. */
function drag(by: number, lift = true): void {
  input.press({ x: 360, y: 720 });
  for (let i = 1; i <= 20; i++) {
    input.move({ x: 360 + (by * i) / 20, y: 720 });
    game.step();
  }
  steps(10);
  if (lift) input.release();
}

afterEach(() => {
  input.cancelAll();
  game.root.destroyAllChildren();
  steps(1);
});

test('the arithmetic of grids and pages', () => {
  const { vertical_layout, horizontal_layout, horizontal_layout_page, vertical_layout_page, getAutoCol } = LayoutUtil;
  expect([3, 5, 6].map((i) => vertical_layout(i, 90, 40, 3, 10, 5, true, 7))).toEqual([
    [-100, -45],
    [100, -45],
    [0, -90],
  ]);
  expect([1, 4].map((i) => horizontal_layout(i, 90, 40, 2, 10, 10, true, 5))).toEqual([
    [0, -25],
    [200, 0],
  ]);
  expect(getAutoCol(700, 200, 20)).toBe(3);
  expect([0, 3, 7].map((i) => horizontal_layout_page(i, 200, 100, 1, 20, 0, 3, 60))).toEqual([
    [30, 0],
    [730, 0],
    [1650, 0],
  ]);
  expect(vertical_layout_page(3, 100, 100, 1, 0, 10, 3, 80)).toEqual([0, -(330 + 40 + 70)]);
});

/** Four pages of three cells each. */
function openPages(view: typeof ScrollView, type: listViewType) {
  const node = box('list', 700, 200, game.root);
  node.setPosition(360, 720);
  const scrollview = node.addComponent(view);
  const list = new PageListView<number>({
    scrollview,
    item_tpl: box('cell', 200, 100),
    direction: ListViewDir.Horizontal,
    gap_x: 20,
    type,
    item_setter() {},
  });
  list.set_data(Array.from({ length: 10 }, (_, index) => index));
  steps(2);
  return { list, scrollview };
}

test('a paged list snaps to the nearest page; a touch, a jump and new rows interrupt the snap', () => {
  const { list, scrollview } = openPages(EScrollView, listViewType.PAGE_ONE);
  expect([list.pageTotalNum, scrollview.content!.width]).toEqual([4, 2800]);
  drag(-400);
  steps(6);
  expect(scrollview.offset.x).toBeGreaterThan(400);
  expect(scrollview.offset.x).toBeLessThan(700);
  drag(100, false);
  expect(scrollview.offset.x).toBeLessThan(500);
  input.release();
  steps(14);
  expect(scrollview.offset.x).toBe(700);
  drag(200);
  steps(14);
  expect(scrollview.offset.x).toBe(700);
  drag(400);
  list.scroll_to(7);
  steps(14);
  expect(scrollview.offset.x).toBe(1400);
  drag(-400);
  list.set_data([0, 1, 2, 3]);
  steps(14);
  expect(scrollview.offset.x).toBe(0);
});

test('a page of several rows keeps the cells in sight while it turns', () => {
  const scrollview = box('list', 700, 200, game.root).addComponent(ScrollView);
  const list = new PageListView<number>({
    scrollview,
    item_tpl: box('cell', 200, 100),
    direction: ListViewDir.Horizontal,
    row: 2,
    gap_x: 20,
    auto_render: false,
    item_setter() {},
  });
  list.set_data(Array.from({ length: 18 }, (_, index) => index));
  const shown = () => list.listItems.flatMap(({ node, data }) => (node ? data : []));
  expect(shown()).toEqual([0, 1, 2, 3, 4, 5]);
  scrollview.scrollTo({ x: 500 });
  expect(shown()).toEqual(expect.arrayContaining([2, 5, 6, 7, 8, 9, 10, 11]));
  scrollview.scrollTo({ x: 700 });
  expect(shown()).toEqual([6, 7, 8, 9, 10, 11]);
});

test.each([
  ['a flick, however short', 100, 0, 700],
  ['a drag that rests before half of the page', 300, 20, 0],
  ['a drag that rests beyond it', 400, 20, 700],
])('a list with inertia turns after %s', (_name, by, rest, expected) => {
  const { scrollview } = openPages(ScrollView, listViewType.PAGE);
  input.press({ x: 500, y: 720 });
  for (let i = 1; i <= 6; i++) {
    input.move({ x: 500 - (by * i) / 6, y: 720 });
    game.step();
  }
  steps(rest);
  input.release();
  steps(60);
  expect(scrollview.offset.x).toBe(expected);
});

test('a carousel moves item by item, and loops when it has enough items', () => {
  const node = box('carousel', 700, 300, game.root);
  node.setPosition(360, 720);
  const content = box('content', 0, 0, node);
  const row = node.addComponent(PfScrollPageView<string>, {
    content,
    itemP: box('item', 100, 100),
    isLoopScroll: true,
  });
  const turns: [string, number][] = [];
  const shown = () =>
    content.children
      .filter((item) => item.active)
      .sort((a, b) => a.x - b.x)
      .map((item) => `${item.name}${item.scaleX}`)
      .join(' ');
  const open = (items: string[]) =>
    row.init({
      items,
      changeCB: (data, index) => turns.push([data, index]),
      refreshItemByData: (item, data) => (item.name = data),
    });
  const turn = (forward: boolean) => {
    row.moveOne(forward);
    row.moveOne(forward);
    steps(14);
  };
  open(['a', 'b', 'c']);
  turn(false);
  turn(true);
  expect(turns.splice(0)).toEqual([['b', 1]]);
  expect(shown()).toBe('a1 b1.5 c1');

  open(['a', 'b', 'c', 'd', 'e']);
  turn(false);
  expect(turns.splice(0)).toEqual([['e', -1]]);
  expect(shown()).toBe('c1 d1 e1.5 a1 b1');
  drag(-70);
  steps(14);
  drag(-90);
  steps(14);
  expect(turns).toEqual([['a', 0]]);

  row.moveOne(true);
  steps(3);
  open(['a', 'b', 'c']);
  steps(14);
  expect(shown()).toBe('a1.5 b1 c1');
});

test('a flick glides a distance that depends on its speed, and not beyond the end', () => {
  class Flicked extends EScrollView {
    flick(y: number): void {
      this.glide({ x: 0, y });
    }
  }
  const node = box('list', 300, 300, game.root);
  const content = box('content', 300, 10_000, node);
  content.setAnchor(0.5, 1);
  content.y = 150;
  const scrollview = node.addComponent(Flicked, { content });
  scrollview.flick(4000);
  steps(374);
  expect(scrollview.offset.y).toBeLessThan(2500);
  steps(2);
  expect(scrollview.offset.y).toBeCloseTo(2500, 3);
  scrollview.flick(1000);
  steps(5);
  scrollview.stopInertiaTween();
  const { y } = scrollview.offset;
  steps(5);
  expect(scrollview.offset.y).toBe(y);
  scrollview.offset = { x: 0, y: 9600 };
  scrollview.flick(1000);
  steps(60);
  expect(scrollview.offset.y).toBe(9700);
});
