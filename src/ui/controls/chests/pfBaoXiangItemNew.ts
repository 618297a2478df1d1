import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { ChestCell, type ChestInfo } from './chestCell';

/** A chest whose background lights up inside an animated ring while its reward is claimable. */
export class PfBaoXiangItemNew extends ChestCell {
  /** The normal and the lit background frame. */
  bgArr: FrameAddress[] = [];

  protected kindOf(): 1 {
    return 1;
  }
  protected movesOf() {
    return { waits: 'animation3', opens: 'animation4' };
  }

  protected override showPicture(info: ChestInfo): void {
    const isWaiting = info.status === EReceiveStatus.FINISHED;
    super.showPicture(info);
    if (info.status !== undefined) this.picture('bg', this.bgArr[isWaiting ? 1 : 0]);
    this.play('nAnim5', isWaiting && 'lingquxunhuan', true);
  }
}
