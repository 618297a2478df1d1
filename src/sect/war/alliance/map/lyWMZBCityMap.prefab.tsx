import {
  Backdrop,
  Bar,
  full,
  IconButton,
  ink,
  Motes,
  Panel,
  ref,
  ScrollView,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { CityStars } from '../cityStars';
import { CityTower } from './cityTower';
import { LyWMZBCityMap } from './lyWMZBCityMap';
import { StrikeShow, StrikeShowView } from './strikeShow';

const FOOT = 262;

/** A field of cities under a red sky. Their lit windows are the guards that still stand. */
export default (
  <node name="lyWMZBCityMap" {...full}>
    <LyWMZBCityMap
      strip={ref('strip', ScrollView)}
      map={ref('positions')}
      template={ref('city')}
      strikes={ref('skillMask', StrikeShowView)}
    />
    <Backdrop scene="allianceField" />
    <Motes color="#ff9a7a" reach={340} y={200} />
    <node name="strip" top={TITLE_BAR + 84} bottom={FOOT + 24} left={0} right={0} safe>
      <ScrollView horizontal vertical={false} content={ref('./positions')} />
      <node name="positions" anchorX={0} left={0} width={720} height={800}>
        <CityTower active={false} />
      </node>
    </node>
    <Panel ground="soft" name="roundInfo" top={TITLE_BAR + 8} width={696} height={72} safe>
      <Text name="lbTime" y={14} size={size.small} bold color={ink.gold} width={660} height={32} />
      <Text name="lbRise" y={-16} size={size.note} color={ink.faint} width={660} height={28} />
    </Panel>
    <Panel name="foot" bottom={16} width={688} height={FOOT} safe>
      <node name="own" top={12} left={14} right={14} height={112}>
        <node name="btnOwn" left={4} width={84} height={94}>
          <node name="logo" width={76} height={86}>
            <Sprite />
          </node>
        </node>
        <Text name="name" align="left" left={104} top={8} size={size.large} bold width={280} height={38} />
        <Text
          name="server"
          align="left"
          left={104}
          top={48}
          size={size.note}
          color={ink.faint}
          width={200}
          height={28}
        />
        <CityStars left={310} top={46} star={28} />
        <Bar name="hpBar" look="red" left={104} bottom={10} width={300} />
        <Title name="hp" align="right" right={20} top={12} size={size.heading} width={190} height={44} />
        <Text name="place" align="right" right={20} top={62} size={size.small} width={210} height={32} />
      </node>
      <IconButton name="btnGroup" icon="ui:icon-pagoda" tid="WMZB_MAP_GROUP" left={42} bottom={46} />
      <IconButton name="btnTLZH" icon="ui:icon-lightning-storm.azure" tid="WMZB_MAP_STRIKE" left={218} bottom={46} />
      <IconButton name="btnRecord" icon="ui:icon-notebook" tid="LYWMZBCITYMAP_39" right={218} bottom={46} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="WMZB_MAP_RANK" right={42} bottom={46} />
    </Panel>
    <StrikeShow />
    <TitleBar />
  </node>
);
