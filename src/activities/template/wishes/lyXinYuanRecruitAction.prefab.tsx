import { full, ref } from '@/ui/kit';
import { ResultGrid, ResultGridView } from '@/cards/recruit/reveal/resultGrid';
import { WishResults } from './wishResults';

export default (
  <node name="lyXinYuanRecruitAction" {...full}>
    <WishResults grid={ref('results', ResultGridView)} />
    <ResultGrid scene="calledGods" color="#ffc07a" />
  </node>
);
