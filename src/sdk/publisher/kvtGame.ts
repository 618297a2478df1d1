import { settings } from '../settings';

/** What the publisher knows of the page or app in which the game runs. */
export interface KvtPlatform {
  /** The site. */
  platform?: string;
  /** 1: started from the desktop. */
  sceneKey?: number | string;
  isFromeGameBox?: boolean;
  /** The host has an entry to the game that opens when its start page is pulled down. */
  isShowSecond?: boolean;
  /** The player has subscribed to it. */
  isSub?: boolean;
  /** The host is recent enough for it. */
  isFitVersion?: boolean;
  /** What led the player here. */
  inner_source?: string;
}

type Answered<T = unknown> = (result: T) => void;

/** The publisher's own code, which logs players in and takes their money. The page brings its class `KvtGame` along. */
export interface KvtGame {
  ready(cb: () => void): void;
  login(cb: Answered<{ ticket?: string; login_type?: string } | undefined>): void;
  logout(): void;
  pay(order: object, productName: string, cb: Answered): void;
  gameReport(type: string, role: object, data: object, cb: Answered): void;
  getPlatform(cb: Answered<{ data?: KvtPlatform } | undefined>): void;
  doExtraAction(action: 'toDesktop' | 'appSvip', options: object, cb: Answered): void;
  /** Subscribes the player to the pull-down entry. */
  secondFloor(options: { status: 1 }, success: () => void, fail: () => void): void;
  setAntiAddictionListener?(heard: Answered): void;
  checkUic(
    request: { openId: string; group: string; content: string; source: string },
    cb: Answered<{ code?: number; data?: { result?: number } } | undefined>,
  ): void;
}

interface Page {
  KvtGame: new (options: { game_key: string; game_ver: string }) => KvtGame;
  kvtGameSdk: KvtGame;
}
const page = globalThis as unknown as Page;

export const kvtGameSdk = (): KvtGame => page.kvtGameSdk;

export function openKvtGame(): void {
  const game = new page.KvtGame({ game_key: settings.kvtGameKey, game_ver: '0.0.1' });
  page.kvtGameSdk = game;
  game.ready(() => game.getPlatform(() => {}));
}

/** What the publisher answers before its call returns; a later answer counts for nothing. */
export function kvtPlatform(): KvtPlatform | undefined {
  let platform: KvtPlatform | undefined;
  kvtGameSdk().getPlatform((answer) => {
    platform = answer?.data;
  });
  return platform;
}
