import { gnet, gxls } from '@/game';
import { createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import { CostButtonView } from '@/items/kit';
import { liLianMgr } from '../../trials/liLianMgr';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto } from '../../trials/liLianProto';
import type { DyzsShopItem } from '../../trials/trialTypes';
import { drawGood } from './drawGood';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSSpecialShop: void;
  }
}

/** The run's shop. It starts empty, and each trade token adds a good. */
export class LyDYZSSpecialShop extends UIBase {
  content!: Node;
  sv!: ETileListView<DyzsShopItem>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'DYZS_SHOP' });
    this.on(DaYuZhiShuiEvent.DYZS_REFRESH, this.refresh);
    part(this, 'costButton', CostButtonView).show({
      costs: gxls.getter.getGlobalParamById('dyzsShopItem') ?? [],
      onPay: () => this.isWaiting || this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_USE_SHOPITEM, {})),
    });
    this.refresh();
  }

  private refresh(): void {
    const goods = liLianMgr.getDaYuZhiShui()?.shopItems?.filter(({ num }) => num > 0) ?? [];
    this.sv.setRows(goods, (cell, good) => drawGood(cell, good, () => this.buy(good._id)), { keepPos: true });
  }

  private buy(_id: string): void {
    if (!this.isWaiting) this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_BUY_SHOPITEM, { _id }));
  }
}
