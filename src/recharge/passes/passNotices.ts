import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName, goodsOf } from '@/game';
import { pointMgr } from '@/shell/points/pointMgr';
import type { RechargeStore } from '../rechargeStore';
import { rewardsOfPass } from './passRules';

/**
 * A notice of the rewards that a pass's paid track would have given by a level. It shows when the player reaches that
 * level.
 */
export interface PassNotice {
  popId: number;
  passId: number;
  point: number;
  para: number;
  num: number;
}

/** The notices of the levels that lie ahead, for passes whose paid track is not bought. */
export function pendingPassNotices(store: RechargeStore): PassNotice[] {
  const notices: PassNotice[] = [];
  for (const { id: popId, type, item } of getConfigByFilter('accumulatePop', (row) => !!row.type)) {
    for (const { id: passId, point } of getConfigByFilter(EXlsName.BATTLE_PASS, (pass) => pass.type === type)) {
      if (store.getBattlePassStateById(passId)) continue;
      let num = 0;
      for (const { payReward, isPop, para } of rewardsOfPass(passId)) {
        for (const [id, count] of goodsOf(payReward)) if (id === item) num += count;
        if (isPop && !pointMgr.check(point, para)) notices.push({ popId, passId, point, para, num });
      }
    }
  }
  return notices;
}
