import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

/** The initial selection of the composition page. */
export interface MixParams {
  star?: number;
  /** Index of the camp button. */
  camp?: number;
  /** The card id to select. */
  targetId?: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZSD: TapParams<MixParams> | void;
    /** The star of the cards to compose. */
    lyZSDSelectAll: number | void;
  }
}
