import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { WarResultPanel } from './warResultPanel';

export class PfFightSuccessWar extends WarResultPanel {
  protected override healthOf({ uniqueId }: FormationEntry): number {
    return fightMgr.getFormationExt(EFightType.WAR).hmp?.[uniqueId]?.hpPer ?? 1;
  }
}
