/*
 * Frames the fortune's tabs with the picture, name and end time of the current turn. Both events
 * lead to `showTurn`, which reads the turn afresh, so an open screen follows a change.
 */
import { EMgr, gmgr, gutil_char } from '@/game';
import { type CountdownView, fill, type Sprite, TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ActivityEvent, NormalActivityEvent } from '../../activityEvents';
import { EMiniActivityType } from './fortuneRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYunShiMain: TapParams | void;
  }
}

/** The fortune of these days: its wheel, its tasks and its shop. */
export class LyYunShiMain extends TapLayer {
  scene!: Sprite;
  timeL!: CountdownView;

  override init(params?: TapParams): void {
    super.init(params);
    this.on([ActivityEvent.CHANGE_ROTATEINFO, NormalActivityEvent.YUN_SHI_REFRESH], this.showTurn);
    this.showTurn();
  }

  private showTurn(): void {
    const { id, endTs } = gmgr.get(EMgr.ACTIVITY).getYunShiRotateInfo();
    const first = EMiniActivityType.YUN_SHI_SI_LING;
    this.scene.frame = `sprite/landscape/fortune${id || first}`;
    // Names are stored from the first fortune on: id 13 gives index 2. An id of 0 finds no name
    // and leaves it empty, while the picture falls back to the first fortune's.
    fill(this, { fortune: gutil_char<string[]>('FORTUNE_NAMES')[id - first] ?? '' });
    this.timeL.until(endTs, { template: gutil_char('YUNSHI_01') });
  }
}
