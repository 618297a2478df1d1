import { ETapButtonGroup, ETileListView, ink, List, Panel, ref, Rich, size, TabRow } from '@/ui/kit';
import { WearRow } from '../kit';
import { LySMCardXiRangList } from './lySMCardXiRangList';

export default (
  <node name="lySMCardXiRangList">
    <LySMCardXiRangList
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
    />
    <node name="content" width={620} height={860}>
      <TabRow top={0} left={10} right={10} tabWidth={180} />
      <Panel ground="inset" top={60} bottom={54} left={-4} right={-4} />
      <List top={68} bottom={60} left={4} right={4} gap={8} empty="sameless_33">
        <WearRow />
      </List>
      <Rich name="btnMore" bottom={8} width={560} height={44} size={size.small} color={ink.dark} />
    </node>
  </node>
);
