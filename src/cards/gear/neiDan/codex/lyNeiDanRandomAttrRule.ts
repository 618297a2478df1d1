/*
 * Lists a pill's random pool, joining each attribute's value with its milestone gain before the
 * list view draws it.
 */
import { type Layers, part, UIBase } from '@/ui';
import type { NeiDanEntry } from '../../gearTypes';
import { attrEntry, EntryListView } from '../../kit';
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
    // Only the first milestone is read, so the gain is not a sum. With no milestone, or none for
    // an attribute, the gain is 0.
    const gains = milestonesOf(ndData)[0]?.randomAttr ?? [];
    const entries = randomPool(ndData).map(([attr, value]) => {
      const entry = attrEntry(attr, value);
      return { ...entry, text: entry.text + extraText(attr, gains.find(([key]) => key === attr)?.[1] ?? 0) };
    });
    part(this, 'entries', EntryListView).show(entries);
  }
}
