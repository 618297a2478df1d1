/*
 * Plays the spin button's skeleton animations and reports presses on it as taps or holds. The
 * owner calls `listen` for the input, `appear` for the entrance and `showMode` whenever automatic
 * mode changes.
 */
import { gui, gutil_char } from '@/game';
import { Component, fill, type Node, Skeleton, stopTweens, tween } from '@/ui';
import { Glow, ink, type Place, ref, Title } from '@/ui/kit';

const HOLD_SECONDS = 0.6;

/** The spin button. It has one look at rest and another in automatic mode. */
export class SpinButtonView extends Component {
  skt!: Skeleton;
  skt0!: Node;

  /** The release after a hold is not a tap. */
  listen(onTap: () => void, onHold: () => void): void {
    let wasHeld = false;
    const tap = () => {
      if (!wasHeld) onTap();
    };
    // The flag stays set after the hold until the fifth callback below clears it, so a tap
    // reported in between is dropped.
    const hold = () => {
      onHold();
      return (wasHeld = true);
    };
    gui.onhover(this.node, tap, hold, true, () => (wasHeld = false), null, 1, HOLD_SECONDS);
  }

  appear(): void {
    this.node.active = true;
    this.skt.play('CX', false, () => {
      this.skt.play('PT', true);
      this.skt0.active = true;
    });
  }

  showMode(isAutomatic: boolean): void {
    this.skt.play(isAutomatic ? 'P1|ZD' : 'P2|PT');
    fill(this, { txt: gutil_char<string[]>('LP_SPIN')[isAutomatic ? 0 : 1]! });
    // Without this stop, a quick change of mode would leave two pulses working on the glow's scale
    // at once.
    stopTweens(this.skt0);
    tween(this.skt0).set({ active: true }).to(0.6, { scale: 1.3 }).to(0.6, { scale: 1 }).start();
  }
}

export const SpinButton = (place: Place) => (
  <node name="btn" width={180} height={180} {...place}>
    <SpinButtonView skt={ref('./skt', Skeleton)} skt0={ref('./skt0')} />
    <Glow name="skt0" width={380} active={false} />
    <node name="skt">
      <Skeleton path="spine/compass/button" />
    </node>
    <Title name="txt" size={72} color={ink.onGold} shadow="" width={108} height={96} />
  </node>
);
