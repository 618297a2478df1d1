import { full, ref } from '@/ui/kit';
import { LyDFRecruitAction } from './lyDFRecruitAction';
import { ResultGrid, ResultGridView } from './resultGrid';

export default (
  <node name="lyDFRecruitAction" {...full}>
    <LyDFRecruitAction grid={ref('results', ResultGridView)} />
    <ResultGrid scene="summoningNight" color="#f6cf7a" />
  </node>
);
