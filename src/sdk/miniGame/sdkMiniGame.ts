import { gd } from '@/core/data/gd';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/core/ui/gui';
import { storedDeviceId, systemOfDevice } from '../device';
import { gjsf } from '../gjsf';
import { ISDK } from '../isdk';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { analytics, analyticsMessages, track } from '../tracking/analytics';
import { WXTATrackEvent } from '../tracking/events';
import { adultWithTime } from '../unknownAge';
import { miniGameHost, type MiniGameHost } from './host';

/** The game inside another app, which offers logins, payments and advertisements. */
export abstract class SdkMiniGame extends ISDK {
  private isReady = false;
  /** When the game last came to the foreground. */
  private _loginTs = 0;

  protected get host(): MiniGameHost {
    return miniGameHost();
  }

  override get platForm() {
    return systemOfDevice();
  }
  override get device(): string {
    return analytics()?.deviceId() || storedDeviceId();
  }

  override init(): void {
    if (this.isReady) return;
    this.isReady = true;
    gjsf.start = true;
    this.offerUpdate();
    this.open();
    this._loginTs = gd.sysTs;
    this.host.onShow(({ scene, query }) => {
      this._loginTs = gd.sysTs;
      track(WXTATrackEvent.TA_MP_SHOW, { scene });
      if (query?.uid) this.trackInvitation(query.uid);
    });
    this.host.onHide(() => track(WXTATrackEvent.TA_MP_HIDE, { duration: Math.max(0, gd.sysTs - this._loginTs) / 1000 }));
  }

  /** What an edition does at its start, once in a run. */
  protected open(): void {}

  protected trackInvitation(uid: string): void {
    track(WXTATrackEvent.SHARE_CLICK, { invite_uid: uid, device_id: this.device });
  }

  /** The host fetches new versions by itself; the player chooses when to change. */
  private offerUpdate(): void {
    const updates = this.host.getUpdateManager();
    updates.onCheckForUpdate(({ hasUpdate }) => {
      if (hasUpdate) gui.tidTip('WX_UPDATE_TIPS_0');
    });
    updates.onUpdateReady(() => {
      gui.alert({ content: gutil_char('WX_UPDATE_TIPS_1'), enableClose: false, ok: { cb: () => updates.applyUpdate() } });
    });
  }

  protected override messages(): MessageHandlers {
    return {
      ...analyticsMessages(),
      ...adultWithTime,
      [SdkMsg.CLIP_BOARD]: (text) => this.host.setClipboardData({ data: text }),
    };
  }
}
