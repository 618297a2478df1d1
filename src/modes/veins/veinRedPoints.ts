// The red dots of the spirit veins, and their checks.
import { gd } from '@/game';
import { ELogId } from '@/core/constants/logIds';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import type { MountainTree } from '@/net/proto/messages';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { rechargeRow } from '@/recharge/rechargeRules';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { storeTier, treeRow } from './veinRules';
import type { VeinStore } from './veinStore';
import { ETreeStatus } from './veinTypes';

export const VeinDot = {
  ALL: 'lyXLMain_lyDTMainFD',
  /** A squirrel could set out. */
  COUNT: 'lyXLMain_lyDTMainFD_count',
  FREE: 'lyXLMain_lyDTMainFD_free',
  LOG: 'lyXLMain_lyDTMainFD_log',
  STOREHOUSE: 'lyXLMain_lyDTMainFD_storehouse',
} as const;

/** Whether there is an unguarded tree, and a squirrel that is fresh enough for it. */
export function canSend(store: VeinStore): boolean {
  const isFree = ({ id, idx = 0 }: MountainTree) =>
    !store.getSquirrelCount(idx, ETreeStatus.SELF) && (treeRow(id)?.tired ?? Infinity) <= store.tiredLeft;
  return store.squirrelUnusedNum > 0 && store.mountainTree.some(isFree);
}

/** When the event of a log entry happened. */
export const timeOf = (params: unknown): number => Number(Array.isArray(params) ? params[0] : NaN) || 0;

/** Whether a tree has been lost since the player last read the log. */
export function hasNewLog({ logs }: VeinStore): boolean {
  const seen = gd.user.get<number>(LOCALSTORAGE_KEYS.VEINS_LOG_READ, 0);
  return logs.some(({ id, params }) => id === ELogId.LOG_SHANG_GU_LING_MAI_PLUNDER && timeOf(params) > seen);
}

export function markLogRead(): void {
  gd.user.set(LOCALSTORAGE_KEYS.VEINS_LOG_READ, gd.sysTs);
  redPointMgr.refresh(VeinDot.LOG);
}

/** Whether the free part of the storehouse is full. */
export function isStorehouseFull(): boolean {
  const { id, jf = 0 } = chongZhiMgr.rechargeData.mountainRecharge ?? {};
  const tier = storeTier(id);
  return !!tier && !rechargeRow(tier.pay)?.money && jf >= tier.endPace;
}
