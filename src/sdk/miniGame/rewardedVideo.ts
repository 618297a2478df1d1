/*
 * Shows rewarded video ads one reason at a time and passes the reward on when the player has
 * watched to the end. `show` remembers the reason, and the close handler or a final failure clears
 * it, which allows the same reason again. The ad object is created on first use and reused, so its
 * handlers are registered once.
 */
import { gd } from '@/core/data/gd';
import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import { gui } from '@/ui/frame/gui';
import { gjsf } from '../gjsf';
import { settings } from '../settings';
import { track } from '../tracking/analytics';
import { type AdEvent, WXTATrackEvent } from '../tracking/events';
import type { MiniGameHost, RewardedVideoAd } from './host';

type Failure = { errMsg?: string; errCode?: number };

/** Plays rewarded ads. An ad's reason is the event that is raised when it ends. */
export class RewardedVideo {
  private _videoWx: RewardedVideoAd | undefined;
  private _curAd: AdEvent | undefined;
  private startTs = 0;

  /**
   * Takes a function, so the host isn't looked up until the first ad is wanted.
   */
  constructor(private readonly host: () => MiniGameHost) {}

  show(reason: AdEvent): void {
    if (reason === this._curAd) return;
    track(WXTATrackEvent.CLICK_BUTTON, { view_reason: reason });
    this._curAd = reason;
    const ad = (this._videoWx ??= this._initAd());
    const started = () => this.started();
    // A failed show gets one more try after loading. If that fails too, the player is told the
    // first failure.
    ad.show().then(started, (failure: Failure) => {
      ad.load()
        .then(() => ad.show())
        .then(started, () => this.failed(failure));
    });
  }

  private _initAd(): RewardedVideoAd {
    const ad = this.host().createRewardedVideoAd({ adUnitId: settings.wxAdUnit });
    ad.onClose(({ isEnded = false } = {}) => this.closed(isEnded));
    ad.onError(({ errMsg, errCode }) => console.warn('The advertisement failed:', errMsg, errCode));
    return ad;
  }

  private started(): void {
    this.startTs = gd.sysTs;
    track(WXTATrackEvent.AD_START, { view_reason: this._curAd });
  }

  private closed(isEnded: boolean): void {
    const { _curAd: reason, startTs } = this;
    // Cleared before the reward is passed on, so a new request for the same reason isn't ignored.
    this._curAd = undefined;
    this.startTs = 0;
    track(WXTATrackEvent.AD_END, {
      ad_duration: startTs && Math.max(0, gd.sysTs - startTs),
      view_reason: reason,
      view_complete: isEnded,
    });
    if (isEnded && reason) gjsf.watchAd(reason, true);
  }

  private failed({ errMsg, errCode }: Failure = {}): void {
    for (const cause of [errMsg, errCode]) if (cause) gui.showTips(sprintf(gutil_char('AD_ERROR'), cause));
    this._curAd = undefined;
  }
}
