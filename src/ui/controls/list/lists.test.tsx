import { afterEach, expect, test } from 'vitest';
import { UIBase } from '@/core/ui/base/uiBase';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { ref } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { Label } from '@/engine/text/label';
import type { TileNode } from '../tile/tileNode';
import { ETileListView } from './eTileListView';

interface Row {
  id: number;
}

/** A screen as others write it: a grid of three columns in a window of 300 × 400. */
class LyTest extends UIBase {
  grid: ETileListView<Row> | null = null;
  filled: number[] = [];

  onItemSetter(cell: TileNode, row: Row, index: number): void {
    this.filled.push(row.id);
    cell.link('name', Label)!.text = `${index}: ${row.id}`;
  }
}

const screen = (
  <node name="lyTest" x={360} y={720} width={300} height={400}>
    <LyTest grid={ref('grid', ETileListView<Row>)} />
    <node name="grid" top={0} bottom={0} left={0} right={0}>
      <ETileListView item_tpl={ref('cell')} host={ref('lyTest', LyTest)} funcNames={{ item_setter: 'onItemSetter' }} itemSettingInfo={{ column: 3 }} />
      <node name="cell" width={100} height={100}>
        <node name="name">
          <Label />
        </node>
      </node>
    </node>
  </node>
);

const rows = (count: number): Row[] => Array.from({ length: count }, (_, id) => ({ id }));
const steps = (count: number) => {
  for (let i = 0; i < count; i++) game.step();
};
const cells = (grid: ETileListView<Row>) => grid.listItems.flatMap(({ node, data }) => (node?.active ? [[data.id, node.x, node.y]] : []));

function open(): LyTest {
  const node = instantiate(screen);
  game.root.addChild(node);
  return node.getComponent(LyTest)!;
}

afterEach(() => {
  input.cancelAll();
  game.root.destroyAllChildren();
  game.step();
});

test('a grid from a prefab shows what the window holds, cell by cell', () => {
  const layer = open();
  layer.grid!.setValue({ data: rows(1000) });
  steps(3);
  expect(layer.filled).toEqual([0, 1, 2, 3]);
  steps(60);
  expect(cells(layer.grid!).slice(0, 4)).toEqual([[0, -100, -50], [1, 0, -50], [2, 100, -50], [3, -100, -150]]);
  expect(layer.filled).toHaveLength(15);
});
