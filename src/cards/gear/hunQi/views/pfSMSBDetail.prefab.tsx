import { AttrList, List, Rich, size, Text, Title } from '@/ui/kit';
import { PfSMSBDetail } from './pfSMSBDetail';

export default (
  <node name="pfSMSBDetail" width={560} height={560}>
    <PfSMSBDetail />
    <AttrList y={280} />
    <Title tid="GEAR_TALENTS" x={-268} y={48} align="left" size={size.large} />
    <List top={260} bottom={12} left={0} right={0} gap={0}>
      <node name="skill" width={560} height={56}>
        <Text name="skill1" x={-272} align="left" width={150} height={30} size={size.small} />
        <Rich name="skill2" x={-116} align="left" width={390} height={54} size={size.small} lineHeight={26} />
      </node>
    </List>
  </node>
);
