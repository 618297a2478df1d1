import { GoodsRow, TaskRow } from '@/items/kit';
import { Chest } from '@/ui/controls/chests/chests';
import { Enter, ETileListView, full, List, Motes, outlined, Panel, ref, size, Text, TextButton, Title } from '@/ui/kit';
import { MilestoneBar, MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { PfZMBuildPerson } from './pfZMBuildPerson';
import { RisingHall, RisingHallView } from './risingHall';

const SITE = 300;
const CHESTS = 142;

export default (
  <node name="pfZMBuildPerson" {...full}>
    <PfZMBuildPerson
      hall={ref('risingHall', RisingHallView)}
      chests={ref('milestones', MilestoneBarView)}
      list={ref('list', ETileListView)}
    />
    <node name="site" top={0} width={720} height={SITE}>
      <Enter from="pop" />
      <RisingHall y={-10} />
      <Motes color="#ffe2a8" reach={260} />
      <Text tid="LYZMBUILD_1" align="left" left={24} top={10} size={size.small} width={220} height={32} {...outlined} />
      <Title name="points" align="left" left={24} top={42} size={size.heading} width={260} height={46} />
      <TextButton name="btnClaimAll" tid="GETALL" small top={12} right={20} width={180} />
    </node>
    <Panel bottom={20} top={SITE + CHESTS} width={696}>
      <List top={14} bottom={14} left={12} right={12} gap={0} empty="sameless_33">
        <TaskRow />
      </List>
    </Panel>
    <node name="chestRow" top={SITE} width={696} height={CHESTS}>
      <MilestoneBar x={-16} y={-50} width={600}>
        <Chest y={78} />
      </MilestoneBar>
      <Panel name="preview" ground="dialog" width={300} height={116}>
        <GoodsRow width={270} cell={80} align="center" />
      </Panel>
    </node>
  </node>
);
