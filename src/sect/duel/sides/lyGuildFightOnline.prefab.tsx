import { CheckButton } from '@/social/checkButton';
import { Emblem, ink, Note, Panel, ref, SignButton, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyGuildFightOnline } from './lyGuildFightOnline';

const outlined = { outline: 2, outlineColor: ink.rim } as const;

const Moment = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} width={230} height={76}>
    <Text name="date" y={18} size={size.large} bold color={ink.gold} width={220} height={40} />
    <Text name="time" y={-20} size={size.small} width={220} height={32} />
  </node>
);

/** A prize in a lantern. */
const Lantern = ({ index }: { index: number }) => (
  <node name={`lantern${index}`} x={(index - 1.5) * 134} width={116} height={116}>
    <node name="frame" width={100} height={100}>
      <Sprite />
    </node>
    <node name="icon" width={78} height={78}>
      <Sprite />
    </node>
  </node>
);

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
      <node name="prizes" y={-194} width={580} height={120}>
        {[0, 1, 2, 3].map((index) => (
          <Lantern index={index} />
        ))}
      </node>
      <TextButton name="btnGo" tid="DUEL_GO" y={-304} width={280} height={80} />
      <CheckButton name="toggle" tid="DUEL_QUIET" bottom={16} width={300} height={48} />
      <SignButton sign="close" name="btnClose" top={8} right={8} />
    </Panel>
  </node>
);
