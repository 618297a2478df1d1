import { Figure, FigureView } from '@/cards/kit';
import { TaskRow } from '@/items/kit';
import { ActivityHeader, Backdrop, ETileListView, full, List, ref, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyActivityBeginners } from './lyActivityBeginners';

export default (
  <node name="lyActivityBeginners" {...full}>
    <LyActivityBeginners sv={ref('list', ETileListView)} cardSpine={ref('portrait', FigureView)} />
    <Backdrop scene="beginners" />
    <ActivityHeader tid="LYACTIVITYBEGINNERS_0" color="#b8f5d0" top={TITLE_BAR + 16} safe>
      <Figure name="portrait" y={-120} scale={0.5} />
    </ActivityHeader>
    <List top={TITLE_BAR + 350} bottom={24} width={672} empty="sameless_33" safe>
      <TaskRow capped={false} />
    </List>
    <TitleBar />
  </node>
);
