import type { LayerExamples } from '@/ui/frame/base/layers';
import { EFanPaiType } from '../fanPai/fanPaiTypes';

/** The test account is in the middle of a quiz and of a card flip. */
export default {
  lyFanPai: { type: EFanPaiType.MINIGAME },
} satisfies LayerExamples;
