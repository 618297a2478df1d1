import { fill, type Layers, UIBase } from '@/ui';
import type { NeiDanEntry } from '../../gearTypes';
import { attrText } from '../../kit';
import { milestonesOf, randomPool } from '../neiDanRules';
import { extraText } from '../pillTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanRandomAttrRule: { ndData: NeiDanEntry };
  }
}

/** The random attributes that a pill can roll, each with what a milestone adds to it. */
export class LyNeiDanRandomAttrRule extends UIBase {
  override init({ ndData }: Layers['lyNeiDanRandomAttrRule']): void {
    const gains = milestonesOf(ndData)[0]?.randomAttr ?? [];
    const lines = randomPool(ndData).map(
      ([attr, value]) => attrText(attr, value) + extraText(attr, gains.find(([key]) => key === attr)?.[1] ?? 0),
    );
    fill(this, { lines: lines.join('\n') });
  }
}
