/*
 * Connects the hub's rocks to their pages. `init` goes through `ipLinkDoors` once to give each
 * rock its tap, figure and red dot, since these don't depend on the record. Only the countdowns
 * do, so `showTimes` runs at the start and again whenever the activities change.
 */
import { gutil_char } from '@/game';
import { CountdownView, fill, part, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { ipLinkInfo } from '../ipLinkRecord';
import { ipLinkDoors } from './ipLinkDoors';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkMain: void;
  }
}

/** The crossover's hub. It stays open after the end, when each rock names the day on which the gate opens again. */
export class LyIPLinkMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  lb_time!: CountdownView;

  override init(): void {
    this.on(TemplateActivityEvent.CHANGE, this.showTimes);
    for (const { layer, link, redPoint, who } of ipLinkDoors) {
      // A link is opened only if its check passes. The rocks' countdowns go without the icon.
      fill(this, { [layer]: () => uiLink.check(link, true) && uiLink.open(link), [`${layer}/lb_time/icon`]: false });
      if (typeof who === 'number') part(this, `${layer}/isle/figure`, FigureView).show(who);
      redPointMgr.setRedPointNode(redPoint, part(this, `${layer}/dot`));
    }
    this.showTimes();
  }

  private showTimes(): void {
    // One end time serves the top countdown and all the rocks; they differ only in their text. It
    // is 0 if the record has none.
    const { endTs = 0 } = ipLinkInfo();
    this.lb_time.until(endTs, { template: gutil_char('LYIPLINKMAIN_0') });
    for (const { layer } of ipLinkDoors)
      part(this, `${layer}/lb_time`, CountdownView).until(endTs, { template: gutil_char('LYIPLINKMAIN_1') });
  }
}
