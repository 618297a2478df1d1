import { gui } from '@/game';
import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { needsSect } from '../needsSect';
import { ZongMenEvent } from '../sectEvents';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMZhuDian: TapParams | void;
  }
}

/** The sect's hall, with its members on the first tab and all sects on the second. */
export class LyZMZhuDian extends TapLayer {
  override onInit(): void {
    needsSect(this);
    this.on(ZongMenEvent.LEAVE, () => gui.closeLayer(this));
  }
}
