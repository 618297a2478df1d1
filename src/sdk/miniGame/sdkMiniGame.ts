import { gd } from '@/core/data/gd';
import { env } from '@/core/start/env';
import { gutil_char } from '@/core/text/gutil';
import { DESIGN_SIZE } from '@/engine/game';
import { gui } from '@/ui/frame/gui';
import { gjsf } from '../gjsf';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { SdkHosted } from '../sdkHosted';
import { track } from '../tracking/analytics';
import { WXTATrackEvent } from '../tracking/events';
import { miniGameHost, type MiniGameHost } from './host';
import { watchSources } from './launchQuery';

/** Makes room at the top of the safe area for the menu button that the host draws over the game. */
function clearMenuButton(host: MiniGameHost): void {
  const height = host.menuButtonHeight?.();
  if (!height) return;
  env.MENU_BUTTON = true;
  env.MENU_BUTTON_OFFSET = (height * DESIGN_SIZE.width) / window.innerWidth;
  document.documentElement.style.setProperty('--menu-button', `${height}px`);
}

/** Common start-up of all mini-games: clears their menu button, keeps the screen on and records the referral sources. */
export function openMiniGame(): MiniGameHost {
  const host = miniGameHost();
  clearMenuButton(host);
  const stayAwake = () => host.setKeepScreenOn({ keepScreenOn: true });
  stayAwake();
  host.showShareMenu();
  host.onShow(stayAwake);
  watchSources(host);
  return host;
}

/** Base adapter for mini-games, whose host app provides login, payments and ads. */
export abstract class SdkMiniGame extends SdkHosted {
  private isReady = false;
  /** When the game last came to the foreground. */
  private _loginTs = 0;

  protected get host(): MiniGameHost {
    return miniGameHost();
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
    this.host.onHide(() =>
      track(WXTATrackEvent.TA_MP_HIDE, { duration: Math.max(0, gd.sysTs - this._loginTs) / 1000 }),
    );
  }

  /** Hook for an edition's one-time initialisation. */
  protected open(): void {}

  protected trackInvitation(uid: string): void {
    track(WXTATrackEvent.SHARE_CLICK, { invite_uid: uid, device_id: this.device });
  }

  /** The host downloads new versions by itself; the player chooses when to apply them. */
  private offerUpdate(): void {
    const updates = this.host.getUpdateManager();
    updates.onCheckForUpdate(({ hasUpdate }) => {
      if (hasUpdate) gui.tidTip('WX_UPDATE_TIPS_0');
    });
    updates.onUpdateReady(() => {
      gui.alert({
        content: gutil_char('WX_UPDATE_TIPS_1'),
        enableClose: false,
        ok: { cb: () => updates.applyUpdate() },
      });
    });
  }

  protected override messages(): MessageHandlers {
    return {
      ...super.messages(),
      [SdkMsg.CLIP_BOARD]: (text) => this.host.setClipboardData({ data: text }),
    };
  }
}
