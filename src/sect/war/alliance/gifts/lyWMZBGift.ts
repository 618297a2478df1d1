import { CountdownView, part, UIBase, UIType } from '@/ui';
import type { PacksView } from '@/activities/kit/packs';
import { ERechargeType } from '@/core/constants/recharge';
import { wmzbMgr } from '../wmzbMgr';
import { EWMZBState } from '../wmzbTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBGift: void;
  }
}

/** The packs of the war, which are sold for money, for merit or for nothing. */
export class LyWMZBGift extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  packs!: PacksView;

  override init(): void {
    // The sale ends with the last round, not with the war.
    part(this, 'countdown', CountdownView).until(wmzbMgr.getEndStampByState(EWMZBState.Fight3));
    this.packs.showType(ERechargeType.WMZB);
  }
}
