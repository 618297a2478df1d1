import { gui } from '@/ui/frame/gui';
import type { Node } from '@/engine/node';
import { track } from '@/sdk/tracking/analytics';
import { settings } from '@/sdk/settings';
import type { QuickGameHost } from '@/sdk/miniGame/quickGame';
import { HostBegin } from './hostBegin';

declare module '@/sdk/miniGame/quickGame' {
  interface QuickGameHost {
    /** The host's own login, with the player's confirmed identity. */
    gameLoginWithReal(options: {
      forceLogin: 1;
      appid: string;
      success(): void;
      /** Codes 7004 and 2012 mean that the player cancelled the login; 7021, the identity check. */
      fail(message: string, code: number): void;
    }): void;
  }
}

enum EHuaWeiBeginState {
  NONE,
  LOAD_JSON_CACHE,
  LOAD_LAN,
  LOAD_COMMON,
  LOAD_BEGIN,
  START_BEGIN,
}

/** The first scene in quick-game hosts, where the player logs in with the host before anything else. */
export class ScHuawei extends HostBegin {
  btnGo!: Node;
  protected readonly last = EHuaWeiBeginState.START_BEGIN;

  override start(): void {
    super.start();
    gui.onclick0(this.btnGo, () => this.onClickStart());
  }

  private onClickStart(): void {
    this.login();
  }

  private login(): void {
    const { quickGameHost: host } = globalThis as unknown as { quickGameHost: QuickGameHost };
    host.gameLoginWithReal({
      forceLogin: 1,
      appid: settings.huaweiAppId,
      success: () => {
        this.btnGo.active = false;
        this.enter(EHuaWeiBeginState.LOAD_JSON_CACHE);
      },
      fail: (message, code) => console.log('login failed:', message, code),
    });
  }

  protected override run(state: EHuaWeiBeginState): void {
    track('wx_load', { load_step: state });
    // The asset index already lists everything, so this step has nothing to load.
    if (state === EHuaWeiBeginState.LOAD_JSON_CACHE) this.next(null);
    else if (state === EHuaWeiBeginState.LOAD_LAN) this.loadLanguage();
    else if (state === EHuaWeiBeginState.LOAD_COMMON) this.loadCommonUI();
    else if (state === EHuaWeiBeginState.LOAD_BEGIN) this.preloadUpdate();
    else this.openUpdate();
  }
}
