import { BigCard, full, ink, Layout, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { Fact } from '../fact';
import { PlayerHead, TitleBadge } from '../head';
import { ArtifactSlot } from './artifactSlot';
import { LyOtherUserInfoNew } from './lyOtherUserInfoNew';

const Slot = ({ index }: { index: number }) => (
  <node name="slot" x={((index % 3) - 1) * 190} y={index < 3 ? 126 : -126} width={170} height={238}>
    <Panel ground="inset" name="empty" {...full}>
      <Title name="rank" text={String(index + 1)} size={72} color={ink.darkTitle} shadow="" opacity={70} />
    </Panel>
    <BigCard scale={0.85} />
  </node>
);

export default (
  <node name="lyOtherUserInfoNew">
    <LyOtherUserInfoNew
      content={ref('content')}
      panelCards={ref('panelCards')}
      sqParents={ref('sqParents')}
      showBtns={ref('showBtns')}
    />
    <node name="content" width={600} height={970}>
      <Panel ground="dialog" name="banner" top={0} width={590} height={160}>
        <PlayerHead left={34} />
        <Text name="lbName" left={166} y={40} align="left" size={size.heading} bold width={200} height={46} />
        <TitleBadge right={16} y={40} width={210} />
        <Text name="lbLV" left={166} y={-2} align="left" size={size.small} color={ink.faint} width={280} height={32} />
        <node left={166} y={-42} width={30} height={30}>
          <Sprite frame="ui:icon-swords-emblem" />
        </node>
        <Text name="lbPower" left={204} y={-42} align="left" size={size.large} bold color={ink.gold} />
        <TextButton name="btnReport" tid="LYUSERREPORT_0" metal="plain" small right={22} y={-36} width={116} />
      </Panel>
      <Fact label="lbServer" tid="PFSETTINGUSER_SERVER" onPaper x={-150} top={170} width={260} />
      <Fact label="lbZM" tid="PFSETTINGUSER_SECT" onPaper x={150} top={170} width={260} />
      <node name="panelCards" top={248} width={560} height={490}>
        {[0, 1, 2, 3, 4, 5].map((index) => (
          <Slot index={index} />
        ))}
      </node>
      <Text
        tid="LYOTHERUSERINFONEW_3"
        left={26}
        top={790}
        align="left"
        color={ink.darkTitle}
        bold
        width={160}
        height={40}
      />
      <node name="sqParents" x={90} top={760} width={360} height={100}>
        {[-126, 0, 126].map((x) => (
          <ArtifactSlot x={x} />
        ))}
      </node>
      <node name="showBtns" bottom={14} height={64}>
        <Layout spacingX={10} />
        <TextButton name="btnVisit" tid="LYOTHERUSERINFONEW_0" metal="off" small width={120} height={60} />
        <TextButton name="btnBlack" metal="jade" small width={140} height={60} />
        <TextButton name="btnSpar" tid="LYOTHERUSERINFONEW_1" small width={132} height={60} />
        <TextButton name="btnFriend" metal="jade" small width={164} height={60} />
      </node>
    </node>
  </node>
);
