import { CountdownView, full, ref, Sprite } from '@/ui/kit';
import { TurnFrame } from '../turnFrame';
import { LyLunHuiDianMain } from './lyLunHuiDianMain';

export default (
  <node name="lyLunHuiDianMain" {...full}>
    <LyLunHuiDianMain
      content={ref('content')}
      bg={ref('scene', Sprite)}
      timeL={ref('timeL', CountdownView)}
      tapInfos={[
        {
          layerName: 'pfLunHuiGift',
          tid: 'HALL_GIFTS',
          btnSpf: ['ui:icon-triple-gate'],
          redKey: 'lyLunHuiDianMain_gift',
        },
        { layerName: 'pfLunHuiShop', tid: 'HALL_SHOP', btnSpf: ['ui:icon-present'], redKey: 'lyLunHuiDianMain_shop' },
      ]}
    />
    <TurnFrame name="countL" />
  </node>
);
