import { Moment, PrizeLanterns } from '@/activities/kit/eventCall';
import { CheckButton, Emblem, ink, Note, outlined, Panel, ref, SignButton, Text, TextButton, Title } from '@/ui/kit';
import { LyGuildFightOnline } from './lyGuildFightOnline';

export default (
  <node name="lyGuildFightOnline">
    <LyGuildFightOnline content={ref('content')} />
    <Panel ground="dialog" name="content" width={640} height={860}>
      <Emblem art="duelCall" color="#ffb07a" ring="blades" y={250} width={300} />
      <Title tid="DUEL_OPEN" y={66} width={560} height={64} {...outlined} />
      <Note tid="DUEL_CALL" y={22} width={560} height={34} />
      <node name="dates" y={-42} width={600} height={76}>
        <Moment name="start" x={-146} />
        <Text text="—" color={ink.faint} />
        <Moment name="end" x={146} />
      </node>
      <Text name="countdown" y={-108} color={ink.good} width={560} height={38} />
      <PrizeLanterns count={4} y={-194} />
      <TextButton name="btnGo" tid="DUEL_GO" y={-304} width={280} height={80} />
      <CheckButton name="toggle" tid="DUEL_QUIET" bottom={16} width={420} height={48} />
      <SignButton sign="close" name="btnClose" top={8} right={8} />
    </Panel>
  </node>
);
