import { ETileListView, full, List, ref } from '@/ui/kit';
import { PfWMZBRankSingle } from './pfWMZBRankSingle';
import { PlaceRow } from './placeRow';

export default (
  <node name="pfWMZBRankSingle" {...full}>
    <PfWMZBRankSingle list={ref('svList', ETileListView)} own={ref('selfItem')} />
    <List name="svList" top={8} bottom={128} width={592} gap={10} empty="LYWMZB_NO_RANK">
      <PlaceRow />
    </List>
    <PlaceRow own name="selfItem" bottom={8} active={false} />
  </node>
);
