import { Sprite } from '@/ui/kit';

/** The fog over a tile: wool that breathes over a ground that hides what is below. */
export default (
  <node name="pfZMWarFog" width={148} height={104}>
    <node name="cover" width={168} height={118}>
      <Sprite frame="warLand:fog-base" />
    </node>
    <node name="icon" y={12} width={200} height={152}>
      <Sprite frame="warLand:fog" />
    </node>
  </node>
);
