import { gd, gui } from '@/game';
import { copyNode, createDialog, type Node, RichText, ScrollView, UIBase } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { config } from '@/core/start/config';
import { EPublishType } from '@/core/start/publishType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { appShell } from '@/sdk/native/appShell';
import { sdk } from '@/sdk/sdk';
import { agreementUrl, EAgreementPage, loadAgreement } from './agreementPages';
import { WebView, type WebViewState } from './webView';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyAgreement: EAgreementPage | void;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** Whether the player accepts the agreement. */
    [CommonEvent.GAMEXIEYI]: { is: boolean };
  }
}

export const CommonEvent = { GAMEXIEYI: 'GAME-XIE-YI' } as const;

/** Acceptance is stored per device, not per account. */
export const isAgreed = (): boolean => gd.local.get(LOCALSTORAGE_KEYS.AGREEMENT_XY, false);
export const setAgreed = (is: boolean): void => gd.local.set(LOCALSTORAGE_KEYS.AGREEMENT_XY, is);

export enum EAgreementShow {
  /** Lines of text in a scroll view. */
  SV,
  /** A web page. */
  WEB,
}

const RETRY_PAUSE = 1;
const WAIT_DELAY = 0.5;
/** Editions whose hosts can't embed a web page. */
const TEXT_ONLY: readonly EPublishType[] = [
  EPublishType.WEB_KVT,
  EPublishType.OFFICIAL,
  EPublishType.LARSU,
  EPublishType.ALIPAY,
];

/** Shows the user agreement and privacy policy, and asks the player to accept them. */
export class LyAgreement extends UIBase {
  content!: Node;
  btnService!: Node;
  btnPrivacy!: Node;
  web!: WebView;
  wait!: Node;
  /** The template of a text line. */
  txt!: Node;
  svNode!: ScrollView;
  btnOK!: Node;
  btnCancle!: Node;

  private pageType = EAgreementPage.Service;
  private showType = EAgreementShow.SV;
  private readonly _items: Partial<Record<EAgreementPage, string[]>> = {};
  private told = false;

  override init(page: EAgreementPage | void): void {
    createDialog({ content: this.content, host: this, tid: 'LYAGREEMENT_0' });
    gui.onclick(this.btnService, () => this.showPage(EAgreementPage.Service));
    gui.onclick(this.btnPrivacy, () => this.showPage(EAgreementPage.Privacy));
    gui.onclick(this.btnOK, () => this.answer(true), true);
    gui.onclick(this.btnCancle, () => this.answer(false), true);
    this.showType = !appShell() || TEXT_ONLY.includes(config.PUBLISH) ? EAgreementShow.SV : EAgreementShow.WEB;
    this.svNode.node.active = this.showType === EAgreementShow.SV;
    this.web.node.active = this.showType === EAgreementShow.WEB;
    this.web.onState = (state) => this.onWeb(state);
    this.wait.active = false;
    if (sdk.msgTest(SdkMsg.DEFAULT_AGREEMENT)) {
      this.btnCancle.active = false;
      this.btnOK.x = 0;
    }
    this.showPage(typeof page === 'number' ? page : EAgreementPage.Service);
  }

  private showPage(page: EAgreementPage): void {
    this.pageType = page;
    [this.btnService, this.btnPrivacy].forEach((tab, index) => {
      tab!.childByName('select')!.active = index === page;
      tab!.childByName('unSelect')!.active = index !== page;
    });
    if (this.showType === EAgreementShow.WEB) {
      this.web.url = agreementUrl(page);
      return;
    }
    this.placeLines([]);
    const known = this._items[page];
    // The other page may still be loading.
    this.wait.active = false;
    if (known) this.placeLines(known);
    else this.loadPage(page);
  }

  private loadPage(page: EAgreementPage): void {
    this.wait.active = true;
    loadAgreement(page).then(
      (lines) => {
        this._items[page] = lines;
        if (!this.isValid || page !== this.pageType) return;
        this.wait.active = false;
        this.placeLines(lines);
      },
      () => {
        if (!this.isValid) return;
        if (!this.told) gui.tidTip('LYAGREEMENT_3');
        this.told = true;
        this.scheduleOnce(() => page === this.pageType && !this._items[page] && this.loadPage(page), RETRY_PAUSE);
      },
    );
  }

  private placeLines(lines: readonly string[]): void {
    const content = this.svNode.content!;
    for (const line of content.children) line.active = false;
    lines.forEach((text, index) => {
      const node = content.children[index] ?? copyNode(this.txt);
      if (!node.parent) content.addChild(node);
      node.active = true;
      node.getComponent(RichText)!.text = text || ' ';
    });
    this.svNode.scrollToTop();
  }

  private onWeb(state: WebViewState): void {
    const showWait = () => (this.wait.active = true);
    this.unscheduleAll();
    this.web.visible = state === 'loaded';
    this.wait.active = false;
    if (state === 'loading') this.scheduleOnce(showWait, WAIT_DELAY);
    else if (state === 'error') gui.tidTip('LYAGREEMENT_3');
  }

  private answer(is: boolean): void {
    this.emit(CommonEvent.GAMEXIEYI, { is });
    gui.closeLayer(this);
  }
}
