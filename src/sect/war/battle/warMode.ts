import { EMgr, gmgr } from '@/game';
import type { BattleMode } from '@/battle/flow/battleModes';
import type { FightParams, FightResult } from '@/battle/flow/flowTypes';
import { parseJsonRecord } from '@/core/data/json';
import { formationOfGroup } from '../building/garrisonRules';

/** The group that a battle's request or result names. */
export function groupOf({ ext }: Pick<FightParams | FightResult, 'ext'>): number {
  const { group = 0 } =
    typeof ext === 'string' ? parseJsonRecord<{ group: number }>(ext) : ((ext ?? {}) as { group?: number });
  return group;
}

/** How groups fight in the sect war. */
export const warMode: BattleMode = {
  controller: async () => (await import('./quickFightWarController')).QuickFightWarController,
  formationOf: (params) => formationOfGroup(groupOf(params)),
  cardHpMpList: () => gmgr.get(EMgr.ZM_WAR)?.cardHpMpList ?? [],
  successPanel: 'pfFightSuccessWar',
  failurePanel: 'pfFightFailureWar',
};
