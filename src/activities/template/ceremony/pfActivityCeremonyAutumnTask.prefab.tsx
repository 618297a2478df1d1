import { CountdownView, Enter, full, Panel, ref, Skeleton } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { PAGE_HEAD, PageHead } from './pageHead';
import { PfActivityCeremonyAutumnTask } from './pfActivityCeremonyAutumnTask';

export default (
  <node name="pfActivityCeremonyAutumnTask" {...full}>
    <PfActivityCeremonyAutumnTask timeL={ref('timeL', CountdownView)} tasks={ref('pointTasks', PointTasksView)} />
    <PageHead speech="CEREMONY_TAILOR">
      <node x={-210} bottom={-30} scale={0.42}>
        <Enter from="left" />
        <Skeleton path="spine/liHui/woman-elf-face" animation="Relax" />
      </node>
    </PageHead>
    <Panel top={PAGE_HEAD} bottom={14} left={16} right={16}>
      <PointTasks top={14} bottom={14} />
    </Panel>
  </node>
);
