/*
 * Draws a 24 by 24 badge picture without any text.
 */
import { Sprite } from '@/engine/draw/sprite';

export default (
  <node name="pfRedPoint" width={24} height={24}>
    <Sprite frame="ui:badge" />
  </node>
);
