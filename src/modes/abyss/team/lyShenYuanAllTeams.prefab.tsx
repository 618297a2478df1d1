import {
  CheckButton,
  ETileListView,
  IconButton,
  ink,
  List,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyShenYuanAllTeams } from './lyShenYuanAllTeams';

const Team = () => (
  <Panel ground="rowPaper" name="row" width={592} height={118}>
    <IconButton name="btnInfo" icon="ui:icon-three-friends" left={18} scale={0.9} />
    <Text name="name" left={112} y={28} align="left" bold color={ink.dark} width={290} height={36} />
    <Text name="server" left={112} y={-4} align="left" size={size.note} color={ink.darkFaint} width={290} height={28} />
    <node left={112} y={-34} width={22} height={22}>
      <Sprite frame="ui:icon-swords-emblem" color={ink.darkTitle} />
    </node>
    <Text name="ce" left={140} y={-34} align="left" size={size.note} color={ink.darkTitle} width={110} height={28} />
    <Text
      name="places"
      left={262}
      y={-34}
      align="left"
      size={size.note}
      color={ink.darkFaint}
      width={140}
      height={28}
    />
    <TextButton name="btnApply" small other="plain" right={16} width={140} />
  </Panel>
);

export default (
  <node name="lyShenYuanAllTeams">
    <LyShenYuanAllTeams content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={860}>
      <CheckButton name="ownServer" tid="ABYSS_OWN_SERVER" onPaper top={0} left={12} width={330} />
      <TextButton name="btnSearch" tid="LYSHENYUANMAIN8" small metal="jade" top={6} right={20} width={170} />
      <List top={70} bottom={8} width={600} gap={10} empty="ABYSS_NO_TEAMS">
        <Team />
      </List>
    </node>
  </node>
);
