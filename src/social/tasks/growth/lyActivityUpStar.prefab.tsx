import { TaskRow } from '@/items/kit';
import { ActivityHeader, Backdrop, ETileListView, full, List, ref, TextButton, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyActivityUpStar } from './lyActivityUpStar';

export default (
  <node name="lyActivityUpStar" {...full}>
    <LyActivityUpStar sv={ref('list', ETileListView)} />
    <Backdrop scene="upStar" />
    <ActivityHeader tid="LYACTIVITYUPSTAR_0" art="upStar" color="#d9c4ff" top={TITLE_BAR + 16} safe />
    <TextButton
      small
      name="btnOffer"
      tid="LYACTIVITYUPSTAR_2"
      metal="jade"
      x={-214}
      top={TITLE_BAR + 270}
      width={220}
      safe
    />
    <List top={TITLE_BAR + 350} bottom={24} width={672} empty="sameless_33" safe>
      <TaskRow />
    </List>
    <TitleBar />
  </node>
);
