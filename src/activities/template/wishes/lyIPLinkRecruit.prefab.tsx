import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { Backdrop, full, ref, TITLE_BAR } from '@/ui/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkRecruit: TapParams | void;
  }
}

export default (
  <node name="lyIPLinkRecruit" {...full}>
    <TapLayer content={ref('content')} tapInfos={[{ layerName: 'pfIPLinkRecruit' }]} hasRow={false} />
    <Backdrop scene="arrivedGuests" />
    <node name="content" top={TITLE_BAR} bottom={0} left={0} right={0} safe />
  </node>
);
