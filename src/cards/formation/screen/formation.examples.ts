/*
 * Sample arguments for opening both layers: the formation with tabs, the effects with two matches.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { EFORMATIONSHOWTYPE, EFormationType } from '../formationTypes';

export default {
  lyFormationMain: { formationType: EFormationType.DEFAULT, showType: EFORMATIONSHOWTYPE.PEIZHIQI },
  lyFormationEffect: [11, 32],
} satisfies LayerExamples;
