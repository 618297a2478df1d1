/*
 * Connects the game to the Alipay app: login, payment, clipboard, file access and click tracking.
 * `alipay_init` runs first and sets the environment values and analytics; `SDKAlipay` then serves
 * the game's calls. Each call looks the host up in the global object, and results return through
 * host callbacks that lead to `gjsf` or to a tip on the screen.
 */
import { env } from '@/core/start/env';
import { gui } from '@/ui/frame/gui';
import { gjsf, type HostCallback } from '../gjsf';
import { EAccountPlatform, ELoginType, ESDKType } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { SdkHosted } from '../sdkHosted';
import { settings } from '../settings';
import { analyticsIds, startAnalytics, track } from '../tracking/analytics';
import { compareVersions } from '../versions';

/** The mini-game API of the Alipay app. The edition's entry script exposes it as the global "alipayHost". */
export interface AlipayHost {
  setKeepScreenOn(options: { keepScreenOn: true }): void;
  onShow(heard: () => void): void;
  getAuthCode(options: { scopes: string[]; success: (result: { authCode?: string }) => void }): void;
  getSystemInfoSync(): { version?: string };
  requestGamePayment(options: {
    buyQuantity: number;
    customId: string;
    extraInfo: { money: number };
    fail: (failure: { errorMessage?: string }) => void;
  }): void;
  setClipboard(options: { text: string; success: () => void; fail: () => void }): void;
  /** Access to the game's files, if the host provides it. */
  files?: { readFileSync(path: string, encoding?: 'utf8'): ArrayBuffer | string };
}

/**
 * Evaluated at each call, so loading this module doesn't need the host to exist yet.
 */
const alipayHost = (): AlipayHost => (globalThis as unknown as { alipayHost: AlipayHost }).alipayHost;

/** Payments need a newer host than this. */
const LAST_WITHOUT_PAYMENT = '10.3.90';
/** The height of the host's toolbar, which covers the top of the game. */
const TOP_BAR = 100;

const stayAwake = () => alipayHost().setKeepScreenOn({ keepScreenOn: true });

/** Prepares the host; runs before anything else of the game. */
export function alipay_init(): void {
  env.LIMIT_AUDIO = true;
  env.FIX_TOP_BANNER_DEBUG_VALUE = TOP_BAR;
  stayAwake();
  // Asks again whenever the game returns to the foreground, in case the host has dropped the
  // setting meanwhile.
  alipayHost().onShow(stayAwake);
  startAnalytics();
}

/** The Alipay mini-game. */
export class SDKAlipay extends SdkHosted {
  /**
   * Both are capability flags without a signature in `SdkMessages`, so they are declared here and
   * have no handler in `messages`.
   */
  override readonly msglist = [SdkMsg.HIDEREPAIR, SdkMsg.HIDSWITCH];

  override get appId(): string {
    return settings.alipayAppId;
  }
  override get sdkType(): string {
    return ESDKType.ZFB;
  }
  override get loginType() {
    return ELoginType.ZFB;
  }

  override init(): void {
    gjsf.start = true;
    stayAwake();
  }

  /**
   * `cbName` names the `gjsf` method that receives the login. It is called only if the host
   * returns a code; without one, nothing further happens here.
   */
  login(kind: string, cbName: HostCallback): void {
    alipayHost().getAuthCode({
      scopes: ['auth_user'],
      success: ({ authCode }) => {
        if (authCode) gjsf.all(cbName, false, kind, 'token', authCode, ...analyticsIds());
      },
    });
  }

  /** The host has one account only. */
  logout(): void {}
  /**
   * With one account there is nothing to switch to. The layer opens only under the desktop test
   * flag.
   */
  switchAccount(): void {
    if (env.WEB_DESKTOP_TEST) gui.openLayer('lyXlsCache');
  }

  /**
   * Each refusal has its own tip, and iOS is checked first, so its players see that tip whatever
   * their host version. `price` serves both as the quantity and as the amount of money.
   */
  shop(_productId: string, _productName: string, price: number, orderId: string): void {
    if (this.platForm === EAccountPlatform.IOS) gui.tidTip('ALIPAY_0');
    else if (!this.allowPay()) gui.tidTip('ALIPAY_1');
    else {
      alipayHost().requestGamePayment({
        buyQuantity: price,
        customId: orderId,
        extraInfo: { money: price },
        fail: ({ errorMessage }) => {
          if (errorMessage) gui.showTips(errorMessage);
        },
      });
    }
  }

  private allowPay(): boolean {
    const { version } = alipayHost().getSystemInfoSync();
    return typeof version === 'string' && compareVersions(version, LAST_WITHOUT_PAYMENT) > 0;
  }

  override readFromFile(path: string, isBytes: true): Uint8Array | false;
  override readFromFile(path: string, isBytes: false): string | false;
  /**
   * Returns false if the host has no file access or the read throws. An empty text file still
   * gives an empty string, so callers must compare with false rather than test for a falsy value.
   */
  override readFromFile(path: string, isBytes: boolean): Uint8Array | string | false {
    try {
      const content = alipayHost().files?.readFileSync(path, isBytes ? undefined : 'utf8') ?? false;
      // A raw buffer is wrapped as bytes without copying; text passes through unchanged.
      return content instanceof ArrayBuffer ? new Uint8Array(content) : content;
    } catch {
      return false;
    }
  }

  protected override messages(): MessageHandlers {
    return {
      ...super.messages(),
      // An empty code is dropped and not tracked.
      [SdkMsg.TRACK_CLICK_EVENT]: (code) => {
        if (code) track('click_event', { click_event_type: code, account_id: player.uid });
      },
      [SdkMsg.CLIP_BOARD]: (text) =>
        alipayHost().setClipboard({
          text,
          success: () => gui.tidTip('SDK_COPIED'),
          fail: () => console.warn('The host copied nothing'),
        }),
    };
  }
}
