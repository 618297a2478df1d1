import { Panel, ref } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { LyActivityArtifactTask } from './lyActivityArtifactTask';

export default (
  <node name="lyActivityArtifactTask">
    <LyActivityArtifactTask content={ref('content')} tasks={ref('pointTasks', PointTasksView)} />
    <node name="content" width={620} height={800}>
      <Panel width={620} height={800}>
        <PointTasks width={592} height={776} />
      </Panel>
    </node>
  </node>
);
