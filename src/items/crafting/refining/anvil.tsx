/*
 * Draws the anvil of the refining page and animates its hammer. Smithy lays out the nodes and
 * hands the hammer, sparks and glow to Anvil, which moves them when strike is called. The blows
 * together last HAMMER_SECONDS, the same delay after which MakeManager shows the reward, so the
 * two stay in step.
 */
import { Component, type Node, tween } from '@/ui';
import { Particles } from '@/engine/draw/particles';
import { Emblem, Enter, Glow, type Place, ref, Sprite } from '@/ui/kit';
import { HAMMER_SECONDS } from '../makeTypes';

const BLOWS = 3;
/** The seconds that the hammer takes for its way down and up. */
const FALL = 0.08;
/**
 * What is left of each blow after the fall: 0.63 / 3 - 0.08 = 0.13 seconds.
 */
const RISE = HAMMER_SECONDS / BLOWS - FALL;
const [RAISED, DOWN] = [12, -46];

/** An anvil whose hammer strikes before the result of a piece of work is shown. */
export class Anvil extends Component {
  hammer!: Node;
  sparks!: Particles;
  heat!: Node;

  /**
   * One blow is down, flash, up, and it ends at the angle where it began, so it can be repeated
   * without a jump. The hammer lands after 0.08, 0.29 and 0.50 seconds.
   */
  strike(): void {
    const { hammer, sparks, heat } = this;
    const blow = tween(hammer)
      .to(FALL, { angle: DOWN }, { easing: 'quadIn' })
      .call(() => {
        sparks.restart();
        heat.opacity = 255;
        // The glow fades in 0.16 seconds, less than the 0.21 of a blow, so it is gone before the
        // next flash.
        tween(heat).to(0.16, { opacity: 0 }).start();
      })
      .to(RISE, { angle: RAISED }, { easing: 'quadOut' });
    tween(hammer).sequence(blow.repeat(BLOWS)).start();
  }
}

/**
 * At rest the glow is transparent and the particles do not play; strike starts both. The hammer's
 * anchor lies near its lower left corner, so it swings about that point and not its middle.
 */
export const Smithy = (place: Place) => (
  <node name="smithy" {...place}>
    <Anvil hammer={ref('./hammer')} sparks={ref('./sparks', Particles)} heat={ref('./heat')} />
    <Emblem art="refining" color="#ff8a55" ring={false} width={300}>
      <Enter from="pop" />
    </Emblem>
    <Glow name="heat" color="#ffd08a" x={10} y={44} width={420} opacity={0} />
    <node name="hammer" x={-134} y={78} anchorX={0.08} anchorY={0.2} width={190} height={190} angle={RAISED}>
      <Sprite frame="sprite/emblem/hammer" />
    </node>
    <node name="sparks" x={14} y={46}>
      <Particles
        playing={false}
        rate={260}
        duration={0.1}
        life={0.5}
        speed={420}
        speedSpread={180}
        directionSpread={80}
        pull={{ x: 0, y: -900 }}
        color="#fff0b0"
        endColor="#ff6a2a"
        size={16}
      />
    </node>
  </node>
);
