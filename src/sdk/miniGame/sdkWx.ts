/*
 * Connects the game to WeChat: login, payments, sharing, ads and customer service. `wx_init`
 * prepares the host and records where the player came from; later `init` in the base class calls
 * `open`, which starts the payment reports. A payment then runs from `shop` through the host to
 * `PayHelper`, which keeps it until the game server confirms it. Login sends the host's code to
 * `gjsf`, and `loginExtra` supplies the stored referral sources.
 */
import { config } from '@/core/start/config';
import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import { gui } from '@/ui/frame/gui';
import { gjsf, type HostCallback } from '../gjsf';
import { EAccountPlatform, ELoginType, ESDKType } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { settings } from '../settings';
import { analyticsIds, startAnalytics, track } from '../tracking/analytics';
import { type AdEvent, WXTATrackEvent } from '../tracking/events';
import { compareVersions } from '../versions';
import { miniGameHost } from './host';
import { inviter, sourcesForLogin } from './launchQuery';
import { PayHelper } from './payHelper';
import { RewardedVideo } from './rewardedVideo';
import { openMiniGame, SdkMiniGame } from './sdkMiniGame';
import { loadShareConfig, pickShareCard } from './sharing';

/** The first host version with a clipboard API. */
const CLIPBOARD_VERSION = '1.1.0';
/** The host counts in tenths of a yuan. */
const QUANTITY_PER_YUAN = 10;

/** Prepares the host; runs before anything else of the game. */
export function wx_init(): void {
  const host = openMiniGame();
  loadShareConfig(host);
  // The card is picked anew for each share from the host's menu. Its query uses the keys that
  // `launchQuery` reads, so a player who opens the card is recorded with this scene and source.
  host.onShareAppMessage(() => pickShareCard((source) => `pmv_scene=1000&pmv_adid=${source}`));
  startAnalytics();
}

/** The WeChat mini-game. */
export class SdkWx extends SdkMiniGame {
  override readonly msglist = [
    SdkMsg.WX_OFFER_ID,
    SdkMsg.HIDEREPAIR,
    SdkMsg.HIDSWITCH,
    SdkMsg.SAFE_AREA_BUTTON,
    SdkMsg.KEFU,
  ];

  /**
   * Set by the `WX_OFFER_ID` message and sent with each in-app payment, so that message must come
   * before the first purchase.
   */
  private _offerId = '';
  /**
   * Needs the `init` call in `open` before the first payment, since that sets the address and
   * replaces the queue with the stored one.
   */
  private readonly _payHelper = new PayHelper();
  private readonly video = new RewardedVideo(miniGameHost);

  override get appId(): string {
    return settings.wxAppId;
  }
  override get sdkType(): string {
    return this.platForm === EAccountPlatform.IOS ? ESDKType.WX_GAME_IOS : ESDKType.WX_GAME;
  }
  override get loginType() {
    return ELoginType.WX_GAME;
  }
  override readonly canInvite = true;

  override get loginExtra() {
    return sourcesForLogin();
  }

  /**
   * Runs once, from `init`. The inviter is read from storage, where `openMiniGame` has already put
   * the launch's `uid`; invitations on a later return are tracked by the base class.
   */
  protected override open(): void {
    this._payHelper.init({ url: `${config.HOST}/api/notify/wx` });
    if (inviter()) this.trackInvitation(inviter());
  }

  /**
   * `cbName` names the `gjsf` method to call with the code and the analytics ids. If the host
   * fails or gives no code, that method isn't called and a warning is logged.
   */
  login(kind: string, cbName: HostCallback): void {
    this.host.login({
      success: ({ code }) => {
        if (code) gjsf.all(cbName, false, kind, 'token', code, ...analyticsIds());
        else console.warn('The host logged nobody in');
      },
      fail: ({ errMsg }) => console.warn('The login at the host failed:', errMsg),
    });
  }

  // The host has one account only, and logs it in by itself.
  logout(): void {}
  switchAccount(): void {}

  shop(_productId: string, productName: string, price: number, orderId: string): boolean {
    // iOS players are sent to the chat, and the others pay through the host. Windows is recognised
    // by the user agent, after the platform checks.
    if (this.platForm === EAccountPlatform.IOS) this.payByChat(productName, price, orderId);
    else if (this.platForm === EAccountPlatform.ANDROID) this._shopMidas('android', price, orderId);
    else if (/windows/i.test(navigator.userAgent)) this._shopMidas('windows', price, orderId);
    return true;
  }

  /** Where in-app payment isn't allowed, the host's customer service chat sends the player a way to pay. */
  private payByChat(productName: string, price: number, orderId: string): void {
    // The order travels in the session text. The outcome isn't known here, so nothing is queued in
    // `PayHelper`.
    this.host.openCustomerServiceConversation({
      sessionFrom: `orderId=${orderId}&goodsName=${productName}&money=${price}`,
      showMessageCard: true,
      sendMessageTitle: gutil_char('WX_CHONGZHITITLE'),
      sendMessageImg: `${config.SHARE_REMOTE}500x400-2.jpg`,
    });
  }

  /**
   * A price of 6 is sent as a quantity of 10 * 6 = 60, while the report to the game server keeps
   * the price of 6.
   */
  private _shopMidas(platform: 'android' | 'windows', price: number, orderId: string): void {
    this.host.requestMidasPayment({
      mode: 'game',
      env: 0,
      offerId: this._offerId,
      currencyType: 'CNY',
      platform,
      buyQuantity: QUANTITY_PER_YUAN * price,
      zoneId: 1,
      outTradeNo: orderId,
      success: () => {
        // Stores the payment before sending it, so it is already on the device if the app closes
        // during the report.
        this._payHelper.spendGoodsItem({ orderId, openId: player.account, money: price });
        gjsf.gameChong(false);
      },
      fail: ({ errMsg, errCode }) => {
        console.warn(sprintf(gutil_char('PAY_ERROR'), errMsg, errCode));
        // `gameChong` gets true for a failed payment and false for a successful one. A failed
        // payment is never queued.
        gjsf.gameChong(true);
      },
    });
  }

  /** Shares the game with a friend. `shared` is called as soon as the host's dialog opens. */
  share(shared: (isOpen: true) => void): void {
    const { uid } = player;
    // The player's `uid` in the query is what a friend's launch stores as the inviter. Without a
    // `uid` the card carries no query.
    const card = pickShareCard((source) => (uid ? `uid=${uid}&key=1000&adid=${source}` : ''));
    // Without a card no dialog opens, so `shared` isn't called and no share is tracked.
    if (!card) return;
    this.host.shareAppMessage({ ...card, success: () => gui.tidTip('sameless_167') });
    shared(true);
    track(WXTATrackEvent.SHARE_START, { accountId: uid });
  }

  showAd(reason: AdEvent): void {
    this.video.show(reason);
  }

  protected override messages(): MessageHandlers {
    return {
      ...super.messages(),
      // Replaces the base class's handler, which copies without a version check, so it must come
      // after the spread. Version 1.0.9 gets a tip to update WeChat; 1.1.0 copies.
      [SdkMsg.CLIP_BOARD]: (text) => {
        if (compareVersions(this.host.getSystemInfoSync().SDKVersion, CLIPBOARD_VERSION) >= 0)
          this.host.setClipboardData({ data: text });
        else gui.showTips('当前微信版本过低，无法使用该功能，请升级到最新微信版本后重试。');
      },
      [SdkMsg.WX_OFFER_ID]: (id) => {
        this._offerId = id;
      },
      [SdkMsg.KEFU]: () => this.host.openCustomerServiceConversation(),
    };
  }
}
