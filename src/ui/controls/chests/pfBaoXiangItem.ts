import { ChestCell, type ChestInfo } from './chestCell';

/** A common chest; the last one of a bar is larger. */
export class PfBaoXiangItem extends ChestCell {
  protected kindOf({ end }: ChestInfo): 0 | 1 {
    return end ? 1 : 0;
  }
  protected movesOf({ end }: ChestInfo) {
    return end ? { waits: 'animation3', opens: 'animation4' } : { waits: 'animation', opens: 'animation2' };
  }

  protected override showPicture(info: ChestInfo): void {
    this.endBurst();
    super.showPicture(info);
  }
}
