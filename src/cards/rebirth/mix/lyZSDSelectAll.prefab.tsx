import { CloseButton, ETileListView, List, LittleCard, Panel, ref, Sprite, TextButton } from '@/ui/kit';
import { LyZSDSelectAll } from './lyZSDSelectAll';

export default (
  <node name="lyZSDSelectAll">
    <LyZSDSelectAll content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={624} height={800}>
      <List top={4} bottom={96} left={0} right={0} gap={16} empty="lYZSDSELECTALL_2">
        <Panel name="row" ground="rowPaper" width={616} height={268}>
          <LittleCard name="selfNode" x={-236} y={62} />
          <node x={-118} y={62} width={56} height={56}>
            <Sprite frame="ui:sign-right" color="#b78f4c" />
          </node>
          <LittleCard name="compoundNode" y={62} />
          <node name="selectBtn" x={244} y={62} width={96} height={96}>
            <node width={52} height={52}>
              <Sprite frame="ui:check" />
            </node>
            <node name="selectIcon" width={52} height={52}>
              <Sprite frame="ui:check-on" />
            </node>
          </node>
          <List name="ScrollView" horizontal gap={5} y={-62} width={584} height={120}>
            <LittleCard />
          </List>
        </Panel>
      </List>
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-130} bottom={8}>
        <CloseButton />
      </TextButton>
      <TextButton name="btnSure" tid="OK" x={130} bottom={8} />
    </node>
  </node>
);
