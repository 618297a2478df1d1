import { TapScreen } from '@/ui/kit';
import { LyActivityXKRQ } from './lyActivityXKRQ';

export default (
  <TapScreen
    name="lyActivityXKRQ"
    layer={LyActivityXKRQ}
    scene="void"
    pages={[
      { layerName: 'pfActivityXKRQ', tid: 'XKRQ_TABS', btnSpf: ['ui:icon-portal'] },
      { layerName: 'pfActivityXKRQJMRank', tid: 'XKRQ_SECTS', btnSpf: ['ui:icon-flying-flag'] },
    ]}
  />
);
