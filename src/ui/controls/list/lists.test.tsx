import { afterEach, expect, test, vi } from 'vitest';
import { UIBase } from '@/ui/frame/base/uiBase';
import { List } from '@/ui/kit';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { steps } from '@/engine/testing';
import { Label } from '@/engine/text/label';
import { hasTweens, tween } from '@/engine/tween';
import { ScrollView } from '@/engine/widgets/scrollView';
import type { TileNode } from '../tile/tileNode';
import { childrenInRowOrder } from './core/listWindow';
import { ETileListView } from './eTileListView';
import { ListViewDir } from './listOptions';
import { ListView } from './listView';

interface Row {
  id: number;
}

/** A typical screen: a three-column grid in a viewport of 300 × 390. */
class LyTest extends UIBase {
  grid: ETileListView<Row> | null = null;
  drawn: number[] = [];
  marks: [number, boolean][] = [];

  drawItem(cell: TileNode, row: Row, index: number): void {
    this.drawn.push(row.id);
    cell.link('name', Label)!.text = `${index}: ${row.id}`;
  }
  markItem(_cell: TileNode, selected: boolean, index: number): void {
    this.marks.push([index, selected]);
  }
}

const screen = (
  <node name="lyTest" x={360} y={720} width={300} height={390}>
    <LyTest grid={ref('grid', ETileListView<Row>)} />
    <node name="grid" top={0} bottom={0} left={0} right={0}>
      <ETileListView item_tpl={ref('cell')} funcNames={{ item_setter: 'drawItem' }} itemSettingInfo={{ column: 3 }} />
      <node name="cell" width={100} height={100}>
        <node name="name">
          <Label />
        </node>
      </node>
    </node>
  </node>
);

const rows = (count: number): Row[] => Array.from({ length: count }, (_, id) => ({ id }));
/** Describes the position of each visible cell, relative to the viewport's upper left corner. */
function seen(grid: ETileListView<Row>): string {
  const content = grid.node.getComponent(ScrollView)!.content!;
  const cells = grid.listItems.flatMap(({ node, data }) => {
    const y = node ? 195 - content.y - node.y - 50 : 0;
    return node?.active && y > -100 && y < 390 ? [`${data.id}@${node.x + 100},${y}`] : [];
  });
  return cells.join(' ');
}

function open(): { layer: LyTest; grid: ETileListView<Row> } {
  const node = instantiate(screen);
  game.root.addChild(node);
  const layer = node.getComponent(LyTest)!;
  return { layer, grid: layer.grid! };
}

afterEach(() => {
  game.root.destroyAllChildren();
  game.step();
});

test('a filled grid appears cell by cell, and reuses its cells when scrolled', () => {
  const { layer, grid } = open();
  grid.setValue({ data: rows(10_000) });
  steps(3);
  expect(layer.drawn).toEqual([0, 1, 2, 3]);
  steps(60);
  expect(seen(grid)).toBe(
    '0@0,0 1@100,0 2@200,0 3@0,100 4@100,100 5@200,100 6@0,200 7@100,200 8@200,200 9@0,300 10@100,300 11@200,300',
  );

  grid.scroll_to(3000);
  expect(seen(grid)).toMatch(/^3000@0,0 .* 3011@200,300$/);
  const nodes = Node.count;
  const view = grid.node.getComponent(ScrollView)!;
  for (let y = 0; y < 20_000; y += 170) view.scrollTo({ y });
  expect(Node.count - nodes).toBeLessThanOrEqual(6);
  grid.scroll_to_end();
  expect(seen(grid)).toMatch(/ 9999@0,290$/);
  layer.node.destroy();
  steps(1);
  expect(grid.count).toBe(0);
});

