/** How a soil's passive skills are rolled. */
import type { PassiveEntry, XiRangEntry } from '@/cards/gear/gearTypes';
import { isFullyGrown, maxPassiveLevel, passivePlaces } from '@/cards/gear/xiRang/xiRangRules';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { type DrawFunction, getRandomItems } from '@/core/math/random';

export type Soil = XiRangEntry & { id: number };

/** A passive by its weight, for another attribute than those that are taken. */
export function rollPassive(taken: readonly PassiveEntry[], draw?: DrawFunction): number {
  const rows = gxls.getter.getConfigByName(EXlsName.XI_RANG_PASSIVE) ?? {};
  const free = Object.values(rows).filter(({ attr }) => !taken.some(({ id }) => rows[id]?.attr[0][0] === attr[0][0]));
  return getRandomItems(
    free.flatMap(({ id, weight = 1 }) => Array<number>(weight).fill(id)),
    1,
    draw,
  )[0];
}

export const withScore = (soil: Soil): Soil => ({ ...soil, score: gxls.getter.calcXiRangCE([soil]) });

/** Each step fills an empty place, or else raises one passive. A pending roll grows along, so saving it loses no level. */
export function grown(soil: Soil, steps: number, draw?: DrawFunction): Soil {
  const passiveSkills = [...(soil.passiveSkills ?? [])];
  let devourLv = soil.devourLv ?? 0;
  for (let step = 0; step < steps && !isFullyGrown({ id: soil.id, passiveSkills }); step++, devourLv++) {
    if (passiveSkills.length < passivePlaces(soil)) {
      passiveSkills.push({ id: rollPassive(passiveSkills, draw), lv: 1 });
      continue;
    }
    const growing = passiveSkills.flatMap(({ lv = 1 }, place) => (lv < maxPassiveLevel() ? place : []));
    const [place] = getRandomItems(growing, 1, draw);
    passiveSkills[place] = { id: passiveSkills[place].id, lv: (passiveSkills[place].lv ?? 1) + 1 };
  }
  const pending = soil.tempSkills ?? [];
  const tempSkills = pending.length
    ? passiveSkills.map(({ id, lv }, place) => ({ id: pending[place]?.id ?? id, lv }))
    : [];
  return withScore({ ...soil, passiveSkills, tempSkills, devourLv });
}
