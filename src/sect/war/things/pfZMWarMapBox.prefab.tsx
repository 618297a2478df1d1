import { Float, Glow, Sprite } from '@/ui/kit';

/** A box on the war's map. */
export default (
  <node name="pfZMWarMapBox" width={148} height={104}>
    <Glow color="#ffd58a" width={150} height={110} />
    <node name="icon" y={14} width={84} height={84}>
      <Sprite />
      <Float />
    </node>
  </node>
);
