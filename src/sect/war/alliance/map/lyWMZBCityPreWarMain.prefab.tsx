import { ref } from '@/ui/kit';
import { LyWMZBCityPreWarMain } from './lyWMZBCityPreWarMain';

export default (
  <node name="lyWMZBCityPreWarMain">
    <LyWMZBCityPreWarMain
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfWMZBCityPreWar', tid: 'WMZB_DONATE' },
        { layerName: 'pfWMZBDefendMember', tid: 'WMZB_DEFENDERS' },
      ]}
    />
    <node name="content" width={600} height={820} />
  </node>
);
