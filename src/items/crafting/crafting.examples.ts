/*
 * Supplies sample opening parameters for six crafting layers, keyed by layer name and checked
 * against each layer's declared parameters.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { EMakeType } from './makeTypes';

/**
 * The amounts fall by five per entry, from 40 at index 0 to 10 at index 6, so no two cells show
 * the same number.
 */
const items = [3101, 3102, 3103, 3104, 3105, 1001, 1002].map((id, index) => ({ id, num: 40 - 5 * index }));

export default {
  lyLDLQList: { type: EMakeType.LIAN_DAN, id: 1, isProduct: true },
  lyMakeTips: { spend: { id: 201, num: 48000 }, reward: [1301102, 1301104, 1301107].map((id) => ({ id, num: 2 })) },
  lyMakeLianyuRewards: { curJifen: 80, needjiFen: 100, rewards: [{ id: 1300002, num: 2 }] },
  lySTRongLianAddSpeed: { type: EMakeType.LIAN_DAN, max: 8 },
  lySTRongLianReConfirm: { items: items.slice(0, 4) },
  lySTRongLianYuLan: { items },
} satisfies LayerExamples;
