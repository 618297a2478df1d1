import { EMgr, gmgr, gutil_char } from '@/game';
import { fill, TapPage } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { NormalActivityEvent } from '../../activityEvents';
import type { PacksView } from '../../kit/packs';
import { packsOfTurn } from '../../kit/turnRows';
import { jumpOf } from './hallRules';

/** The packs of the hall's running turn. Each is bought for the turn whose list it stands in. */
export class PfLunHuiShop extends TapPage {
  packs!: PacksView;

  override init(): void {
    this.packs.show(() => {
      const { id } = gmgr.get(EMgr.ACTIVITY).getLunHuiDianRotateInfo();
      const link = jumpOf(id);
      fill(this, {
        title: gutil_char<string[]>('HALL_TITLES')[id - 1] ?? '',
        btnSp: { show: !!link, click: () => uiLink.goto(link) },
      });
      return packsOfTurn(id).map((pack) => ({ ...pack, giftId: id }));
    });
    this.on(NormalActivityEvent.LUN_HUI_REFRESH, () => {
      this.packs.refresh();
      this.refreshDot();
    });
    this.on([ChongZhiEvent.REFRESH_RECORDINFO, BagEvent.BAG_CHANGE], this.refreshDot);
  }

  private refreshDot(): void {
    redPointMgr.refresh('lyLunHuiDianMain_shop');
  }
}
