import { BUILDER } from '@/core/constants/assetNames';
import { createFrame } from '@/ui/frame/dialogs/frames';
import { PfTapGroupLayer, type TapGroupOptions } from './pfTapGroupLayer';

declare module '@/ui/frame/dialogs/frames' {
  interface Frames {
    pfScrollTapGroupLayer: PfScrollTapGroupLayer;
  }
}

/** A variant of the tab frame that uses small buttons by default. */
export class PfScrollTapGroupLayer extends PfTapGroupLayer {
  override btnType: 1 | 2 = 1;
}

export const createScrollTapGroupLayer = (options: TapGroupOptions): PfScrollTapGroupLayer =>
  createFrame(BUILDER.PFSCROLLTAPGROUPLAYER, options);
