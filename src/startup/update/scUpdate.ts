import { EAudio, EStatusCode, gaudio, gd, gnet, gui, gutil_char, gxls, isShowActiv, PRIORITY, sprintf_g } from '@/game';
import { type Node, type Skeleton, UIBase } from '@/ui';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { GDKeys } from '@/core/constants/storageKeys';
import { isStorageRefused } from '@/core/data/deviceStorage';
import { NetStateEvent } from '@/core/events/netStateEvent';
import { InputHandler, InputLevel } from '@/ui/frame/input/inputHandler';
import { env } from '@/core/start/env';
import { loadScene, preloadScene, type SceneName } from '@/core/start/scenes';
import { netAlert } from '@/net/netAlert';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { OstrelTrackEvent } from '@/sdk/tracking/events';
import { LoadState } from '@/sdk/tracking/loadState';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import { AccountEvent } from '../account/accountEvents';
import { accountMgr } from '../account/accountMgr';
import type { PfLoadingBar } from '../bars/pfLoadingBar';
import { StallWatch } from '../bars/stallWatch';
import { HotUpdateRun } from '../hotUpdate/hotUpdate';
import { CommonEvent } from '../notices/lyAgreement';
import { appDownloader } from '../packages/appDownloader';
import { showFirstPackage } from '../packages/firstPackageProgress';
import { packageMgr } from '../packages/packageMgr';
import { FirstPackageEvent, PackageEvent, PackageType } from '../packages/packageTypes';
import { offerUpdate, restartOffer } from '../restartGame';
import { ConfigArchive } from './configArchive';
import { prefetchVersion, takeVersion } from './earlyVersion';
import type { LoginPanel } from './loginPanel';
import { prefetchAllFonts } from './prefetch';
import { EUpdateLoadState as State } from './updateStates';
import { _httpUpdate, type Version } from './versionCheck';

/** The length of the scene's entrance in seconds. Its end starts the version check. */
const ENTRANCE = 2;
/** The timeout in seconds for entering the game. */
const ENTER_PATIENCE = 20;
/** The share of the bar for loading a scene. */
const SCENE_SHARE = 0.85;
/** Seconds by which hosts with limited networking delay loading the main scene. */
const LIMIT_DELAY = 5;
/** Channels that show their own logo instead of the title. */
const OWN_LOGO: readonly string[] = ['KAPAI', 'XIUXIAN'];

/** The states that wait for files. Scripts among these have no timeout of their own. */
const PATIENT_STATES: readonly State[] = [State.LOAD_CONF, State.LOAD_MAIN_SCENE, State.LOAD_SCCG_SCENE];

const MUSIC = 0;

/**
 * The scene for version check, updates, tables and login. Every start passes through it, and logging out returns to it.
 * One loading bar covers all steps: work raises its cap, and when it is full `stateComplete` moves to the next state.
 */
export class ScUpdate extends UIBase {
  /** Background and title. */
  skt!: Skeleton;
  logoskt!: Skeleton;
  logo!: Node;
  panelLoad!: Node;
  loadingBar!: PfLoadingBar;
  /** The login screen. */
  uiroot!: Node;
  panel!: LoginPanel;

  private _load_state = State.NONE;
  private _scene_loaded = false;
  private _scene_load_status: { cur: number; total: number } | null = null;
  private version: Version | null = null;
  private archive!: ConfigArchive;
  private hotUpdate!: HotUpdateRun;
  private stallWatch!: StallWatch;
  /** Measured in real time, because game time falls behind while the first frames upload their textures. */
  private entranceEnd = Infinity;
  private readonly preloadMain = () => this._preloadScene('scmain');

