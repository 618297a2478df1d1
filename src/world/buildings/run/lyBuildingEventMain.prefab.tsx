import { Figure } from '@/cards/kit';
import {
  Bar,
  BlockInput,
  Divider,
  Emblem,
  Float,
  full,
  Glow,
  IconButton,
  ink,
  ItemCell,
  Layout,
  Mask,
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
import { EventMap } from '../map/pfBuildingEventMap';
import { RunTeam } from '../runTeam';
import { LyBuildingEventMain } from './lyBuildingEventMain';
import { RunStage } from './runStage';
import { RunView } from './runView';
import { Script } from './script';

const outlined = { outline: 2, outlineColor: ink.rim };

const TopBar = () => (
  <Panel name="btnTask" ground="soft" top={TITLE_BAR + 12} width={672} height={116} safe>
    <Title name="taskTitle" align="left" left={24} y={22} width={470} height={44} size={size.heading} />
    <Note name="taskDesc" align="left" left={24} y={-24} width={470} height={40} />
    <node name="miniMap" right={12} width={150} height={104}>
      <Mask />
      <EventMap />
    </node>
  </Panel>
);

const Exploration = () => (
  <node name="exploration" x={-294} y={54}>
    <node name="exploreTrack" anchorY={0} width={12}>
      <Sprite frame="ui:white" color="#101a17" />
    </node>
    <node name="exploreFill" anchorY={0} width={8}>
      <Sprite frame="ui:white" color={ink.gold} />
    </node>
    <node name="milestones">
      <node name="milestone">
        <ItemCell scale={0.72} />
        <node name="reached" width={80} height={80}>
          <Sprite frame="ui:cell-shade" />
          <node width={44} height={44}>
            <Sprite frame="ui:mark-picked" />
          </node>
        </node>
        <Text name="percent" align="left" x={46} size={size.note} {...outlined} />
      </node>
    </node>
    <node y={14} width={92} height={44}>
      <Sprite frame="ui:money" />
      <Text name="explored" color={ink.gold} bold />
    </node>
  </node>
);

const Choice = () => (
  <node name="choice" width={300} height={216}>
    <node name="bob" {...full}>
      <Float reach={5} seconds={2.4} />
      <Panel name="btnChoice" {...full}>
        <node name="icon" top={16} width={48} height={48}>
          <Sprite />
        </node>
        <Text name="label" y={6} left={14} right={14} height={70} bold />
        <Note name="tip" y={-48} left={10} right={10} height={30} size={size.note} />
        <Note name="gain" y={-78} left={10} right={10} height={30} size={size.note} color="#65c363" />
      </Panel>
    </node>
  </node>
);

const BossBox = () => (
  <node name="bossBox">
    <Glow color="#ff6a4a" y={240} width={560} />
    <Figure name="bossFigure" y={50} scale={0.68} />
    <node y={-216} width={480} height={72}>
      <Sprite frame="ui:ink-stroke-red" />
      <Title name="bossName" width={400} height={56} />
    </node>
    <node y={-276} width={240} height={40}>
      <Sprite frame="ui:money" />
      <Text name="bossPower" width={216} height={34} color={ink.gold} />
    </node>
    <TextButton name="btnFight" tid="BUILDING_FIGHT" y={-348} width={300} height={80} />
  </node>
);

/** A hall's opening or ending. */
const Brief = () => (
  <node name="brief" {...full} active={false}>
    <Sprite frame="ui:white" color="#060a09" alpha={200} />
    <Glow y={260} width={700} height={420} />
    <Motes y={100} />
    <Note name="place" y={350} size={size.body} />
    <Title name="storyTitle" y={270} width={640} height={90} size={size.title} />
    <Divider y={200} />
    <Text name="story" y={10} width={580} height={320} size={size.large} />
    <Title name="theEnd" tid="BUILDING_THE_END" y={-220} color={ink.stamp} />
    <Note tid="BUILDING_TAP" y={-420} />
  </node>
);

export default (
  <node name="lyBuildingEventMain" {...full}>
    <LyBuildingEventMain script={ref('', Script)} stage={ref('', RunStage)} view={ref('', RunView)} />
    <Script />
    <RunStage />
    <RunView />
    <node name="backdrop" {...full}>
      <BlockInput />
      <Sprite frame="ui:white" color="#14201d" />
      <node name="background">
        <Skeleton />
      </node>
    </node>

    <node name="content" {...full}>
      <node name="scene">
        <Emblem y={250} width={280}>
          <node name="sign" width={130} height={130}>
            <Sprite />
          </node>
        </Emblem>
        <BossBox />
        <Panel ground="dialog" y={-66} width={672} height={184}>
          <Text name="narration" width={612} height={150} />
        </Panel>
        <TextButton name="btnEncounter" tid="BUILDING_PLAY" y={76} />
        <Bar name="progress" look="gold" text="" y={76} width={420} height={36} active={false} />
        <node name="choices" y={-282} height={216}>
          <Layout spacingX={16} />
          <Choice />
        </node>
      </node>
      <Exploration />
      <node name="tools" x={296} y={410} anchorY={1}>
        <Layout type="column" spacingY={44} />
        <IconButton name="btnMap" icon="ui:icon-treasure-map" tid="BUILDING_MAP" />
        <IconButton name="btnBag" icon="ui:icon-knapsack" tid="BUILDING_BAG" />
        <IconButton name="btnEffects" icon="ui:icon-magic-swirl" tid="BUILDING_EFFECTS" />
      </node>
      <Panel ground="soft" y={-560} width={672} height={304}>
        <RunTeam y={8} />
        <IconButton name="btnFormation" icon="ui:icon-rally-the-troops" tid="BUILDING_TEAM" x={278} y={10} />
        <IconButton name="btnRevive" icon="ui:icon-angel-wings" tid="BUILDING_REVIVE" x={278} y={10} />
        <Glow name="flash" width={900} height={460} opacity={0} />
      </Panel>
      <TopBar />
      <TitleBar text=" " back="btnLeave" />
    </node>

    <Glow name="spark" width={140} active={false} />
    <node name="flying">
      <node name="item" width={84} height={84} active={false}>
        <Sprite />
      </node>
    </node>
    <Brief />
  </node>
);
