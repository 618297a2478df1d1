import { EMgr, gmgr, gutil_char, sprintf_g } from '@/game';
import { type CountdownView, fill, type Sprite, TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ActivityEvent, NormalActivityEvent } from '../../activityEvents';
import { activityNormal } from '../../normal/activityNormal';
import { turnLook } from './turnLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLunHuiDianMain: TapParams | void;
  }
}

/** The hall of return: gifts for one great deed, which start over when all are claimed, and a shop. */
export class LyLunHuiDianMain extends TapLayer {
  /** The sprite of the background, which each turn changes. */
  bg!: Sprite;
  timeL!: CountdownView;

  override init(params?: TapParams): void {
    super.init(params);
    const { LUN_HUI_RECEIVE_TASK, LUN_HUI_REFRESH } = NormalActivityEvent;
    this.on([ActivityEvent.CHANGE_ROTATEINFO, LUN_HUI_RECEIVE_TASK, LUN_HUI_REFRESH], this.showTurn);
    this.showTurn();
  }

  private showTurn(): void {
    const { id, endTs } = gmgr.get(EMgr.ACTIVITY).getLunHuiDianRotateInfo();
    this.bg.frame = `sprite/landscape/${turnLook(id).scene}`;
    fill(this, { countL: sprintf_g('LYLUNHUI_02', activityNormal.getLunHuiDian()?.count || 1) });
    this.timeL.until(endTs, { template: gutil_char('LYLUNHUI_03') });
  }
}
