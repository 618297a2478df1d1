import { ref } from '@/ui/kit';
import { LyWMZBSchedule } from './lyWMZBSchedule';

export default (
  <node name="lyWMZBSchedule">
    <LyWMZBSchedule
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfWMZBScheduleDetail', tid: 'LYWMZB_DATES' },
        { layerName: 'pfWMZBScheduleGroup', tid: 'LYWMZB_GROUPS' },
      ]}
    />
    <node name="content" width={600} height={660} />
  </node>
);
