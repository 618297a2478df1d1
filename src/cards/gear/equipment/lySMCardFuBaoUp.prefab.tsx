import { AttrList, Divider, Emblem, ink, ItemCell, ref, SignButton, size, Text, TextButton } from '@/ui/kit';
import { CostLine, CostLineView } from '@/items/kit';
import { LySMCardFuBaoUp } from './lySMCardFuBaoUp';

export default (
  <node name="lySMCardFuBaoUp">
    <LySMCardFuBaoUp content={ref('content')} cost={ref('cost', CostLineView)} />
    <node name="content" width={620} height={800}>
      <Emblem y={290} width={190}>
        <ItemCell name="piece" />
      </Emblem>
      <SignButton name="btnRules" sign="help" x={264} y={360} />
      <Text name="tName" y={168} width={560} height={40} size={size.large} bold />
      <Text name="level" x={-272} y={118} align="left" color={ink.dark} />
      <Text name="nextLevel" x={272} y={118} align="right" color={ink.darkGood} />
      <AttrList y={88} onPaper showsGain />
      <Divider y={-90} width={560} />
      <node name="rising">
        <Text name="costTitle" y={-122} size={size.small} color={ink.darkFaint} />
        <CostLine cells onPaper y={-216} />
        <TextButton name="btnAll" metal="jade" x={-146} y={-346} width={268} />
        <TextButton name="btnOne" x={146} y={-346} width={268} />
      </node>
      <node name="atTop" active={false}>
        <Text name="limit" y={-200} width={520} color={ink.dark} />
        <TextButton name="btnFusion" tid="LYSMCARDFUBAOUP_5" y={-346} width={300} />
      </node>
    </node>
  </node>
);
