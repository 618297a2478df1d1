import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIpLinkMainTaiSuiInvade: TapParams | void;
  }
}

export default (
  <TapScreen
    name="lyIpLinkMainTaiSuiInvade"
    pages={[{ layerName: 'pfIpLinkTaiSuiInvade' }]}
    scene="guestStorm"
    hasRow={false}
  />
);
