/*
 * Fills the fighters' tab with an empty note, without a script.
 */
import { EmptyNote, full } from '@/ui/kit';

export default (
  <node name="pfLTDJRoleInfo" {...full}>
    <EmptyNote tid="LTDJ_NO_DATA" />
  </node>
);
