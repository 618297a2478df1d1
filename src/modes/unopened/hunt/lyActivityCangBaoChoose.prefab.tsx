/*
 * Lays out the choice dialog: a shelf of goods above a cancel and a confirm button. The mask is a
 * frame over the cell, which the class shows on the picked one.
 */
import { ETileListView, ItemCell, List, Panel, ref, Sprite, TextButton } from '@/ui/kit';
import { LyActivityCangBaoChoose } from './lyActivityCangBaoChoose';

/**
 * The four columns must agree with COLUMNS in the class. The height of 420 suits two rows, and the
 * class takes off 140 when one is enough.
 */
export default (
  <node name="lyActivityCangBaoChoose">
    <LyActivityCangBaoChoose content={ref('content')} sv={ref('content/shelf/sv', ETileListView)} />
    <node name="content" width={600} height={420}>
      <Panel name="shelf" ground="inset" top={10} bottom={96} width={580}>
        <List name="sv" top={10} bottom={10} left={10} right={10} gap={15} layout={{ column: 4 }}>
          <node name="reward" width={124} height={125}>
            <ItemCell />
            <node name="mask" width={124} height={124}>
              <Sprite frame="ui:select-frame" />
            </node>
          </node>
        </List>
      </Panel>
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-130} bottom={8} width={220} />
      <TextButton name="btnSure" tid="OK" x={130} bottom={8} width={220} />
    </node>
  </node>
);
