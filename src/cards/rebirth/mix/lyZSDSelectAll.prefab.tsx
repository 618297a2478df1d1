import {
  CheckBox,
  CloseButton,
  ETileListView,
  ink,
  List,
  LittleCard,
  Panel,
  ref,
  size,
  Sprite,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyZSDSelectAll } from './lyZSDSelectAll';

export default (
  <node name="lyZSDSelectAll">
    <LyZSDSelectAll content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={624} height={800}>
      <List top={4} bottom={96} left={0} right={0} gap={16} empty="lYZSDSELECTALL_2">
        <Panel name="row" ground="rowPaper" width={616} height={276}>
          <LittleCard name="selfNode" x={-236} y={68} />
          <node x={-156} y={68} width={40} height={40}>
            <Sprite frame="ui:sign-next" color={ink.darkTitle} />
          </node>
          <LittleCard name="compoundNode" x={-76} y={68} />
          <Title
            name="tName"
            x={-4}
            y={68}
            align="left"
            width={200}
            height={84}
            size={size.heading}
            color={ink.darkTitle}
            shadow=""
          />
          <node name="selectBtn" x={244} y={68} width={96} height={96}>
            <CheckBox mark="selectIcon" width={52} />
          </node>
          <Panel ground="inset" y={-64} width={600} height={132} />
          <List name="ScrollView" horizontal gap={5} y={-64} width={584} height={120}>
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
