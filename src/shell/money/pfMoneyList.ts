import { instantiate } from '@/ui';
import { MoneyList, type MoneyListOptions, MoneyListStyle } from '@/ui/frame/dialogs/layerInfo';
import type { PrefabElement } from '@/engine/prefab/element';
import { Align } from '@/engine/widgets/align';
import { PfMoneyItem } from './pfMoneyItem';

const CELL_WIDTH = 170;
const ROW_HEIGHT = 42;

/** The money bar at the top of most layers: a row or grid of currencies. */
export class PfMoneyList extends MoneyList {
  pfMoneyItem!: PrefabElement;
  /** The maximum number of cells per row. */
  singleMax = 2;

  private ids: number[] = [];
  /** The edge that the bar is aligned to. Undefined if it was only given a list. */
  private _isLeft: boolean | undefined;
  private _leftOrRight = 0;
  private _top = 0;
  private _style = MoneyListStyle.default;

  override init(options: readonly number[] | MoneyListOptions = []): void {
    if ('ids' in options) {
      const { ids, isLeft = false, pos = [], style } = options;
      this._isLeft = isLeft;
      this._leftOrRight = pos[0] ?? 0;
      this._top = pos[1] ?? 0;
      this._style = style;
      this.resetIds(ids);
    } else this.resetIds([...options]);
  }

  /** Cells that are not needed are kept for later. */
  resetIds(ids: number[]): void {
    this.ids = [...ids];
    const { node, singleMax } = this;
    for (const cell of node.children) cell.active = false;
    node.width = CELL_WIDTH * singleMax;
    this.ids.forEach((id, index) => {
      const cell = node.children[index] ?? this.addCell();
      cell.active = true;
      cell.getComponent(PfMoneyItem)!.setId(id);
      // A cell is positioned by its upper right corner.
      cell.setPosition(
        CELL_WIDTH * ((index % singleMax) + 1) - node.width / 2,
        0 - ROW_HEIGHT * Math.floor(index / singleMax),
      );
    });
    this.refreshWidGet();
  }

  private addCell() {
    const cell = instantiate(this.pfMoneyItem);
    this.node.addChild(cell);
    return cell;
  }

  setStytle(style: MoneyListStyle): void {
    this._style = style;
    this.resetIds(this.ids);
  }

  refreshWidGet(): void {
    if (this._isLeft === undefined) return;
    const align = this.node.getComponent(Align) ?? this.node.addComponent(Align);
    align.left = this._isLeft ? this._leftOrRight : undefined;
    align.right = this._isLeft ? undefined : this._leftOrRight;
    align.top = this._top;
    align.apply();
  }
}
