import { PlayerHead } from '@/player/head';
import { ETileListView, ink, List, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZMApplyList } from './lyZMApplyList';

const Applicant = () => (
  <Panel ground="rowPaper" name="row" width={592} height={124}>
    <PlayerHead canTouch left={12} scale={0.84} />
    <Text name="name" align="left" left={112} y={32} width={220} height={36} bold color={ink.dark} />
    <node left={112} y={-2} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" color={ink.darkTitle} />
    </node>
    <Text name="ce" align="left" left={142} y={-2} size={size.small} color={ink.darkTitle} width={180} height={30} />
    <Text name="realm" align="left" left={112} y={-34} size={size.note} color={ink.darkFaint} width={124} height={28} />
    <Text name="online" align="left" left={240} y={-34} size={size.note} width={104} height={28} />
    <TextButton name="btnReject" tid="LYZMAPPLYLIST_7" metal="red" small right={132} width={112} />
    <TextButton name="btnAccept" tid="LYZMAPPLYLIST_8" small right={12} width={112} />
  </Panel>
);

export default (
  <node name="lyZMApplyList">
    <LyZMApplyList content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={820}>
      <Rich name="members" align="left" left={24} top={4} width={280} height={36} color={ink.dark} />
      <Rich name="count" align="right" right={24} top={4} width={280} height={36} color={ink.dark} />
      <List top={52} bottom={100} width={600} gap={10} empty="LYZMAPPLYLIST_2">
        <Applicant />
      </List>
      <TextButton name="btnRejectAll" tid="LYZMAPPLYLIST_9" metal="jade" x={-140} bottom={12} width={240} />
      <TextButton name="btnAcceptAll" tid="LYZMAPPLYLIST_10" x={140} bottom={12} width={240} />
    </node>
  </node>
);
