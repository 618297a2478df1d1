import { EditBox, Field, Float, ink, ref, Sprite, TextButton } from '@/ui/kit';
import { EditMaxLen } from '@/core/constants/texts';
import { LySettingDuiHuan } from './lySettingDuiHuan';

export default (
  <node name="lySettingDuiHuan">
    <LySettingDuiHuan content={ref('content')} editKey={ref('editKey', EditBox)} />
    <node name="content" width={600} height={350}>
      <node y={106} width={112} height={112}>
        <Sprite frame="ui:icon-present" color={ink.darkTitle} />
        <Float reach={4} />
      </node>
      <Field name="editKey" y={-10} align="center" maxLength={EditMaxLen.DUIHUAN} />
      <TextButton name="btnOK" tid="LYSETTINGDUIHUAN_3" bottom={16} width={240} />
    </node>
  </node>
);
