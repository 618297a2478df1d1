import { EmptyNote, full } from '@/ui/kit';

export default (
  <node name="pfLTDJShiJian" {...full}>
    <EmptyNote tid="LTDJ_NO_DATA" />
  </node>
);
