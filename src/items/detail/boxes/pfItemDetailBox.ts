import { EXlsName, type Goods, goodsOf, gui, gxls } from '@/game';
import { fill, UIBase } from '@/ui';
import { BagEvent } from '../../bag/bagData';
import type { GoodsRowView } from '../../kit';

/** Lists the choices in a casket. Each tap picks one more of an item, up to the number of caskets. */
export class PfItemDetailBox extends UIBase {
  goods!: GoodsRowView;
  /** The thing that was tapped last. */
  idx = -1;

  private _boxes = 0;
  private _choices: readonly Goods[] = [];
  /** Indexes of the choices that the cells show. */
  private _shown: number[] = [];
  private readonly _chosen = new Map<number, number>();

  /** `boxes`: how many caskets can be opened. */
  override init({ id, boxes }: { id: number; boxes: number }): void {
    this._boxes = boxes;
    const { effectPara } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    this._choices = goodsOf(Number(effectPara));
    this.on(BagEvent.ITEM_DETAIL_SELECT_CAMP, this.showCamp);
    this.showCamp(0);
  }

  /** Shows the choices of one camp, or all for 0. What was chosen in another camp stays chosen. */
  private showCamp(camp: number): void {
    const campOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.campType;
    const shown = (this._shown = this._choices.flatMap(([id], index) => (!camp || campOf(id) === camp ? [index] : [])));
    this.goods.show(
      shown.map((index) => this._choices[index]!),
      { onTap: (at) => this.choose(shown[at]!, 1) },
    );
    this.showChosen();
    fill(this, { none: !shown.length });
    // The section keeps the height of the full list, so that the camp tabs below it don't move.
    if (!camp) this.node.height = this.goods.node.height + TITLE;
  }

  /** The picked choices, each with its index in the casket and its count. */
  get selectList(): { idx: number; num: number }[] {
    return [...this._chosen].map(([idx, num]) => ({ idx, num })).filter(({ num }) => num > 0);
  }

  getSelectTotalNum(): number {
    return this.selectList.reduce((sum, { num }) => sum + num, 0);
  }

  private choose(index: number, by: 1 | -1): void {
    // With a single casket, another tap replaces the choice.
    if (by > 0 && this._boxes <= 1) this._chosen.clear();
    else if (by > 0 && this.getSelectTotalNum() >= this._boxes) return gui.tidTip('LYITEMDETAIL_49');
    this.idx = index;
    this._chosen.set(index, Math.max(0, (this._chosen.get(index) ?? 0) + by));
    this.showChosen();
    this.emit(BagEvent.ITEM_DETAIL_SELECT_BOX);
  }

  private showChosen(): void {
    this.goods.cells.forEach((cell, at) => {
      const index = this._shown[at]!;
      const num = this._chosen.get(index) ?? 0;
      const less = { show: num > 0, click: () => this.choose(index, -1) };
      fill(cell, { picked: num > 0, less, taken: num ? `×${num}` : '' });
    });
  }
}

const TITLE = 44;
