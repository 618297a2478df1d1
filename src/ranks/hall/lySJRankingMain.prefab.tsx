import { TapScreen } from '@/ui/kit';
import { LySJRankingMain } from './lySJRankingMain';

/** The rankings hall: a page for progress and one for the four elements. */
export default (
  <TapScreen
    name="lySJRankingMain"
    layer={LySJRankingMain}
    scene="ranks"
    pages={[
      { layerName: 'pfSJRankingBoards', tid: 'LYSJRANKINGMAIN_3', btnSpf: ['ui:icon-podium'] },
      { layerName: 'pfSJRankingBoards', tid: 'LYSJRANKINGMAIN_4', btnSpf: ['ui:icon-yin-yang'] },
    ]}
  />
);
