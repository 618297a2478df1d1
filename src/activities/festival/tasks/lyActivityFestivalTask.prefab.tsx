import { hasPrefab } from '@/engine/assets/prefabs';
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import type { TapLayerInfo } from '@/ui/controls/tabs/tapLayerInfo';
import { Backdrop, Countdown, CountdownView, full, IconButton, Motes, ref, Sprite, TITLE_BAR } from '@/ui/kit';
import { LyActivityFestivalTask } from './lyActivityFestivalTask';

const DOT = 'lyFestivalActivityMain_lyActivityFestivalTask';
const LEVELS = 'pfActivityFestivalGaoShouYunJi';

const pages: TapLayerInfo[] = [
  { layerName: 'pfActivityFestivalDailyTask', tid: 'FESTIVAL_TODAY', btnSpf: ['ui:icon-calendar'] },
  { layerName: 'pfActivityFestivalAchieveTask', tid: 'FESTIVAL_DEEDS', btnSpf: ['ui:icon-laurels'] },
  { layerName: LEVELS, tid: 'FESTIVAL_ROAD', btnSpf: ['ui:icon-footsteps'], active: hasPrefab(LEVELS) },
];

export default (
  <node name="lyActivityFestivalTask" {...full}>
    <LyActivityFestivalTask
      content={ref('content')}
      countdown={ref('countdown', CountdownView)}
      tapInfos={pages.map((page) => ({ ...page, redKey: `${DOT}_${page.layerName}` }))}
    />
    <Backdrop scene="festival" />
    <Motes color="#ffcf8a" reach={340} />
    <node name="garland" top={TITLE_BAR - 10} width={720} height={120} safe>
      <Sprite frame="sprite/festival/garland" />
    </node>
    <node name="content" top={TITLE_BAR} bottom={TAP_BAR} left={0} right={0} safe />
    <node name="strip" top={TITLE_BAR} left={0} right={0} height={48} safe>
      <Sprite frame="ui:white" color="#0c1512" alpha={150} />
      <Countdown />
    </node>
    <IconButton name="btnRank" icon="ui:icon-podium" right={20} top={TITLE_BAR + 90} active={hasPrefab(LEVELS)} safe />
  </node>
);
