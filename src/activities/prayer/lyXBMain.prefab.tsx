import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';
import { EBlessingType } from '../normal/normalData';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXBMain: TapParams | void;
  }
}

/** The treasure pavilion, with an observatory on its roof. */
export default (
  <TapScreen
    name="lyXBMain"
    scene="pavilion"
    pages={[
      {
        layerName: 'pfXBZhenBaoLou',
        tid: 'XB_PAVILION',
        btnSpf: ['ui:icon-pagoda'],
        redKey: 'lyDFMain_lyXBMain_zhenBaoLou',
      },
      {
        layerName: 'pfBlessing',
        tid: 'XB_MIDDLE',
        btnSpf: ['ui:icon-star-formation'],
        ext: EBlessingType.MIDDLE_BLESSING,
        redKey: 'lyDFMain_lyXBMain_xingXiuQiFuZJ',
      },
      {
        layerName: 'pfBlessing',
        tid: 'XB_BIG',
        btnSpf: ['ui:icon-star-swirl'],
        ext: EBlessingType.BIG_BLESSING,
        redKey: 'lyDFMain_lyXBMain_xingXiuQiFuDJ',
      },
    ]}
  />
);
