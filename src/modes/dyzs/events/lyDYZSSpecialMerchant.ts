import { gnet, gui } from '@/game';
import { type ETileListView, fill, type Layers, part, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { parseJsonList } from '@/core/data/json';
import { liLianMgr } from '../../trials/liLianMgr';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto } from '../../trials/liLianProto';
import type { MerchantGood } from '../dyzsTypes';
import { drawGood } from '../supplies/drawGood';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSSpecialMerchant: { eId: string; shopItems: MerchantGood[] };
  }
}

const HOST = 5101;

/** A travelling merchant, who leaves when the player does. */
export class LyDYZSSpecialMerchant extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  sv!: ETileListView<MerchantGood>;

  private _eId = '';

  override init({ eId, shopItems }: Layers['lyDYZSSpecialMerchant']): void {
    this._eId = eId;
    part(this, 'figure', FigureView).show(HOST);
    fill(this, { heading: { tid: 'DYZS_MERCHANT' }, btnClose: () => this.leave() });
    this.showGoods(shopItems);
    this.on(DaYuZhiShuiEvent.DYZS_REFRESH, this.refresh);
  }

  /** The stock follows the run's record, so it is right even after a purchase whose reply was lost. */
  private refresh(): void {
    const event = liLianMgr.getDaYuZhiShui()?.events?.find(({ _id }) => _id === this._eId);
    if (event) this.showGoods(parseJsonList(event.param));
  }

  private showGoods(goods: MerchantGood[]): void {
    this.sv.setRows(goods, (cell, good, index) => drawGood(cell, good, () => this.buy(index)), { keepPos: true });
  }

  /** The player may leave while a purchase is still unanswered. */
  private send(params: number[]) {
    return gnet.requestInTurn(DaYuZhiShuiProto.DYZS_DO_EVENT, { _id: this._eId, params });
  }

  private buy(index: number): void {
    if (!this.isWaiting) this.waitFor(this.send([index]));
  }

  private leave(): void {
    this.send([]);
    gui.closeLayer('lyDYZSSpecialMerchant');
  }
}
