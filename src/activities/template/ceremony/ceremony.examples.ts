/*
 * Supplies the ids for opening the draw log on its own.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { ceremonyPart } from './ceremonyPage';

export default {
  lyCeremonyDrawRecord: () => ceremonyPart('pfActivityCeremonyMain'),
} satisfies LayerExamples;
