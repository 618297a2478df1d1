import { ETileListView, Head, ink, List, type PrefabChildren, ref, size, Sprite, Text } from '@/ui/kit';
import { TitleCell } from '../titleList';
import { LySelectServer } from './lySelectServer';

const WIDTH = 432;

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
    <Text name="serverId" x={-168} y={y} align="left" size={size.small} color={ink.darkFaint} width={86} height={32} />
    <Text name="serverName" x={-78} y={y} align="left" bold color={ink.dark} width={172} height={36} />
    <Text name="status" x={200} y={y} align="right" size={size.note} width={96} height={28} />
    <node name="tuiJian" left={-3} top={-3} width={40} height={40}>
      <Sprite frame="ui:mark-picked" />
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
    <node name="content" width={620} height={760}>
      <List name="svTitle" top={0} bottom={8} left={0} width={176} gap={8}>
        <TitleCell name="pfSVTitleItem" />
      </List>
      <List name="svList" top={0} bottom={8} right={0} width={WIDTH} gap={8}>
        <ServerRow name="pfSVListItem" height={80} />
      </List>
      <List name="mySvList" top={0} bottom={8} right={0} width={WIDTH} gap={8}>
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
