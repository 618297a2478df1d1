import type { CardLevelRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { range, roughly } from '../numbers';
import { table } from '../table';

const TOP_LEVEL = 170;
const ATTRIBUTES = [1, 2, 3, 4];

/** A card of level 100 is about thirty times as strong as one of level 1. */
const growth = (level: number) => Math.round(10000 * (1 + 0.08 * (level - 1) + 0.0022 * (level - 1) ** 2));

/**
 * A realm of the player takes days, the last ones a week each, and allows ten more card levels. Those cost about what these
 * days pay, so that a team grows every day and the player chooses which card comes first.
 */
const lateFactor = (level: number) => 0.045 * Math.max(0, level - 66);

/** From here on a realm takes so long that ten levels at the earlier prices would be paid for days before its end. */
const dearer = (level: number) => 0.1 * Math.max(0, level - 110);

const stonesOf = (level: number) => roughly(100 * level ** 1.6 * (1 + lateFactor(level) + dearer(level)));

/** Every mode pays in cores, and the later ones most, so high levels need ever more of them. */
const coresOf = (level: number) =>
  roughly(5 + level ** 1.65 * (1 + Math.max(0, level - 60) / 80 + 1.6 * lateFactor(level) + 2.4 * dearer(level)));

/** The levels that are left by a breakthrough. */
export const breakLevels = [20, 40, 60, 80, 100, 110, 120, 130, 140, 150, 160];
/** The last realms take weeks, which bring more threshold stones. */
const breakCost = (level: number) => roughly((level ** 3 / 2000) * (1 + Math.max(0, level - 110) / 40));

function row(level: number): CardLevelRow {
  const attr = ATTRIBUTES.map((id): [number, number] => [id, growth(level)]);
  if (level === TOP_LEVEL) return { id: level, attr };
  const levelSpend: CardLevelRow['levelSpend'] = [
    [201, stonesOf(level)],
    [3001, coresOf(level)],
  ];
  return breakLevels.includes(level)
    ? { id: level, attr, levelSpend, breakSpend: [[3002, breakCost(level)]] }
    : { id: level, attr, levelSpend };
}

export const levels = range(1, TOP_LEVEL).map(row);

export default table(EXlsName.CARD_LEVEL, levels, {
  levelSpend: EXlsName.GLOBAL_ITEM,
  breakSpend: EXlsName.GLOBAL_ITEM,
});
