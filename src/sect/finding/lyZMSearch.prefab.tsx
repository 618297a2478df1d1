import { TapScreen } from '@/ui/kit';
import { LyZMSearch } from './lyZMSearch';

export default (
  <TapScreen
    name="lyZMSearch"
    layer={LyZMSearch}
    scene="sectRoad"
    hasRow={false}
    pages={[{ layerName: 'pfZMSearch', tid: 'PFZMSEARCH_13', btnSpf: ['ui:icon-podium'] }]}
  />
);
