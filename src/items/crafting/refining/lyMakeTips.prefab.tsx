/*
 * Lays out the confirmation for compounding everything: the cost as rich text, whose icon comes
 * from the items atlas, the resulting goods, and two buttons. The confirm button is named btnSure
 * because LyMakeTips binds its handler by that name.
 */
import { ink, Panel, ref, Rich } from '@/ui/kit';
import { GoodsRow } from '../../kit/goodsRow';
import { Answers } from '../pieces';
import { LyMakeTips } from './lyMakeTips';

export default (
  <node name="lyMakeTips">
    <LyMakeTips content={ref('content')} />
    <node name="content" width={600} height={340}>
      <Rich name="lbTxt" imageAtlas="items" top={8} width={560} height={72} color={ink.dark} />
      <Panel ground="inset" y={14} width={580} height={144}>
        <GoodsRow width={550} cell={104} align="center" />
      </Panel>
      <Answers ok="btnSure" />
    </node>
  </node>
);
