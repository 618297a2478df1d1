import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { Backdrop, Countdown, CountdownView, full, Panel, ref, TITLE_BAR } from '@/ui/kit';
import { LyMATMain } from './lyMATMain';

export default (
  <node name="lyMATMain" {...full}>
    <LyMATMain
      content={ref('content')}
      time={ref('time', CountdownView)}
      tapInfos={[
        {
          layerName: 'pfMATPlayGame',
          tid: 'MAT_TAB_BOARD',
          btnSpf: ['ui:icon-rolling-dices'],
          redKey: 'lyMATMain_playGame',
        },
        { layerName: 'pfMATShop', tid: 'MAT_TAB_SHOP', btnSpf: ['ui:icon-shop'], redKey: 'lyMATMain_shop' },
        {
          layerName: 'pfMATTask',
          tid: 'MAT_TAB_TASKS',
          btnSpf: ['ui:icon-clover'],
          redKey: 'lyMATMain_dailyTask',
        },
      ]}
    />
    <Backdrop scene="diceClouds" />
    <node name="content" top={TITLE_BAR} bottom={TAP_BAR} left={0} right={0} safe />
    <Panel ground="row" top={TITLE_BAR + 146} right={24} width={220} height={40} safe>
      <Countdown name="time" />
    </Panel>
  </node>
);
