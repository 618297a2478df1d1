import { TapScreen } from '@/ui/kit';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGouYuDevelop: TapParams | void;
  }
}

export default (
  <TapScreen
    name="lyGouYuDevelop"
    scene="magatama"
    pages={[
      { layerName: 'pfGouYuDevelopUpStar', btnSpf: ['ui:icon-stars-stack'] },
      { layerName: 'pfGouYuDevelopTransform', btnSpf: ['ui:icon-cycle'] },
      { layerName: 'pfGouYuDevelopQuenching', btnSpf: ['ui:icon-yin-yang'] },
    ]}
  />
);
