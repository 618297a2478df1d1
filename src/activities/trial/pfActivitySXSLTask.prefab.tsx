import { Countdown, CountdownView, Enter, ETapButtonGroup, full, ink, Panel, ref, TabRow } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../kit/pointTasks';
import { PfActivitySXSLTask } from './pfActivitySXSLTask';

export default (
  <node name="pfActivitySXSLTask" {...full}>
    <PfActivitySXSLTask
      tabs={ref('tabs', ETapButtonGroup)}
      tasks={ref('pointTasks', PointTasksView)}
      countdown={ref('countdown', CountdownView)}
    />
    <Panel top={56} bottom={0} left={16} right={16}>
      <Enter />
      <TabRow tabWidth={128} right={280} />
      <Panel name="clock" ground="soft" top={-52} right={0} width={268} height={46}>
        <Countdown color={ink.text} />
      </Panel>
      <PointTasks top={14} bottom={12} />
    </Panel>
  </node>
);
