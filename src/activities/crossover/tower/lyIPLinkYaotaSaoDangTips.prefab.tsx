/*
 * Puts the shared sweep content into a dialog and binds it to the crossover's own component.
 */
import { SweepTipsContent } from '@/modes/trials/kit/sweepTips';
import { ref } from '@/ui/kit';
import { LyIPLinkYaotaSaoDangTips } from './lyIPLinkYaotaSaoDangTips';

export default (
  <node name="lyIPLinkYaotaSaoDangTips">
    <LyIPLinkYaotaSaoDangTips content={ref('content')} />
    <SweepTipsContent />
  </node>
);
