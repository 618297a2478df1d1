/*
 * Puts four pages behind tabs on one screen, each named by the prefab that fills it; LyLTDJRank
 * adds nothing of its own to the tab handling.
 */
import { TapScreen } from '@/ui/kit';
import { LyLTDJRank } from './lyLTDJRank';

export default (
  <TapScreen
    name="lyLTDJRank"
    layer={LyLTDJRank}
    scene="ninthHeaven"
    pages={[
      { layerName: 'pfLTDJRank', tid: 'TRIAL_RANKING', btnSpf: ['ui:icon-podium'] },
      { layerName: 'pfLTDJRoleInfo', tid: 'LTDJ_FIGHTERS', btnSpf: ['ui:icon-swords-emblem'] },
      { layerName: 'pfLTDJShiJian', tid: 'LTDJ_EVENTS', btnSpf: ['ui:icon-calendar'] },
      { layerName: 'pfLTDJWenGao', tid: 'LTDJ_NOTICE', btnSpf: ['ui:icon-scroll-quill'] },
    ]}
  />
);
