import { TapScreen } from '@/ui/kit';
import { LyActivityXFCB } from './lyActivityXFCB';

export default (
  <TapScreen
    name="lyActivityXFCB"
    layer={LyActivityXFCB}
    scene="race"
    scroll
    pages={[
      { layerName: 'pfXinFuChongBang', tid: 'XFCB_RANKING', btnSpf: ['ui:icon-podium'] },
      {
        layerName: 'pfXianLiangFuLi',
        tid: 'XFCB_GIFTS',
        btnSpf: ['ui:icon-sands-of-time'],
        redKey: 'lyActivityXFCB_pfXianLiangFuLi',
      },
      {
        layerName: 'pfXinFuTeHui',
        tid: 'XFCB_PACKS',
        btnSpf: ['ui:icon-swap-bag'],
        redKey: 'lyActivityXFCB_pfXinFuTeHui',
      },
      {
        layerName: 'pfXianShiShengXing',
        tid: 'XFCB_STARS',
        btnSpf: ['ui:icon-star-formation'],
        redKey: 'lyActivityXFCB_pfXianShiShengXing',
      },
    ]}
  />
);
