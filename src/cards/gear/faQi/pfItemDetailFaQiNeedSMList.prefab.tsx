import { List, LittleCard, size, Title } from '@/ui/kit';

/** The cards that hold a magic tool, in its item details. */
export default (
  <node name="pfItemDetailFaQiNeedSMList" width={560} height={170}>
    <Title tid="GEAR_TOOL_USERS" x={-268} y={64} align="left" size={size.large} />
    <List name="svList" horizontal left={12} right={12} bottom={0} height={120}>
      <LittleCard />
    </List>
  </node>
);
