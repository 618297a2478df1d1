import { env } from '@/core/start/env';
import { loadScene, preloadScene } from '@/core/start/scenes';
import { viewsize } from '@/core/start/view';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { track } from '@/sdk/tracking/analytics';
import type { PfLoadingBar } from '../bars/pfLoadingBar';
import { game_start } from './gameStart';
import { offlineText, preparing } from './preparing';

/** The retry delays in seconds, for a failed load and for the next scene. */
const PAUSE = 1;
const SCENE_PAUSE = 0.1;
const DOTS_TIME = 0.5;
/** The share of the bar for the steps before the update scene. */
const SHARE = 0.4;
const SCENE_SHARE = 0.5;

const loading = { zh: '正在加载游戏', 'zh-tw': '正在載入遊戲', en: 'Loading' };

/** Base class of the first scene in third-party hosts. It runs the start-up steps in order and shows their progress. */
export abstract class HostBegin extends Component {
  loadingBar!: PfLoadingBar;
  bg: Node | null = null;

  protected _load_state = 0;
  private _scheduleCall: (() => void) | null = null;
  private _curIndex = 1;
  private hasTrouble = false;

  /** The number of the last step. */
  protected abstract readonly last: number;

  override start(): void {
    game_start();
    const { width, height } = viewsize();
    if (this.bg) this.bg.scale = Math.max(width / this.bg.width, height / this.bg.height);
    for (const event of ['ta_mp_launch', 'ta_mp_show', 'new_device']) track(event, {});
    track('open_app', { load_step: 1 });
    this.schedule(() => this.showDots(), DOTS_TIME);
    this.loadingBar.awake(0.1);
  }

  override update(dt: number): void {
    this.loadingBar.walk(dt);
  }

  private showDots(): void {
    const text = this.hasTrouble ? offlineText(env.gutil_code) : loading[env.gutil_code];
    this.loadingBar.string = `[ ${text} ${'.'.repeat(this._curIndex)} ]`;
    this._curIndex = (this._curIndex % 3) + 1;
  }

  protected enter(state: number): void {
    this._load_state = state;
    this.loadingBar.max((SHARE * state) / this.last);
    this.run(state);
  }

  protected abstract run(state: number): void;

  /** Advances to the next step, or retries this one after an error. */
  protected readonly next = (error: unknown): void => {
    if (!this.isValid) return;
    this.hasTrouble = !!error;
    if (error) this.reDoState(PAUSE);
    else this.enter(this._load_state + 1);
  };

  protected loadLanguage(): void {
    preparing.language(this.next);
  }

  protected loadCommonUI(): void {
    preparing.commonUI(this.next);
  }

  protected preloadUpdate(): void {
    preloadScene(
      'scupdate',
      (error) => {
        if (error && this.isValid) this.reDoState(SCENE_PAUSE);
        else this.next(null);
      },
      (done, total) => this.loadingBar.extra(done / total, SCENE_SHARE),
    );
  }

  protected openUpdate(): void {
    loadScene('scupdate', (error) => error && this.isValid && this.reDoState(PAUSE));
  }

  /** One retry at a time. */
  private reDoState(pause: number): void {
    if (this._scheduleCall) this.unschedule(this._scheduleCall);
    this._scheduleCall = () => this.enter(this._load_state);
    this.scheduleOnce(this._scheduleCall, pause);
  }
}
