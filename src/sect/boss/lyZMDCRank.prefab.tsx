import { TapScreen } from '@/ui/kit';
import { LyZMDCRank } from './lyZMDCRank';

export default (
  <TapScreen
    name="lyZMDCRank"
    layer={LyZMDCRank}
    scene="musterGround"
    pages={[
      { layerName: 'pfZMDCRank', tid: 'ZMDC_THIS_WEEK', btnSpf: ['ui:icon-podium'] },
      { layerName: 'pfZMDCRank', tid: 'ZMDC_LAST_WEEK', btnSpf: ['ui:icon-hourglass'] },
    ]}
  />
);
