import { PlayerHead } from '@/player/head';
import { CheckButton, ETileListView, ink, List, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyShenYuanApply } from './lyShenYuanApply';

const Applicant = () => (
  <Panel ground="rowPaper" name="row" width={592} height={112}>
    <PlayerHead canTouch left={12} scale={0.8} />
    <Text name="name" align="left" left={112} y={24} width={290} height={36} bold color={ink.dark} />
    <node left={112} y={-18} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" color={ink.darkTitle} />
    </node>
    <Text name="ce" align="left" left={142} y={-18} size={size.small} color={ink.darkTitle} width={110} height={30} />
    <Text name="time" align="left" left={262} y={-18} size={size.note} color={ink.darkFaint} width={150} height={28} />
    <TextButton name="btnAgree" tid="ABYSS_AGREE" small right={16} width={140} />
  </Panel>
);

export default (
  <node name="lyShenYuanApply">
    <LyShenYuanApply content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={800}>
      <Text name="count" align="left" left={20} top={10} size={size.small} color={ink.dark} width={280} height={36} />
      <CheckButton name="byPower" tid="ABYSS_BY_POWER" onPaper top={0} right={8} width={280} />
      <List top={70} bottom={96} width={600} gap={10} empty="PFEMPTY2">
        <Applicant />
      </List>
      <TextButton name="btnRefuseAll" tid="ABYSS_REFUSE_ALL" metal="jade" bottom={12} width={260} />
    </node>
  </node>
);
