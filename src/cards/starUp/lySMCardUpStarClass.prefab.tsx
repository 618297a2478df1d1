import { AttrList, Divider, ink, Panel, ref, Rich, size, Text, TextButton, Title } from '@/ui/kit';
import { LySMCardUpStarClass } from './lySMCardUpStarClass';
import { StarSpends, StarSpendsView } from './starSpends';

export default (
  <node name="lySMCardUpStarClass">
    <LySMCardUpStarClass content={ref('content')} spends={ref('spendPanel', StarSpendsView)} />
    <node name="content" width={620} height={600}>
      <Rich name="eTitle" top={4} width={590} height={68} color={ink.dark} />
      <AttrList top={84} onPaper />
      <Divider top={190} />
      <Title tid="LYSMCARDUPSTARCLASS_0" top={206} size={size.heading} color={ink.darkTitle} shadow="" />
      <StarSpends y={-66} onPaper />
      <Panel name="descNode" ground="inset" bottom={4} width={590} height={116}>
        <Text name="des" width={560} height={104} size={size.small} color={ink.darkBad} />
      </Panel>
      <TextButton name="btnUpStar" tid="sameless_54" bottom={20} width={260} />
    </node>
  </node>
);
