/*
 * Joins the shared result grid to the wish's result layer, which drives it through the grid
 * reference.
 */
import { full, ref } from '@/ui/kit';
import { ResultGrid, ResultGridView } from '../reveal/resultGrid';
import { LyDFWcRecruitAction } from './lyDFWcRecruitAction';

export default (
  <node name="lyDFWcRecruitAction" {...full}>
    <LyDFWcRecruitAction grid={ref('results', ResultGridView)} />
    <ResultGrid scene="wishWell" color="#e0b8ff" />
  </node>
);
