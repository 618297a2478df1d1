import {
  ActivityHeader,
  Backdrop,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  List,
  Panel,
  ref,
  TabRow,
} from '@/ui/kit';
import { GiftRow } from '@/items/kit';
import { PfCZXSQGMain } from './pfCZXSQGMain';

export default (
  <node name="pfCZXSQGMain" {...full}>
    <PfCZXSQGMain tabs={ref('shelf/tabs', ETapButtonGroup)} list={ref('shelf/list', ETileListView)} />
    <Backdrop scene="czEmbers" />
    <ActivityHeader top={20} tid="PFCZXSQGMAIN_0" art="czHourglass" color="#ffb070" />
    <Panel name="shelf" top={412} bottom={12} width={688}>
      <Enter />
      <TabRow tabWidth={180} />
      <List top={20} bottom={16} left={16} right={16} empty="LYCZMAIN_EMPTY">
        <GiftRow width={656} />
      </List>
    </Panel>
  </node>
);
