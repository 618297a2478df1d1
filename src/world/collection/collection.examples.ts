/*
 * Gives `lyTJDetail` the collection's last entry as its example.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { wjEventCollection } from '../state/wjEventCollection';

export default { lyTJDetail: () => wjEventCollection.getData().at(-1)! } satisfies LayerExamples;
