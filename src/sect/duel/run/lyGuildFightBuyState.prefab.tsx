import { Note, Panel, ref, SignButton, size, Sprite, Text, TextButton, ink } from '@/ui/kit';
import { LyGuildFightBuyState } from './lyGuildFightBuyState';

/** A buff with its price; what it gives stands on the button. */
const Buff = ({ index }: { index: number }) => (
  <Panel ground="rowPaper" name={`buff${index}`} top={118 + 114 * index} width={560} height={104}>
    <Text name="bonus" x={-260} align="left" bold color={ink.darkTitle} width={270} height={44} />
    <node name="icon" x={44} width={40} height={40}>
      <Sprite />
    </node>
    <Text name="price" x={70} align="left" color={ink.dark} width={90} height={40} />
    <Text name="free" tid="DUEL_FREE" x={64} bold color={ink.darkGood} width={110} height={40} />
    <TextButton name="btnBuy" tid="OK" small right={16} width={120} height={60} />
  </Panel>
);

export default (
  <node name="lyGuildFightBuyState">
    <LyGuildFightBuyState content={ref('content')} />
    <node name="content" width={600} height={466}>
      <Text name="total" top={12} bold color={ink.darkTitle} width={440} height={40} />
      <SignButton name="btnTip" sign="help" top={0} right={10} scale={0.8} />
      <Note tid="DUEL_BUFF_NOTE" top={52} color={ink.darkFaint} size={size.note} width={560} height={56} />
      {[0, 1, 2].map((index) => (
        <Buff index={index} />
      ))}
    </node>
  </node>
);
