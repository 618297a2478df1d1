import { PlayerHead } from '@/player/head';
import { ETileListView, ink, List, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyZMMingTie } from './lyZMMingTie';

const Fact = ({ name, tid, x, y }: { name: string; tid: string; x: number; y: number }) => (
  <node left={x} top={y} width={226} height={58}>
    <Text tid={tid} align="left" left={0} top={0} size={size.note} color={ink.darkFaint} width={220} height={26} />
    <Text name={name} align="left" left={0} top={25} size={size.small} color={ink.dark} bold width={220} height={32} />
  </node>
);

const MemberRow = () => (
  <node name="row" width={600} height={108}>
    <Sprite frame="ui:row-paper" />
    <PlayerHead canTouch left={12} scale={0.78} />
    <Text name="name" align="left" left={108} y={24} color={ink.dark} bold width={230} height={36} />
    <Text name="offline" align="left" left={108} y={-20} size={size.note} width={230} height={28} />
    <Text
      name="zwTxt"
      align="right"
      right={16}
      y={24}
      size={size.small}
      color={ink.darkTitle}
      width={200}
      height={34}
    />
    <node right={226} y={-20} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" color={ink.darkTitle} />
    </node>
    <Text name="ce" align="left" right={128} y={-20} size={size.small} color={ink.dark} width={94} height={30} />
    <node right={98} y={-20} width={24} height={24}>
      <Sprite frame="ui:icon-stone-stack" color={ink.darkTitle} />
    </node>
    <Text name="gxNum" align="left" right={16} y={-20} size={size.small} color={ink.dark} width={78} height={30} />
  </node>
);

export default (
  <node name="lyZMMingTie">
    <LyZMMingTie content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={640} height={900}>
      <node name="logo" left={16} top={4} width={130} height={148}>
        <Sprite />
      </node>
      <Title name="sectName" align="left" left={164} top={2} color={ink.darkTitle} width={320} height={50} />
      <Text name="level" align="right" right={14} top={12} color={ink.darkTitle} bold width={140} height={36} />
      <Fact name="sqLv" tid="ZM_CARD_LEVEL" x={164} y={58} />
      <Fact name="sqStatus" tid="ZM_CARD_TERMS" x={396} y={58} />
      <Fact name="members" tid="ZM_CARD_MEMBERS" x={164} y={118} />
      <Fact name="sectCe" tid="ZM_CARD_POWER" x={396} y={118} />
      <node name="says" top={186} width={612} height={106}>
        <Sprite frame="ui:paper-inset" />
        <Text name="declaration" size={size.small} color={ink.dark} width={584} height={96} />
      </node>
      <List top={306} bottom={84} width={612} gap={10} empty="LYZMMINGTIE_4">
        <MemberRow />
      </List>
      <TextButton name="btnJoin" bottom={4} width={260} />
    </node>
  </node>
);
