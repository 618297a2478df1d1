/*
 * Connects the game to a mini-game host and to the publisher's SDK. Login, logout and payment pass
 * through the account object, while game messages reach a handler table that extends the base
 * class's table with the publisher's reports and the desktop and pull-down entries. `larsu_init`
 * has to run first, because it creates the SDK instance that the handlers use. The desktop launch
 * and the icon offer are remembered in `gd`; the pull-down state is kept in the adapter and loaded
 * on demand.
 */
import { gd } from '@/core/data/gd';
import { EMgr, gmgr } from '@/core/registry';
import { env } from '@/core/start/env';
import { gui } from '@/ui/frame/gui';
import type { HostCallback } from '../gjsf';
import { EAccountPlatform, ELoginType, ESDKType } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { openMiniGame, SdkMiniGame } from '../miniGame/sdkMiniGame';
import { settings } from '../settings';
import { startAnalytics } from '../tracking/analytics';
import { compareVersions } from '../versions';
import { KvtAccount, kvtReports, openId } from './kvtAccount';
import { kvtGameSdk, type KvtPlatform, kvtPlatform, openKvtGame } from './kvtGame';

/** The first iOS host versions that support payments and that report a launch from the desktop. */
const PAYMENT_VERSION = '12.18.200';
const DESKTOP_VERSION = '12.20.400';
const FROM_DESKTOP = 'ENTER_FROM_DESKTOP';
const ICON_OFFERED = 'lyAddDesktopIcon_show';
/** Marks a start from the pull-down entry. */
const PULL_DOWN_SOURCE = 'syxlel';

/** Prepares the host; runs before anything else of the game. */
export function larsu_init(): void {
  env.LIMIT_NET_MODE = true;
  openMiniGame();
  openKvtGame();
  startAnalytics();
}

/** The Larsu mini-game. The host runs the game, and the publisher handles login and payments. */
export class SdkLarsu extends SdkMiniGame {
  override readonly msglist = [
    SdkMsg.WX_OFFER_ID,
    SdkMsg.HIDEREPAIR,
    SdkMsg.HIDSWITCH,
    SdkMsg.SAFE_AREA_BUTTON,
    SdkMsg.ADD_TO_DESKTOP_ICON,
    SdkMsg.DEFAULT_AGREEMENT,
    SdkMsg.AUTO_ENTER,
    SdkMsg.VIP_ENTER,
  ];

  private readonly account = new KvtAccount();
  /** The state of the pull-down shortcut, once the host has reported it. */
  private dropDown: Pick<KvtPlatform, 'isShowSecond' | 'isSub' | 'isFitVersion'> = {};

  override get appId(): string {
    return settings.kvtGameKey;
  }
  override get sdkType(): string {
    return ESDKType.LARSU;
  }
  override get loginType() {
    return ELoginType.KVT_SDK;
  }
  override get loginExtra() {
    return this.account.loginExtra;
  }

  login(_kind: string, cbName: HostCallback): void {
    this.account.login(cbName);
  }
  logout(cbName?: HostCallback): void {
    this.account.logout(cbName);
  }
  switchAccount(): void {}

  shop(
    _productId: string,
    productName: string,
    _price: number,
    _orderId: string,
    _serverId: string,
    _serverName: string,
    _cbName: HostCallback,
    ext?: string,
  ): boolean {
    if (this.isOldIOS(PAYMENT_VERSION)) {
      gui.tidTip('LARSU_CHONG_ZHI_TIP');
      return false;
    }
    this.account.pay(productName, ext);
    return true;
  }

  /**
   * True only on iOS and strictly below `version`: 12.18.199 is old against 12.18.200, but
   * 12.18.200 itself isn't. On other systems the host's version isn't read.
   */
  private isOldIOS(version: string): boolean {
    return (
      this.platForm === EAccountPlatform.IOS && compareVersions(this.host.getSystemInfoSync().version, version) < 0
    );
  }

