import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLBUpLv: TapParams<{ id: number }>;
  }
}

export default <TapScreen name="lyLBUpLv" scene="treasures" hasRow={false} pages={[{ layerName: 'pfLBUpLv' }]} />;
