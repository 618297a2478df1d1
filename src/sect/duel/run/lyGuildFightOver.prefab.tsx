import { full, ink, Note, outlined, Panel, ref, Rich, size, Skeleton, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { PlayerFigure } from '@/player/head';
import { LyGuildFightOver } from './lyGuildFightOver';

const Line = ({ name, tid, x }: { name: string; tid: string; x: number }) => (
  <node x={x} y={-196} width={250} height={80}>
    <Note tid={tid} y={20} width={240} height={30} />
    <Text name={name} y={-16} size={size.large} bold width={240} height={44} />
  </node>
);

/** The end of a run: what it has brought, and what the other sect has lost. */
export default (
  <node name="lyGuildFightOver" {...full}>
    <LyGuildFightOver content={ref('content')} light={ref('light', Skeleton)} />
    <node name="content" width={660} height={900}>
      <node name="light" y={250}>
        <Skeleton path="spine/fx/circle.gold" />
      </node>
      <PlayerFigure y={40} scale={0.52} />
      <node y={14} width={640} height={110}>
        <Sprite frame="ui:ink-stroke-gold" />
        <Title tid="DUEL_OVER" color={ink.onGold} size={size.name} x={-84} width={400} height={60} />
      </node>
      <node name="streak" x={200} y={330} width={190} height={70} angle={8}>
        <Sprite frame="ui:ink-stroke-red" />
        <Title name="txt" size={size.heading} width={170} height={50} />
      </node>
      <Panel ground="dialog" y={-216} width={620} height={380}>
        <Rich name="summary" top={24} size={size.body} width={560} height={84} />
      </Panel>
      <Line name="score" tid="DUEL_GAINED" x={-150} />
      <Line name="sectScore" tid="DUEL_LOST" x={150} />
      <node name="prize" y={-274} width={300} height={50}>
        <node name="icon" x={-50} width={42} height={42}>
          <Sprite />
        </node>
        <Text name="colon" x={-18} {...outlined} />
        <Text name="num" x={8} align="left" size={size.large} color={ink.gold} width={160} height={40} />
      </node>
      <TextButton name="btnClose" tid="OK" y={-350} width={240} height={70} />
    </node>
  </node>
);
