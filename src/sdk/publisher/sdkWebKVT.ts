/*
 * Runs the game on a web page through the publisher's SDK, which `web_kvt_init` must have created
 * before the adapter is used. Login, logout and payment go through one account object. The site
 * named in the platform information becomes the SDK type, and that type decides whether the SVIP
 * entry and the publisher's word check are available.
 */
import { env } from '@/core/start/env';
import { gui } from '@/ui/frame/gui';
import { gjsf, type HostCallback } from '../gjsf';
import { ELoginType, ESDKType } from '../messages/channels';
import { EWordType, type MessageHandlers, SdkMsg, type WordCheck } from '../messages/sdkMsg';
import { player } from '../player';
import { SdkHosted } from '../sdkHosted';
import { settings } from '../settings';
import { copyText } from '../web/copyText';
import { KvtAccount, kvtReports, openId } from './kvtAccount';
import { kvtGameSdk, kvtPlatform, openKvtGame } from './kvtGame';

/** Prepares the page; runs before anything else of the game. */
export const web_kvt_init = openKvtGame;

/** The game on a publisher's page. */
export class SdkWebKVT extends SdkHosted {
  override readonly msglist = [SdkMsg.LOGOUT_BY_EXIT];
  private readonly account = new KvtAccount();

  override get gameId(): string {
    return player.account;
  }
  override get appId(): string {
    return settings.kvtGameKey;
  }
  /**
   * An empty site name falls back to the general type, and so does an answer that arrives too late
   * for `kvtPlatform`.
   */
  override get sdkType(): string {
    return kvtPlatform()?.platform || ESDKType.WEB_KVT;
  }
  override get loginType() {
    return ELoginType.KVT_SDK;
  }
  override get loginExtra() {
    return this.account.loginExtra;
  }

  override init(): void {
    gjsf.start = true;
    kvtGameSdk().setAntiAddictionListener?.(() => console.log('The publisher limits playing'));
  }

  login(_kind: string, cbName: HostCallback): void {
    this.account.login(cbName);
  }
  logout(cbName: HostCallback): void {
    this.account.logout(cbName);
  }
  switchAccount(): void {
    if (env.WEB_DESKTOP_TEST) gui.openLayer('lyXlsCache');
    else this.logout('backToLogin');
  }

  shop(
    _productId: string,
    productName: string,
    _price: number,
    _orderId: string,
    _serverId: string,
    _serverName: string,
    _cbName: HostCallback,
    ext?: string,
  ): void {
    this.account.pay(productName, ext);
  }

  override cleanOldAssets(): void {
    gui.tidTip('SDK_REPAIRED');
  }

  protected override messages(): MessageHandlers {
    // This is a function so that the site is looked up at each message, not once when the table is
    // built.
    const offersSvip = () => this.sdkType === ESDKType.AI_WEI_YOU;
    return {
      ...super.messages(),
      ...kvtReports,
      [SdkMsg.CLIP_BOARD]: copyText,
      [SdkMsg.SVIP_OPEN]: offersSvip,
      [SdkMsg.SVIP_BTN]: () => {
        if (offersSvip()) kvtGameSdk().doExtraAction('appSvip', {}, () => {});
      },
      [SdkMsg.FORBIDDEN_WORDS]: (check) => {
        // With `false` the caller, `allowText`, runs the callback itself. After `true` it leaves
        // that to `checkWords`, so a refused text never gets through.
        if (!check?.txt || this.sdkType !== ESDKType.X_4399) return false;
        checkWords(check);
        return true;
      },
    };
  }
}

/** Only a text that the publisher expressly accepts goes through. */
function checkWords({ type, txt, cb }: WordCheck): void {
  kvtGameSdk().checkUic({ openId: openId(), group: String(player.serverId), content: txt, source: type }, (answer) => {
    // The result counts only with code 0. Code 5 with result 0 therefore gives undefined and ends
    // in `FORBIDDEN_WORDS_0`, as does no answer at all.
    const result = answer?.code === 0 ? answer.data?.result : undefined;
    if (result === 0) cb();
    else if (result !== undefined && result > 0) gui.tidTip('FORBIDDEN_WORDS_1');
    else gui.tidTip(result === -1 && type === EWordType.CHAT ? 'FORBIDDEN_WORDS_2' : 'FORBIDDEN_WORDS_0');
  });
}
