import { ETileListView, ref } from '@/ui/kit';
import { HealingSheet } from './healingStation';
import { LyQXFuHuo } from './lyQXFuHuo';

export default (
  <node name="lyQXFuHuo">
    <LyQXFuHuo grid={ref('grid', ETileListView)} />
    <HealingSheet tip="LYQXFUHUO_2" action="QX_REVIVE" light="#a8c8ff" />
  </node>
);
