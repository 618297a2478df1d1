import { CloseButton, ETapButtonGroup, Panel, ref, SignButton, TabRow } from '@/ui/kit';
import { LySMSBDetail } from './lySMSBDetail';
import header from './pfItemDetailBaseHunQi.prefab';
import details from './pfSMSBDetail.prefab';
import { SmeltingPage } from './pfSMSBYeZhu';

export default (
  <node name="lySMSBDetail">
    <LySMSBDetail tabs={ref('tabs', ETapButtonGroup)} />
    <Panel name="kuang" ground="dialog" width={620} height={830}>
      <TabRow />
      <node y={320}>{header}</node>
      <node y={-74}>
        {details}
        <SmeltingPage active={false} />
      </node>
      <SignButton name="btnClose" sign="close" right={8} top={8}>
        <CloseButton />
      </SignButton>
    </Panel>
  </node>
);
