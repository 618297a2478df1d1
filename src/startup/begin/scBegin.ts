import { env } from '@/core/start/env';
import { loadScene, preloadScene } from '@/core/start/scenes';
import { UIBase } from '@/ui/frame/base/uiBase';
import { assets } from '@/engine/assets/assets';
import { firstDownloads } from '@/engine/assets/files';
import type { Label } from '@/engine/text/label';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { SdkEvent } from '@/sdk/messages/sdkEvent';
import { sdk } from '@/sdk/sdk';
import { prefetchVersion } from '../update/earlyVersion';
import { game_start } from './gameStart';
import { postStart } from './postStart';
import { COMMON_UI, offlineText, preparing } from './preparing';

declare module '@/engine/node' {
  interface NodeEvents {
    'load-language-bundle': [];
    'load-commonui': [];
  }
}

/** The retry delay in seconds for a failed load. */
const PAUSE = 1;
/** The minimum time in seconds that a scene with a splash image is shown. */
const LEAST_TIME = 2;

/** The first scene: loads language and interface while the platform starts, then goes on to the update scene. */
export class ScBegin extends UIBase {
  /** Shows a message when the network fails. */
  note!: Label;

  private sdkStart = false;
  private loadingFinish = false;
  private keepFinish = false;

  override start(): void {
    game_start();
    this.node.on('load-language-bundle', this.loadLanguage, this);
    this.node.on('load-commonui', this.loadCommonUI, this);
    this.loadLanguage();
    // Prefetch the next steps' assets in the meantime.
    assets.load(COMMON_UI, 'prefab');
    preloadScene('scupdate');
    this.on(SdkEvent.START, this.onSdkStart);
    sdk.onMsg(SdkMsg.GAME_READY);
    this.sdkStart = sdk.isStart();
    if (this.sdkStart) this.afterSdkStart();
    if (this.node.childByName('bg')) this.scheduleOnce(() => this.keep(), LEAST_TIME);
    else this.keep();
  }

  private onSdkStart(): void {
    this.sdkStart = true;
    this.afterSdkStart();
    this.check();
  }

  private afterSdkStart(): void {
    postStart();
    // The next scene would ask only after its first frame, which takes some time to draw.
    void firstDownloads.then(prefetchVersion);
  }

  private keep(): void {
    this.keepFinish = true;
    this.check();
  }

  private loadLanguage(): void {
    preparing.language((error) => {
      if (error) this.retry('load-language-bundle');
      else this.node.emit('load-commonui');
    });
  }

  private loadCommonUI(): void {
    preparing.commonUI((error) => {
      if (error) {
        this.retry('load-commonui');
        return;
      }
      this.loadingFinish = true;
      this.check();
    });
  }

  private retry(signal: 'load-language-bundle' | 'load-commonui'): void {
    if (this.note) this.note.text = offlineText(env.gutil_code);
    this.scheduleOnce(() => this.node.emit(signal), PAUSE);
  }

  private check(): void {
    if (!this.sdkStart || !this.loadingFinish || !this.keepFinish) return;
    loadScene('scupdate', (error) => {
      if (!error) return;
      if (this.note) this.note.text = offlineText(env.gutil_code);
      this.scheduleOnce(() => this.check(), PAUSE);
    });
  }
}
