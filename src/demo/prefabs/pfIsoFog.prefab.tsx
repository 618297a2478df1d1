import { Sprite } from '@/ui/kit';

/** A fog tile of the isometric sample. */
export default (
  <node name="pfIsoFog">
    <node name="cloud" y={14} width={250} height={160}>
      <Sprite frame="scenery-meadow:fog0" />
    </node>
    <node name="icon" y={16} width={30} height={30}>
      <Sprite frame="ui:sign-help" color="#3f6a5c" />
    </node>
  </node>
);
