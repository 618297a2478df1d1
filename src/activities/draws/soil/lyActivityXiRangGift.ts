import { createDialog, type Node, UIBase } from '@/ui';
import { ERechargeType } from '@/core/constants/recharge';
import type { PacksView } from '../../kit/packs';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXiRangGift: void;
  }
}

/** The packs of the soil draw. */
export class LyActivityXiRangGift extends UIBase {
  content!: Node;
  packs!: PacksView;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'SOIL_GIFTS', rows: this.packs.list });
    this.packs.showType(ERechargeType.DRAW_XI_RANG);
  }
}
