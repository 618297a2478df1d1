/*
 * Supplies the data for opening four spell layers as examples; the talent layer's entry is a
 * function, so the spell table is read only when it is called.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { spellRow } from './spellRules';

export default {
  lyXianShuDetails: { id: 6 },
  lyXianShuTalent: { id: 3 },
  lyXianShuTalentShow: () => ({ id: 3, star: 2, talent: spellRow(3)?.talent1 ?? 0 }),
  lyXianShuXiuLian: { id: 2 },
} satisfies LayerExamples;
