import { EMgr, EStatusCode, gd, gmgr, gnet, gui, gutil_char, gxls, IManager, PRIORITY, type Reply } from '@/game';
import type { EGender } from '@/core/constants/gameCodes';
import { GDKeys, LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { StorageData } from '@/core/data/storageData';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { NetStateEvent } from '@/core/events/netStateEvent';
import { loginReceivers } from '@/core/events/serverData';
import { config } from '@/core/start/config';
import { sceneName } from '@/core/start/scenes';
import { languageCode } from '@/core/text/textTables';
import { rcTips } from '@/ui/frame/helpers/rcTips';
import { http } from '@/net/http';
import type { LoginData } from '@/net/loginData';
import { leaving, netAlert } from '@/net/netAlert';
import { type PlatformLogin, SdkEvent } from '@/sdk/messages/sdkEvent';
import { EWordType, type RoleReport, SdkMsg } from '@/sdk/messages/sdkMsg';
import { allowText, sdk } from '@/sdk/sdk';
import { KVTTrackEvent } from '@/sdk/tracking/events';
import { LoadState } from '@/sdk/tracking/loadState';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import { AccountEvent, AccountProto } from './accountEvents';
import type { AccountReply } from './accountReply';
import { ServerData } from './serverData';

declare module '@/core/registry' {
  interface Managers {
    account: AccountManager;
  }
}

const ADULT = 18;
const LEAST_AGE = 16;
const HTTP_TIME_OUT = 5000;
/** The loading mask's timeout in seconds. It outlasts all five attempts, so that no second login can start. */
const HTTP_PATIENCE = (5 * HTTP_TIME_OUT) / 1000 + 1;

/** Takes the player from the platform login into the game, and logs in again after a lost connection. */
export class AccountManager extends IManager {
  /** The last accepted answer of the account service. */
  private _data: AccountReply | undefined;
  private _servId = 101;
  /** The account whose player chose the server and has not entered it yet. */
  private _chooser: string | undefined;
  private readonly _serverData = new ServerData();
  /** Whether the managers have received login data since the connection was opened. */
  private _loaded = false;
  private _firstConnected = false;
  private _age = 0;
  private _waiting_age = false;
  /** The platform's login result, held until the player's age is known. */
  private _jsbLoginData: PlatformLogin | undefined;
  /** Resends the registration. It is kept until the reply arrives, in case the connection drops. */
  private _registration: (() => void) | undefined;

  constructor() {
    super(EMgr.ACCOUNT);
    this.onLoginData(() => this.setSdkUser());
    this.onproto(AccountProto.LOGIN, this.onLogin);
    this.onproto(AccountProto.REGISTER, this.onRegister);
    this.on(SdkEvent.LOGIN, this.onPlatformLogin);
    this.on(SdkEvent.AGE_INFO, this.onAge);
    this.on(SdkEvent.RE_LOGIN, this.onPlatformRelogin);
    this.on(NetStateEvent.READY, this.onConnected);
    this.on(NetStateEvent.CONNECT_FAILED, () => trackLoadStep(OstrelLoadStep.SOCKET_CONNECT_FAILED));
  }

  get token(): string | undefined {
    return this._data?.token;
  }
  get userId(): string | undefined {
    return this._data?.accountInfo?.userId;
  }
  get account(): string | undefined {
    return this._data?.accountInfo?.account;
  }
  get age(): number {
    return this._age;
  }
  /** The chosen game server. */
  get servId(): number {
    return this._servId;
  }
  set servId(sid: number) {
    this._servId = sid;
    this._chooser = this.account;
  }
  get logged(): boolean {
    return !!this._servId;
  }
  /** When the chosen server opened. */
  get openTs(): number {
    return this._serverData.get(this._servId)?.openTs ?? 0;
  }
  get servers(): ServerData {
    return this._serverData;
  }

  // --- From the platform to the account

  private onPlatformLogin(login: PlatformLogin): void {
    if (login.isError) {
      gui.tidTip('LOGIN_SDK_FAILED');
      this.emit(AccountEvent.HTTP_LOGIN, true);
      return;
    }
    this._jsbLoginData = login;
    this._waiting_age = true;
    trackLoadStep(OstrelLoadStep.HTTP_LOGIN);
    sdk.onMsg(SdkMsg.AGE_INFO);
  }

  private onAge({ age }: { age: number }): void {
    if (!this._waiting_age) return;
    this._waiting_age = false;
    this._age = age > 0 ? age : ADULT;
    const login = this._jsbLoginData;
    if (login && age >= LEAST_AGE) {
      this._jsbLoginData = undefined;
      this.askAccount(login, (reply) => this.onAccount(reply));
      return;
    }
    netAlert(gutil_char('SCUPDATE_28'), undefined, { tag: 'AGE' });
  }

  /** Sends the account login. `done` receives null if there was no response. */
  private askAccount(login: PlatformLogin, done: (reply: AccountReply | null) => void): void {
    const request = {
      loginType: sdk.loginType,
      token: login.token,
      taDistinctId: login.taDistinctId,
      taDeviceId: login.taDeviceId,
      channelId: sdk.sdkType,
      version: config.VERSION,
      platform: sdk.platForm,
      deviceId: sdk.device,
      age: this._age,
      uid: login.uid,
      appId: sdk.appId,
      deviceInfo: login.deviceInfo,
      loginTime: login.loginTime || Date.now(),
      ...sdk.loginExtra,
    };
    gui.loading({ ts: HTTP_PATIENCE, delay: 1 }, PRIORITY.NET);
    http.lzsend<AccountReply | null>(
      config.loginUrl || `${config.HOST}/api/user/login`,
      request,
      { timeOutTs: HTTP_TIME_OUT },
      (error: string, reply: AccountReply | null) => {
        gui.loading(false, PRIORITY.NET);
        done(error || !reply ? null : reply);
      },
    );
  }

  private onAccount(reply: AccountReply | null): void {
    if (!reply || reply.code) {
      if (!reply) gui.tidTip('NET_UNSTABLE');
      else if (reply.desc)
        gui.alert({ content: reply.desc, enableClose: true, ok: { text: gutil_char('OK') } }, PRIORITY.ALERT, 'RCTIP');
      else rcTips(reply.code!, EStatusCode.SERVER_ERROR);
      trackLoadStep(OstrelLoadStep.HTTP_LOGIN_FAILED);
      this.emit(AccountEvent.HTTP_LOGIN, true);
      return;
    }
    trackLoadStep(OstrelLoadStep.HTTP_LOGIN_SUCCESS);
    this.remember(reply);
    const { account = '' } = reply.accountInfo ?? {};
    const known = gd.local.get<string[]>('ACCOUNT_HISTORY', []);
    if (!known.includes(account)) gd.local.set('ACCOUNT_HISTORY', [...known, account]);
    this.setInfo(reply);
    this.emit(AccountEvent.HTTP_LOGIN, false);
  }

  private remember({ token = '', accountInfo }: AccountReply): void {
    gd.local.set('ACCOUNT', accountInfo?.account ?? '');
    gd.statics(GDKeys.GAME_TOKEN, token);
  }

  /** Stores the account and its servers, and selects the player's choice, last server or a recommended one. */
  setInfo(reply: AccountReply | undefined): void {
    this.takeInfo(reply);
    const isChosen = this._chooser && this._chooser === this.account && this._serverData.get(this._servId);
    if (reply && !isChosen) this._servId = (this._serverData.history[0] ?? this._serverData.suggestion)?.sid ?? 0;
  }

  private takeInfo(reply: AccountReply | undefined): void {
    this._data = reply;
    if (!reply) return;
    this._serverData.recommond = reply.recommended;
    this._serverData.setInfo(reply.groupServers, reply.users);
  }

  // --- From the account into the game

  connect(): void {
    if (!this._data) {
      gui.tidTip('SCUPDATE_3');
      return;
    }
    trackLoadStep(OstrelLoadStep.SOCKET_CONNECTING);
    this._loaded = false;
    this._registration = undefined;
    const { host = '', port } = this._data.serverInfo ?? {};
    // The local server spells its stand-ins' names in this language, and says when it has other tables than this page.
    // Other servers ignore the parameters.
    const query = { language: languageCode(), tables: gxls.digest };
    const options = { transports: ['websocket', 'polling'], query, ...this._data.serverInfo };
    gnet.connect(port ? `${host}:${port}` : host, false, options);
  }

  private onConnected(isReconnect: boolean): void {
    if (!this._firstConnected) sdk.onMsg(SdkMsg.LOAD_STATE, LoadState.CONNECT_SOCKET);
    this._firstConnected = true;
    trackLoadStep(OstrelLoadStep.SOCKET_CONNECT_SUCCESS);
    this.login(isReconnect);
  }

  private get identity() {
    return {
      token: this.token,
      sid: this._servId,
      channelId: sdk.sdkType,
      deviceId: sdk.device,
      age: this._age,
      version: config.VERSION,
    };
  }

  login(isReconnect: boolean): void {
    if (this._data) gnet.send(AccountProto.LOGIN, { ...this.identity, isReconnect }, true);
  }

  /** Creates a character on the chosen server. `idxArr` holds the starting picks; see `BORNIDX`. */
  register(name: string, gender: EGender, idxArr: number[]): void {
    gui.loading({ ts: 5, delay: 2 });
    const ask = () => gnet.send(AccountProto.REGISTER, { ...this.identity, name, gender, idxArr }, true);
    allowText(EWordType.ROLE, name, () => {
      this._registration = ask;
      ask();
    });
  }

  private onLogin({ rc, data, body }: Reply<typeof AccountProto.LOGIN>): void {
    if (rc === EStatusCode.USER_NOT_EXIST && this._loaded) {
      // The server's data was deleted or replaced while the player was in the game.
      this.giveUp();
    } else if (rc === EStatusCode.USER_NOT_EXIST) {
      this.emit(AccountEvent.CREATEUSER_BORN, true);
      this._registration?.();
    } else if (rc) {
      gnet.close();
      if (body?.isReconnect) this.askRelogin();
      else this.emit(AccountEvent.HTTP_LOGIN, true);
    } else {
      this._servId = body?.sid ?? this._servId;
      this.enter(data as unknown as LoginData, !this._loaded, 'enterServer');
    }
  }

  private onRegister({ rc, data }: Reply<typeof AccountProto.REGISTER>): void {
    this._registration = undefined;
    if (rc === EStatusCode.USER_EXIST) {
      this.login(false);
    } else if (rc) {
      this.emit(AccountEvent.REGISTER_ERR);
      gui.loading(false);
      // Another name would not help: the player has to choose another server.
      if (rc === EStatusCode.ZONE_IS_FULL) {
        gui.alert(
          {
            content: gutil_char('REGISTRABLE'),
            enableClose: false,
            ok: { text: gutil_char('OK'), cb: () => leaving.backToLogin() },
          },
          PRIORITY.ALERT,
          'RCTIP',
        );
      }
    } else {
      // After a server's data was deleted, it gives the same ids again, and this device still has the old player's marks.
      new StorageData((data as LoginData).userInfo.uid).clear();
      this.enter(data as LoginData, true, 'createRole');
      gui.loading(false);
    }
  }

  private enter(data: LoginData, isNew: boolean, report: RoleReport): void {
    this._chooser = undefined;
    gnet.ready(true, false);
    this.dataset(data, isNew);
    if (!this._loaded) {
      this._loaded = true;
      sdk.onMsg(SdkMsg.SUBMIT_ROLE_INFO, report);
      if (report === 'createRole')
        sdk.onMsg(SdkMsg.TRACK_KVT_EVENT, { type: KVTTrackEvent.ENTER_SERVER, data: { isNew: 1 } });
      sdk.onMsg(SdkMsg.TRACK_KVT_EVENT, { type: KVTTrackEvent.ENTER_SERVER, data: { isNew: 0 } });
    }
    this.emit(AccountEvent.LOGIN);
    // Last of all, so that late replies find the state for which the managers have just asked.
    gnet.resend();
  }

  /** Gives every manager its part of a login. */
  dataset(data: LoginData, isNew: boolean): void {
    const { userInfo } = data;
    userInfo.loginTs ||= data.ts;
    if (isNew) gd.reset();
    gd.user.host = userInfo.uid ?? '';
    // Another copy of the game at this address gives the same ids to other characters, whose marks mean nothing here.
    const { createTs = 0 } = userInfo;
    if (gd.user.get(LOCALSTORAGE_KEYS.CREATE_TS, createTs) !== createTs) gd.user.clear();
    gd.user.set(LOCALSTORAGE_KEYS.CREATE_TS, createTs);
    const handOut = () => loginReceivers.deliver('login data', isNew, data);
    if (isNew) handOut();
    // After a reconnection, screens are open that read the state of several managers.
    else eventDispatcher.changeAtOnce(handOut);
  }

  /** Reports the player's identity to the platform. */
  setSdkUser(): void {
    const { uid = '', name = '' } = gmgr.get(EMgr.USER) ?? {};
    sdk.onMsg(SdkMsg.SENTRY_USER, { uid, name });
    sdk.onMsg(SdkMsg.LIVE_ACTIVITY);
  }

  // --- Back after a lost connection

  /** The game server has rejected the session, so the account must log in again. */
  private askRelogin(): void {
    gui.alert(
      {
        content: gutil_char('NET_RECONNECT_FAILED'),
        enableClose: false,
        ok: { text: gutil_char('OK'), cb: () => sdk.login('', 'relogin') },
        cancel: { text: gutil_char('CANCLE'), cb: () => this.giveUp() },
      },
      PRIORITY.NET,
      'NET',
    );
  }

  private giveUp(): void {
    gnet.close();
    if (sceneName() !== 'scupdate') {
      leaving.backToLogin();
      return;
    }
    this.emit(AccountEvent.HTTP_LOGIN, false);
    gui.closeLayer('all');
  }

  private onPlatformRelogin(login: PlatformLogin): void {
    if (login.isError) {
      this.askRelogin();
      return;
    }
    this.askAccount(login, (reply) => {
      if (!reply || reply.code) {
        if (reply) rcTips(reply.code!, EStatusCode.SERVER_ERROR);
        this.askRelogin();
        return;
      }
      this.remember(reply);
      // Another player starts anew, or he would inherit the open screens and the requests that are still to be sent.
      if (reply.accountInfo?.userId !== this.userId) {
        this.setInfo(reply);
        this.giveUp();
        return;
      }
      // Keep the selected server.
      this.takeInfo(reply);
      gnet.reconnect();
    });
  }
}

export const accountMgr = new AccountManager();
