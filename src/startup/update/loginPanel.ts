import { EBtnShow, gui, gutil_char, isShowActiv, PRIORITY, sprintf_g } from '@/game';
import { Label, type Node, part, type Toggle, UIBase } from '@/ui';
import { config } from '@/core/start/config';
import { EPublishType } from '@/core/start/publishType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { accountMgr } from '../account/accountMgr';
import { EAgreementPage } from '../notices/agreementPages';
import { isAgreed, setAgreed } from '../notices/lyAgreement';
import type { Announcement } from '../notices/lyAnnouncement';
import { armDebugTaps } from './debugTaps';

/** Seconds before a returning player enters automatically, on platforms that ask for it. */
const AUTO_ENTER = 8;
const NOT_ARMED = -1000;

/** The login screen: account, game server, agreement, news and help. */
export class LoginPanel extends UIBase {
  btnLogin!: Node;
  btnStart!: Node;
  btnServers!: Node;
  btnSwitch!: Node;
  btnAnouncment!: Node;
  btnAgreement!: Node;
  btnRepair!: Node;
  btnAge!: Node;
  btnICP!: Node;
  /** The legal notice. */
  illustrate!: Node;
  /** The version label. */
  txt!: Label;
  layoutXieYi!: Node;
  toggle!: Toggle;
  btnYHXY!: Node;
  btnBHZY!: Node;
  lbAutoEnter!: Label;

  /** Called when the player enters the chosen server. */
  enter: () => void = () => {};
  announcements: Announcement[] = [];
  private _autoEnterCount = NOT_ARMED;

  override onInit(): void {
    const isOverseas = config.PUBLISH === EPublishType.OVER_SEA_TW;
    this.illustrate.active = this.btnAge.active = !isOverseas;
    this.btnRepair.active = !sdk.msgTest(SdkMsg.HIDEREPAIR);
    this.btnSwitch.active = !sdk.msgTest(SdkMsg.HIDSWITCH);
    gui.onclick(this.btnStart, () => this._onBtnStartClick(), true);
    gui.onclick(this.btnICP, () => this._onBtnICPClick(), true);
    gui.onclick(this.btnLogin, () => this._onBtnLoginClick(), true);
    gui.onclick(this.btnServers, () => this._onBtnServersClick(), true);
    gui.onclick(this.btnSwitch, () => this._onBtnSwitchClick(), true);
    gui.onclick(this.btnAnouncment, () => this._onBtnAnouncmentClick(), true);
    gui.onclick(this.btnRepair, () => this._onBtnRepairClick(), true);
    gui.onclick(this.btnAgreement, () => this._onBtnAgreementClick(), true);
    gui.onclick(this.btnAge, () => this._onBtnAgeLimitClick(), true);
    this.txt.text = gutil_char('SCUPDATE_27') + config.VERSION;
    this.lbAutoEnter.text = '';
    this.showButtons('login');
  }

  /** Hides the buttons that the server has switched off. */
  _checkBtnShow(): void {
    this.btnRepair.active &&= isShowActiv(EBtnShow.BTNREPAIR);
    this.btnSwitch.active &&= isShowActiv(EBtnShow.BTNSWITCH);
    if (isShowActiv('DEBUG-FPS')) armDebugTaps(this.txt.node);
  }

  /** Shows the login button, the start button, or neither while a request is pending. */
  showButtons(which: 'login' | 'start' | 'none'): void {
    this.btnLogin.active = which === 'login';
    this.btnStart.active = this.btnServers.active = which === 'start';
    if (which !== 'start') this.stopAutoEnter();
  }

  /** Shows the chosen server. */
  _setServerInfo(): void {
    const server = accountMgr.servers.get(accountMgr.servId);
    this.link('btnServers/imgTuiJian')!.active = !!server && accountMgr.servers.isRecommond(server.sid);
    this.link('btnServers/lbServerName', Label)!.text = server
      ? `${server.sid}${gutil_char('LYSELECTSERVER_4')} ${server.name}`
      : '';
  }

