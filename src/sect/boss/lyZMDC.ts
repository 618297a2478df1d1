import { TapLayer } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMDC: void;
  }
}

/** The training ground, where the sect fights its beast. */
export class LyZMDC extends TapLayer {}
