import type { UserInfo } from './userRecord';

type Public = 'uid' | 'name' | 'gender' | 'lv' | 'ce' | 'icon' | 'clothes' | 'plat' | 'declaration';

/** How others see a player; `Profile` in the messages. */
export interface Profile extends Pick<UserInfo, Public | 'headIconFrame' | 'bubbleFrame'> {
  sid: number;
  isOnline: boolean;
  /** When an offline player left. */
  logoutTs: number;
  /** The name of the player's sect. */
  jmName?: string;
  /** The id of the title that the player wears. */
  title?: number;
}
