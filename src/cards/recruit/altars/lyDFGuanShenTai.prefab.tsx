/*
 * Builds a screen with two tabs, the altars and the card swap, of which only the altars carry a
 * `redKey`.
 */
import { TapScreen } from '@/ui/kit';

export default (
  <TapScreen
    name="lyDFGuanShenTai"
    scene="cardSwap"
    pages={[
      {
        layerName: 'pfDFGuanShenTai',
        tid: 'ALTAR_TAB',
        btnSpf: ['ui:icon-fire-shrine'],
        redKey: 'lyDFMain_lyDFGuanShenTai_pfDFGuanShenTai',
      },
      { layerName: 'pfDFZhiHuan', tid: 'SWAP', btnSpf: ['ui:icon-mirror-mirror'] },
    ]}
  />
);
