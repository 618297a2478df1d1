/*
 * Lays out the reset dialog: a rich text that can show item icons within the price, a panel for
 * the returned goods and the confirming button. LyZMMagicReset receives the content node and puts
 * it into a dialog.
 */
import { GoodsRow } from '@/items/kit';
import { ink, Panel, ref, Rich, TextButton } from '@/ui/kit';
import { LyZMMagicReset } from './lyZMMagicReset';

export default (
  <node name="lyZMMagicReset">
    <LyZMMagicReset content={ref('content')} />
    <node name="content" width={600} height={440}>
      <Rich name="desc" imageAtlas="items" top={4} width={560} height={180} lineHeight={40} color={ink.dark} />
      <Panel ground="inset" top={196} width={576} height={140}>
        <GoodsRow width={552} align="center" />
      </Panel>
      <TextButton name="btnOk" metal="red" bottom={8} width={260} />
    </node>
  </node>
);
