/*
 * Builds the dialog's content: a list of `WearRow` cells on an inset panel with the `btnMore` text
 * below it. The refs hand the content and the list to the layer class, which puts them into a
 * dialog.
 */
import { ETileListView, ink, List, Panel, ref, Rich, size } from '@/ui/kit';
import { WearRow } from '../../kit';
import { LySMCardXiRangTunShiList } from './lySMCardXiRangTunShiList';

export default (
  <node name="lySMCardXiRangTunShiList">
    <LySMCardXiRangTunShiList content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={600}>
      <Panel ground="inset" top={-8} bottom={54} left={-4} right={-4} />
      <List top={0} bottom={60} left={4} right={4} gap={8} empty="sameless_33">
        <WearRow />
      </List>
      <Rich name="btnMore" bottom={8} width={560} height={44} size={size.small} color={ink.dark} />
    </node>
  </node>
);