  override start(): void {
    this.entranceEnd = performance.now() + ENTRANCE * 1000;
    const { panel, skt, logoskt } = this;
    this.archive = new ConfigArchive(this.loadingBar);
    // The tables may have been replaced since the version check, so the player's retry begins with it.
    this.archive.failed = () => this.askAgain(gutil_char('SCUPDATE_42'), State.CHECK_UPDATE);
    this.stallWatch = new StallWatch(this.loadingBar);
    this.hotUpdate = new HotUpdateRun(this.loadingBar, () => this.isValid);
    packageMgr.onTrouble = () => gui.tidTip('NET_UNSTABLE_TO_CHECK');
    this.logo.active = !OWN_LOGO.includes(sdk.sdkType);
    panel.enter = () => this.activeState(State.CONNECT_SERV);
    this.subscribe();
    this.loadingBar.awake(0.05);
    this.loadingBar.string = gutil_char('SCUPDATE_0');
    gxls.reset();
    gaudio.music(MUSIC, EAudio.BEGIN, true);
    for (const skeleton of [skt, logoskt]) skeleton?.play('chuxian|xunhuan');
    this.scheduleOnce(this.endEntrance, ENTRANCE);
    InputHandler.instance.init();
    sdk.init();
    prefetchVersion();
  }

  override onRemove(): void {
    this.archive.stop();
    prefetchAllFonts();
  }

  override update(dt: number): void {
    if (performance.now() >= this.entranceEnd) this.endEntrance();
    this.archive.step();
    this.stateUpdate();
    if (this.loadingBar.walk(dt)) this.stateComplete();
    this.stallWatch.check(this.panelLoad.active && PATIENT_STATES.includes(this._load_state));
  }

  private endEntrance(): void {
    this.entranceEnd = Infinity;
    this.unschedule(this.endEntrance);
    this.activeState(State.CHECK_UPDATE);
  }

  // --- States

  activeState(state: State): void {
    const bar = this.loadingBar;
    this._load_state = state;
    switch (state) {
      case State.CHECK_UPDATE:
        bar.string = gutil_char('SCUPDATE_9');
        this.checkVersion();
        break;
      case State.START_FIRST_PACKAGE:
        packageMgr.Start(PackageType.FIRST);
        break;
      case State.MANIFEST_UPDATE:
        bar.awake(0.05);
        this.hotUpdate.assetsUpdate(this.version!.hotUpdate!);
        break;
      case State.LOAD_CONF:
        bar.string = gutil_char('SCUPDATE_36');
        bar.awake(0.1);
        this.archive.start(this.version!.archiveUrl);
        break;
      case State.CONNECT_SERV:
        gui.loading({ ts: ENTER_PATIENCE, delay: 0.5 }, PRIORITY.NET);
        this.unschedule(this.giveUpEntering);
        this.scheduleOnce(this.giveUpEntering, ENTER_PATIENCE);
        accountMgr.connect();
        break;
      case State.LOAD_MAIN_SCENE:
        trackLoadStep(OstrelLoadStep.LOAD_GAME_SCENE);
        gui.closeLayer('lyCreateUserForVideo');
        gui.closeLayer('lySelectServer');
        this.showLoading();
        this.unschedule(this.preloadMain);
        if (env.LIMIT_NET_MODE) this.scheduleOnce(this.preloadMain, LIMIT_DELAY);
        else this.preloadMain();
        break;
      case State.LOAD_SCCG_SCENE:
        this.showLoading();
        trackLoadStep(OstrelLoadStep.LOAD_CG_SCENE);
        this._preloadScene('sccgvideo');
        break;
      case State.START_SCCG_SCENE:
        sdk.onMsg(SdkMsg.LOAD_STATE, LoadState.LOAD_CG_SCENE);
        this.startScene('sccgvideo');
        break;
      case State.LOAD_SUB_PACKAGE:
        packageMgr.validPackage(PackageType.SUB, () => this.activeState(State.START_MAIN_SCENE));
        break;
      case State.START_MAIN_SCENE:
        this.startScene('scmain');
        break;
    }
  }

  /** The loading bar has filled. */
  private stateComplete(): void {
    const next: Partial<Record<State, State>> = {
      [State.CHECK_UPDATE]: State.LOAD_CONF,
      [State.LOAD_MAIN_SCENE]: State.LOAD_SUB_PACKAGE,
      [State.LOAD_SCCG_SCENE]: State.START_SCCG_SCENE,
    };
    const state = next[this._load_state];
    if (state !== undefined) this.activeState(state);
    else if (this._load_state === State.LOAD_CONF) this.onTables();
  }

