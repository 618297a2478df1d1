/** What the ever tree's jade can be composed of. Client and realm share these rules. */
import { ETemplateActivityId } from '@/core/constants/activities';
import { isSkill, skillTypeOf } from '@/cards/gear/fuBao/fuBaoRules';
import type { RolledEntry } from '@/cards/gear/gearTypes';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { ETemplateSubActivity } from '../../tables/activityRows';
import { contentsOf, partsOf } from '../../template/templateRules';

export interface YuFuRow {
  id: number;
  /** The jade that the player gets, and its price. */
  jade: number;
  consume: Goods[];
  /** The attributes for the first two slots, with their values, and the skills for the last two. */
  attrs1: [attribute: number, value: number][];
  attrs2: [attribute: number, value: number][];
  skills1: [skills: number[]];
  skills2: [skills: number[]];
}

declare module '@/config/tables' {
  interface Tables {
    customizeYuFu: YuFuRow;
  }
}

/** The jade has two attributes, then two skills. */
export const SLOTS = 4;
export const FIRST_SKILL = 2;

export function yuFuRow(): YuFuRow | undefined {
  const [part] = partsOf(ETemplateActivityId.YFDZ, ETemplateSubActivity.YU_FU);
  return gxls.getter.getByIdAndName('customizeYuFu', contentsOf(part)[0]);
}

/** The entries that a slot offers. */
export function candidatesOf(slot: number): RolledEntry[] {
  const row = yuFuRow();
  const attrs = [row?.attrs1, row?.attrs2][slot] ?? [];
  const [skills] = [row?.skills1, row?.skills2][slot - FIRST_SKILL] ?? [[]];
  return [...attrs.map(([id, num]) => ({ id, num })), ...skills.map((id) => ({ id }))];
}

/** Two skills of one type don't add up on a card, so a jade can't have both. */
export const clashes = (slot: number, id: number, chosen: readonly number[]): boolean =>
  slot >= FIRST_SKILL &&
  chosen.some(
    (other, each) => each >= FIRST_SKILL && each !== slot && other > 0 && skillTypeOf(other) === skillTypeOf(id),
  );

/** The jade's entries; nothing while a slot is empty. */
export function composed(chosen: readonly number[]): RolledEntry[] | undefined {
  const entries = Array.from({ length: SLOTS }, (_, slot) => candidatesOf(slot).find(({ id }) => id === chosen[slot]));
  return entries.every((entry, slot) => entry && isSkill(entry) === slot >= FIRST_SKILL)
    ? (entries as RolledEntry[])
    : undefined;
}
