import { Sprite } from '@/ui/kit';

/** A fog tile of the isometric sample. */
export default (
  <node name="pfIsoFog">
    <node name="cover" y={8}>
      <Sprite frame="worldMarks:tile" color="#24443f" />
    </node>
    <node name="icon" y={12} width={170} height={90}>
      <Sprite frame="scenery-meadow:fog0" alpha={150} />
    </node>
  </node>
);
