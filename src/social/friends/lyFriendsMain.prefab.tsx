import {
  Backdrop,
  Emblem,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  IconButton,
  ink,
  List,
  Panel,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { FriendRow, ROW_WIDTH } from './friendRow';
import { LyFriendsMain } from './lyFriendsMain';

export default (
  <node name="lyFriendsMain" {...full}>
    <LyFriendsMain tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <Backdrop scene="friends" />
    <Emblem art="friends" color="#ffd9e0" width={190} top={TITLE_BAR + 26} x={226} safe>
      <Enter from="pop" />
    </Emblem>
    <Panel ground="paper" top={TITLE_BAR + 236} bottom={150} width={688} safe>
      <TabRow left={16} right={230} tabWidth={150} />
      <Text name="count" align="left" color={ink.dark} top={22} left={32} width={300} height={36} />
      <node name="points" top={20} right={28} width={150} height={40}>
        <Sprite frame="ui:tip" />
        <node name="icon" left={6} width={36} height={36}>
          <Sprite />
        </node>
        <Text name="num" size={size.small} x={16} width={100} height={32} />
      </node>
      <List top={72} bottom={24} width={ROW_WIDTH} gap={8} empty="LYFRIENDSMAIN_17">
        <FriendRow>
          <IconButton name="btnGive" icon="ui:icon-hearts" right={96} />
          <IconButton name="btnChat" icon="ui:icon-conversation" right={12} />
          <TextButton name="btnUnblock" tid="LYFRIENDSMAIN_UNBLOCK" metal="jade" small right={20} />
        </FriendRow>
      </List>
    </Panel>
    <node name="bottom" bottom={24} width={688} height={120} safe>
      <Text name="given" size={size.small} color={ink.faint} top={4} width={600} height={32} />
      <TextButton name="btnManage" metal="jade" x={-150} bottom={4} width={260} />
      <TextButton name="btnOneKey" x={150} bottom={4} width={260} />
    </node>
    <TitleBar />
  </node>
);
