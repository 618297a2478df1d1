import type { Node } from '@/ui';
import { stopTweens, tween, UIBase } from '@/ui';
import { Glow, type Place, type PrefabChildren, ref, Sprite } from '@/ui/kit';

const HALF = 218;
/** Degrees at which the heavier pan comes to rest. */
const LOWEST = 9;

export class BalanceView extends UIBase {
  beam!: Node;

  /** `share` tells how much of the treasure's price the player holds. At 1 the beam is level, and above it the tokens sink. */
  weigh(share: number): void {
    const goal = Math.max(-LOWEST, Math.min(LOWEST, (share - 1) * LOWEST));
    const state = { angle: this.beam.angle };
    stopTweens(this.beam);
    tween(state)
      .to(0.9, { angle: goal }, { easing: 'backOut', onUpdate: () => this.isValid && this.turn(state.angle) })
      .start();
  }

  /** The pans hang straight down whatever the beam does. */
  private turn(angle: number): void {
    this.beam.angle = angle;
    for (const pan of this.beam.children) if (pan.name === 'left' || pan.name === 'right') pan.angle = -angle;
  }
}

const Pan = ({ name, x, children }: { name: string; x: number; children: PrefabChildren }) => (
  <node name={name} x={x} y={-4}>
    <node y={-98} width={190} height={200}>
      <Sprite frame="sprite/exchange/pan" />
    </node>
    {children}
  </node>
);

/** A pair of scales between what the player holds and what the market offers. Both pans take further nodes. */
export const Balance = ({ yours, wanted, ...place }: Place & { yours: PrefabChildren; wanted: PrefabChildren }) => (
  <node name="kuang" width={620} height={380} {...place}>
    <BalanceView beam={ref('./beam')} />
    <Glow color="#ffe9c0" width={620} height={420} opacity={110} />
    <node y={-20} width={180} height={330}>
      <Sprite frame="sprite/exchange/post" />
    </node>
    <node name="beam" y={130} width={460} height={60}>
      <Sprite frame="sprite/exchange/beam" />
      <Pan name="left" x={-HALF}>
        {yours}
      </Pan>
      <Pan name="right" x={HALF}>
        {wanted}
      </Pan>
    </node>
  </node>
);
