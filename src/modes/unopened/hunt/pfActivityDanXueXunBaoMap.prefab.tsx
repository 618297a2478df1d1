/*
 * Ties the map's script to the content node whose position starts each drag.
 */
import { full, ref } from '@/ui/kit';
import { PfActivityDanXueXunBaoMap } from './pfActivityDanXueXunBaoMap';

export default (
  <node name="pfActivityDanXueXunBaoMap" {...full}>
    <PfActivityDanXueXunBaoMap content={ref('content')} />
    <node name="content" />
  </node>
);
