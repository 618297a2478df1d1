import {
  Backdrop,
  ETapButtonGroup,
  ETileListView,
  full,
  Grid,
  Panel,
  ref,
  TabRow,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyBag } from './lyBag';

/** The bag: a tab row on a panel with a grid of item cells. */
export default (
  <node name="lyBag" {...full}>
    <LyBag tabs={ref('tabs', ETapButtonGroup)} grid={ref('grid', ETileListView)} />
    <Backdrop />
    <TitleBar />
    <Panel top={TITLE_BAR + 84} bottom={24} left={24} right={24} safe>
      <TabRow tabWidth={142} />
      <Grid cell="prefab/node/pfBagItem" gap={20} empty top={20} bottom={20} left={16} right={16} />
    </Panel>
  </node>
);
