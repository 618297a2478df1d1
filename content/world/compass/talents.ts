/*
 * Generates the talent tree: for each world, one branch per cell, and on each branch the same list
 * of steps. `branchOf` turns the steps into rows chained from the centre outwards, while `texts`
 * writes the names and descriptions once for all worlds. Both exports compute the text ids with
 * `textId`, which is what links a talent to its words.
 */
import { EXlsName } from '@/config/xlsName';
import { CELL_COUNT, ECompassEffect, type TalentRow } from '@/world/compass/compassTypes';
import { range } from '../../numbers';
import { phrase, t, table } from '../../table';
import { worlds } from '../maps/sites';
import { cells, compassId, effectTexts, VIRTUE } from './cells';

/**
 * `VIRTUE` is left out because that name already belongs to the imported item; the effect is
 * written out in full below.
 */
const { YIELD, EVENT_CHANCE, DOUBLE_CHANCE, FREE_CHANCE } = ECompassEffect;

/** The talents of every branch, from the centre outwards. One without an icon has that of its cell. */
const steps: [name: string, effect: ECompassEffect, perLevel: number, levelMax: number, icon?: string][] = [
  [t('%s之馈', 'Gift of %s'), YIELD, 5, 5],
  [t('%s之德', 'Virtue of %s'), ECompassEffect.VIRTUE, 2, 5, 'lotus'],
  [t('%s之兆', 'Omen of %s'), EVENT_CHANCE, 1, 5, 'third-eye'],
  [t('%s之息', 'Breath of %s'), FREE_CHANCE, 3, 5, 'heart-drop'],
  [t('%s之应', 'Echo of %s'), DOUBLE_CHANCE, 3, 5, 'yin-yang'],
  [t('%s之道', 'Way of %s'), YIELD, 25, 3],
];

/** The branches run clockwise and the cells anticlockwise, so this keeps each branch on its cell's side. */
const cellOf = (branch: number) => ((CELL_COUNT + 1 - branch) % CELL_COUNT) + 1;
/**
 * The map is not part of the id, since the wording is the same in all worlds. Branch 2, step 3 has
 * offset 123. Steps must stay below 10 or they run into the next branch.
 */
const textId = (branch: number, step: number) => compassId(100 + 10 * branch + step);

const branchOf = (map: number, area: number): TalentRow[] =>
  steps.map(([, effect, numAdd, levelMax, icon], step) => {
    // Map 2, area 3, step 4 gives 2034. Consecutive steps have consecutive ids, and the
    // prerequisite below relies on that.
    const id = 1000 * map + 10 * area + step;
    // With eight cells, branch 1 keeps cell 1, branch 2 gets cell 8 and branch 8 gets cell 2.
    const cell = cellOf(area);
    // The price grows with both the world and the distance from the centre: map 2, step 3 costs
    // 160, and `spendAdd` is half of that, 80.
    const price = 20 * map * (step + 1);
    // The first step has no prerequisite; the others need level 1 of the step before. Cells are
    // numbered from 1 but stored from 0, hence the `- 1` in the icon lookup.
    return {
      id,
      map,
      area,
      cell,
      effect,
      numAdd,
      levelMax,
      spend: [[VIRTUE, price]],
      spendAdd: price / 2,
      ...(step > 0 && { talentPre: [[id - 1, 1]] }),
      txtDesc: textId(area, step),
      icon: icon ?? cells[cell - 1]!.icon,
    };
  });

const BRANCHES = range(1, CELL_COUNT);

export default table(
  EXlsName.COMPASS_TALENT,
  worlds.flatMap(({ id }) => BRANCHES.flatMap((branch) => branchOf(id, branch))),
  { txtDesc: EXlsName.TXT_DESC, spend: EXlsName.GLOBAL_ITEM, talentPre: EXlsName.COMPASS_TALENT },
);

export const texts = table(
  EXlsName.TXT_DESC,
  BRANCHES.flatMap((branch) =>
    steps.map(([name, effect], step) => {
      const cell = cells[cellOf(branch) - 1]!.name;
      // The inner call fills the first gap with the cell's name and the outer one fills the second
      // with the effect's text, so the two cannot be swapped.
      const desc = phrase(phrase(t('指针落于%s位时，%s', 'On %s: %s'), cell), effectTexts[effect]);
      return { id: textId(branch, step), name: phrase(name, cell), desc };
    }),
  ),
);
