import { PointTasks, PointTasksView } from '@/activities/kit/pointTasks';
import { FigureView } from '@/cards/kit';
import { ref } from '@/ui/kit';
import { MATPage } from './matPages';
import { PfMATTask } from './pfMATTask';

export default (
  <MATPage name="pfMATTask" says="MAT_TASK_SAYS">
    <PfMATTask host={ref('host', FigureView)} tasks={ref('pointTasks', PointTasksView)} />
    <PointTasks top={206} bottom={12} width={680} />
  </MATPage>
);
