import { gutil_char } from '@/game';
import { fill, type Layers, part, UIBase } from '@/ui';
import { gouYuSkillKeys } from '../gouYuRules';
import { typeName } from '../magatamaTexts';
import { pairRowOf, type PairSkillId, PairSkillView } from './pairSkill';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySkillDetailGouYu: { ext: PairSkillId };
  }
}

/** A pair's skill, and the two pieces that grant it. */
export class LySkillDetailGouYu extends UIBase {
  override init({ ext }: Layers['lySkillDetailGouYu']): void {
    part(this, 'skill', PairSkillView).show(ext);
    const row = pairRowOf(ext.xlsId);
    const side = typeName(gouYuSkillKeys.findIndex((key) => row?.[key] === ext.id));
    const pieces = (row?.active[0] ?? []).map((kind) => side + gutil_char<string[]>('PFSKILLDETAILGOUYU_0')[kind]);
    fill(this, { condition: `${gutil_char('PFSKILLDETAILGOUYU_1')}  ${pieces.join(' + ')}` });
  }
}
