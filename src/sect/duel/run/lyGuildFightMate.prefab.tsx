import { Backdrop, full, Note, outlined, ref, size, Skeleton, Sprite, Title } from '@/ui/kit';
import { PlayerFigure } from '@/player/head/playerFigure';
import { LyGuildFightMate } from './lyGuildFightMate';

const Names = ({ name, y }: { name: string; y: number }) => (
  <node name={name} y={y} width={640} height={110} active={false}>
    <node width={560} height={100}>
      <Sprite frame="ui:ink-stroke" />
    </node>
    <Title name="who" y={18} width={480} height={50} />
    <Note name="server" y={-26} width={480} height={32} {...outlined} />
  </node>
);

const Slot = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} width={190} height={190}>
    <node width={190} height={190}>
      <Sprite frame="ui:round" />
    </node>
    <node name="crest" width={124} height={124}>
      <Sprite />
    </node>
  </node>
);

/** Two crests roll by until a rival is found. */
export default (
  <node name="lyGuildFightMate" {...full}>
    <LyGuildFightMate fight={ref('fight', Skeleton)} left={ref('slots/left')} right={ref('slots/right')} />
    <Backdrop scene="duelGate" />
    <node name="fight">
      <Skeleton path="spine/sect/duelSearch" />
    </node>
    <PlayerFigure x={-130} y={140} scale={0.5} />
    <node name="slots" y={-120} width={560} height={200}>
      <Slot name="left" x={-130} />
      <Slot name="right" x={130} />
    </node>
    <Names name="me" y={70} />
    <Names name="enemy" y={-310} />
    <Title name="hint" tid="DUEL_VERSUS" size={size.heading} bottom={120} width={640} height={60} safe />
  </node>
);
