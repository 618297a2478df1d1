import {
  Backdrop,
  EmptyNote,
  ETapButtonGroup,
  ETileListView,
  full,
  Label,
  Layout,
  Mask,
  Panel,
  ref,
  ScrollView,
  Tab,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import type { BagItem } from './bagData';
import { LyBag } from './lyBag';

/** The bag: a row of tabs on a panel with a grid of cells. */
export default (
  <node name="lyBag" {...full}>
    <LyBag
      btnClose={ref('btnClose')}
      tabs={ref('tabs', ETapButtonGroup)}
      grid={ref('grid', ETileListView<BagItem>)}
      empty={ref('lb_tip', Label)}
    />
    <Backdrop />
    <TitleBar />
    <Panel top={TITLE_BAR + 84} bottom={24} left={24} right={24} safe>
      <node name="tabView" top={-59} left={0} right={0} height={60}>
        <Mask />
        <ScrollView horizontal vertical={false} content={ref('tabs')} />
        <node name="tabs" left={0} anchorX={0} height={60}>
          <Layout spacingX={4} />
          <ETapButtonGroup btnPre={ref('./tab')} />
          <Tab />
        </node>
      </node>
      <node name="grid" top={20} bottom={20} left={16} right={16}>
        <ETileListView
          item_pref_tpl="prefab/node/pfBagItem"
          itemSettingInfo={{ auto_arrange: true, gap_x: 20, gap_y: 20, padding_begin: 4, padding_end: 4 }}
        />
      </node>
      <EmptyNote />
    </Panel>
  </node>
);
