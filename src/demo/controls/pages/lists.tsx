/*
 * Builds the demo tab for lists: a large grid, rows that hold lists of their own, rows that fold
 * open, cells along a curve and a fixed panel. The data are plain numbers, and a setter turns a
 * number into picture and text whenever a list asks for a cell. State such as which rows are open
 * therefore lives outside the cells. A list gets its data last, once its setters are ready.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { gui } from '@/ui/frame/gui';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { tween } from '@/engine/tween';
import { ScrollView } from '@/engine/widgets/scrollView';
import { EBezierListView } from '@/ui/controls/list/eBezierListView';
import { ETileListView } from '@/ui/controls/list/eTileListView';
import { ListViewDir } from '@/ui/controls/list/listOptions';
import { TileRSListView } from '@/ui/controls/list/rsListView';
import { ETilePanel } from '@/ui/controls/tile/eTilePanel';
import type { TileNode } from '@/ui/controls/tile/tileNode';
import { SignButton } from '@/ui/kit/buttons/button';
import { ink } from '@/ui/kit/ink';
import { ItemCell } from '@/ui/kit/cells/itemCell';
import { Panel } from '@/ui/kit/frames/panel';
import type { Place } from '@/ui/kit/place';
import { Text } from '@/ui/kit/text/text';
import { Column, Sample, type Samples } from '../sample';

const icons = ['fire-gem.azure', 'scroll-unfurled', 'herbs-bundle.jade'];
/**
 * Counts from 0, so a count of 3 gives 0, 1, 2 and each value equals its index.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

/** A cell whose picture and number tell which row it shows. */
const drawItem = (cell: TileNode, id: number): void => {
  // Picture and icon repeat with different periods, six and three, while the number stays
  // distinct. For id 7 the frame is q_2, the icon is the second one and the text is 7. The names
  // "bg", "icon" and "num" have to exist in ItemCell.
  cell.link('bg', Sprite)!.frame = `items:q_${(id % 6) + 1}`;
  cell.link('icon', Sprite)!.frame = `items:${icons[id % icons.length]}`;
  cell.link('num', Label)!.text = id;
};

const Cell = (place: Place) => <ItemCell {...place} />;

function fillGrid(node: Node): void {
  const grid = node.childByName('grid')!.getComponent(ETileListView<number>)!;
  // Both the drawing and the click are set here, so a cell that is given another row also gets a
  // handler with that row's index.
  const item_setter = (cell: TileNode, id: number, index: number) => {
    drawItem(cell, id);
    gui.onclick(cell, () => grid.select_item(index), true);
  };
  // Selecting doesn't redraw the cell; it only shows or hides the part named "itemLight".
  const select_setter = (cell: TileNode, selected: boolean) => cell.setActive(selected, 'itemLight');
  grid.setValue({ data: numbers(10_000), params: { item_setter, select_setter } });
}

/**
 * The outer setter fills a whole list for its row, so a row that is set again gets its rewards
 * anew. The inner list lies in the row's template and brings its own cell template.
 */
function fillRows(node: Node): void {
  const rows = node.childByName('rows')!.getComponent(ETileListView<number>)!;
  const item_setter = (row: TileNode, id: number) => {
    row.link('name', Label)!.text = byLanguage(`第 ${id + 1} 日`, `Day ${id + 1}`);
    const rewards = row.link('rewards', ETileListView<number>)!;
    rewards.setValue({
      data: numbers(8 + (id % 5)).map((more) => id * 10 + more),
      effect: false,
      params: { item_setter: drawItem },
    });
  };
  rows.setValue({ data: numbers(200), params: { item_setter } });
}

/** A tap opens a row, which grows step by step. */
function fillFolds(node: Node): void {
  // Holds the ids of the open rows. A missing id means closed, so the rows start folded.
  const open = new Set<number>();
  const list: TileRSListView<number> = new TileRSListView<number>({
    scrollview: node.childByName('folds')!.getComponent(ScrollView)!,
    item_tpl: node.find('folds/fold')!,
    cb_host: node.childByName('folds')!.getComponent(ScrollView),
    gap_y: 8,
    item_setter(row, id, index) {
      row.link('name', Label)!.text = byLanguage(`第 ${id + 1} 卷`, `Volume ${id + 1}`);
      // The function fold is declared further down. That works because it is reached on a tap,
      // long after both constants are set.
      gui.onclick(row, () => fold(id, index), false);
    },
  });
  const fold = (id: number, index: number) => {
    // Deleting tells whether the id was there, so one call both asks and closes. If it wasn't
    // there, the row is opened by adding it.
    const isOpen = open.delete(id);
    if (!isOpen) open.add(id);
    // Starts at the height the row has now, 70 when closed, which must match the height of the
    // template. The tween changes this very object.
    const size = { height: isOpen ? 190 : 70 };
    // On each update the list is handed the current size, so the rows below move along while this
    // one grows from 70 to 190 or shrinks back within 0.25.
    tween(size)
      .to(0.25, { height: isOpen ? 70 : 190 }, { easing: 'quadOut', onUpdate: () => list.resize_one(index, size) })
      .start();
  };
  // Comes after fold and the list are both in place, since setting the data may call the setter.
  list.set_data(numbers(60));
}

