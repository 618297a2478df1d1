import { MoneyItem } from '@/shell/money/moneyItem';
import { PfMoneyItem } from '@/shell/money/pfMoneyItem';
import { ink, ref, Rich, TextButton } from '@/ui/kit';
import { LyOperatorResource } from './lyOperatorResource';

export default (
  <node name="lyOperatorResource">
    <LyOperatorResource content={ref('content')} money={ref('resource', PfMoneyItem)} />
    <node name="content" width={600} height={310}>
      <Rich name="desc" imageAtlas="items" top={8} width={540} height={120} color={ink.dark} />
      <MoneyItem name="resource" y={-12} />
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-120} bottom={16} />
      <TextButton name="btnOK" tid="OK" x={120} bottom={16} />
    </node>
  </node>
);
