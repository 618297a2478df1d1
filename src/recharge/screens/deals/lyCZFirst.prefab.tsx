import {
  CloseButton,
  Enter,
  ETapButtonGroup,
  ETileListView,
  Grid,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { BestGood } from '../../kit/bestGood';
import { LyCZFirst } from './lyCZFirst';

export default (
  <node name="lyCZFirst">
    <LyCZFirst tapBtns={ref('sheet/tabs', ETapButtonGroup)} svList={ref('sheet/grid', ETileListView)} />
    <BestGood y={380} width={320} />
    <Title tid="LYCZFIRSTCHARGE_1" y={190} size={size.title} width={600} height={76} />
    <Panel name="sheet" ground="dialog" y={-220} width={672} height={600}>
      <Enter />
      <TabRow left={24} right={100} tabWidth={180} />
      <SignButton name="btnClose" sign="close" right={0} top={-68}>
        <CloseButton />
      </SignButton>
      <Text name="note" top={24} size={24} width={620} height={60} />
      <Grid top={96} bottom={116} left={20} right={20}>
        <node name="pfFirstCharge" width={304} height={176}>
          <Sprite frame="ui:plate" />
          <Title name="lTip" top={8} size={size.large} width={270} height={44} />
          <GoodsRow name="rewardNodes" bottom={16} width={284} cell={84} gap={8} align="center" />
        </node>
      </Grid>
      <TextButton name="btn" bottom={32} width={280} />
    </Panel>
  </node>
);
