/*
 * Draws the fights as a tree of seven pairs that narrows to the final in the middle. The order of
 * the pairs matters twice: it names the slots, from `0A` to `6B`, and the third number of each
 * pair is the index of the pair its line leads to.
 */
import { PlayerHead } from '@/player/head';
import {
  ETapButtonGroup,
  full,
  Glow,
  ink,
  Panel,
  type Place,
  ref,
  SignButton,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { PfLTDJSaiCheng } from './pfLTDJSaiCheng';

/** The pairs around the final in the middle, each with the place where its winner goes on. */
const PAIRS = [
  [-176, 268, 4],
  [176, 268, 4],
  [-176, -268, 5],
  [176, -268, 5],
  [0, 134, 6],
  [0, -134, 6],
  [0, 0, 6],
] as const;

/**
 * Goes straight up or down from the pair, then across to the next one. From [-176, 268] to [0,
 * 134] that is 134 down and 176 across. The final leads to itself, so both its strokes have no
 * length.
 */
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

/**
 * The slots of a pair stand 86 to either side of its middle, so a width of 168 leaves 4 between
 * them.
 */
const Slot = (place: Place) => (
  <Panel {...place} ground="row" width={168} height={112}>
    <Glow name="effect" width={168} color="#ffe2a0" active={false} />
    <PlayerHead x={-48} y={20} scale={0.5} />
    <Text name="userName" tid="LTDJ_OPEN_SLOT" x={-12} y={30} align="left" size={size.small} width={90} height={32} />
    <Text name="lv" x={-12} y={2} align="left" size={size.note} color={ink.faint} width={90} height={26} />
    <Text name="ce" x={-76} y={-34} align="left" size={size.note} color={ink.gold} width={104} height={26} />
    <SignButton name="btnDetail" sign="search" x={58} y={-32} scale={0.6} />
  </Panel>
);

export default (
  <node name="pfLTDJSaiCheng" {...full}>
    <PfLTDJSaiCheng tabs={ref('tabs', ETapButtonGroup)} slots={ref('slots')} />
    <TabRow top={0} tabWidth={230} />
    {PAIRS.map((pair) => (
      <Line from={pair} to={PAIRS[pair[2]]} />
    ))}
    <node name="slots">
      {PAIRS.flatMap(([x, y], index) => [
        <Slot name={`${index}A`} x={x - 86} y={y} />,
        <Slot name={`${index}B`} x={x + 86} y={y} />,
      ])}
    </node>
    <Text name="tip" tid="LTDJ_NO_DRAW" y={346} size={size.small} color={ink.text} width={660} height={34} />
    <TextButton small metal="jade" name="btnGuess" tid="PFLTDJSAICHENG_0" bottom={0} />
  </node>
);
