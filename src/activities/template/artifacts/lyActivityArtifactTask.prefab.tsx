/*
 * Lays out the task dialog as an inset panel around a list of point tasks, and gives
 * LyActivityArtifactTask both the content node and the list.
 */
import { full, Panel, ref } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { LyActivityArtifactTask } from './lyActivityArtifactTask';

export default (
  <node name="lyActivityArtifactTask">
    <LyActivityArtifactTask content={ref('content')} tasks={ref('pointTasks', PointTasksView)} />
    <node name="content" width={620} height={800}>
      <Panel ground="inset" {...full}>
        <PointTasks width={596} top={12} bottom={12} />
      </Panel>
    </node>
  </node>
);
