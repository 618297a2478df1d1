import { CostButton } from '@/items/kit';
import { ink, ItemCell, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { RunCards } from '../team/runCards';
import { LyDYZSMedicine } from './lyDYZSMedicine';

export default (
  <node name="lyDYZSMedicine">
    <LyDYZSMedicine content={ref('content')} />
    <node name="content" width={624} height={480}>
      <Text name="note" y={190} width={590} height={76} color={ink.dark} />
      <Panel ground="inset" y={54} width={620} height={180}>
        <RunCards y={10} />
        <ItemCell name="poison" x={-90} />
        <TextButton name="btnBuy" tid="DYZS_BUY" metal="jade" small x={80} />
      </Panel>
      <Text name="uses" y={-66} size={size.small} color={ink.darkFaint} />
      <CostButton tid="DYZS_USE" bottom={8} onPaper />
    </node>
  </node>
);
