import {
  Backdrop,
  Badge,
  Emblem,
  Enter,
  ETapButton,
  ETapButtonGroup,
  ETileListView,
  full,
  ink,
  List,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  tabLooks,
  TabRow,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyMail } from './lyMail';

const ROW = 632;

const MailRow = () => (
  <node name="mailRow" width={ROW} height={132}>
    <Sprite frame="ui:row-paper" />
    <node name="seal" left={18} width={96} height={96}>
      <Sprite frame="ui:round" />
      <node name="icon" width={62} height={62}>
        <Sprite />
      </node>
      <node name="head" width={92} height={92}>
        <Sprite />
      </node>
      <Badge name="redMark" top={-2} right={-2} />
    </node>
    <Text name="subject" align="left" bold size={size.large} left={132} y={26} width={400} height={44} />
    <Text name="time" align="left" size={size.note} left={132} y={-14} width={270} height={28} />
    <Text
      name="writer"
      align="left"
      size={size.note}
      color={ink.darkTitle}
      left={132}
      y={-42}
      width={270}
      height={28}
    />
    <Rich name="expiry" align="right" size={size.note} right={22} y={-36} width={200} height={30} />
    <node name="gift" right={24} y={22} width={48} height={48}>
      <Sprite frame="ui:icon-present.cinnabar" />
    </node>
    <Text
      name="readMark"
      tid="LYMAIL_READ"
      size={size.note}
      color={ink.darkFaint}
      right={16}
      y={24}
      width={72}
      height={28}
    />
  </node>
);

/** The mail box: a sheet of paper with a list for each tab, under a crane that brings the letters. */
export default (
  <node name="lyMail" {...full}>
    <LyMail tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <Backdrop scene="mail" />
    <Emblem art="mail" color="#dff1ff" width={190} top={TITLE_BAR + 26} x={226} safe>
      <Enter from="pop" />
    </Emblem>
    <Panel ground="paper" top={TITLE_BAR + 236} bottom={120} width={688} safe>
      <TabRow left={16} right={230}>
        <node name="tab" width={140} height={60}>
          <Sprite frame={tabLooks.icons[1]} />
          <ETapButton isIcon icons={tabLooks.icons} />
          <Rich name="txt" bold y={-1} width={124} height={44} />
        </node>
      </TabRow>
      <Text tid="LYMAIL_UNREAD" align="right" size={size.small} color={ink.dark} top={22} right={80} height={32} />
      <Text name="unread" align="left" bold top={22} x={272} width={50} height={32} />
      <List top={62} bottom={68} width={ROW} empty="LYMAIL_EMPTY">
        <MailRow />
      </List>
      <Text name="note" size={size.note} color={ink.darkFaint} bottom={26} width={ROW} height={32} />
    </Panel>
    <TextButton name="btnDeleteAll" tid="LYMAIL_DELETE" metal="jade" x={-150} bottom={28} width={250} safe />
    <TextButton name="btnClaimAll" tid="GETALL" x={150} bottom={28} width={250} safe />
    <TitleBar />
  </node>
);
