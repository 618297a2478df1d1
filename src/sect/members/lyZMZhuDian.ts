import { gui } from '@/game';
import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ZongMenEvent } from '../sectEvents';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMZhuDian: TapParams | void;
  }
}

/** The sect's hall, with its members on the first tab and all sects on the second. */
export class LyZMZhuDian extends TapLayer {
  override onInit(): void {
    this.on([ZongMenEvent.LEAVE, ZongMenEvent.JM_LOCAL_LEAVE], () => gui.closeLayer(this));
  }
}
