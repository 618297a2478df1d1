/*
 * Turns the skills passed by the caller into entries and shows them in the panel's list. Each
 * skill arrives as a tuple of one number, hence the destructuring.
 */
import { type Layers, part, UIBase } from '@/ui';
import { EntryListView } from '../../kit';
import { peerlessEntry } from '../pillTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanJueShiAttrRule: { skills: readonly [skill: number][] };
  }
}

/** The peerless skills that a pill can hold. */
export class LyNeiDanJueShiAttrRule extends UIBase {
  override init({ skills }: Layers['lyNeiDanJueShiAttrRule']): void {
    part(this, 'entries', EntryListView).show(skills.map(([skill]) => peerlessEntry(skill)));
  }
}
