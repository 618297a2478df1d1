import { HostBegin } from './hostBegin';

enum EWxBeginState {
  NONE,
  LOAD_JSON_CACHE,
  LOAD_SUB_PACKAGE,
  LOAD_BOUNDLE,
  /** The first step. */
  LOAD_LAN,
  LOAD_COMMON,
  LOAD_BEGIN,
  START_BEGIN,
}

/** The first scene in mini-game hosts. */
export class ScWx extends HostBegin {
  protected readonly last = EWxBeginState.START_BEGIN;

  override start(): void {
    super.start();
    this.enter(EWxBeginState.LOAD_LAN);
  }

  protected override run(state: EWxBeginState): void {
    if (state === EWxBeginState.LOAD_LAN) this.loadLanguage();
    else if (state === EWxBeginState.LOAD_COMMON) this.loadCommonUI();
    else if (state === EWxBeginState.LOAD_BEGIN) this.preloadUpdate();
    else this.openUpdate();
  }
}
