import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySXSL: TapParams | void;
  }
}

/** The monthly trial. */
export default (
  <TapScreen name="lyActivitySXSL" scene="trial" hasRow={false} pages={[{ layerName: 'pfActivitySXSLMain' }]} />
);
