import { EBtnShow } from '../constants/showKeys';
import { GDKeys } from '../constants/storageKeys';
import { gd } from '../data/gd';

const switchable: ReadonlySet<string> = new Set(Object.values(EBtnShow));

/**
 * Whether a screen, control or feature is enabled. Keys listed by the server are on. An empty key is on too, as are
 * layers and page prefabs that have no server switch.
 */
export function isShowActiv(key: string): boolean {
  if (!key || gd.statics<string[]>(GDKeys.BTN_SHOW)?.includes(key)) return true;
  return /^(ly|pf)/.test(key) && !switchable.has(key);
}

/** Whether the player is white-listed, which unlocks every feature. */
export const isWhite = (): boolean => gd.statics<boolean>(GDKeys.ISWHITE) ?? false;
