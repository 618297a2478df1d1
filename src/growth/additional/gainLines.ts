import { gxls } from '@/config/gxls';
import type { AttributeCell } from '@/config/rows/cards';
import { convertNum } from '@/core/text/shortNumber';
import type { AttrLine } from '@/ui/kit/rows/attrRow';

const gainText = (attribute: number, value: number) =>
  gxls.getter.isPercentKey(gxls.getter.getAttrNameById(attribute) ?? '') ? `+${value / 100}%` : `+${convertNum(value)}`;

/** Converts a look's attribute bonuses into the lines of an `AttrList`. */
export const gainLines = (gains: AttributeCell = []): AttrLine[] =>
  gains.map(([attr = 0, value = 0]) => ({ attr, value: gainText(attr, value) }));
