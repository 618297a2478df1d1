import { copyNode, fill, type Node, part, tween, UIBase } from '@/ui';
import { Float, full, Glow, Mask, type Place, ref, ScrollView, Sprite } from '@/ui/kit';
import { PfPlayerModel, PlayerModel } from '@/player/head';
import { roadRowsOf } from '../qiuXianRules';
import { LAST_FLOOR, type QiuXianRecord } from '../qiuXianTypes';
import { PfQXMainItem, RoadCell, type RoadMap } from './pfQXMainItem';
import { placesIn, placesOf, roadPlaceOf, type Routes, updateRoutes } from './roadModel';

const ROW_HEIGHT = 187;
/** Above a floor's last row; the gate at the end of the road is taller. */
const HEADROOM = 110;
const GATE_HEADROOM = 200;
const FOOTROOM = 120;
const WAX_HEIGHT = 62;
const SCROLL = 1;
/** Leaves room for the chests beside the map. */
const SCALE = 0.88;
const SHIFT = 44;

/**
 * The rows of the current floor, from the start at the bottom to the way out. It builds one row in each frame, from the
 * top down, and uses its places again for other floors.
 */
export class RoadMapView extends UIBase {
  scroll!: ScrollView;

  /** The height of each row that has been built. */
  readonly hArr: number[] = [];
  routeArr: Routes = [];
  /** The next row to build; below 0 when all are there. */
  dataIdx = -1;

  private readonly _cells: Node[][] = [];
  private _run: QiuXianRecord = {};
  private _taps!: Pick<RoadMap, 'onTap' | 'onDoor'>;
  /** Scrolls to the start of a new floor. */
  private bFlag = false;
  private _onBuilt: (() => void) | undefined;

  get maxRowNum(): number {
    return roadRowsOf(this._run.curFloor).length;
  }

  override onInit(): void {
    part(this, 'pfPlayerModel', PfPlayerModel).init();
  }

  /** Builds the floor anew. `onBuilt` runs when the start row is there. */
  showFloor(run: QiuXianRecord, taps: Pick<RoadMap, 'onTap' | 'onDoor'>, onBuilt?: () => void): void {
    this._run = run;
    this._taps = taps;
    this._onBuilt = onBuilt;
    this.routeArr = updateRoutes(run);
    this.hArr.length = 0;
    for (const cell of this._cells.flat()) cell.active = false;
    fill(this, { figure: false, dark: false });
    const top = run.curFloor === LAST_FLOOR ? GATE_HEADROOM : HEADROOM;
    const { content } = this.scroll;
    content!.height = top + ROW_HEIGHT * (this.maxRowNum - 1) + FOOTROOM;
    this.dataIdx = this.maxRowNum - 1;
    for (let row = this.dataIdx; row >= 0; row--) this.hArr[row] = -top - ROW_HEIGHT * (this.maxRowNum - 1 - row);
    this.bFlag = true;
    this.scroll.scrollToBottom();
  }

  /** Draws the rows from the player's on, or all of them. */
  updateCeil(run: QiuXianRecord, all = false): void {
    this._run = run;
    this.routeArr = updateRoutes(run);
    const first = all ? 0 : Math.max(0, (run.curRow ?? 0) - 1);
    for (let row = Math.max(first, this.dataIdx + 1); row < this.maxRowNum; row++) this.drawRow(row);
    if (this.dataIdx < 0) this.moveScreen();
  }

  override update(): void {
    if (this.dataIdx < 0) return;
    this.drawRow(this.dataIdx--);
    if (this.dataIdx >= 0) return;
    this.moveScreen();
    this._onBuilt?.();
  }

  private drawRow(row: number): void {
    const places = placesOf(placesIn(this._run, row));
    const cells = (this._cells[row] ??= []);
    const map: RoadMap = {
      ...this._taps,
      floor: this._run.curFloor ?? 1,
      lastRow: this.maxRowNum - 1,
      cb: (seat) => this.seat(seat),
    };
    places.forEach((x, idx) => {
      const cell = (cells[idx] ??= this.addCell(`place${row}_${idx}`));
      cell.setPosition(x, this.hArr[row]!);
      part(cell, '.', PfQXMainItem).init({ place: roadPlaceOf(this._run, this.routeArr, row, idx), map });
    });
    for (const cell of cells.slice(places.length)) cell.active = false;
  }

  private addCell(name: string): Node {
    const template = part(this, 'pfQXMainItem');
    const cell = copyNode(template);
    cell.name = name;
    template.parent!.addChild(cell);
    return cell;
  }

  /** The player carries the candle, whose light reaches the next row. */
  private seat(seat: Node): void {
    const [figure, dark, cell] = [part(this, 'figure'), part(this, 'dark'), seat.parent!];
    const [x, y] = [cell.x + seat.x, cell.y + seat.y];
    const isNew = !figure.active;
    fill(this, { figure: true, dark: true });
    if (isNew) {
      figure.setPosition(x, y);
      dark.setPosition(x, y + ROW_HEIGHT * 0.7);
      return;
    }
    tween(figure).to(0.6, { x, y }, { easing: 'quadOut' }).start();
    tween(dark)
      .to(0.6, { x, y: y + ROW_HEIGHT * 0.7 }, { easing: 'quadOut' })
      .start();
  }

  /** The candle burns down with the team. */
  showCandle(health: number): void {
    part(this, 'wax').height = 10 + WAX_HEIGHT * health;
    part(this, 'flame').y = 12 + WAX_HEIGHT * health;
    part(this, 'flame').scale = 0.6 + 0.4 * health;
    fill(this, { flame: health > 0 });
  }

  /** Brings the player to the middle once the way has led above it. */
  private moveScreen(): void {
    const { scroll } = this;
    const { curRow = 0 } = this._run;
    const isNew = this.bFlag;
    this.bFlag = false;
    if (isNew && !curRow) return scroll.scrollToBottom(SCROLL);
    const middle = -(this.hArr[curRow] ?? -Infinity) * SCALE - scroll.view.height / 2;
    // A player who comes back to a run finds the map where he left it.
    if (middle < scroll.offset.y) scroll.scrollTo({ y: middle }, isNew ? 0 : SCROLL);
  }
}

const Candle = (place: Place) => (
  <node name="candle" {...place}>
    <Glow y={60} color="#ffc870" width={460} />
    <node name="holder" width={44} height={20}>
      <Sprite frame="sprite/seekers/holder" />
    </node>
    <node name="wax" anchorY={0} y={4} width={18} height={60}>
      <Sprite frame="sprite/seekers/wax" />
    </node>
    <node name="flame" anchorY={0} y={62} width={26} height={40}>
      <Sprite frame="sprite/seekers/flame" blend="add" />
      <Float reach={2} seconds={0.7} />
    </node>
  </node>
);

export const RoadMapNode = (place: Place) => (
  <node name="map" width={720} {...place}>
    <RoadMapView scroll={ref('./sv', ScrollView)} />
    <node name="sv" {...full}>
      <Mask />
      <ScrollView content={ref('./content')} />
      <node name="content" anchorY={1} x={SHIFT} width={720} height={1800} scale={SCALE}>
        <RoadCell active={false} />
        <node name="figure" priority={2}>
          <PlayerModel isShowName={false} isShowTitle={false} scale={0.42} x={-14} />
          <Candle x={34} y={8} />
        </node>
        <node name="dark" priority={1} width={2600} height={2600}>
          <Sprite frame="sprite/seekers/dark" />
        </node>
      </node>
    </node>
  </node>
);
