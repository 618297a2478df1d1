import { LyMailDetail } from './lyMailDetail';
import { MailSheet } from './mailSheet';

export default (
  <node name="lyMailDetail">
    <LyMailDetail />
    <MailSheet />
  </node>
);