test('new rows keep the place when asked to, and follow changes of the rows', () => {
  const { layer, grid } = open();
  grid.setValue({ data: rows(90), keepPos: 45 });
  steps(30);
  expect(seen(grid)).toMatch(/^45@0,0/);
  grid.scroll_to(30);
  const before = seen(grid);
  grid.setValue({ data: rows(120), keepPos: true });
  expect(seen(grid)).toBe(before);
  grid.setValue({ data: rows(90), keepPos: 60 });
  steps(30);
  expect(seen(grid)).toMatch(/^60@0,0/);
  grid.setValue({ data: rows(90) });
  steps(30);
  expect(seen(grid)).toMatch(/^0@0,0/);

  grid.insert_data(1, { id: 500 }, { id: 501 });
  expect(seen(grid)).toMatch(/^0@0,0 500@100,0 501@200,0 1@0,100 .*9@200,300$/);
  grid.remove_data(0, 4);
  expect(seen(grid)).toMatch(/^2@0,0 3@100,0 .*13@200,300$/);
  layer.drawn = [];
  grid.refresh_item(
    (row) => row.id === 3 || row.id === 80,
    (row) => ({ id: row.id + 1000 }),
  );
  expect(layer.drawn).toEqual([1003]);
  expect(grid.datas[78]).toEqual({ id: 1080 });

  // The caller's array may have changed since the list got it.
  const own = rows(4);
  grid.setValue({ data: own });
  steps(30);
  own.shift();
  layer.drawn = [];
  grid.refresh_item((row) => row.id === 2, { id: 20 });
  expect([layer.drawn, own.map(({ id }) => id)]).toEqual([[20], [1, 2, 3]]);
  grid.setValue({ data: [] });
  expect(seen(grid)).toBe('');
});

test('one row is selected at a time, also while its cell is out of sight', () => {
  const { layer, grid } = open();
  grid.setValue({ data: rows(300), params: { select_setter: layer.markItem, cb_host: layer } });
  steps(30);
  layer.marks = [];
  grid.select_item(2);
  grid.select_item(2);
  grid.select_item(200);
  expect(layer.marks).toEqual([
    [2, true],
    [2, false],
  ]);
  grid.scroll_to(200);
  expect(layer.marks.filter(([, selected]) => selected).at(-1)).toEqual([200, true]);
  grid.select_item(-1);
  expect([layer.marks.at(-1), grid.selected_index, grid.selectd_data]).toEqual([[200, false], -1, null]);
});

test('new callbacks reuse the list, but new settings rebuild it', () => {
  const { grid } = open();
  const drawn: number[] = [];
  const show = (gap_y: number) =>
    grid.setValue({
      data: rows(90),
      keepPos: true,
      params: { gap_y, item_setter: (_cell, row) => drawn.push(row.id) },
    });
  show(0);
  steps(30);
  grid.scroll_to(30);
  drawn.length = 0;
  show(0);
  expect(drawn).toContain(30);
  show(5);
  expect(drawn.at(-1)).toBe(0);
});

test('new callbacks alone redraw the list and start without a selection', () => {
  const { grid } = open();
  grid.setValue({ data: rows(3), loadOnStart: false, effect: false, params: { select_cb: vi.fn() } });
  grid.select_item(0);
  const [item_setter, select_cb] = [vi.fn(), vi.fn()];
  grid.setValue({ params: { item_setter, select_cb } });
  steps(30);
  grid.select_item(0);
  expect([item_setter.mock.calls.length, select_cb.mock.calls.length]).toEqual([3, 1]);
});

test('a refill gives each row its old cell without its tweens, and cells stay in row order after scrolling', () => {
  const { grid } = open();
  const cells = () => grid.listItems.flatMap(({ node }) => node?.node ?? []);
  grid.setValue({ data: rows(90) });
  steps(60);
  const before = cells();
  tween(before[0]).to(9, { opacity: 0 }).start();
  grid.setValue({ data: rows(90), keepPos: true });
  expect(cells().map((cell) => before.indexOf(cell))).toEqual([...before.keys()]);
  expect(hasTweens(before[0])).toBe(false);

  grid.scroll_to(6);
  const texts = childrenInRowOrder(before[0].parent!).map((cell) => cell.getComponentInChildren(Label)!.text);
  expect(texts.map((text) => Number.parseInt(text))).toEqual(texts.map((_text, index) => index + 3));
});

