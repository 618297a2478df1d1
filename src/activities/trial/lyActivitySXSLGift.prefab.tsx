import { ink, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { LyActivitySXSLGift } from './lyActivitySXSLGift';

const Track = ({ name, level, top }: { name: string; level: string; top: number }) => (
  <Panel ground="inset" top={top} width={600} height={196}>
    <Text name={level} align="left" size={size.body} color={ink.darkTitle} left={20} top={8} width={560} height={44} />
    <GoodsRow name={name} bottom={18} width={560} gap={10} />
  </Panel>
);

export default (
  <node name="lyActivitySXSLGift">
    <LyActivitySXSLGift content={ref('content')} />
    <node name="content" width={620} height={520}>
      <Track name="hhSv" level="giftLv" top={8} />
      <Track name="normalSv" level="normalLv" top={216} />
      <TextButton name="btnBuy" width={300} bottom={16} />
    </node>
  </node>
);
