/*
 * Supplies the FUNCTION_OPEN id 4 as the example parameter of `lyNewSystem`.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';

export default { lyNewSystem: 4 } satisfies LayerExamples;
