import { ink, LittleCard, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { CostLine } from '@/items/kit';
import { LySMCardTuPo } from './lySMCardTuPo';

export default (
  <node name="lySMCardTuPo">
    <LySMCardTuPo content={ref('content')} />
    <node name="content" width={620} height={600}>
      <LittleCard name="oldCard" x={-130} top={16} />
      <node top={48} width={48} height={48}>
        <Sprite frame="ui:sign-next" color={ink.darkTitle} />
      </node>
      <LittleCard name="newCard" x={130} top={16} />
      <Text name="tNumber1" x={-130} y={144} color={ink.dark} size={size.large} />
      <Text name="tNumber2" x={130} y={144} color={ink.darkGood} size={size.large} bold />
      <Panel name="skillDesc" ground="inset" y={42} width={590} height={140}>
        <Rich name="desc" width={550} height={124} size={24} color={ink.dark} />
      </Panel>
      <CostLine name="spendNodes" cells onPaper y={-120} />
      <TextButton name="btnReceive" tid="LYSMCARDTUPO_1" bottom={12} width={260} />
    </node>
  </node>
);
