import { type Place, ref, Skeleton, Sprite } from '@/ui/kit';
import { PfPlayerModelBig } from './pfPlayerModelBig';

/** The stand under a figure. The centre of its top is at the node's position. */
export const Plat = (place: Place) => (
  <node name="plat" {...place}>
    <node name="board" y={-22} width={440} height={200}>
      <Sprite />
    </node>
    <node name="spine">
      <Skeleton animation="animation" />
    </node>
  </node>
);

/** A player's figure, about 810 units tall with its feet at the node's position. Fill it with `PfPlayerModelBig.init`. */
export const PlayerFigure = ({ onPlat = false, ...place }: Place & { onPlat?: boolean }) => (
  <node name="pfPlayerModelBig" {...place}>
    <PfPlayerModelBig actorSK={ref('./actor', Skeleton)} />
    {onPlat && <Plat scale={1.3} />}
    <node name="actor">
      <Skeleton animation="Relax" />
    </node>
  </node>
);
