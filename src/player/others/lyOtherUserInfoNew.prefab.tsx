import { full, Glow, ink, Layout, LittleCard, Mask, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { Fact } from '../fact';
import { PlayerFigure, PlayerHead, TitleBadge } from '../head';
import { ArtifactSlot } from './artifactSlot';
import { LyOtherUserInfoNew } from './lyOtherUserInfoNew';

const WIDTH = 590;

const Slot = ({ index }: { index: number }) => (
  <node name="slot" x={(index - 2.5) * 98} width={94} height={94}>
    <Panel ground="inset" name="empty" {...full}>
      <Title name="rank" text={String(index + 1)} size={44} color={ink.darkTitle} shadow="" opacity={70} />
    </Panel>
    <LittleCard name="pfCard" scale={0.84} />
  </node>
);

/** The player to the waist, in their own clothes, beside their name. */
const Banner = () => (
  <Panel ground="dialog" name="banner" top={0} width={WIDTH} height={310}>
    <node top={8} bottom={8} width={WIDTH - 16}>
      <Mask />
      <Glow x={-185} y={20} width={460} color="#8fc8b0" />
      <PlayerFigure x={-185} y={-440} scale={0.66} />
    </node>
    <PlayerHead x={40} y={88} scale={0.8} />
    <Text name="lbName" x={98} y={108} align="left" size={size.heading} bold width={180} height={46} />
    <Text name="lbLV" x={98} y={68} align="left" size={size.small} color={ink.faint} width={180} height={32} />
    <TitleBadge x={134} y={14} width={260} />
    <node x={20} y={-48} width={38} height={38}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="lbPower" x={48} y={-48} align="left" size={size.name} bold color={ink.gold} width={230} height={50} />
    <TextButton name="btnReport" tid="LYUSERREPORT_0" metal="plain" small right={22} bottom={20} width={116} />
  </Panel>
);

export default (
  <node name="lyOtherUserInfoNew">
    <LyOtherUserInfoNew
      content={ref('content')}
      panelCards={ref('panelCards')}
      sqParents={ref('sqParents')}
      showBtns={ref('showBtns')}
    />
    <node name="content" width={600} height={720}>
      <Banner />
      <Fact label="lbServer" tid="PFSETTINGUSER_SERVER" onPaper x={-150} top={320} width={260} />
      <Fact label="lbZM" tid="PFSETTINGUSER_SECT" onPaper x={150} top={320} width={260} />
      <node name="panelCards" top={400} width={WIDTH} height={94}>
        {[0, 1, 2, 3, 4, 5].map((index) => (
          <Slot index={index} />
        ))}
      </node>
      <Text
        tid="LYOTHERUSERINFONEW_3"
        left={26}
        top={542}
        align="left"
        color={ink.darkTitle}
        bold
        width={160}
        height={40}
      />
      <node name="sqParents" x={90} top={512} width={360} height={100}>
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
