import { type Layers, TapLayer } from '@/ui';
import { PfLayerOther } from '@/ui/frame/dialogs/pfLayerOther';
import { ESoilMode, SOIL_LINKS, type SoilToGrow } from '../soilModes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardXiRangXiLian: { idx?: number; data?: SoilToGrow };
  }
}

/** The frame around the page on which a soil devours or is refined. Its title and rules are those of the mode. */
export class LySMCardXiRangXiLian extends TapLayer {
  override init(params?: Layers['lySMCardXiRangXiLian']): void {
    super.init(params);
    const link = SOIL_LINKS[params?.data?.type ?? ESoilMode.DEVOUR];
    this.scheduleOnce(() => this.node.getComponentInChildren(PfLayerOther)?.refreshByLinkID(link));
  }
}
