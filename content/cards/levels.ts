import type { CardLevelRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { range, roughly } from '../numbers';
import { table } from '../table';

const TOP_LEVEL = 120;
const ATTRIBUTES = [1, 2, 3, 4];

/** A card of level 100 is about thirty times as strong as one of level 1. */
const growth = (level: number) => Math.round(10000 * (1 + 0.08 * (level - 1) + 0.0022 * (level - 1) ** 2));

/** Every mode pays in cores, and the later ones most, so high levels need ever more of them. */
const coresOf = (level: number) => roughly(5 + level ** 1.65 * (1 + Math.max(0, level - 60) / 80));

function row(level: number): CardLevelRow {
  const attr = ATTRIBUTES.map((id): [number, number] => [id, growth(level)]);
  if (level === TOP_LEVEL) return { id: level, attr };
  const levelSpend: CardLevelRow['levelSpend'] = [
    [201, roughly(100 * level ** 1.6)],
    [3001, coresOf(level)],
  ];
  return level % 20
    ? { id: level, attr, levelSpend }
    : { id: level, attr, levelSpend, breakSpend: [[3002, (level * level) / 25]] };
}

export const levels = range(1, TOP_LEVEL).map(row);

export default table(EXlsName.CARD_LEVEL, levels, {
  levelSpend: EXlsName.GLOBAL_ITEM,
  breakSpend: EXlsName.GLOBAL_ITEM,
});
