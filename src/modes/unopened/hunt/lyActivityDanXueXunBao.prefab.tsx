/*
 * Declares the hunt's pages: a map, and four entries that share one list page. The class passes an
 * entry's index as `ext`, so their order decides which list opens. The inactive tasks entry must
 * keep its place, or the later ones would open the wrong lists.
 */
import { TapScreen } from '@/ui/kit';
import { LyActivityDanXueXunBao } from './lyActivityDanXueXunBao';

const LISTS = 'pfActivityDanXueXunBaoList';

export default (
  <TapScreen
    name="lyActivityDanXueXunBao"
    layer={LyActivityDanXueXunBao}
    scene="hunt"
    scroll
    pages={[
      { layerName: 'pfActivityDanXueXunBaoMap', tid: 'DXXB_MAP', btnSpf: ['ui:icon-old-lantern'] },
      // This hunt has no tasks, so nobody is offered their empty list.
      { layerName: LISTS, tid: 'DXXB_TASKS', btnSpf: ['ui:icon-scroll-unfurled'], active: false },
      { layerName: LISTS, tid: 'DXXB_KEYS', btnSpf: ['ui:icon-house-keys'] },
      { layerName: LISTS, tid: 'DXXB_GIFTS', btnSpf: ['ui:icon-present'] },
      { layerName: LISTS, tid: 'DXXB_TRADE', btnSpf: ['ui:icon-trade'] },
    ]}
  />
);
