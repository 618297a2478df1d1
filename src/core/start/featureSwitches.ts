import { EBtnShow } from '../constants/showKeys';
import { GDKeys } from '../constants/storageKeys';
import { gd } from '../data/gd';

const switchable: ReadonlySet<string> = new Set(Object.values(EBtnShow));

/**
 * Whether a screen, control or feature is offered. The server lists what it offers; layers and page prefabs that it has
 * no switch for are always there, as is what has no key.
 */
export function isShowActiv(key: string): boolean {
  if (!key || gd.statics<string[]>(GDKeys.BTN_SHOW)?.includes(key)) return true;
  return /^(ly|pf)/.test(key) && !switchable.has(key);
}

/** Whether every function counts as open for this player. */
export const isWhite = (): boolean => gd.statics<boolean>(GDKeys.ISWHITE) ?? false;
