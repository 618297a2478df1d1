import { CheckButton, ItemCell, ref, Sprite, TextButton } from '@/ui/kit';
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
      <CheckButton name="notify" tid="LYZMASSIST_8" onPaper width={300} y={-28}>
        <Toggle checkMark={ref('./check')} isChecked />
      </CheckButton>
      <TextButton name="btnAsk" tid="LYZMASSIST_9" bottom={14} width={220} />
    </node>
  </node>
);
