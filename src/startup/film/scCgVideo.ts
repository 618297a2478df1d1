import { EAudio, gaudio, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { instantiate, type Node, UIBase } from '@/ui';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { env } from '@/core/start/env';
import { loadScene, preloadScene } from '@/core/start/scenes';
import { input } from '@/engine/input/input';
import type { PrefabElement } from '@/engine/prefab/element';
import { VideoPlayer } from '@/engine/video/videoPlayer';
import { netAlert } from '@/net/netAlert';
import { EAccountPlatform } from '@/sdk/messages/channels';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import { AccountEvent } from '../account/accountEvents';
import type { PfLoadingBar } from '../bars/pfLoadingBar';
import { StallWatch } from '../bars/stallWatch';
import { packageMgr } from '../packages/packageMgr';
import { PackageType } from '../packages/packageTypes';

declare module '@/config/tables' {
  interface GlobalParams {
    /** Seconds after which the opening film can be skipped. */
    createRoleFristTime: number;
  }
}

const MUSIC = 0;
const DEFAULT_SKIP_TIME = 30;
/** The number of quick taps that skip the film, and their time limit in seconds. */
const SKIP_TAPS = 6;
const TAP_TIME = 0.3;
/** The controls sit this much lower on iOS. */
const IOS_LOWER = 25;
const SCENE_SHARE = 0.85;

/** A new player's first scene: the opening film, then character creation, then loading the game. */
export class ScCgVideo extends UIBase {
  loadingBar!: PfLoadingBar;
  btnEnd!: Node;
  uiroot!: Node;
  lyCreateUserForVideo!: PrefabElement;
  cg!: PrefabElement;

  /** The current stage: 1 is the film, 2 is character creation. */
  private scecenIdx = 1;
  private canSkipTime = DEFAULT_SKIP_TIME;
  private curSecond = 0;
  private _videoReady = false;
  private video: VideoPlayer | null = null;
  private creatUser: Node | null = null;
  private clickNum = 0;
  private _scene_loading = false;
  private _scene_loaded = false;
  private stallWatch!: StallWatch;

  override start(): void {
    trackLoadStep(OstrelLoadStep.ENTER_CG_SCENE);
    this.loadingBar.node.active = false;
    this.stallWatch = new StallWatch(this.loadingBar);
    this.canSkipTime = Number(gxls.getter.getGlobalParamById('createRoleFristTime') ?? DEFAULT_SKIP_TIME);
    this.on(AccountEvent.LOGIN, this.starLoading);
    this.on(AccountEvent.SKIP_VIDEO, () => {
      this.endCG();
      sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.JU_QING);
    });
    gui.onclick(this.btnEnd, () => this.endCG(), true);
    input.on('key-down', this.onKey, this);
    this.scheduleOnce(() => this.playCG(), 1);
    // Until the player has chosen a name, the connection is idle.
    if (!env.LIMIT_NET_MODE)
      void import('./prefetchStory').then(({ prefetchStory }) => prefetchStory()).catch(() => {});
  }

  override onRemove(): void {
    input.off('key-down', this.onKey, this);
  }

  private onKey({ code }: { code: string }): void {
    if (code === 'KeyQ') this.endCG();
  }

  private playCG(): void {
    // The player may have skipped it before it began.
    if (this.scecenIdx !== 1) return;
    this.btnEnd.active = false;
    this.video ??= this.openVideo();
    this.video.play();
    gaudio.pauseMusic(MUSIC);
  }

  private openVideo(): VideoPlayer {
    const node = instantiate(this.cg);
    this.node.addChild(node, this.btnEnd.siblingIndex);
    const video = node.getComponentInChildren(VideoPlayer)!;
    // On iOS, the film can't be skipped until its length is known.
    this._videoReady = sdk.platForm !== EAccountPlatform.IOS || video.state !== 'loading';
    video.onState = (state) => {
      if (state === 'loaded' || state === 'playing') this._videoReady = true;
      if (state === 'completed') this.endCG();
    };
    video.node.on('touch-end', () => this.videoClick());
    return video;
  }

  private videoClick(): void {
    this.unschedule(this.forgetTaps);
    this.scheduleOnce(this.forgetTaps, TAP_TIME);
    if (++this.clickNum >= SKIP_TAPS) this.endCG();
  }
  private readonly forgetTaps = () => void (this.clickNum = 0);

  /** Moves on to character creation, however the film ended. */
  private endCG(): void {
    sdk.onMsg(SdkMsg.VIDEO, false);
    const { video } = this;
    this.video = null;
    if (video) {
      video.onState = null;
      video.stop();
      this.scheduleOnce(() => video.node.destroy(), 1);
    }
    if (!this.creatUser) {
      this.creatUser = instantiate(this.lyCreateUserForVideo);
      this.uiroot.addChild(this.creatUser);
      if (sdk.platForm === EAccountPlatform.IOS) this.creatUser.y -= IOS_LOWER;
    }
    this.btnEnd.active = false;
    this.scecenIdx = 2;
    gaudio.music(MUSIC, EAudio.MAIN, true);
  }

  override update(dt: number): void {
    if (this.curSecond < this.canSkipTime) this.curSecond += dt;
    else if (this.scecenIdx === 1 && this._videoReady && !this.btnEnd.active) {
      this.btnEnd.active = true;
      sdk.onMsg(SdkMsg.VIDEO, true);
    }
    this.stallWatch.check(this._scene_loading && !this._scene_loaded);
    if (this._scene_loaded || !this.loadingBar.walk(dt)) return;
    this._scene_loaded = true;
    packageMgr.validPackage(PackageType.SUB, () => this.enterMain());
  }

  /** Loads the main scene, once, after the character has logged in. */
  private starLoading(): void {
    if (this._scene_loading) return;
    this._scene_loading = true;
    trackLoadStep(OstrelLoadStep.LOAD_GAME_SCENE);
    const bar = this.loadingBar;
    bar.string = '';
    bar.awake(0.1);
    bar.node.siblingIndex = Infinity;
    this._scene_loaded = false;
    preloadScene(
      'scmain',
      (error) => {
        if (!this.isValid) return;
        if (error) this.askAgain(() => this.starLoading());
        else bar.free();
      },
      (done, total) => {
        if (!this.isValid) return;
        const { cur, max } = commonAssetLoader.progress;
        bar.extra((done + cur) / (total + max), SCENE_SHARE);
        bar.string = sprintf_g('SCUPDATE_11', done + cur, total + max);
      },
    );
  }

  private enterMain(): void {
    this.loadingBar.string = '';
    gui.closeLayer('all');
    loadScene('scmain', (error) => {
      if (error && this.isValid) this.askAgain(() => this.enterMain());
    });
  }

  private askAgain(again: () => void): void {
    this._scene_loading = false;
    netAlert(gutil_char('NET_UNSTABLE'), again, { tag: 'UPDATE', tid: 'RETRY' });
  }
}
