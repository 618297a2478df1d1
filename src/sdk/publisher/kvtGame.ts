import { settings } from '../settings';

/** The publisher's information about the page or app that hosts the game. */
export interface KvtPlatform {
  /** The site. */
  platform?: string;
  /** The value 1 means a launch from the desktop shortcut. */
  sceneKey?: number | string;
  isFromeGameBox?: boolean;
  /** Whether the host offers a shortcut to the game when its home page is pulled down. */
  isShowSecond?: boolean;
  /** Whether the player has subscribed to the pull-down shortcut. */
  isSub?: boolean;
  /** Whether the host's version supports the pull-down shortcut. */
  isFitVersion?: boolean;
  /** The referral source of this launch. */
  inner_source?: string;
}

type Answered<T = unknown> = (result: T) => void;

/** The publisher's SDK for login and payments. The page provides it as the class `KvtGame`. */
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

/** Returns the platform information if the publisher answers synchronously. A later answer is ignored. */
export function kvtPlatform(): KvtPlatform | undefined {
  let platform: KvtPlatform | undefined;
  kvtGameSdk().getPlatform((answer) => {
    platform = answer?.data;
  });
  return platform;
}
