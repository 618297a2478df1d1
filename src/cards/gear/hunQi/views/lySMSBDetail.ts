import { gutil_char } from '@/game';
import { type ETapButtonGroup, fill, type Layers, part, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { SMCardEvent } from '../../../cardEvents';
import { cardMgr } from '../../../cardMgr';
import { CARDEQUIPTYPE } from '../../../cardTypes';
import { wornIn } from '../../equipment/slotRules';
import { PfItemDetailBaseHunQi } from './pfItemDetailBaseHunQi';
import { PfSMSBDetail } from './pfSMSBDetail';
import { PfSMSBYeZhu } from './pfSMSBYeZhu';

export enum EWeaponPage {
  DETAIL = 0,
  YEZHU = 1,
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMSBDetail: { id?: number; cUid: string; page?: EWeaponPage };
  }
}

/** A worn weapon's details and its smelting. */
export class LySMSBDetail extends UIBase {
  tabs!: ETapButtonGroup;

  private _cUid = '';
  private _page = EWeaponPage.DETAIL;

  override init({ cUid, page = EWeaponPage.DETAIL }: Layers['lySMSBDetail']): void {
    this._cUid = cUid;
    this.tabs.setTabs(gutil_char<string[]>('LYSMSBDETAIL_0').slice(0, 2), (index) => this.change(index, false), page);
    this.on([SMCardEvent.COMM_UPDATECARD, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], () =>
      this.change(this._page),
    );
  }

  private change(page: EWeaponPage, keepPos = true): void {
    this._page = page;
    const weapon = wornIn(cardMgr.getCardByUuid(this._cUid)?.equipment, CARDEQUIPTYPE.SHENQI);
    if (!weapon) return;
    fill(this, { pfSMSBDetail: page === EWeaponPage.DETAIL, pfSMSBYeZhu: page === EWeaponPage.YEZHU });
    part(this, 'pfItemDetailBaseHunQi', PfItemDetailBaseHunQi).show(weapon);
    if (page === EWeaponPage.DETAIL) part(this, 'pfSMSBDetail', PfSMSBDetail).show(weapon, keepPos);
    else part(this, 'pfSMSBYeZhu', PfSMSBYeZhu).show(this._cUid, weapon);
  }
}
