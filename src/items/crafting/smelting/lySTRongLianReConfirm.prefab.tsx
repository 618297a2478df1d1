/*
 * Lays out a confirmation with a row of goods, a description and two buttons. The description is
 * empty here and the confirm button keeps its default name, btnOK.
 */
import { ink, Panel, ref, Text } from '@/ui/kit';
import { GoodsRow } from '../../kit/goodsRow';
import { Answers } from '../pieces';
import { LySTRongLianReConfirm } from './lySTRongLianReConfirm';

export default (
  <node name="lySTRongLianReConfirm">
    <LySTRongLianReConfirm content={ref('content')} />
    <node name="content" width={600} height={340}>
      <Panel ground="inset" top={8} width={580} height={144}>
        <GoodsRow width={560} cell={104} align="center" />
      </Panel>
      <Text name="des" y={-26} width={540} height={76} color={ink.dark} />
      <Answers />
    </node>
  </node>
);
