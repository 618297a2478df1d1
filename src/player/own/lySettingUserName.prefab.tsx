/*
 * Lays out the rename dialog: the name field, a tip, the cost line and two buttons. The field's
 * `maxLength` limits the name, and the component adds no length check of its own. The tip and the
 * buttons are filled by node name, so those names must match the component's.
 */
import { EditBox, Field, ink, ref, size, Text, TextButton } from '@/ui/kit';
import { EditMaxLen } from '@/core/constants/texts';
import { CostLine, CostLineView } from '@/items/kit';
import { LySettingUserName } from './lySettingUserName';

export default (
  <node name="lySettingUserName">
    <LySettingUserName content={ref('content')} editName={ref('editName', EditBox)} cost={ref('cost', CostLineView)} />
    <node name="content" width={600} height={320}>
      <Field
        name="editName"
        top={20}
        width={460}
        height={76}
        align="center"
        size={size.large}
        maxLength={EditMaxLen.NAME}
      />
      <Text name="lbtips" top={116} color={ink.darkFaint} width={520} height={36} />
      <CostLine onPaper top={160} />
      <TextButton name="btnCancle" tid="CANCLE" metal="jade" x={-124} bottom={16} width={220} />
      <TextButton name="btnOK" tid="OK" x={124} bottom={16} width={220} />
    </node>
  </node>
);
