import { full } from '@/ui/kit';
import { TaskStage } from './festivalTaskPage';
import { PfActivityFestivalAchieveTask } from './pfActivityFestivalAchieveTask';

export default (
  <node name="pfActivityFestivalAchieveTask" {...full}>
    <PfActivityFestivalAchieveTask />
    <TaskStage />
  </node>
);
