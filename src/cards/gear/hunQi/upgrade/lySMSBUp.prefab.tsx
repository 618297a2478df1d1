import { TapScreen } from '@/ui/kit';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMSBUp: TapParams<{ cardUid: string }>;
  }
}

export default <TapScreen name="lySMSBUp" scene="soulForge" hasRow={false} pages={[{ layerName: 'pfSMSBUp' }]} />;
