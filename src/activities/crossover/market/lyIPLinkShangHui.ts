/*
 * Shows the merchant's full-screen page. The shop is left to the shared template part, which is
 * told the activity and the part of it to sell for; this class keeps the countdown. The countdown
 * is set at opening and again on BEREADY, so an end time that arrives late still reaches it.
 */
import { gutil_char } from '@/game';
import { type CountdownView, part, UIBase, UIType } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import { PfTemplateActivityShangHui } from '../../template/shopPanel/pfTemplateActivityShangHui';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { iPLinkMgr } from '../iPLinkMgr';
import { ipLinkInfo } from '../ipLinkRecord';
import { IPLinkSub } from '../ipLinkTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkShangHui: void;
  }
}

/** The merchant who takes pearls. */
export class LyIPLinkShangHui extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  countdown!: CountdownView;

  override init(): void {
    this.on(TemplateActivityEvent.BEREADY, this.showTime);
    part(this, 'pfTemplateActivityShangHui', PfTemplateActivityShangHui).init(
      ETemplateActivity.LDHD,
      IPLinkSub.MERCHANT,
    );
    iPLinkMgr.noteVisit();
    this.showTime();
  }

  private showTime(): void {
    // Without an end time in the record, 0 is passed.
    this.countdown.until(ipLinkInfo().endTs ?? 0, { template: gutil_char('LYIPLINKMAIN_0') });
  }
}
