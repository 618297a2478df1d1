import { ETapButtonGroup, ETileListView, List, Panel, ref, TabRow } from '@/ui/kit';
import { WearRow } from '../kit';
import { LyNeiDanSelect } from './lyNeiDanSelect';

export default (
  <node name="lyNeiDanSelect">
    <LyNeiDanSelect content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={780}>
      <TabRow top={0} left={10} right={10} tabWidth={116} />
      <Panel ground="inset" top={60} bottom={0} left={-4} right={-4} />
      <List top={68} bottom={8} left={4} right={4} gap={8} empty="NEI_DAN_NONE">
        <WearRow />
      </List>
    </node>
  </node>
);
