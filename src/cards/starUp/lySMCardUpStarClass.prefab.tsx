import { ink, Panel, ref, Rich, size, Text, TextButton, Title } from '@/ui/kit';
import { ClassAttrs, ClassStar } from './classStar';
import { LySMCardUpStarClass } from './lySMCardUpStarClass';
import { StarSpends, StarSpendsView } from './starSpends';

export default (
  <node name="lySMCardUpStarClass">
    <LySMCardUpStarClass content={ref('content')} spends={ref('spendPanel', StarSpendsView)} />
    <node name="content" width={620} height={690}>
      <Rich name="eTitle" top={4} width={590} height={68} color={ink.dark} />
      <Panel ground="dialog" top={76} width={600} height={204}>
        <ClassStar x={-196} />
        <Title name="className" x={-84} y={32} align="left" width={360} height={48} />
        <ClassAttrs x={86} y={-28} width={340} />
      </Panel>
      <Title tid="LYSMCARDUPSTARCLASS_0" top={296} size={size.heading} color={ink.darkTitle} shadow="" />
      <StarSpends y={-111} onPaper />
      <Panel name="descNode" ground="inset" bottom={4} width={590} height={116}>
        <Text name="des" width={560} height={104} size={size.small} color={ink.darkBad} />
      </Panel>
      <TextButton name="btnUpStar" tid="sameless_54" bottom={20} width={260} />
    </node>
  </node>
);
