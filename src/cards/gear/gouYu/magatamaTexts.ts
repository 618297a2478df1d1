import { colorStr, gutil_char } from '@/game';
import { ink } from '@/ui';
import { EGouYuType } from '@/battle/sim/kinds/fightTypes';
import type { GouYuItem } from '../gearTypes';
import { attrText } from '../kit';
import { gouYuRowOf } from './gouYuRules';

/** The marks of the skill categories, by a pair's `show`. */
export const CATEGORY_ICONS = ['ui:icon-yin-yang', 'ui:attr-attack', 'ui:attr-def', 'ui:attr-hp'];

export const typeName = (type = 0): string => gutil_char<string[]>('GOU_YU_TYPE')[type];

/** The line of a yin or yang attribute. */
export function bonusLine(type: number | undefined, attr: GouYuItem['attr'] | null, onPaper = false): string[] {
  const [yin, yang] = onPaper ? ['#813ea4', '#bc6101'] : ['#c9a6ff', '#ffc46b'];
  if (!type || !attr?.id) return [];
  return [colorStr(`${typeName(type)}· ${attrText(attr.id, attr.num ?? 0)}`, type === EGouYuType.YIN ? yin : yang)];
}

export const baseLines = ({ id }: GouYuItem, onPaper = false): string[] =>
  (gouYuRowOf(id)?.attr ?? []).map(([attr, value]) =>
    colorStr(attrText(attr, value), onPaper ? ink.darkGood : ink.good),
  );

/** All that a piece gives, line by line. */
export const gouYuAttrStr = (piece: GouYuItem, onPaper = false): string[] => [
  ...baseLines(piece, onPaper),
  ...bonusLine(piece.type, piece.attr, onPaper),
];
