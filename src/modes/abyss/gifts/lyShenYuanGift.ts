import { createDialog, type Node, UIBase } from '@/ui';
import type { PacksView } from '@/activities/kit/packs';
import { ERechargeType } from '@/core/constants/recharge';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanGift: void;
  }
}

/** The packs for those who go down. */
export class LyShenYuanGift extends UIBase {
  content!: Node;
  packs!: PacksView;

  override onInit(): void {
    createDialog({ host: this, content: this.content, tid: 'LYSHENYUANGIFT_0', rows: this.packs.list });
    this.packs.showType(ERechargeType.SYMY);
  }
}
