import {
  Backdrop,
  CheckButton,
  EditBox,
  ETapButtonGroup,
  ETileListView,
  Field,
  full,
  IconButton,
  ink,
  List,
  Panel,
  ref,
  TabRow,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { FriendRow, ROW_WIDTH } from './friendRow';
import { LyFriendsManage } from './lyFriendsManage';

export default (
  <node name="lyFriendsManage" {...full}>
    <LyFriendsManage
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
      searchBox={ref('field', EditBox)}
    />
    <Backdrop scene="friends" />
    <Panel ground="paper" top={TITLE_BAR + 130} bottom={120} width={688} safe>
      <TabRow left={16} right={16} tabWidth={160} />
      <Text name="count" align="left" color={ink.dark} top={36} left={32} width={300} height={36} />
      <Text name="applications" align="right" color={ink.dark} top={36} right={32} width={300} height={36} />
      <node name="searchBar" top={24} width={ROW_WIDTH} height={60}>
        <Field left={0} width={490} height={60} maxLength={24} />
        <TextButton name="btnSearch" tid="LYFRIENDSMAIN_SEARCH" metal="jade" small right={4} />
      </node>
      <List top={96} bottom={24} width={ROW_WIDTH} gap={8} empty="LYFRIENDSMAIN_6">
        <FriendRow>
          <TextButton name="btnAdd" tid="LYFRIENDSMAIN_ADD" metal="jade" small right={20} />
          <IconButton name="btnRefuse" icon="ui:icon-cross-mark.cinnabar" right={96} />
          <IconButton name="btnAgree" icon="ui:icon-check-mark.jade" right={12} />
          <TextButton name="btnDelete" tid="LYFRIENDSMAIN_REMOVE" metal="red" small right={20} />
          <CheckButton name="btnSelect" width={60} right={56} />
        </FriendRow>
      </List>
    </Panel>
    <node name="bottom" bottom={28} width={688} height={68} safe>
      <TextButton name="btnRefresh" tid="sameless_56" metal="jade" width={260} />
      <node name="answerBar">
        <TextButton name="btnRefuseAll" metal="jade" x={-150} width={260} />
        <TextButton name="btnAcceptAll" x={150} width={260} />
      </node>
      <node name="deleteBar">
        <CheckButton name="btnSeveral" tid="LYFRIENDSMAIN_SEVERAL" x={-160} width={240} />
        <TextButton name="btnDeleteChosen" metal="red" x={150} width={280} />
      </node>
    </node>
    <TitleBar tid="LYFRIENDSMAIN_MANAGE" />
  </node>
);
