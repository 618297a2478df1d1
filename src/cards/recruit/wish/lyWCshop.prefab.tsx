/*
 * Builds the list of gift rows and its container, which LyWCShop puts into a dialog when it opens.
 */
import { GiftRow } from '@/items/kit';
import { ETileListView, full, List, ref } from '@/ui/kit';
import { LyWCShop } from './lyWCshop';

export default (
  <node name="lyWCshop">
    <LyWCShop content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={780}>
      <List {...full} empty>
        <GiftRow width={620} />
      </List>
    </node>
  </node>
);
