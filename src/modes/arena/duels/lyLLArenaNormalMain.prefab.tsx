import { TapScreen } from '@/ui/kit';
import { LyLLArenaNormalMain } from './lyLLArenaNormalMain';

export default (
  <TapScreen
    name="lyLLArenaNormalMain"
    layer={LyLLArenaNormalMain}
    scene="duels"
    pages={[
      { layerName: 'pfLLArenaNormalMain', btnSpf: ['ui:icon-crossed-swords'] },
      { layerName: 'pfLLArenaNormalRank', btnSpf: ['ui:icon-podium'] },
      { layerName: 'pfLLArenaNormalData', btnSpf: ['ui:icon-scroll-quill'] },
    ]}
  />
);
