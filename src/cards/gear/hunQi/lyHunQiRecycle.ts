import { type Goods, gui } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { CostLineView, GoodsRowView } from '@/items/kit';
import { SMCardEvent } from '../../cardEvents';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The first three are text keys. `ok.cb` checks the fee and sends the request. */
    lyHunQiRecycle: {
      title: string;
      des: string;
      spendDes: string;
      rewards: Goods[];
      spend?: Goods;
      ok: { cb(): void };
    };
  }
}

/** Confirms recycling a weapon, and resetting or forgetting a magic tool. */
export class LyHunQiRecycle extends UIBase {
  content!: Node;

  override init({ title, des, spendDes, rewards, spend, ok }: Layers['lyHunQiRecycle']): void {
    createDialog({ content: this.content, host: this, tid: title });
    part(this, 'goods', GoodsRowView).show(rewards);
    part(this, 'cost', CostLineView).show(spend ? [spend] : []);
    fill(this, { desR: { tid: des }, fee: !!spend, recycleL: { tid: spendDes }, btnGo: () => ok.cb() });
    this.on([SMCardEvent.EQUIPMENT_RECYCLEWEAPON, SMCardEvent.FAQI_FORGETFAQI, SMCardEvent.FAQI_RESETFAQI], () =>
      gui.closeLayer(this),
    );
  }
}
