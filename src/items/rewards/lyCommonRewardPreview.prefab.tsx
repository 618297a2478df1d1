/*
 * Lays out a dialog with a tip under its head and a spaced row of cells. The row holds a single
 * `ItemCell`, which the view copies once per reward, and `btnOK` gets its handler from the view.
 */
import { DIALOG_HEAD, DialogFrame, ItemCell, Label, Layout, Note, ref, TextButton } from '@/ui/kit';
import { LyCommonRewardPreview } from './lyCommonRewardPreview';

export default (
  <node name="lyCommonRewardPreview">
    <LyCommonRewardPreview item={ref('pfItem')} lbTip={ref('lbTip', Label)} btnOK={ref('btnOK')} />
    <DialogFrame tid="LYCOMMONREWARDPREVIEW_0" close={false} height={430}>
      <Note name="lbTip" top={DIALOG_HEAD} width={580} />
      <node name="cells" y={-24} height={112}>
        <Layout spacingX={35} />
        <ItemCell width={100} height={100} />
      </node>
      <TextButton name="btnOK" tid="OK" bottom={36} />
    </DialogFrame>
  </node>
);
