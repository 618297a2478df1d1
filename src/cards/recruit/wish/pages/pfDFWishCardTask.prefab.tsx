import { TaskRow } from '@/items/kit';
import { ActivityHeader, ActivityHeaderView, ETileListView, full, List, ref } from '@/ui/kit';
import { PfDFWishCardTask } from './pfDFWishCardTask';

export default (
  <node name="pfDFWishCardTask" {...full}>
    <PfDFWishCardTask header={ref('header', ActivityHeaderView)} list={ref('list', ETileListView)} />
    <ActivityHeader tid="WISH_TASKS_TITLE" art="wishStar" color="#e0b8ff" top={0} />
    <List top={324} bottom={12} left={24} right={24} empty>
      <TaskRow />
    </List>
  </node>
);
