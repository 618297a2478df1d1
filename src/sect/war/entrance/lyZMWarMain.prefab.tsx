import {
  Backdrop,
  Countdown,
  CountdownView,
  Enter,
  ETileListView,
  full,
  Glow,
  Grid,
  IconButton,
  ink,
  Motes,
  Note,
  Panel,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyZMWarMain } from './lyZMWarMain';

const FIRE = '#ffb070';

/** A sect's banner in the wind, with its name beneath. */
const BannerCell = () => (
  <node name="pfItem" width={216} height={232}>
    <node name="banner" top={0} width={96} height={150}>
      <Sprite frame="sprite/sect/war-banner" />
      <node name="crest" y={22} width={72} height={72}>
        <Sprite />
      </node>
    </node>
    <node name="own" top={4} width={130} height={130}>
      <Sprite frame="ui:glow" color={FIRE} blend="add" alpha={150} />
    </node>
    <Title name="jmName" y={-46} size={size.small} width={208} height={34} wrap={false} />
    <Note name="serverName" y={-74} size={size.note} width={214} height={28} />
    <node name="layout" y={-100} width={208} height={28}>
      <Text name="ce" size={size.note} color={ink.gold} width={200} height={28} wrap={false} />
    </node>
  </node>
);

/** The watchtower above the field. Its beacon burns while attacks are possible. */
export default (
  <node name="lyZMWarMain" {...full}>
    <LyZMWarMain
      svList={ref('grid', ETileListView)}
      endtime={ref('endtime', CountdownView)}
      nextTime={ref('nextTime', CountdownView)}
    />
    <Backdrop scene="warGate" />
    <node name="beacon" y={392}>
      <Glow color={FIRE} width={420} />
      <node y={-26} scale={0.52}>
        <Skeleton path="spine/fx/flames.ember" animation="daiji" />
      </node>
      <Motes color={FIRE} reach={130} y={60} />
    </node>
    <node name="content" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <IconButton name="btnDetail" icon="ui:icon-scroll-unfurled" tid="ZMWAR_DETAILS" right={16} top={16} />
      <Panel top={470} bottom={24} width={696}>
        <Enter delay={0.1} />
        <Countdown name="endtime" top={18} x={-170} />
        <Countdown name="nextTime" top={18} x={170} color={ink.gold} />
        <Grid top={66} bottom={136} left={12} right={12} gap={8} empty="ZMWAR_NO_BANNERS">
          <BannerCell />
        </Grid>
        <TextButton name="btnStart" tid="ZMWAR_ENTER" bottom={24} width={320} height={92} />
      </Panel>
    </node>
    <TitleBar tid="ZM_SITE_lyZMWarMain" />
  </node>
);