  private stateUpdate(): void {
    if (this._load_state !== State.LOAD_MAIN_SCENE && this._load_state !== State.LOAD_SCCG_SCENE) return;
    // The common assets load in sequence; checking here starts the next one without delay.
    commonAssetLoader.check();
    const bar = this.loadingBar;
    // The scene's own files may come last, and are only counted then.
    const scene = this._scene_load_status ?? { cur: 0, total: 0 };
    const { cur, max } = commonAssetLoader.progress;
    const [done, total] = [scene.cur + cur, scene.total + max];
    bar.extra(done / total, SCENE_SHARE);
    bar.string = sprintf_g('SCUPDATE_11', done, total);
    if (commonAssetLoader.finished && this._scene_loaded) bar.free();
  }

  private showLoading(): void {
    const bar = this.loadingBar;
    bar.string = '';
    bar.awake(0.1);
    this.panelLoad.active = true;
    this.uiroot.active = false;
    this._scene_loaded = false;
    // If the connection broke while they were fetched ahead, one after the other would take several times as long.
    if (!env.LIMIT_NET_MODE) void commonAssetLoader.prefetch();
  }

  /** A load that began ahead, while the connection was lost, may end only now. So the player is asked after a second one. */
  private _preloadScene(name: SceneName, isSecond = false): void {
    preloadScene(
      name,
      (error) => {
        if (!this.isValid) return;
        if (!error) this._scene_loaded = true;
        else if (isSecond) this.askAgain(gutil_char('NET_UNSTABLE'), this._load_state);
        else this._preloadScene(name, true);
      },
      (cur, total) => {
        if (this.isValid) this._scene_load_status = { cur, total };
      },
    );
  }

  private startScene(name: SceneName): void {
    this.loadingBar.string = '';
    gui.closeLayer('all');
    loadScene(name, (error) => {
      if (error && this.isValid) this.askAgain(gutil_char('NET_UNSTABLE'), this._load_state);
    });
  }

  /** Reports a failed step in an alert whose button retries it. */
  private askAgain(content: string, state: State): void {
    netAlert(content, () => this.activeState(state), { tag: 'UPDATE', tid: 'RETRY' });
  }

  // --- Version, updates, tables

  private checkVersion(): void {
    this.loadingBar.awake(0.1);
    void _httpUpdate(
      takeVersion(),
      (version) => {
        if (!this.isValid) return;
        this.version = version;
        this.panel.announcements = version.announcements;
        if (!packageMgr.check(version.packageUrl)) this._continueUpdate();
      },
      (tid, code) => {
        if (this.isValid) this.scheduleOnce(() => this._alertUpdate(tid, code), 0.5);
      },
    );
  }

  private _alertUpdate(tid = 'NET_UNSTABLE', code?: number): void {
    if (code === EStatusCode.VERSION_UPDATE) offerUpdate();
    else this.askAgain(gutil_char(tid), State.CHECK_UPDATE);
  }

  /** Returns true if a package required for starting the game is still missing. */
  private _checkFirstPackage(): boolean {
    return packageMgr.validPackage(PackageType.FIRST, () => this.activeState(State.START_FIRST_PACKAGE), true);
  }

  private _continueUpdate(): void {
    // A web page is always up to date, so only apps need a hot update.
    if (this.version?.hotUpdate && appDownloader()) {
      this.activeState(State.MANIFEST_UPDATE);
      return;
    }
    this._load_state = State.CHECK_UPDATE;
    this.loadingBar.free();
  }

  private onTables(): void {
    trackLoadStep(OstrelLoadStep.XLS_LOAD_SUCCESS);
    sdk.onMsg(SdkMsg.TRACK_OSTREL_EVENT, {
      event: OstrelTrackEvent.VERSION_CHECKING,
      IN_GAME: false,
      COMMON: false,
      data: {},
    });
    InputHandler.instance.inputLevel = InputLevel.SCUPDATE;
    // Any earlier, the shared assets would hold up the tables on a slow line.
    commonAssetLoader.start();
    // Create all managers before the login.
    import('@/managers').then(
      () => {
        if (this.isValid) this._showLogin();
      },
      () => this.isValid && restartOffer.open(),
    );
  }

