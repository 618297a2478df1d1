import { CommonFightController } from '@/battle/flow/controllers/commonFightController';
import { ECardSimpleType, type FightParams, type FightSide } from '@/battle/flow/flowTypes';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { levelRow, lentRole, lentTeam } from './godCardRules';

/** A fight on the path. Its lent cards come with the request, so a repeated fight needs no formation either. */
export class ShenKaChapterFightController extends CommonFightController {
  protected override _check(): boolean {
    return true;
  }

  protected override _parseSelf({ id, ext }: FightParams): FightSide | undefined {
    const row = levelRow(id);
    const { formation } = JSON.parse(String(ext)) as { formation: FormationEntry[] };
    if (!row || !formation.length) return undefined;
    const cards = lentTeam(row, formation);
    return { role: { ...this._mgr.getSelfRole(), ...lentRole(cards) }, cards, simple: ECardSimpleType.CARD };
  }
}
