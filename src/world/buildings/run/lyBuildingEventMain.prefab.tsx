import { Figure } from '@/cards/kit';
import {
  Bar,
  BlockInput,
  Divider,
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
  outlined,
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

const TEAM_HEIGHT = 136;
/** The room between the top bar and the narration, which takes up whatever height the screen has to spare. */
const STAGE = { top: TITLE_BAR + 104, bottom: TEAM_HEIGHT + 376, width: 720, safe: true };

const TopBar = () => (
  <Panel name="btnTask" ground="soft" top={TITLE_BAR + 8} width={672} height={92} safe>
    <Title name="taskTitle" align="left" left={24} y={18} width={470} height={44} size={size.heading} />
    <Note name="taskDesc" align="left" left={24} y={-22} width={470} height={36} />
    <node name="miniMap" right={12} width={150} height={84}>
      <Mask />
      <EventMap />
    </node>
  </Panel>
);

const Exploration = () => (
  <node name="exploration" x={-294} y={-194}>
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
    <node x={56} y={26} width={92} height={44}>
      <Sprite frame="ui:money" />
      <Text name="explored" color={ink.gold} bold />
    </node>
  </node>
);

/** The building in its light, with the sign of what happens in it now. */
const Landmark = () => (
  <node name="landmark">
    <Glow color="#ffe2a8" y={40} width={760} height={620} />
    <node y={50} scale={1.45}>
      <node name="house">
        <Sprite />
      </node>
    </node>
    <Motes reach={260} />
    <node name="medal" y={-120} width={118} height={118}>
      <Sprite frame="ui:round" />
      <Float reach={4} />
      <node width={148} height={148}>
        <Sprite frame="ui:ring-gold" />
      </node>
      <node name="sign" width={76} height={76}>
        <Sprite />
      </node>
    </node>
  </node>
);

const Choice = () => (
  <node name="choice" width={300} height={188}>
    <node name="bob" {...full}>
      <Float reach={5} seconds={2.4} />
      <Panel name="btnChoice" {...full}>
        <node name="icon" top={14} width={44} height={44}>
          <Sprite />
        </node>
        <Text name="label" y={4} width={272} height={64} bold />
        <Note name="tip" y={-42} width={280} height={28} size={size.note} />
        <Note name="gain" y={-68} width={280} height={28} size={size.note} color="#65c363" />
      </Panel>
    </node>
  </node>
);

const BossBox = () => (
  <node name="bossBox">
    <node y={-16} width={480} height={68}>
      <Sprite frame="ui:ink-stroke-red" />
      <Title name="bossName" width={400} height={56} />
    </node>
    <node y={-72} width={240} height={40}>
      <Sprite frame="ui:money" />
      <Text name="bossPower" width={216} height={34} color={ink.gold} />
    </node>
    <TextButton name="btnFight" tid="BUILDING_FIGHT" y={-140} width={300} height={80} />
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
      <node name="scene" {...full}>
        <node {...STAGE}>
          <Landmark />
          <node name="bossStage">
            <Glow color="#ff6a4a" width={520} />
            <Figure name="bossFigure" y={-176} scale={0.6} />
          </node>
        </node>
        <node bottom={TEAM_HEIGHT + 20} width={672} height={356} safe>
          <Panel ground="dialog" top={0} width={672} height={156}>
            <Text name="narration" width={624} height={136} />
          </Panel>
          <TextButton name="btnEncounter" tid="BUILDING_PLAY" metal="jade" y={224} />
          <Bar name="progress" look="gold" text="" y={224} width={420} height={36} active={false} />
          <node name="choices" y={-84} height={188}>
            <Layout spacingX={16} />
            <Choice />
          </node>
          <BossBox />
        </node>
      </node>
      <node name="sides" {...STAGE}>
        <Exploration />
        <node name="tools" x={296} y={172} anchorY={1}>
          <Layout type="column" spacingY={44} />
          <IconButton name="btnMap" icon="ui:icon-treasure-map" tid="BUILDING_MAP" />
          <IconButton name="btnBag" icon="ui:icon-knapsack" tid="BUILDING_BAG" />
          <IconButton name="btnEffects" icon="ui:icon-magic-swirl" tid="BUILDING_EFFECTS" />
        </node>
      </node>
      <Panel ground="soft" bottom={8} width={672} height={TEAM_HEIGHT} safe>
        <RunTeam inLine x={-46} y={10} scale={0.76} />
        <IconButton name="btnFormation" icon="ui:icon-rally-the-troops" tid="BUILDING_TEAM" x={286} y={8} />
        <IconButton name="btnRevive" icon="ui:icon-angel-wings" tid="BUILDING_REVIVE" x={286} y={8} />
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