  // --- Login

  private _showLogin(): void {
    const panel = this.panel;
    this.showPanel();
    panel.xieYi();
    gd.statics(GDKeys.GAME_TOKEN, '');
    if (isStorageRefused()) gui.tidTip('SCUPDATE_44');
    panel._checkBtnShow();
    trackLoadStep(OstrelLoadStep.SDK_LOGIN);
    if (!panel._isAggree()) {
      gui.openLayer('lyAgreement');
      return;
    }
    sdk.login('', 'login');
    if (!env.LIMIT_NET_MODE) preloadScene('scmain');
    // Don't open the announcements on a player's first visit.
    if (!gd.user.get('firstAnnouncement', false)) gd.user.set('firstAnnouncement', true);
    else if (panel.announcements.length) panel._onBtnAnouncmentClick();
  }

  private showPanel(): void {
    this.panelLoad.active = false;
    this.uiroot.active = true;
  }

  /** Returns to the login screen and shows the appropriate button. */
  private park(): void {
    this._load_state = State.NONE;
    this.endEntering();
    this.showPanel();
    this.panel.showButtons(accountMgr.token ? 'start' : 'login');
    this.panel._setServerInfo();
  }

  /** A second tap on the button shows the spinner anew although the connection stands, so nothing else would end it. */
  private endEntering(): void {
    this.unschedule(this.giveUpEntering);
    gui.loading(false, PRIORITY.NET);
  }

  private readonly giveUpEntering = () => {
    gnet.close();
    gui.tidTip('NET_UNSTABLE');
    this.park();
  };

  private subscribe(): void {
    this.on(NetStateEvent.CONNECT_FAILED, this.park);
    this.on(AccountEvent.LOGIN, () => {
      this.endEntering();
      if (this._load_state !== State.LOAD_MAIN_SCENE && this._load_state !== State.START_MAIN_SCENE)
        this.activeState(State.LOAD_MAIN_SCENE);
    });
    this.on(AccountEvent.SELECT_SERVER, (sid) => {
      if (this.uiroot.active) accountMgr.servId = sid;
      this.panel._setServerInfo();
    });
    this.on(AccountEvent.HTTP_LOGIN, this.onAccount);
    this.on(AccountEvent.CREATEUSER_BORN, () => {
      this.endEntering();
      this.onNoCharacter();
    });
    this.on(FirstPackageEvent.REFRESH, ({ isChange }) => {
      if (this._load_state === State.START_FIRST_PACKAGE) showFirstPackage(this.loadingBar, isChange);
    });
    this.on(FirstPackageEvent.FINISH, this._continueUpdate);
    this.on(PackageEvent.CHECK_FINISH, () => {
      if (!this._checkFirstPackage()) this._continueUpdate();
    });
    this.on(CommonEvent.GAMEXIEYI, ({ is }) => this.panel.accept(is));
  }

  private onAccount(hasFailed: boolean): void {
    this.endEntering();
    this._load_state = State.NONE;
    this.showPanel();
    if (hasFailed) {
      this.panel.showButtons('login');
    } else if (accountMgr.servers.history.length) {
      this.panel._setServerInfo();
      this.panel.showButtons('start');
      this.panel.checkAutoEnter();
    } else {
      this.panel.showButtons('none');
      this.activeState(State.CONNECT_SERV);
    }
  }

  private onNoCharacter(): void {
    // The event is raised again after a reconnection.
    if (this._load_state === State.LOAD_SCCG_SCENE || this._load_state === State.START_SCCG_SCENE) return;
    if (isShowActiv('skipCg')) {
      this.activeState(State.LOAD_SCCG_SCENE);
      return;
    }
    this._load_state = State.NONE;
    this.uiroot.active = false;
    gui.closeLayer('lyAnnouncement');
    gui.openLayer('lyCreateUserForVideo');
  }
}
