import { full, IconButton, ref, Skeleton } from '@/ui/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { Breakthrough } from './breakthrough';
import { CardStage, CardStageView } from './cardStage';
import { LySMCardDetail } from './lySMCardDetail';
import { ShortcutPanel, ShortcutPanelView } from './shortcutPanel';

const Effect = ({ name, path }: { name: string; path: string }) => (
  <node name={name} y={-80} scale={1.6}>
    <PfShengJi />
    <node active={false}>
      <Skeleton path={path} />
    </node>
  </node>
);

export default (
  <node name="lySMCardDetail" {...full}>
    <LySMCardDetail
      content={ref('content')}
      stage={ref('stage', CardStageView)}
      shortcuts={ref('nRightParent', ShortcutPanelView)}
    />
    <CardStage>
      <Effect name="pfShengJi" path="spine/fx/petals.gold" />
      <Effect name="spineActionB" path="spine/fx/burst.gold" />
      <IconButton name="btnZJ" icon="ui:icon-scroll-unfurled" tid="CARD_BIOGRAPHY" left={26} top={268} />
      <IconButton name="btnLock" icon="ui:icon-padlock-open" tid="CARD_LOCK" right={26} top={156} />
      <IconButton name="btnReset" icon="ui:icon-cycle" tid="CARD_RESET" right={26} top={268} />
      <IconButton name="btnPiFu" icon="ui:icon-kimono" tid="CARD_SKIN" right={26} top={380} />
      <ShortcutPanel right={26} bottom={64} />
      <Breakthrough name="spineActionA" />
    </CardStage>
    <node name="content" top={0} bottom={TAP_BAR} left={0} right={0} safe />
  </node>
);
