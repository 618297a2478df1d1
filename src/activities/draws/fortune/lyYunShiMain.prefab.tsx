/*
 * Declares the fortune screen with its tabs for drawing, tasks and shop, and binds the picture and
 * the countdown to the component.
 */
import { CountdownView, full, ref, Sprite } from '@/ui/kit';
import { TurnFrame } from '../turnFrame';
import { LyYunShiMain } from './lyYunShiMain';

/**
 * The order of the tabs matters, as a caller can open one by its index, counted from 0. Tasks and
 * shop name a red-point key; the lottery has none here.
 */
export default (
  <node name="lyYunShiMain" {...full}>
    <LyYunShiMain
      content={ref('content')}
      scene={ref('scene', Sprite)}
      timeL={ref('timeL', CountdownView)}
      tapInfos={[
        { layerName: 'pfYunShiLottery', tid: 'FORTUNE_DRAW', btnSpf: ['ui:icon-star-cycle'] },
        {
          layerName: 'pfYunShiTask',
          tid: 'FORTUNE_TASKS',
          btnSpf: ['ui:icon-scroll-unfurled'],
          redKey: 'lyDFMain_lyYunShiMain_task',
        },
        {
          layerName: 'pfYunShiShop',
          tid: 'FORTUNE_SHOP',
          btnSpf: ['ui:icon-present'],
          redKey: 'lyDFMain_lyYunShiMain_shop',
        },
      ]}
    />
    <TurnFrame name="fortune" />
  </node>
);
