import { EMgr, gmgr } from '@/core/registry';

/** When the player's server opened. */
export const serverOpenTs = (): number => gmgr.get(EMgr.ACCOUNT)?.openTs ?? 0;
