import { Bar, ETileListView, ink, Layout, List, LittleCard, Note, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZMWarBuidFormations } from './lyZMWarBuidFormations';

/** A group: its cards with what is left of them, and what can be done with it. */
const GroupRow = () => (
  <node name="group" width={604} height={158}>
    <Sprite frame="ui:row-paper" />
    <node name="picked" left={0} right={0} top={0} bottom={0}>
      <Sprite frame="ui:select-frame" />
    </node>
    <Text name="name" left={16} top={10} align="left" bold color={ink.darkTitle} width={190} height={34} wrap={false} />
    <Text name="state" left={214} top={12} align="left" size={size.note} width={210} height={30} wrap={false} />
    <Text name="ce" right={16} top={12} align="right" size={size.note} color={ink.dark} width={180} height={30} />
    <Note name="empty" x={-80} y={-20} color={ink.darkFaint} width={400} height={34} />
    <node name="cards" left={14} bottom={10} width={440} height={96} anchorX={0}>
      <Layout spacingX={6} />
      <node name="card" width={66} height={96}>
        <LittleCard y={12} scale={0.58} />
        <node name="fallen" y={12} width={66} height={66}>
          <Sprite frame="ui:white" color="#000000" alpha={150} />
          <node width={40} height={40}>
            <Sprite frame="ui:icon-broken-skull.cinnabar" />
          </node>
        </node>
        <Bar name="health" y={-38} width={60} />
      </node>
    </node>
    <TextButton name="btn" small right={12} bottom={22} width={132} height={60} />
  </node>
);

export default (
  <node name="lyZMWarBuidFormations">
    <LyZMWarBuidFormations content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={980}>
      <Note name="hint" top={4} color={ink.darkFaint} width={600} height={32} />
      <List top={44} bottom={116} width={612} gap={10} empty>
        <GroupRow />
      </List>
      <TextButton name="btnGo" bottom={12} width={300} height={88} />
    </node>
  </node>
);
