/*
 * Places a heading above the list of point tasks, which PfActivityArtifactGift receives as its
 * tasks.
 */
import { full, Heading, ref } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { PfActivityArtifactGift } from './pfActivityArtifactGift';

export default (
  <node name="pfActivityArtifactGift" {...full}>
    <PfActivityArtifactGift tasks={ref('pointTasks', PointTasksView)} />
    <Heading tid="FORGE_RECHARGED" top={296} />
    <PointTasks width={672} top={360} bottom={12} />
  </node>
);
