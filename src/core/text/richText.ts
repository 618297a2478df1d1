import { escapeRichText } from '@/engine/text/markup';
import { EDarkColor, ELightColor } from '../constants/quality';
import { convertNum } from './shortNumber';
import { sprintf } from './sprintf';

/** Fills a rich-text format and escapes every argument, so that markup typed by a player is shown as plain text. */
export const sprintfRich = (format: string, ...args: readonly (string | number)[]): string =>
  sprintf(format, ...args.map((value) => escapeRichText(String(value))));

/** A piece of rich text in a colour such as "#63e172". */
export const colorStr = (value: string | number, color: string): string =>
  `<color=${color.startsWith('#') ? color : `#${color}`}>${value}</color>`;

/**
 * Selects the colours for an amount: 1 for light panels, 2 for dark panels, 3 for dark panels with shortfalls in grey.
 */
type AmountStyle = 1 | 2 | 3;
const AMOUNT_COLORS: Readonly<Record<AmountStyle, readonly [enough: string, short: string]>> = {
  1: [ELightColor.Green, ELightColor.Red],
  2: [EDarkColor.Green, EDarkColor.Red],
  3: [EDarkColor.Green, EDarkColor.Grey2],
};

/** Colours the owned amount by whether it is enough. Callers append "/" and the required amount. */
export function formatColor(
  need: number,
  held: number,
  style: AmountStyle = 2,
  enough?: string,
  short?: string,
): string {
  const colors = AMOUNT_COLORS[style];
  return colorStr(convertNum(held), held >= need ? (enough ?? colors[0]) : (short ?? colors[1]));
}
