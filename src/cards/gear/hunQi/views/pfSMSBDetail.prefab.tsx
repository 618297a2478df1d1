import { AttrList, List, Panel, Rich, size, Text, Title } from '@/ui/kit';
import { PfSMSBDetail } from './pfSMSBDetail';

export default (
  <node name="pfSMSBDetail" width={560} height={560}>
    <PfSMSBDetail />
    <AttrList y={280} />
    <Title tid="GEAR_TALENTS" x={-268} y={48} align="left" size={size.large} />
    <List top={258} bottom={4} left={0} right={0} gap={4}>
      <Panel name="skill" ground="soft" width={560} height={62}>
        <Text name="skill1" x={-272} align="left" width={184} height={30} size={size.note} />
        <Rich name="skill2" x={-84} align="left" width={356} height={54} size={size.small} lineHeight={26} />
      </Panel>
    </List>
  </node>
);
