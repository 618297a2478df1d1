/*
 * Builds the task page around a list of point tasks, and wires the host figure and the list into
 * its class.
 */
import { PointTasks, PointTasksView } from '@/activities/kit/pointTasks';
import { FigureView } from '@/cards/kit';
import { ref } from '@/ui/kit';
import { MATPage, ON_SLAB } from './matPages';
import { PfMATTask } from './pfMATTask';

export default (
  <MATPage name="pfMATTask" says="MAT_TASK_SAYS" list={<PointTasks {...ON_SLAB} />}>
    <PfMATTask host={ref('host', FigureView)} tasks={ref('pointTasks', PointTasksView)} />
  </MATPage>
);
