import { CheckBox, ink, ItemCell, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { Toggle } from '@/engine/widgets/toggle';
import { LyZMAssistSelect } from './lyZMAssistSelect';

export default (
  <node name="lyZMAssistSelect">
    <LyZMAssistSelect content={ref('content')} notify={ref('notify', Toggle)} />
    <node name="content" width={560} height={330}>
      <node name="items" y={84}>
        <node name="wanted" width={100} height={100}>
          <ItemCell name="itemCell" width={96} />
          <node name="picked" width={112} height={112}>
            <Sprite frame="ui:select-frame" />
          </node>
        </node>
      </node>
      <node name="notify" width={300} height={56} y={-28}>
        <CheckBox x={-110} />
        <Text tid="LYZMASSIST_8" align="left" x={-78} size={size.small} color={ink.dark} width={220} height={34} />
        <Toggle checkMark={ref('./box/mark')} isChecked />
      </node>
      <TextButton name="btnAsk" tid="LYZMASSIST_9" bottom={14} width={220} />
    </node>
  </node>
);
