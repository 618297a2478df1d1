/*
 * Draws a badge picture with room for a short bold white text inside it.
 */
import { Sprite } from '@/engine/draw/sprite';
import { Label } from '@/engine/text/label';

export default (
  <node name="pfNumRedPoint" width={38} height={30}>
    <Sprite frame="ui:badge-number" />
    <node name="num" width={32} height={26}>
      <Label size={20} bold color="#ffffff" />
    </node>
  </node>
);
