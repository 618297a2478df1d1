/*
 * Gives the arguments for opening the tree's three dialogs by themselves, drawn from the
 * configured candidates so that they follow the tables.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { candidatesOf, yuFuRow } from './yuFuRules';

/**
 * Turns candidates into pairs of id and value; a candidate without a number gets 0.
 */
const attrs = (slot: number) => candidatesOf(slot).map(({ id, num = 0 }): [number, number] => [id, num]);

export default {
  lyFestivalActivityAttrCustomize: () => ({ data: attrs(1), attrId: 6, index: 1 }),
  lyFestivalActivitySkillCustomize: () => ({ index: 1 }),
  lyFestivalActivityCustomizeSure: () => ({
    itemId: yuFuRow()!.consume[0]![0],
    attrList: [attrs(0)[0]!, attrs(1)[0]!],
    skillList: [candidatesOf(2)[0]!, candidatesOf(3)[9]!],
    sureCb: () => undefined,
  }),
} satisfies LayerExamples;
