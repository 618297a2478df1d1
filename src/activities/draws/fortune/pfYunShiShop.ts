import { EMgr, gmgr } from '@/game';
import { TapPage } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { NormalActivityEvent } from '../../activityEvents';
import type { PacksView } from '../../kit/packs';
import { packsOfTurn } from '../../kit/turnRows';

/** The packs of the running fortune. */
export class PfYunShiShop extends TapPage {
  packs!: PacksView;

  override init(): void {
    this.packs.show(() => packsOfTurn(gmgr.get(EMgr.ACTIVITY).getYunShiRotateInfo().id));
    this.on(NormalActivityEvent.YUN_SHI_REFRESH, () => {
      this.packs.refresh();
      this.refreshDot();
    });
    this.on([ChongZhiEvent.REFRESH_RECORDINFO, BagEvent.BAG_CHANGE], this.refreshDot);
  }

  private refreshDot(): void {
    redPointMgr.refresh('lyDFMain_lyYunShiMain_shop');
  }
}
