import { PointTasks, PointTasksView } from '@/activities/kit/pointTasks';
import { ref } from '@/ui/kit';
import { MATPage } from './matPages';
import { PfMATTask } from './pfMATTask';

export default (
  <MATPage name="pfMATTask" who="ui:icon-stag-head.pale" says="MAT_TASK_SAYS">
    <PfMATTask tasks={ref('pointTasks', PointTasksView)} />
    <PointTasks top={206} bottom={12} width={680} />
  </MATPage>
);
