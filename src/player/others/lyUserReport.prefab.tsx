/*
 * Lays out the report dialog: six reason toggles, a multiline field below them and the send
 * button. The component fills in the reason texts by child order, so a toggle's place in `tabs` is
 * also the number sent in the report.
 */
import { CheckBox, EditBox, Field, ink, ref, Sprite, Text, TextButton, Toggle } from '@/ui/kit';
import { EditMaxLen } from '@/core/constants/texts';
import { LyUserReport } from './lyUserReport';

/**
 * Even indexes go left and odd ones right, with a new row after every two: index 3 lands at x 142,
 * top 76.
 */
const Reason = ({ index }: { index: number }) => (
  <node name={`btn${index}`} x={index % 2 ? 142 : -142} top={76 * Math.floor(index / 2)} width={272} height={64}>
    <Sprite frame="ui:row-paper" />
    <Toggle checkMark={ref('./box/mark')} />
    <CheckBox x={-100} />
    <Text name="txt" x={-68} align="left" color={ink.dark} width={192} height={40} />
  </node>
);

export default (
  <node name="lyUserReport">
    <LyUserReport content={ref('content')} tabs={ref('tabs')} editBox={ref('editBox', EditBox)} />
    <node name="content" width={600} height={550}>
      <node name="tabs" top={12} width={560} height={216}>
        {[0, 1, 2, 3, 4, 5].map((index) => (
          <Reason index={index} />
        ))}
      </node>
      <Field name="editBox" top={248} width={556} height={190} multiline maxLength={EditMaxLen.FANKUI} />
      <TextButton name="btnOK" tid="LYSETTINGFANKUI_SEND" bottom={16} width={240} />
    </node>
  </node>
);
