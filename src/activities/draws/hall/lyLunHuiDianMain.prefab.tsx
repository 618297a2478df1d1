import { CountdownView, full, ref, Sprite } from '@/ui/kit';
import { TurnFrame } from '../turnFrame';
import { LyLunHuiDianMain } from './lyLunHuiDianMain';

const DOT = 'lyLunHuiDianMain';

export default (
  <node name="lyLunHuiDianMain" {...full}>
    <LyLunHuiDianMain
      content={ref('content')}
      bg={ref('scene', Sprite)}
      timeL={ref('timeL', CountdownView)}
      tapInfos={[
        { layerName: 'pfLunHuiGift', tid: 'HALL_GIFTS', btnSpf: ['ui:icon-triple-gate'], redKey: `${DOT}_gift` },
        { layerName: 'pfLunHuiShop', tid: 'HALL_SHOP', btnSpf: ['ui:icon-present'], redKey: `${DOT}_shop` },
      ]}
    />
    <TurnFrame name="countL" />
  </node>
);
