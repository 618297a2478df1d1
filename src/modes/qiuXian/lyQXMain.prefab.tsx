import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import {
  Bar,
  BlockInput,
  Chest,
  Countdown,
  Enter,
  ETileListView,
  full,
  IconButton,
  List,
  Motes,
  outlined,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyQXMain } from './lyQXMain';
import { RoadMapNode, RoadMapView } from './map/roadMap';

const BAR = 520;

const Gain = () => (
  <node name="gain" width={104} height={50}>
    <node name="icon" x={-32} width={38} height={38}>
      <Sprite />
    </node>
    <Text name="num" x={-8} align="left" size={size.note} bold {...outlined} />
  </node>
);

export default (
  <node name="lyQXMain" {...full}>
    <LyQXMain map={ref('map', RoadMapView)} gains={ref('gains', ETileListView)} />
    <node name="scene" width={900} height={1800}>
      <BlockInput />
      <Sprite frame="sprite/landscape/seekers" />
    </node>
    <RoadMapNode top={TITLE_BAR + 68} bottom={170} safe />
    <Motes color="#ffd9a0" reach={400} />

    <node top={TITLE_BAR} width={900} height={68} safe>
      <Sprite frame="ui:white" color="#140c08" alpha={170} />
      <node name="floorIcon" x={-296} width={96} height={48}>
        <Sprite />
      </node>
      <Title name="lblFloor" x={-240} align="left" width={300} height={48} {...outlined} />
      <Countdown x={336} anchorX={1} />
    </node>

    <node name="stars" x={-314} y={30} width={80} height={BAR}>
      <Bar name="starBar" look="gold" width={BAR} angle={90} x={-26} />
      <Chest x={10} active={false} />
      <node y={-BAR / 2 - 34} width={40} height={40}>
        <Sprite frame="ui:star-1" />
      </node>
      <Text name="lblStars" y={-BAR / 2 - 66} size={size.small} bold {...outlined} />
    </node>

    <Panel bottom={12} width={696} height={156} safe>
      <Enter />
      <IconButton name="lyQXJueSe" icon="ui:icon-team-idea" tid="QX_PARTY" x={-280} y={16} />
      <IconButton name="lyQXFuSheng" icon="ui:icon-candles.gold" tid="QX_WICK" x={-168} y={16} />
      <BtnFormation x={0} y={16} />
      <IconButton name="lyQXShengYiWu" icon="ui:icon-relic-blade" tid="QX_RELICS" x={168} y={16} />
      <IconButton name="lyShangHuiMain" icon="ui:icon-shop" tid="TRIAL_SHOP" x={280} y={16} />
    </Panel>
    <node name="rewards" bottom={176} width={696} height={56} safe>
      <Sprite frame="ui:tip-band" />
      <List name="gains" horizontal width={640} height={50} gap={4}>
        <Gain />
      </List>
    </node>
    <TitleBar />
  </node>
);