test('a list keeps showing the rows that it was given when their owner changes the array, and reports its end', () => {
  const { layer, grid } = open();
  const [data, scroll_to_end_cb] = [rows(90), vi.fn()];
  grid.setValue({ data, params: { scroll_to_end_cb } });
  steps(60);
  data.splice(0, 50);
  grid.scroll_to(60);
  expect(layer.drawn.at(-1)).toBe(71);
  grid.node.getComponent(ScrollView)!.scrollTo({ y: 1e6 }, 0.1);
  steps(30);
  expect(scroll_to_end_cb).toHaveBeenCalled();
});

test('without loadOnStart a hidden list is filled at once', () => {
  const { grid } = open();
  grid.setValue({ data: rows(5), loadOnStart: false });
  grid.node.active = false;
  grid.setValue({ data: rows(2) });
  grid.select_item(1);
  grid.node.active = true;
  steps(30);
  expect([seen(grid), grid.selected_index]).toEqual(['0@0,0 1@100,0', 1]);
});

test('the note of an empty list waits until its rows are known', () => {
  const list = instantiate(
    <List width={300} height={390} empty="LYSJRANKING_5">
      <node width={100} height={100} />
    </List>,
  ).getComponent(ETileListView)!;
  const showsNote = [undefined, [], [1], undefined].map((known) => {
    list.setRows(known, () => {});
    return list.emptyNote!.active;
  });
  expect(showsNote).toEqual([false, true, false, false]);
});

test('a centred last row stays centred when the list grows; a list is destroyed with any host', () => {
  const node = new Node('list');
  node.setSize(300, 300);
  game.root.addChild(node);
  const item_tpl = new Node('cell');
  item_tpl.setSize(100, 100);
  const host = node.addComponent(Label);
  const list = new ListView<number>({
    scrollview: node.addComponent(ScrollView),
    item_tpl,
    cb_host: host,
    column: 3,
    auto_center: true,
    auto_render: false,
    item_setter() {},
  });
  const lastRow = () => list.listItems.slice(3).map(({ x }) => x);
  list.set_data([1, 2, 3, 4]);
  expect(lastRow()).toEqual([0]);
  list.append_data(5);
  expect(lastRow()).toEqual([-50, 50]);
  host.destroy();
  steps(1);
  expect(list.isAlive).toBe(false);
});

test('each row can hold a nested list, which is reused with its cell', () => {
  class LyDays extends UIBase {
    days: ETileListView<number> | null = null;
    rewards = 0;

    drawDay(row: TileNode, day: number): void {
      row
        .link('rewards', ETileListView<number>)!
        .setValue({ data: [day, day + 1, day + 2], keepPos: true, params: { item_setter: this.drawReward } });
    }
    drawReward(): void {
      this.rewards++;
    }
  }
  const node = instantiate(
    <node name="lyDays" width={400} height={400}>
      <LyDays days={ref('days', ETileListView<number>)} />
      <node name="days" top={0} bottom={0} left={10} right={10}>
        <ETileListView item_tpl={ref('day')} funcNames={{ item_setter: 'drawDay' }} isShowEffect={false} />
        <node name="day" left={0} right={0} height={100}>
          <node name="rewards" left={0} right={0} height={80}>
            <ETileListView item_tpl={ref('reward')} itemSettingInfo={{ direction: ListViewDir.Horizontal }} />
            <node name="reward" width={80} height={80} />
          </node>
        </node>
      </node>
    </node>,
  );
  game.root.addChild(node);
  const layer = node.getComponent(LyDays)!;
  layer.days!.setValue({ data: Array.from({ length: 100 }, (_, day) => day) });
  steps(30);
  const [first] = layer.days!.listItems;
  expect([first!.width, first!.node!.width, layer.rewards]).toEqual([380, 380, 15]);
  layer.days!.scroll_to(50);
  steps(30);
  const nodes = Node.count;
  for (let day = 50; day < 90; day++) layer.days!.scroll_to(day);
  steps(5);
  expect(Node.count).toBe(nodes);
  expect(layer.rewards).toBeGreaterThan(100);
});
