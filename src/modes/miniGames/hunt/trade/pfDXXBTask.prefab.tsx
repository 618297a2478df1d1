/*
 * Lays out the task page: HuntStyle around the PointTasks list, which is handed to PfDXXBTask by
 * its path.
 */
import { full, ref } from '@/ui/kit';
import { PointTasks, PointTasksView } from '@/activities/kit/pointTasks';
import { PfDXXBTask } from './pfDXXBTask';
import { HuntStyle } from './pfDXXBStyle';

export default (
  <node name="pfDXXBTask" {...full}>
    <PfDXXBTask tasks={ref('pfDXXBStyle/sv/pointTasks', PointTasksView)} />
    <HuntStyle>
      <PointTasks top={14} bottom={14} />
    </HuntStyle>
  </node>
);
