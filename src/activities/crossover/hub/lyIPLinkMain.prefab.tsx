/*
 * Draws the hub with one rock for each entry of `ipLinkDoors`, at the entry's own coordinates.
 * Each rock's node bears the entry's layer name, and the component reaches its parts by paths such
 * as `lyIPLinkRecruit/dot`. The names and nesting of these nodes must therefore match the paths
 * used there.
 */
import { Figure } from '@/cards/kit';
import {
  Backdrop,
  Countdown,
  CountdownView,
  Enter,
  Float,
  full,
  Glow,
  ink,
  Motes,
  outlined,
  ref,
  size,
  Sprite,
  Text,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { type IPLinkLayer, ipLinkDoors } from './ipLinkDoors';
import { LyIPLinkMain } from './lyIPLinkMain';

const DAWN = '#fff0d8';

/** The two halves of the gate, with light between them. */
const Gate = () => (
  <node name="gate" y={62}>
    <Glow color="#d8fff0" width={130} height={260} />
    {[-1, 1].map((side) => (
      <node x={side * 48} width={72} height={172} scaleX={-side}>
        <Sprite frame="sprite/wishes/door" />
      </node>
    ))}
  </node>
);

/**
 * Called as a plain function because it takes the index as a second argument. The index staggers
 * the rocks: the first enters after 0.3 seconds and the seventh after 0.72, and their floating
 * takes from 3 to 5.1 seconds, so they don't move in step. A number in `who` becomes a figure and
 * a string an atlas picture, except 'gate', which is built from two door halves.
 */
const Rock = ({ layer, tid, x, y, who }: IPLinkLayer, index: number) => (
  <node name={layer} x={x} y={y} width={236} height={270}>
    <Enter from="below" delay={0.3 + 0.07 * index} />
    <node name="isle" width={236} height={270}>
      <Float reach={7} seconds={3 + 0.35 * index} />
      <Glow y={30} width={300} color={DAWN} />
      <node y={-56} width={236} height={140}>
        <Sprite frame="crossover:isle" />
      </node>
      {who === 'gate' && <Gate />}
      {typeof who === 'number' && <Figure y={-28} scale={0.34} />}
      {typeof who === 'string' && who !== 'gate' && (
        <node y={44} width={176} height={176}>
          <Sprite frame={`crossover:${who}`} />
        </node>
      )}
    </node>
    <node y={-96} width={206} height={78} opacity={170}>
      <Sprite frame="ui:ink-stroke" />
    </node>
    <Text tid={tid} y={-82} size={size.large} bold color={ink.gold} {...outlined} width={190} height={40} />
    {/* All pages end with the event, whose time stands above. */}
    <Countdown name="lb_time" y={-114} color={ink.faint} scale={0.92} />
    <node name="dot" x={80} y={96} />
  </node>
);

/** The gate stands ajar on a rock in the sky, and the guests wait on others around it. */
export default (
  <node name="lyIPLinkMain" {...full}>
    <LyIPLinkMain lb_time={ref('timeLeft', CountdownView)} />
    <Backdrop scene="guestGate" />
    <Motes color={DAWN} reach={340} direction={-60} />
    {ipLinkDoors.map((door, index) => Rock(door, index))}
    <Countdown name="timeLeft" top={TITLE_BAR + 6} safe />
    <TitleBar />
  </node>
);