function fillCurve(node: Node): void {
  const curve = node.childByName('curve')!.getComponent(EBezierListView<number>)!;
  // Works as in the grid: drawing and click belong together, and a tap selects by index. There is
  // no select_setter here, so the sample adds no mark of its own to the chosen cell.
  const item_setter = (cell: TileNode, id: number, index: number) => {
    drawItem(cell, id);
    gui.onclick(cell, () => curve.select_item(index), false);
  };
  curve.setValue({ data: numbers(40), keepPos: 3, params: { item_setter } });
}

function fillPanel(node: Node): void {
  const panel = node.childByName('panel')!.getComponent(ETilePanel)!;
  // Precedes the first draw, which walks the panel's cells.
  panel.tile(true);
  // The numbers depend on the place and not on the cell: seven cells show 7 to 13. It can be run
  // again at will, as it holds no state.
  const draw = () => panel.forEach((cell, index) => drawItem(cell, index + 7));
  // Stops at one cell, because the other button copies cell 0 and would have nothing to copy from
  // an empty panel.
  gui.onclick(node.childByName('less'), () => panel.size() > 1 && panel.remove(-1));
  gui.onclick(node.childByName('more'), () => {
    // Eight is the upper limit, so from the seven at the start one more fits.
    if (panel.size() < 8) panel.add(copyNode(panel.get(0)!.node));
    // The copy arrives with the picture and number of cell 0; drawing again gives it those of its
    // own place. As the eighth cell it shows 14.
    draw();
  });
  draw();
}

/**
 * The templates are ordinary children of their lists, tied to them by ref, so a template's name
 * and its ref must change together. The two bends of the curve lie higher than its ends and mirror
 * each other about x 0, which puts the top of the arc in the middle.
 */
export default {
  name: byLanguage('列表', 'Lists'),
  icon: 'ui:icon-scroll-quill',
  page: (
    <Column>
      <Sample title="ETileListView" note={byLanguage('一万格', 'ten thousand cells')} height={460} run={fillGrid}>
        <node name="grid" top={60} bottom={16} left={20} right={20}>
          <ETileListView item_tpl={ref('gridCell')} itemSettingInfo={{ column: 5, gap_x: 16, gap_y: 14 }} />
          <Cell name="gridCell" />
        </node>
      </Sample>
      <Sample title="ETileListView" note={byLanguage('行中有列', 'a list in each row')} height={440} run={fillRows}>
        <node name="rows" top={60} bottom={16} left={20} right={20}>
          <ETileListView item_tpl={ref('row')} itemSettingInfo={{ gap_y: 8 }} />
          <Panel name="row" ground="row" width={636} height={140}>
            <Text name="name" x={-300} align="left" width={110} height={40} />
            <node name="rewards" width={490} height={120} x={60}>
              <ETileListView
                item_tpl={ref('rewardCell')}
                itemSettingInfo={{ direction: ListViewDir.Horizontal, gap_x: 10 }}
              />
              <Cell name="rewardCell" scale={0.9} />
            </node>
          </Panel>
        </node>
      </Sample>
      <Sample title="TileRSListView" note={byLanguage('点开一行', 'tap a row to open it')} height={440} run={fillFolds}>
        <node name="folds" top={60} bottom={16} left={20} right={20}>
          <ScrollView />
          <node name="fold" width={636} height={70}>
            <Sprite frame="ui:row" />
            <Text name="name" top={18} left={24} align="left" color={ink.gold} />
          </node>
        </node>
      </Sample>
      <Sample title="EBezierListView" note={byLanguage('沿曲线，中间最大', 'on a curve')} height={280} run={fillCurve}>
        <node name="curve" top={60} bottom={10} left={20} right={20}>
          <EBezierListView
            item_tpl={ref('curveCell')}
            itemSettingInfo={{ direction: ListViewDir.Horizontal, gap_x: 20, padding_begin: 264, padding_end: 264 }}
            startNode={ref('from')}
            endNode={ref('to')}
            point1={ref('bend1')}
            point2={ref('bend2')}
            maxScale={1.3}
            minScale={0.7}
          />
          <Cell name="curveCell" />
          <node name="from" x={-320} y={-50} />
          <node name="bend1" x={-110} y={40} />
          <node name="bend2" x={110} y={40} />
          <node name="to" x={320} y={-50} />
        </node>
      </Sample>
      <Sample title="ETilePanel" note={byLanguage('固定的格子', 'cells that stay')} height={320} run={fillPanel}>
        <node name="panel" x={-60} y={-24}>
          <ETilePanel grid={2} autoLayout spacing={{ x: 12, y: 12 }} />
          {numbers(7).map(() => (
            <Cell />
          ))}
        </node>
        <SignButton name="more" sign="plus" x={270} y={30} />
        <SignButton name="less" sign="minus" x={270} y={-60} />
      </Sample>
    </Column>
  ),
} satisfies Samples;
