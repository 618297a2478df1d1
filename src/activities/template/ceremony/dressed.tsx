import { part } from '@/ui';
import type { Node } from '@/ui';
import { Glow, type Place } from '@/ui/kit';
import { PlayerFigure } from '@/player/head';
import { PfPlayerModelBig } from '@/player/head/pfPlayerModelBig';

/** A figure in one of the ceremony's robes; its feet stand at the node. */
export const Dressed = (place: Place) => (
  <node name="dressed" {...place}>
    <Glow y={300} width={520} color="#ffd9e2" />
    <PlayerFigure />
  </node>
);

export function wear(dressed: Node, [gender, clothes]: readonly number[]): void {
  const figure = part(dressed, 'pfPlayerModelBig', PfPlayerModelBig);
  figure.init({ gender, clothes });
  figure.fadeIn();
}
