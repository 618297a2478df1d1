/*
 * Lays out the dialog that asks before a resource is spent: a rich text panel, the money line and
 * two buttons. The buttons have no action here; `LyOperatorResource` fills `desc`, `btnOK` and
 * `btnCancel` by node name, so a renamed node loses its text or its click.
 */
import { MoneyItem } from '@/shell/money/moneyItem';
import { PfMoneyItem } from '@/shell/money/pfMoneyItem';
import { ink, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyOperatorResource } from './lyOperatorResource';

export default (
  <node name="lyOperatorResource">
    <LyOperatorResource content={ref('content')} money={ref('resource', PfMoneyItem)} />
    <node name="content" width={600} height={330}>
      <Panel ground="inset" top={4} width={570} height={140}>
        <Rich name="desc" imageAtlas="items" width={530} height={120} color={ink.dark} />
      </Panel>
      <Text tid="PFITEMDETAILBASE_0" x={-52} y={-24} align="right" size={size.small} color={ink.dark} />
      <node x={44} y={-24} width={162} height={40}>
        <Sprite frame="ui:money" />
        <MoneyItem name="resource" />
      </node>
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-120} bottom={16} />
      <TextButton name="btnOK" tid="OK" x={120} bottom={16} />
    </node>
  </node>
);
