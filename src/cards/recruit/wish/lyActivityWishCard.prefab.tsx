/*
 * Sets up the wish event's layer as four tabs, each with its page layer, title, icon and red
 * point.
 */
import { TapScreen } from '@/ui/kit';
import { LyActivityWishCard } from './lyActivityWishCard';

/**
 * Keep the order of the pages: LyActivityWishCard drops the money bar by index, and 1 and 2 are
 * the exchange and the tasks.
 */
export default (
  <TapScreen
    name="lyActivityWishCard"
    layer={LyActivityWishCard}
    scene="wishWell"
    pages={[
      {
        layerName: 'pfDFWishCard',
        tid: 'WISH_TAB_DRAW',
        btnSpf: ['ui:icon-well'],
        redKey: 'lyDFMain_lyActivityWishCard_xinyuanZh',
      },
      {
        layerName: 'pfDFWishCardExchange',
        tid: 'WISH_TAB_EXCHANGE',
        btnSpf: ['ui:icon-trade'],
        redKey: 'lyDFMain_lyActivityWishCard_xinyuanExchange',
      },
      {
        layerName: 'pfDFWishCardTask',
        tid: 'WISH_TAB_TASKS',
        btnSpf: ['ui:icon-scroll-unfurled'],
        redKey: 'lyDFMain_lyActivityWishCard_xinyuanDaily',
      },
      {
        layerName: 'pfDFWishCardPinTu',
        tid: 'WISH_TAB_JIGSAW',
        btnSpf: ['ui:icon-jigsaw-piece'],
        redKey: 'lyDFMain_lyActivityWishCard_xinyuanGong',
      },
    ]}
  />
);
