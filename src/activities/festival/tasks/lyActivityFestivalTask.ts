import { convertSecondToTime9, gui, gutil_char, sprintf_g } from '@/game';
import { type CountdownView, fill, TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { festivalInfo } from '../festivalRecord';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityFestivalTask: TapParams | void;
  }
}

/** The festival's tasks of the day, its deeds and the levels of the lantern road. */
export class LyActivityFestivalTask extends TapLayer {
  countdown!: CountdownView;

  override init(params?: TapParams): void {
    super.init(params);
    this.on(TemplateActivityEvent.CHANGE_INFO, this.showTime);
    fill(this, { btnRank: () => gui.openLayer('lyActivityFestivalRank') });
    this.showTime();
  }

  private showTime(): void {
    this.countdown.until(festivalInfo().endTs ?? 0, {
      template: gutil_char('LYACTIVITYFESTIVALTASK_0'),
      format: (seconds) => convertSecondToTime9(seconds, true),
      ended: sprintf_g('LYACTIVITYFESTIVALTASK_0', 0),
    });
  }
}
