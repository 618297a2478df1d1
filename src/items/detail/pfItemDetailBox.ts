import { EXlsName, gui, gxls } from '@/game';
import { fill, type Node, UIBase } from '@/ui';
import { BagEvent } from '../bag/bagData';
import type { GoodsRowView } from '../kit';

/** What can be taken out of a casket of choice. Each tap takes one more of a thing, as long as there are caskets. */
export class PfItemDetailBox extends UIBase {
  goods!: GoodsRowView;
  /** The thing that was tapped last. */
  idx = -1;

  private _boxes = 0;
  private readonly _chosen = new Map<number, number>();

  /** `boxes`: how many caskets can be opened. */
  override init({ id, boxes }: { id: number; boxes: number }): void {
    this._boxes = boxes;
    const { effectPara } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    this.goods.show(gxls.getter.getRewardById(Number(effectPara)) ?? [], { onTap: (index) => this.choose(index, 1) });
    this.goods.cells.forEach((cell, index) => {
      fill(cell, { less: () => this.choose(index, -1) });
      this.showChoice(cell, 0);
    });
    this.node.height = this.goods.node.height + TITLE;
  }

  /** By its place in the casket, how many of each. */
  get selectList(): { idx: number; num: number }[] {
    return [...this._chosen].map(([idx, num]) => ({ idx, num })).filter(({ num }) => num > 0);
  }

  getSelectTotalNum(): number {
    return this.selectList.reduce((sum, { num }) => sum + num, 0);
  }

  private choose(index: number, by: 1 | -1): void {
    // With a single casket another tap chooses anew.
    if (by > 0 && this._boxes === 1) for (const { idx } of this.selectList) this.setChoice(idx, 0);
    if (by > 0 && this.getSelectTotalNum() >= this._boxes) return gui.tidTip('LYITEMDETAIL_49');
    this.idx = index;
    this.setChoice(index, Math.max(0, (this._chosen.get(index) ?? 0) + by));
    this.emit(BagEvent.ITEM_DETAIL_SELECT_BOX);
  }

  private setChoice(index: number, num: number): void {
    this._chosen.set(index, num);
    this.showChoice(this.goods.cells[index]!, num);
  }

  private showChoice(cell: Node, num: number): void {
    fill(cell, { picked: num > 0, less: num > 0, taken: num ? `×${num}` : '' });
  }
}

const TITLE = 44;
