import { CostLine } from '@/items/kit';
import { full, ink, Rich, size, TextButton } from '@/ui/kit';
import { PfLBUpLv } from './pfLBUpLv';
import { UpgradeSheet } from './upgradeSheet';

export default (
  <node name="pfLBUpLv" {...full}>
    <PfLBUpLv />
    <UpgradeSheet height={460} figure={430}>
      <CostLine bottom={112} />
      <Rich name="eTip" bottom={112} size={size.small} width={620} height={36} color={ink.bad} />
      <TextButton name="btnUp" tid="sameless_53" bottom={28} width={300} />
    </UpgradeSheet>
  </node>
);
