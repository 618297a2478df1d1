import { EXlsName, type Goods, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type CountSliderView, fill, part, UIBase } from '@/ui';
import { BagEvent } from '../../bag/bagData';
import { getItemNameByID } from '../../cells/itemLooks';
import { showItemDetail } from '../../cells/showItemDetail';
import type { GoodsRowView } from '../../kit';

/** The room above the goods, and that of the line and the picker below them. */
const [TITLE, LINE, PICKER] = [44, 52, 68];

/** Lists the choices in a casket. A tap picks one more of an item, and the picker below sets how many. */
export class PfItemDetailBox extends UIBase {
  goods!: GoodsRowView;
  picker!: CountSliderView;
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
    this.picker.onChange = () => this.setCount(this.idx, this.picker.count);
    this.on(BagEvent.ITEM_DETAIL_SELECT_CAMP, this.showCamp);
    this.showCamp(0);
  }

  /** Shows the choices of one camp, or all for 0. What was chosen in another camp stays chosen. */
  private showCamp(camp: number): void {
    const campOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.campType;
    const shown = (this._shown = this._choices.flatMap(([id], index) => (!camp || campOf(id) === camp ? [index] : [])));
    this.goods.show(
      shown.map((index) => this._choices[index]!),
      { onTap: (at) => this.choose(shown[at]!) },
    );
    this.showChosen();
    fill(this, { none: !shown.length });
    // The section keeps the height of the full list, so that the camp tabs below it don't move.
    if (!camp) this.node.height = TITLE + this.goods.node.height + LINE + (this._boxes > 1 ? PICKER : 0);
  }

  /** The picked choices, each with its index in the casket and its count. */
  get selectList(): { idx: number; num: number }[] {
    return [...this._chosen].map(([idx, num]) => ({ idx, num })).filter(({ num }) => num > 0);
  }

  getSelectTotalNum(): number {
    return this.selectList.reduce((sum, { num }) => sum + num, 0);
  }

  private countOf(index: number): number {
    return this._chosen.get(index) ?? 0;
  }

  private choose(index: number): void {
    // With a single casket, another tap replaces the choice.
    if (this._boxes <= 1) this._chosen.clear();
    else if (this.getSelectTotalNum() >= this._boxes) gui.tidTip('LYITEMDETAIL_49');
    this.setCount(index, Math.min(this.countOf(index) + 1, this.mostOf(index)));
  }

  /** The caskets that are not taken up by other choices. */
  private mostOf(index: number): number {
    return this._boxes - this.getSelectTotalNum() + this.countOf(index);
  }

  private setCount(index: number, num: number): void {
    this.idx = index;
    this._chosen.set(index, num);
    this.showChosen();
    this.emit(BagEvent.ITEM_DETAIL_SELECT_BOX);
  }

  private showChosen(): void {
    const { idx, _boxes: boxes } = this;
    this.goods.cells.forEach((cell, at) => {
      const index = this._shown[at]!;
      const num = this.countOf(index);
      fill(cell, {
        name: getItemNameByID(this._choices[index]![0]),
        picked: num > 0,
        taken: num > 0 && boxes > 1 ? `×${num}` : '',
      });
    });

    const item = this._choices[idx]?.[0];
    const total = sprintf_g(gutil_char('PFITEMDETAILBOX_3'), this.getSelectTotalNum(), boxes);
    fill(this, {
      title: boxes > 1 ? total : gutil_char('PFITEMDETAILBOX_1'),
      line: !!item,
      picker: boxes > 1 && !!item,
    });
    if (!item) return;
    this.picker.show(this.mostOf(idx), this.countOf(idx));
    fill(this, { last: getItemNameByID(item), btnInfo: () => showItemDetail(item) });
    part(this, 'line').y = LINE / 2 + (boxes > 1 ? PICKER : 0);
    part(this, 'btnInfo').x = part(this, 'last').width / 2 + 32;
  }
}
