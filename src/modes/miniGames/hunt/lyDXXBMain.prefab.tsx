import { TapScreen } from '@/ui/kit';
import { HuntDot } from './huntDots';
import { LyDXXBMain } from './lyDXXBMain';

export default (
  <TapScreen
    name="lyDXXBMain"
    layer={LyDXXBMain}
    scene="hunt"
    scroll
    pages={[
      { layerName: 'pfDXXBMain', tid: 'DXXB_MAP', btnSpf: ['ui:icon-old-lantern'], redKey: HuntDot.KEY },
      {
        layerName: 'pfDXXBShop',
        tid: 'DXXB_KEYS',
        btnSpf: ['ui:icon-house-keys'],
        linkParam: { type: 1 },
        redKey: HuntDot.FREE,
      },
      {
        layerName: 'pfDXXBPropShop',
        tid: 'DXXB_TRADE',
        btnSpf: ['ui:icon-trade'],
        linkParam: { type: 2 },
        redKey: HuntDot.EXCHANGE,
      },
      { layerName: 'pfDXXBGift', tid: 'DXXB_GIFTS', btnSpf: ['ui:icon-present'], linkParam: { type: 3 } },
      {
        layerName: 'pfDXXBTask',
        tid: 'DXXB_TASKS',
        btnSpf: ['ui:icon-scroll-unfurled'],
        linkParam: { type: 4 },
        redKey: HuntDot.TASK,
      },
    ]}
  />
);
