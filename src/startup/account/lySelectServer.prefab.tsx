import {
  ETileListView,
  Glow,
  Head,
  ink,
  List,
  Mask,
  Panel,
  type PrefabChildren,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
} from '@/ui/kit';
import { TitleCell } from '../titleList';
import { LySelectServer } from './lySelectServer';

const WIDTH = 432;
/** The summit of the login scene, where the player's character waits. */
const SCENE = 170;

/** A game server's row: its status, number and name, and whether it is recommended. */
const ServerRow = ({
  name,
  height,
  y = 0,
  children,
}: {
  name: string;
  height: number;
  y?: number;
  children?: PrefabChildren;
}) => (
  <node name={name} width={WIDTH} height={height}>
    <Sprite frame="ui:row-paper" />
    <node name="tag" x={-190} y={y} width={22} height={22}>
      <Sprite frame="ui:lantern" />
    </node>
    <Text name="serverId" x={-172} y={y} align="left" size={size.small} color={ink.darkFaint} width={66} height={32} />
    <Text name="serverName" x={-104} y={y} align="left" bold color={ink.dark} width={228} height={36} />
    <Text name="status" x={200} y={y} align="right" size={size.note} width={72} height={28} />
    <node name="tuiJian" left={0} top={0} width={26} height={26}>
      <Sprite frame="ui:mark-new" />
    </node>
    {children}
  </node>
);

export default (
  <node name="lySelectServer">
    <LySelectServer
      content={ref('content')}
      svTitle={ref('svTitle', ETileListView)}
      svList={ref('svList', ETileListView)}
      mySvList={ref('mySvList', ETileListView)}
    />
    <node name="content" width={620} height={530}>
      <Panel ground="dialog" top={0} width={620} height={SCENE}>
        <node width={604} height={SCENE - 16}>
          <Mask />
          <Glow y={10} width={420} color="#9fd0c0" />
          <node y={-150} scale={0.6}>
            <Skeleton path="spine/startup/summit" />
          </node>
        </node>
      </Panel>
      <List name="svTitle" top={SCENE + 12} bottom={8} left={0} width={176} gap={8}>
        <TitleCell name="pfSVTitleItem" />
      </List>
      <List name="svList" top={SCENE + 12} bottom={8} right={0} width={WIDTH} gap={8}>
        <ServerRow name="pfSVListItem" height={80} />
      </List>
      <List name="mySvList" top={SCENE + 12} bottom={8} right={0} width={WIDTH} gap={8}>
        <ServerRow name="pfSVListMyItem" height={168} y={50}>
          <Head name="head" x={-150} y={-28} scale={0.86} />
          <Text
            name="userName"
            x={-78}
            y={-10}
            align="left"
            size={size.large}
            color={ink.darkTitle}
            width={270}
            height={40}
          />
          <Text
            name="lv"
            x={-78}
            y={-50}
            align="left"
            size={size.small}
            color={ink.darkFaint}
            width={270}
            height={32}
          />
        </ServerRow>
      </List>
    </node>
  </node>
);
