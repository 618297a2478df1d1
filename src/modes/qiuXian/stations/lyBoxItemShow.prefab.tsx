import { GoodsRow } from '@/items/kit';
import { ink, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { LyBoxItemShow } from './lyBoxItemShow';

export default (
  <node name="lyBoxItemShow">
    <LyBoxItemShow content={ref('content')} />
    <node name="content" width={560} height={290}>
      <Panel ground="inset" top={4} width={560} height={136}>
        <GoodsRow align="center" width={520} />
      </Panel>
      <Text name="tip" y={-22} width={540} height={40} size={size.small} color={ink.dark} />
      <TextButton name="btnOk" tid="OK" bottom={8} />
    </node>
  </node>
);
