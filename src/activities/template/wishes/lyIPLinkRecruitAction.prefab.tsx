import { full, ref } from '@/ui/kit';
import { ResultGrid, ResultGridView } from '@/cards/recruit/reveal/resultGrid';
import { WishResults } from './wishResults';

export default (
  <node name="lyIPLinkRecruitAction" {...full}>
    <WishResults grid={ref('results', ResultGridView)} />
    <ResultGrid scene="arrivedGuests" color="#a8ece0" />
  </node>
);
