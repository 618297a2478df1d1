import { full, Head, ink, Panel, size, Sprite, Text, TextButton } from '@/ui/kit';
import { PfLTDJSaiCheng } from './pfLTDJSaiCheng';

/** The pairs around the final in the middle, each with the place where its winner goes on. */
const PAIRS = [
  [-176, 300, 4],
  [176, 300, 4],
  [-176, -300, 5],
  [176, -300, 5],
  [0, 150, 6],
  [0, -150, 6],
  [0, 0, 6],
] as const;

const Line = ({ from: [x1, y1], to: [x2, y2] }: Record<'from' | 'to', readonly [number, number, number]>) => (
  <node>
    <node x={x1} y={(y1 + y2) / 2} width={4} height={Math.abs(y2 - y1)}>
      <Sprite frame="ui:white" color={ink.gold} alpha={120} />
    </node>
    <node x={(x1 + x2) / 2} y={y2} width={Math.abs(x2 - x1)} height={4}>
      <Sprite frame="ui:white" color={ink.gold} alpha={120} />
    </node>
  </node>
);

const Slot = ({ name, x }: { name: string; x: number }) => (
  <Panel name={name} ground="row" x={x} width={164} height={92}>
    <Head x={-48} scale={0.5} />
    <Text name="userName" tid="LTDJ_OPEN_SLOT" x={-14} align="left" size={size.small} width={92} height={56} />
  </Panel>
);

export default (
  <node name="pfLTDJSaiCheng" {...full}>
    <PfLTDJSaiCheng />
    {PAIRS.map((pair) => (
      <Line from={pair} to={PAIRS[pair[2]]} />
    ))}
    {PAIRS.map(([x, y], index) => (
      <node name={`pair${index}`} x={x} y={y}>
        <Slot name={`${index}A`} x={-84} />
        <Slot name={`${index}B`} x={84} />
      </node>
    ))}
    <Text name="tip" tid="LTDJ_NO_DRAW" y={378} size={size.small} color={ink.text} width={660} height={34} />
    <TextButton small metal="jade" name="btnGuess" tid="PFLTDJSAICHENG_0" y={-382} />
  </node>
);
