import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLBUpStar: TapParams<{ id: number }>;
  }
}

export default <TapScreen name="lyLBUpStar" scene="treasures" hasRow={false} pages={[{ layerName: 'pfLBUpStar' }]} />;
