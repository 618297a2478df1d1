import { fill, type Layers, UIBase } from '@/ui';
import { skillDesc } from '../pillTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanJueShiAttrRule: { skills: readonly [skill: number][] };
  }
}

/** The peerless skills that a pill can hold. */
export class LyNeiDanJueShiAttrRule extends UIBase {
  override init({ skills }: Layers['lyNeiDanJueShiAttrRule']): void {
    fill(this, { lines: skills.map(([skill]) => skillDesc(skill)).join('\n') });
  }
}
