import { EXlsName, gutil_char, gxls, sprintf_g } from '@/game';
import type { AssistanceRow } from '@/battle/attributes/growthRows';
import { cardNameOf } from '@/cards/cardValues';
import { attrLook } from '@/ui/kit/rows/attrRow';

export type Attribute = readonly [id: number, value: number];

/** The aid of a level; undefined beyond the highest. */
export const assistanceRow = (activityId: number, level: number): AssistanceRow | undefined =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_FIGHT_ASSISTANCE, activityId)?.find((row) => row.level === level);

/** The cards that gain more than the others, each with what it gains. */
export const appointed = (row: AssistanceRow | undefined): { card: number; attributes: Attribute[] }[] =>
  [row?.appointCardAttr1, row?.appointCardAttr2].flatMap((cell) => {
    if (!cell?.length) return [];
    const [[card], ...attributes] = cell;
    return [{ card, attributes }];
  });

const listOf = (attributes: readonly Attribute[]) =>
  attributes
    .map(([id, value]) => {
      const { name, format } = attrLook(id);
      return `${name} <color=#63e172>${format(value)}</color>`;
    })
    .join('  ');

/** The aid of a level in words, a line for all cards and one for each that gains more. */
export function assembleStr(row: AssistanceRow | undefined): string {
  if (!row) return gutil_char('LYSKILLDETAIL_0');
  const ofGods = appointed(row).map(
    ({ card, attributes }) => sprintf_g('LYSHENKAZHULILV_5', cardNameOf(card)) + listOf(attributes),
  );
  return [gutil_char('LYSHENKAZHULILV_4') + listOf(row.allCardAttr ?? []), ...ofGods].join('\n');
}
