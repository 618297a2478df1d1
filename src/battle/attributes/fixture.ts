import './accessors';
import { gxls } from '@/config/gxls';
import type { RowId, RowOf, TableName } from '@/config/tables';
import { EHurtType } from '../sim/terms/buffTerms';
import { EEffectType, ETargetType, ETriggerType } from '../sim/terms/effectTerms';

type Rows = { [N in TableName]?: (Partial<RowOf<N>> & { id: RowId })[] };

/** Loads test tables: the given rows, the usual attribute ids, and a plain skill for each id in `skills`. */
export function tables(rows: Rows, skills: readonly number[] = []): void {
  const attributes = ['attack', 'hp', 'def', 'mDef', 'attackPer', 'hpPer', 'criticalPer'];
  const skillBase = skills.map((id) => ({
    id,
    triggerType: ETriggerType.SKILL,
    effectType: EEffectType.ATTACK,
    targetType: ETargetType.ENEMY,
    value: 10000,
    hurtType: EHurtType.REAL,
    ce: id,
  }));
  const all = { idToAttr: attributes.map((attr, index) => ({ id: index + 1, attr, name: attr })), skillBase, ...rows };
  gxls.reset();
  for (const [name, list] of Object.entries(all)) gxls.set(name, Object.fromEntries(list.map((row) => [row.id, row])));
  gxls.init();
}
