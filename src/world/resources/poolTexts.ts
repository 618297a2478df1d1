import { colorStr, convertNum, gutil_char } from '@/game';
import { ink } from '@/ui';
import type { ProducerRow } from './poolRules';

const pictures: Record<number, string> = { 2: 'worldBuildings:field', 3: 'worldBuildings:mine' };

export const pictureOf = ({ type }: ProducerRow): string => pictures[type] ?? pictures[2]!;

/** Rich text on paper, whose leading part is green while it is active. */
const lit = (text: string, isActive: boolean) => colorStr(text, isActive ? ink.darkGood : ink.dark);

export const rateText = (count: number, { timeCycle }: ProducerRow, isActive = true): string =>
  `<b>${lit(`+${convertNum(count)}`, isActive)}/${timeCycle}${gutil_char('SECONDS')}</b>`;

export const gatheredText = (cur: number, total: number, isActive = true): string =>
  `<b>${lit(convertNum(cur), isActive)}/${convertNum(total)}</b>`;

export const countText = (key: string, count: number): string => gutil_char(key) + lit(String(count), count > 0);
