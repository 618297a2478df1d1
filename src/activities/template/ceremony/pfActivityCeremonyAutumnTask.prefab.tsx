import { CountdownView, full, Panel, ref } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { Dressed } from './dressed';
import { PAGE_HEAD, PageHead } from './pageHead';
import { PfActivityCeremonyAutumnTask } from './pfActivityCeremonyAutumnTask';

export default (
  <node name="pfActivityCeremonyAutumnTask" {...full}>
    <PfActivityCeremonyAutumnTask timeL={ref('timeL', CountdownView)} tasks={ref('pointTasks', PointTasksView)} />
    <PageHead speech="CEREMONY_TAILOR">
      <Dressed x={-210} bottom={-188} scale={0.46} />
    </PageHead>
    <Panel top={PAGE_HEAD} bottom={14} left={16} right={16}>
      <PointTasks top={14} bottom={14} />
    </Panel>
  </node>
);