  // --- The agreement

  /** Sets up the row for accepting the user agreement. */
  xieYi(): void {
    const isShown = isShowActiv(EBtnShow.LAYOUTXIEYI);
    this.layoutXieYi.active = isShown;
    this.btnAgreement.active = !isShown;
    if (!isShown) return;
    this.toggle.isChecked = isAgreed();
    this.toggle.node.active = !sdk.msgTest(SdkMsg.DEFAULT_AGREEMENT);
    this.toggle.node.off('toggle');
    this.toggle.node.on('toggle', () => this.onToggleCheck());
    gui.onclick(part(this.layoutXieYi, 'accept'), () => this.tapWords());
    gui.onclick(this.btnYHXY, () => gui.openLayer('lyAgreement', EAgreementPage.Service));
    gui.onclick(this.btnBHZY, () => gui.openLayer('lyAgreement', EAgreementPage.Privacy));
  }

  /** Whether the agreement is accepted or not required. */
  _isAggree(): boolean {
    return !this.layoutXieYi.active || isAgreed();
  }

  /** Handles the player's answer to the agreement. */
  accept(is: boolean): void {
    this.toggle.isChecked = is;
    setAgreed(is);
    if (is) this._onBtnLoginClick();
  }

  /** The words beside the box tick it too. */
  private tapWords(): void {
    if (!this.toggle.node.active) return;
    this.toggle.isChecked = !this.toggle.isChecked;
    this.onToggleCheck();
  }

  private onToggleCheck(): void {
    setAgreed(this.toggle.isChecked);
  }

  // --- Entering by itself

  /** Starts the countdown for entering automatically, at most once per screen. */
  checkAutoEnter(): void {
    if (this._autoEnterCount !== NOT_ARMED || !sdk.msgTest(SdkMsg.AUTO_ENTER)) return;
    this._autoEnterCount = AUTO_ENTER;
    this.tick();
    this.schedule(this.tick, 1);
  }

  private tick(): void {
    this.lbAutoEnter.text = sprintf_g('SCUPDATE_40', this._autoEnterCount);
    if (this._autoEnterCount-- > 0) return;
    this.stopAutoEnter();
    this._onBtnStartClick();
  }

  private stopAutoEnter(): void {
    this.unschedule(this.tick);
    this.lbAutoEnter.text = '';
  }

  // --- Buttons

  _onBtnLoginClick(): void {
    if (this._isAggree()) sdk.login('', 'login');
    else gui.tidTip('SCUPDATE_39');
  }

  private _onBtnStartClick(): void {
    this.stopAutoEnter();
    if (this._isAggree()) this.enter();
    else gui.tidTip('SCUPDATE_39');
  }

  private _onBtnServersClick(): void {
    this.stopAutoEnter();
    gui.openLayer('lySelectServer');
  }

  private _onBtnSwitchClick(): void {
    this.stopAutoEnter();
    sdk.switchAccount('backToLogin');
  }

  _onBtnAnouncmentClick(): void {
    gui.openLayer('lyAnnouncement', this.announcements);
  }

  private _onBtnAgreementClick(): void {
    gui.openLayer('lyAgreement', EAgreementPage.Service);
  }

  private _onBtnAgeLimitClick(): void {
    gui.openLayer('lyAgeLimit');
  }

  private _onBtnICPClick(): void {
    const content = gutil_char<string[]>('PRODUCT_INFORMATION').join('\n');
    gui.alert({ content, enableClose: true, ok: { text: gutil_char('OK') } }, PRIORITY.ALERT, 'ICP');
  }

  private _onBtnRepairClick(): void {
    const repair = () => {
      gui.tidTip('SCUPDATE_24');
      sdk.cleanOldAssets();
    };
    gui.alert({
      content: gutil_char('SCUPDATE_26'),
      ok: { text: gutil_char('OK'), cb: repair },
      cancel: { text: gutil_char('CANCLE') },
    });
  }
}
