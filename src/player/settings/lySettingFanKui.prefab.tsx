import { EditBox, Field, ink, Layout, Note, ref, Text, TextButton } from '@/ui/kit';
import { EditMaxLen } from '@/core/constants/texts';
import { LySettingFanKui } from './lySettingFanKui';

const line = { align: 'left', color: ink.darkFaint, height: 32 } as const;

export default (
  <node name="lySettingFanKui">
    <LySettingFanKui content={ref('content')} editbox={ref('editbox', EditBox)} />
    <node name="content" width={600} height={620}>
      <Text
        name="decs"
        tid="LYSETTINGFANKUI_0"
        top={8}
        left={24}
        align="left"
        color={ink.dark}
        width={552}
        height={76}
      />
      <Note name="lbserver" {...line} top={96} left={24} width={150} />
      <Note name="lbid" {...line} top={96} left={184} width={170} />
      <Note name="lbname" {...line} top={96} left={364} width={212} />
      <Text name="title2" tid="LYSETTINGFANKUI_4" top={152} left={24} align="left" bold color={ink.darkTitle} />
      <Field name="editbox" top={198} width={552} height={306} multiline maxLength={EditMaxLen.FANKUI} />
      <node name="buttons" bottom={16} height={68}>
        <Layout spacingX={24} />
        <TextButton name="btnKeFu" tid="PFSETTINGUSER_SUPPORT" metal="jade" width={240} />
        <TextButton name="btnCommit" tid="LYSETTINGFANKUI_SEND" width={240} />
      </node>
    </node>
  </node>
);
