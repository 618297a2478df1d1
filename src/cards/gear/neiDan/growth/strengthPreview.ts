import type { AttrLine } from '@/ui/kit';
import type { NeiDanEntry } from '../../gearTypes';
import {
  getNeiDanBaseAttr,
  getNeiDanMaxStrengthLv,
  getNeiDanRandomStrenghtValue,
  getNeiDanStrengthToLevelNeedExp,
  levelOfExp,
  totalExp,
} from '../neiDanRules';

/**
 * Previews a pill with `addedExp` more experience. `progress` out of `step` is the progress towards the level `target`.
 */
export function strengthPreview(pill: NeiDanEntry, addedExp: number) {
  const total = totalExp(pill) + addedExp;
  const cap = getNeiDanMaxStrengthLv(pill);
  const reached = levelOfExp(pill, total);
  // Experience that ends exactly on a new level shows that level's full bar.
  const endsOnLevel = reached.lv > (pill.lv ?? 0) && !reached.exp;
  const target = Math.min(cap, endsOnLevel ? reached.lv : reached.lv + 1);
  const [from, to] = [target - 1, target].map((lv) => getNeiDanStrengthToLevelNeedExp(pill, lv));

  const after = getNeiDanBaseAttr({ ...pill, lv: reached.lv });
  const lines: AttrLine[] = [
    ...getNeiDanBaseAttr(pill).map(([attr, value], index) => ({
      attr,
      value,
      next: after[index][1] > value ? after[index][1] : undefined,
    })),
    ...(pill.attrs ?? []).map(({ id, num }, index) => ({
      attr: id,
      value: num + getNeiDanRandomStrenghtValue(index, pill),
    })),
  ];
  return { target, progress: Math.min(total, to) - from, step: to - from, reachesCap: reached.lv >= cap, lines };
}
