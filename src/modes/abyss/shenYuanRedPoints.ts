// The red dots of the abyss: their names, what the player has seen, and the checks.
import { gd, getNumById } from '@/game';
import { ERechargeType } from '@/core/constants/recharge';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { uiLink } from '@/shell/links/uiLink';
import { LINK } from './shenYuanRules';
import type { ShenYuanStore } from './shenYuanStore';
import { EShenYuanOpenState } from './shenYuanTypes';

export const AbyssDot = {
  ALL: 'lyLLMain_lyYYZCMain_lyShenYuanMain',
  APPLY: 'lyLLMain_lyYYZCMain_lyShenYuanMain_apply',
  BOX: 'lyLLMain_lyYYZCMain_lyShenYuanMain_box',
  GIFT: 'lyLLMain_lyYYZCMain_lyShenYuanMain_gift',
  STATE: 'lyLLMain_lyYYZCMain_lyShenYuanMain_state',
  EXPLORE: 'lyLLMain_lyYYZCMain_lyShenYuanMain_state_explore',
  LOG: 'lyLLMain_lyYYZCMain_lyShenYuanMain_state_log',
} as const;

/** Keys of the player's storage. */
export const AbyssKey = {
  /** The player doesn't want to be reminded that the next floor is open. */
  ALERT: 'LYSHENYUANALERT',
  /** A chest or a key has arrived since the chest screen was last open. */
  NEW_BOX: 'shenYuanBox',
  NEW_KEY: 'shenYuanBoxKey',
  /** The date on which the player has ticked "not today" on the announcement. */
  ANNOUNCED: 'shenYuanOnLine',
} as const;

export function hasApplications(store: ShenYuanStore): boolean {
  const isLeading = store.teamSelf.captain === userMgr.uid && store.getCurState() !== EShenYuanOpenState.END;
  return isLeading && store.sqList.length > 0;
}

/** Whether a chest can be opened, or new chests or keys haven't been looked at. */
export function hasChestNews(store: ShenYuanStore): boolean {
  if (store.getCurState() === EShenYuanOpenState.END) return false;
  const { silverBox = 0, goldBox = 0 } = store.getSYMYData();
  const chests = [silverBox, goldBox];
  return (
    (gd.user.get(AbyssKey.NEW_BOX, false) && chests.some((num) => num > 0)) ||
    store.boxKeys.some(([key, need], kind) => chests[kind]! > 0 && getNumById(key) >= need) ||
    (gd.user.get(AbyssKey.NEW_KEY, false) && store.boxKeys.some(([key]) => getNumById(key) > 0))
  );
}

export function canExplore(store: ShenYuanStore): boolean {
  const { stamina = 0 } = store.getSYMYData();
  return !!store.teamSelf.id && store.getCurState() === EShenYuanOpenState.START && stamina >= store.exploreCost;
}

export function hasFreePack(): boolean {
  if (!uiLink.check(LINK)) return false;
  return chongZhiMgr
    .getRechargeDataByType(ERechargeType.SYMY)
    .some(({ id, money, xianYu, limit = 1 }) => !money && !xianYu && chongZhiMgr.getCZItemNum(id) < limit);
}

/** Whether somebody has beaten an enemy for the player. The log can only be reached while the abyss is open. */
export const hasWonAssist = (store: ShenYuanStore): boolean =>
  store.getCurState() === EShenYuanOpenState.START &&
  store.assistEvents.some(({ uid, winName }) => uid === userMgr.uid && !!winName);
