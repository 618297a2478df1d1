import { GoodsRow } from '@/items/kit';
import { Enter, ink, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZMWarBox } from './lyZMWarBox';

export default (
  <node name="lyZMWarBox">
    <LyZMWarBox content={ref('content')} />
    <node name="content" width={600} height={700}>
      <node name="box" top={10} width={592} height={270}>
        <Sprite frame="ui:paper-inset" />
        <node width={250} height={250}>
          <Sprite frame="ui:glow-gold" blend="add" alpha={170} />
        </node>
        <node name="icon" y={14} width={150} height={150}>
          <Enter from="pop" />
          <Sprite />
        </node>
        <Text name="builTitle" y={-102} size={size.small} color={ink.darkFaint} width={400} height={30} />
      </node>
      <Text name="itemName" top={296} size={size.heading} bold color={ink.darkTitle} width={560} height={48} />
      <Text name="desc" top={346} color={ink.dark} size={size.small} width={550} height={70} />
      <GoodsRow name="panel" top={430} width={560} align="center" />
      <node name="spendNode" bottom={112} width={300} height={44}>
        <node name="icon" x={-60} width={40} height={40}>
          <Sprite />
        </node>
        <Rich name="num" x={-30} align="left" width={200} />
      </node>
      <TextButton name="btn0" bottom={16} width={280} height={88} />
    </node>
  </node>
);
