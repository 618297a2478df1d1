import { TapScreen } from '@/ui/kit';
import { LyActivityWishCard } from './lyActivityWishCard';

const DOT = 'lyDFMain_lyActivityWishCard';

export default (
  <TapScreen
    name="lyActivityWishCard"
    layer={LyActivityWishCard}
    scene="wishWell"
    pages={[
      { layerName: 'pfDFWishCard', tid: 'WISH_TAB_DRAW', btnSpf: ['ui:icon-well'], redKey: `${DOT}_xinyuanZh` },
      {
        layerName: 'pfDFWishCardExchange',
        tid: 'WISH_TAB_EXCHANGE',
        btnSpf: ['ui:icon-trade'],
        redKey: `${DOT}_xinyuanExchange`,
      },
      {
        layerName: 'pfDFWishCardTask',
        tid: 'WISH_TAB_TASKS',
        btnSpf: ['ui:icon-scroll-unfurled'],
        redKey: `${DOT}_xinyuanDaily`,
      },
      {
        layerName: 'pfDFWishCardPinTu',
        tid: 'WISH_TAB_JIGSAW',
        btnSpf: ['ui:icon-jigsaw-piece'],
        redKey: `${DOT}_xinyuanGong`,
      },
    ]}
  />
);
