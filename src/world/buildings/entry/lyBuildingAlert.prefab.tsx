/*
 * Lays out a question with Cancel on the left and OK on the right; the label of OK is a default
 * that the script can replace.
 */
import { ref, Rich, TextButton } from '@/ui/kit';
import { LyBuildingAlert } from './lyBuildingAlert';

export default (
  <node name="lyBuildingAlert">
    <LyBuildingAlert content={ref('content')} />
    <node name="content" width={600} height={280}>
      <Rich name="lbContent" top={16} width={530} height={140} color="#644e3d" />
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-130} bottom={24} />
      <TextButton name="btnOk" tid="OK" x={130} bottom={24} />
    </node>
  </node>
);
