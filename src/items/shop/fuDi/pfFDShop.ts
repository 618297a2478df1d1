import { sprintf_g } from '@/game';
import { type CountdownView, fill, type Skeleton, TapPage } from '@/ui';
import { AccountEvent } from '@/startup/account/accountEvents';
import type { ShopGridView } from '../../kit';
import { showRefreshTime } from '../refreshTime';
import { shangHuiMgr } from '../shangHuiMgr';
import { EShopId, ShangHuiEvent } from '../shopTypes';

/** In each blessed land a beast of the place keeps the shop, in the order of the lands. */
const KEEPERS = [
  'nine-tails', 'snake-totem', 'mermaid', 'tree-face', 'lion', 'sea-turtle', 'raven', 'deer', 'tiger-head',
]; // prettier-ignore

/** The goods of a FuDi shop. Those above the shop's level are shown locked. */
export class PfFDShop extends TapPage<{ shopID: number }> {
  goods!: ShopGridView;
  countdown!: CountdownView;
  keeper!: Skeleton;

  private _shopId: number = EShopId.DT1;

  override init(data: { shopID: number }): void {
    this.on([ShangHuiEvent.REFRESH_AUTO, AccountEvent.LOGIN], this.showState);
    this.onTap(data);
  }

  override onTap(data?: { shopID: number }): void {
    this._shopId = data?.shopID ?? this._shopId;
    this.keeper.path = `spine/liHui/${KEEPERS[this._shopId - EShopId.DT1]}`;
    this.goods.show(this._shopId);
    this.showState();
  }

  private showState(): void {
    const { _shopId: shopId } = this;
    fill(this, {
      level: sprintf_g('LYFDSHOP_0', shangHuiMgr.countPointNum(shopId), shangHuiMgr.getFDShopMaxLevel(shopId)),
    });
    showRefreshTime(this.countdown, shopId);
  }
}
