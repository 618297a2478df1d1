/*
 * Lays out the dialog that picks a magatama. The component receives `content` to build the dialog
 * around and `list` to fill, with WearRow as the row and a text for an empty list.
 */
import { ETileListView, List, ref } from '@/ui/kit';
import { WearRow } from '../../kit';
import { LySMCardGouYuList } from './lySMCardGouYuList';

export default (
  <node name="lySMCardGouYuList">
    <LySMCardGouYuList content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={800}>
      <List top={0} bottom={8} left={4} right={4} gap={8} empty="GOU_YU_NONE_FITS">
        <WearRow />
      </List>
    </node>
  </node>
);
