/*
 * Supplies parameters with which lyZMMagicReset can be opened as an example; its cb does nothing.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { EJmMagicId } from '@/battle/attributes/sources/magic';

export default {
  lyZMMagicReset: { id: EJmMagicId.SHU_LING, name: 'Art of the fox', cb: () => {} },
} satisfies LayerExamples;