  /**
   * Later entries win, so a handler written out here replaces one of the same message from the
   * base class or from `kvtReports`.
   */
  protected override messages(): MessageHandlers {
    return {
      ...super.messages(),
      ...kvtReports,

      [SdkMsg.GUIDE_FINISH]: () => {
        // The flag is stored before the layer opens, so a repeated message stops here and the
        // offer isn't made twice.
        if (gd.user.get(ICON_OFFERED, false)) return;
        gd.user.set(ICON_OFFERED, true);
        gui.openLayer('lyAddDesktopIcon');
      },
      [SdkMsg.ADD_TO_DESKTOP_ICON]: () => {
        kvtGameSdk().doExtraAction('toDesktop', desktopShortcut(), () => {});
        // Such hosts don't report a launch from the desktop, so the flag is set as soon as the
        // shortcut is requested, without waiting for the publisher's callback.
        if (this.isOldIOS(DESKTOP_VERSION)) gd.local.set(FROM_DESKTOP, true);
      },
      [SdkMsg.ENTER_FROM_DESKTOP]: () => {
        // Once the flag is set, the host isn't asked again. `Number` accepts both 1 and '1'; a
        // missing key becomes NaN and doesn't match.
        if (!gd.local.get(FROM_DESKTOP, false) && Number(kvtPlatform()?.sceneKey) === 1)
          gd.local.set(FROM_DESKTOP, true);
      },
      [SdkMsg.VIP_ENTER]: () => env.WEB_DESKTOP_TEST || kvtPlatform()?.isFromeGameBox === true,

      [SdkMsg.DROP_DOWN_OPEN]: () => this._loadDropDown(),
      // The load has to come first, because it fills in `isSub`.
      [SdkMsg.DROP_DOWN_SUBSCRIBE_STATUS]: () => this._loadDropDown() && this.dropDown.isSub === true,
      [SdkMsg.DROP_DOWN_SUBSCRIBE_ENTER]: () =>
        env.WEB_DESKTOP_TEST || (kvtPlatform()?.inner_source ?? '').includes(PULL_DOWN_SOURCE),
      [SdkMsg.DROP_DOWN_SUBSCRIBE]: () => {
        if (!this._loadDropDown()) return;
        if (env.WEB_DESKTOP_TEST) this.subscribed();
        else
          kvtGameSdk().secondFloor(
            { status: 1 },
            () => this.subscribed(),
            () => {},
          );
      },
    };
  }

  /** Asks the host until it has answered once. */
  private _loadDropDown(): boolean {
    // `isShowSecond` doubles as the mark of an answer: while it is undefined the host is asked
    // again, but `false` is an answer and is kept.
    if (this.dropDown.isShowSecond === undefined) {
      const { isShowSecond, isSub, isFitVersion } = kvtPlatform() ?? {};
      // The desktop test mode forces the entry open, yet still takes `isSub` from the platform.
      this.dropDown = env.WEB_DESKTOP_TEST
        ? { isShowSecond: true, isSub, isFitVersion: true }
        : { isShowSecond, isSub, isFitVersion };
    }
    return this.dropDown.isShowSecond === true && this.dropDown.isFitVersion === true;
  }

  /**
   * The cached state isn't loaded again after an answer, so a new subscription has to be entered
   * here for the status message to see it.
   */
  private subscribed(): void {
    this.dropDown.isSub = true;
    gmgr.get(EMgr.EXTERNAL)?.refreshDropDownRewards();
  }
}

/** The options for creating a desktop shortcut. */
function desktopShortcut(): object {
  const { larsuLink, larsuGameId, larsuChannel, larsuIcon } = settings;
  // Encoding keeps the inner `=` and `&` from splitting the outer address: the text becomes
  // `inner_source%3D11045_desk%26sceneKey%3D1`. The scene key 1 is the value that
  // `ENTER_FROM_DESKTOP` looks for.
  const query = encodeURIComponent('inner_source=11045_desk&sceneKey=1');
  return {
    gameid: `gameid_${openId()}`,
    game_name: 'Velmora',
    tag: 1,
    icon: larsuIcon,
    target: `${larsuLink}mgc?mgc_id=${larsuGameId}&inner_source=11045_desk&query=${query}&lch=${larsuChannel}&_page_new=1`,
  };
}
