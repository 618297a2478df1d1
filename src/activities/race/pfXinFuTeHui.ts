import { EXlsName, rowsOf } from '@/game';
import { part, TapPage } from '@/ui';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { NormalActivityEvent } from '../activityEvents';
import { type Pack, PacksView } from '../kit/packs';
import { activityNormal } from '../normal/activityNormal';
import type { RaceLampsView } from './raceLamps';

/** The packs of the kind that runs. */
export class PfXinFuTeHui extends TapPage {
  lamps!: RaceLampsView;

  override init(): void {
    const list = part(this, 'packs', PacksView);
    this.on([NormalActivityEvent.GET_XFCB_CURRENTINFO, ChongZhiEvent.REFLASH_KFCB_RECEIVE], () => {
      list.refresh();
      this.lamps.show(this.kind);
    });
    list.show(() => this.packs);
    this.lamps.show(this.kind);
  }

  private get kind(): number {
    return activityNormal.getkfcbInfo().id;
  }

  private get packs(): Pack[] {
    const { kind } = this;
    const bought = chongZhiMgr.getRechargeKFCBData().discounts?.pay ?? [];
    return rowsOf(EXlsName.DISCOUNTS_GIFT)
      .filter(({ rankId }) => rankId === kind)
      .map(({ id, pay }) => ({ pay, giftId: id, bought: bought.find((each) => each.id === id)?.num ?? 0 }));
  }
}
