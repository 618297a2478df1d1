import { ref } from '@/ui/kit';
import { SweepTipsContent } from '../kit/sweepTips';
import { LyLLZiYuanFuBenSaoDangTips } from './lyLLZiYuanFuBenSaoDangTips';

export default (
  <node name="lyLLZiYuanFuBenSaoDangTips">
    <LyLLZiYuanFuBenSaoDangTips content={ref('content')} />
    <SweepTipsContent />
  </node>
);
