import { full, Panel, ref } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { TURN_STRIP } from '../turnFrame';
import { PfYunShiTask } from './pfYunShiTask';

export default (
  <node name="pfYunShiTask" {...full}>
    <PfYunShiTask tasks={ref('pointTasks', PointTasksView)} />
    <Panel top={TURN_STRIP + 6} bottom={14} left={16} right={16}>
      <PointTasks top={14} bottom={14} />
    </Panel>
  </node>
);
