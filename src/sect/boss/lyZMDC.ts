import { TapLayer } from '@/ui';
import { needsSect } from '../needsSect';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMDC: void;
  }
}

/** The training ground, where the sect fights its beast. */
export class LyZMDC extends TapLayer {
  override init(): void {
    super.init();
    needsSect(this);
  }
}
