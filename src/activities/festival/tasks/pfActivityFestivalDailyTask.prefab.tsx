import { full } from '@/ui/kit';
import { TaskStage } from './festivalTaskPage';
import { PfActivityFestivalDailyTask } from './pfActivityFestivalDailyTask';

export default (
  <node name="pfActivityFestivalDailyTask" {...full}>
    <PfActivityFestivalDailyTask />
    <TaskStage />
  </node>
);
