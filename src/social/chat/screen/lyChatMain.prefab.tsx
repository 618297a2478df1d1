import { PlayerHead } from '@/player/head';
import { PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import {
  Backdrop,
  EditBox,
  EmptyNote,
  ETapButtonGroup,
  ETileListView,
  full,
  IconButton,
  List,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { MOST_CHARACTERS } from '../chatMessage';
import { ChatInput } from './chatInput';
import { LyChatMain } from './lyChatMain';
import { FEED_WIDTH, PARTNERS_WIDTH, PlayerMessage, SystemMessage } from './messageCell';

const Partners = () => (
  <Panel name="partners" ground="soft" top={12} bottom={12} left={10} width={PARTNERS_WIDTH}>
    <List name="hySV" top={6} bottom={100} width={PARTNERS_WIDTH - 8} gap={10}>
      <Panel name="partner" ground="row" width={PARTNERS_WIDTH - 12} height={144}>
        <PlayerHead y={8} scale={0.66} />
        <Text name="name" size={size.note} bottom={4} width={112} height={30} />
        <node name="unread" x={-38} y={50} />
        <SignButton name="btnDrop" sign="close" x={40} y={52} scale={0.56} />
      </Panel>
    </List>
    <IconButton name="btnFriends" icon="ui:sign-plus" bottom={12} />
  </Panel>
);

const InputLine = () => (
  <node name="ed" bottom={20} width={688} height={76} safe>
    <ChatInput sayEB={ref('./sayEB', EditBox)} />
    <IconButton name="btnSetting" icon="ui:icon-cog" left={0} scale={0.9} />
    <IconButton name="btnVoice" icon="ui:icon-microphone" left={76} scale={0.9} />
    <node name="sayEB" anchorX={1} x={118} width={460} height={68}>
      <Sprite frame="ui:edit" />
      <EditBox size={24} maxLength={MOST_CHARACTERS} />
    </node>
    <IconButton name="btnEmoji" icon="ui:icon-swap-bag" x={160} scale={0.9} />
    <TextButton name="btnSend" right={0} width={142} />
  </node>
);

export default (
  <node name="lyChatMain" {...full}>
    <LyChatMain
      tabSV={ref('tabs', ETapButtonGroup)}
      hySV={ref('hySV', ETileListView)}
      pfTileScrollView={ref('feed', PfTileScrollView)}
      input={ref('ed', ChatInput)}
    />
    <Backdrop scene="chat" />
    <PlayerMessage name="otherMessage" face={1} />
    <PlayerMessage name="ownMessage" face={-1} />
    <SystemMessage name="systemMessage" />
    <Panel top={TITLE_BAR + 82} bottom={112} width={688} safe>
      <TabRow left={12} right={12} tabWidth={129} top={-65} height={72} />
      <node name="feed" top={12} bottom={12} width={FEED_WIDTH}>
        <PfTileScrollView itemPs={[ref('otherMessage'), ref('ownMessage'), ref('systemMessage')]} />
      </node>
      <EmptyNote name="emptyTips" tid="LYCHATMAIN_EMPTY" icon="ui:icon-conversation" width={360} />
      <node name="emptyJM">
        <EmptyNote tid="LYCHATMAIN_NO_SECT" icon="ui:icon-pagoda" y={100} />
        <Note name="rulesPanel" y={-20} anchorY={1} width={520} />
        <TextButton name="btnGo" tid="LYCHATMAIN_JOIN" metal="jade" y={-220} />
      </node>
      <Partners />
    </Panel>
    <InputLine />
    <TitleBar />
  </node>
);
