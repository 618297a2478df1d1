import { EXlsName, rowsOf } from '@/game';
import { part, TapPage } from '@/ui';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { NormalActivityEvent } from '../activityEvents';
import { type Pack, PacksView } from '../kit/packs';
import { activityNormal } from '../normal/activityNormal';

/** The packs of the kind that runs. */
export class PfXinFuTeHui extends TapPage {
  override init(): void {
    const list = part(this, 'packs', PacksView);
    this.on([NormalActivityEvent.GET_XFCB_CURRENTINFO, ChongZhiEvent.REFLASH_KFCB_RECEIVE], () => list.refresh());
    list.show(() => this.packs);
  }

  private get packs(): Pack[] {
    const kind = activityNormal.getkfcbInfo()?.id;
    const bought = chongZhiMgr.getRechargeKFCBData().discounts?.pay ?? [];
    return rowsOf(EXlsName.DISCOUNTS_GIFT)
      .filter(({ rankId }) => rankId === kind)
      .map(({ id, pay }) => ({ pay, giftId: id, bought: bought.find((each) => each.id === id)?.num ?? 0 }));
  }
}
