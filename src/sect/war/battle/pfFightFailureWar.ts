import type { FormationEntry } from '@/cards/formation/formationTypes';
import { WarResultPanel } from './warResultPanel';

/** The realm keeps the health of the stationed cards in the group's formation. */
export class PfFightFailureWar extends WarResultPanel {
  protected override healthOf(entry: FormationEntry & { hpPer?: number }): number {
    return entry.hpPer ?? 1;
  }
}
