import {
  ETileListView,
  Float,
  full,
  Glow,
  ink,
  List,
  Mask,
  outlined,
  Panel,
  type PrefabChildren,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { LySelectServer } from './lySelectServer';

const [WIDTH, HEIGHT] = [640, 840];
const REGION = 212;
const ROW = 396;
const LIGHT = '#ffe2a8';

/** A small floating island, whose surface lies at the node's position. */
const Land = ({ scale, children, ...place }: { scale: number; y?: number; x?: number; children?: PrefabChildren }) => (
  <node name="land" {...place}>
    <node name="island" y={-90 * scale} width={520 * scale} height={360 * scale}>
      <Sprite />
    </node>
    {children}
  </node>
);

/** A region: its island with what is built there, and its name below. */
const Region = () => (
  <node name="pfSVTitleItem" width={REGION} height={192}>
    <node name="light" y={14} width={REGION + 60} height={250}>
      <Sprite frame="ui:glow" color={LIGHT} alpha={210} blend="add" />
    </node>
    <Land y={4} scale={0.33}>
      <node name="building" anchorY={0} y={-14}>
        <Sprite />
      </node>
    </Land>
    <node name="plate" y={-66} width={REGION - 12} height={44}>
      <Sprite frame="ui:title-plate" />
    </node>
    <Title name="txt" y={-66} size={size.body} width={REGION - 24} height={40} {...outlined} />
  </node>
);

/** An island far away in the haze. */
const Far = ({ land, scale, ...place }: { land: string; scale: number; x: number; y: number }) => (
  <node {...place} width={520 * scale} height={360 * scale} opacity={70}>
    <Sprite frame={`worldIslands:${land}`} color="#9fc4d8" />
    <Float reach={5} seconds={9 * (1 + scale)} />
  </node>
);

/** The player's character on a server. */
const Character = (place: { x: number; y: number; scale: number }) => (
  <node name="figure" {...place}>
    <Skeleton animation="Relax" />
  </node>
);

/** The status of a server. */
const Status = (place: { x: number; y: number }) => (
  <node name="state" {...place}>
    <node name="tag" x={11} width={22} height={22}>
      <Sprite frame="ui:lantern" />
    </node>
    <Text name="status" x={28} align="left" size={size.note} width={110} height={28} />
  </node>
);

const Recommended = () => (
  <node name="tuiJian" left={0} top={0} width={30} height={30}>
    <Sprite frame="ui:mark-new" />
  </node>
);

/** What a player without a character reads. */
const nobody = (
  <Panel name="empty" ground="row" top={0} width={ROW} height={112} active={false}>
    <Text tid="SERVERS_NONE" width={ROW - 40} height={80} />
  </Panel>
);

export default (
  <node name="lySelectServer">
    <LySelectServer
      content={ref('content')}
      svTitle={ref('svTitle', ETileListView)}
      svList={ref('svList', ETileListView)}
      mySvList={ref('mySvList', ETileListView)}
    />
    <node name="content" width={WIDTH} height={HEIGHT}>
      <Panel ground="dialog" {...full} />
      <node name="sky" width={WIDTH - 16} height={HEIGHT - 16}>
        <Mask />
        <node width={720} height={1440} y={-250}>
          <Sprite frame="sprite/landscape/regions" />
        </node>
        <Far land="world3" scale={0.3} x={190} y={-120} />
        <Far land="world1" scale={0.46} x={60} y={-270} />
        <Far land="world2" scale={0.2} x={236} y={-300} />
      </node>
      <List name="svTitle" top={10} bottom={10} left={8} width={REGION} gap={4}>
        <Region />
      </List>
      <List name="svList" top={18} bottom={10} right={16} width={ROW} gap={10}>
        <Panel name="pfSVListItem" ground="row" width={ROW} height={112}>
          <Title name="serverName" x={-178} y={18} align="left" size={size.large} width={270} height={42} />
          <Text
            name="serverId"
            x={-178}
            y={-24}
            align="left"
            size={size.small}
            color={ink.faint}
            width={76}
            height={30}
          />
          <Status x={-100} y={-24} />
          <Character x={146} y={-46} scale={0.12} />
          <Recommended />
        </Panel>
      </List>
      <List name="mySvList" top={18} bottom={10} right={16} width={ROW} gap={10} empty={nobody}>
        <Panel name="pfSVListMyItem" ground="row" width={ROW} height={250}>
          <Glow x={-108} y={10} width={260} color={LIGHT} />
          <Land x={-108} y={-52} scale={0.32}>
            <Character x={0} y={-4} scale={0.19} />
          </Land>
          <Title name="userName" x={-6} y={66} align="left" size={size.large} width={192} height={44} />
          <Text name="lv" x={-6} y={26} align="left" size={size.small} color={ink.faint} width={192} height={32} />
          <Text name="serverName" x={-6} y={-24} align="left" width={192} height={36} />
          <Text
            name="serverId"
            x={-6}
            y={-62}
            align="left"
            size={size.small}
            color={ink.faint}
            width={70}
            height={30}
          />
          <Status x={70} y={-62} />
          <Recommended />
        </Panel>
      </List>
    </node>
  </node>
);
