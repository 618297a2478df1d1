import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { ChosenBackdrop, full, ref, Sprite, TITLE_BAR } from '@/ui/kit';
import { LyActivityXSDH } from './lyActivityXSDH';

const TASKS = 'pfActivityExchangeTask';

export default (
  <node name="lyActivityXSDH" {...full}>
    <LyActivityXSDH
      content={ref('content')}
      scene={ref('scene', Sprite)}
      tapInfos={[
        {
          layerName: 'pfActivityExchange',
          tid: 'XSDH_EXCHANGE',
          btnSpf: ['ui:icon-trade'],
          redKey: 'lyActivityXSDH_pfActivityExchang',
        },
        {
          layerName: TASKS,
          tid: 'XSDH_EARLIER',
          btnSpf: ['ui:icon-backward-time'],
          ext: 1,
          redKey: 'lyActivityXSDH_pfPreActivityExchangTask',
        },
        {
          layerName: TASKS,
          tid: 'XSDH_TASKS',
          btnSpf: ['ui:icon-scroll-unfurled'],
          ext: 2,
          redKey: 'lyActivityXSDH_pfActivityExchangTask',
        },
      ]}
    />
    <ChosenBackdrop />
    <node name="content" top={TITLE_BAR} bottom={TAP_BAR} left={0} right={0} safe />
  </node>
);
