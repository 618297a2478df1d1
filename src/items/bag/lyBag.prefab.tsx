import {
  Backdrop,
  Emblem,
  ETapButtonGroup,
  ETileListView,
  full,
  Grid,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  TabRow,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyBag } from './lyBag';

const emptyTab = (
  <node name="empty" active={false}>
    <Emblem color="#8fd0b4" y={130} width={300}>
      <node name="emptyIcon" width={150} height={150} opacity={150}>
        <Sprite />
      </node>
    </Emblem>
    <Title name="emptyTitle" y={-90} width={580} height={52} size={size.heading} />
    <Note name="emptySource" y={-130} anchorY={1} width={560} size={size.body} />
  </node>
);

/** The bag: a tab row on a panel with a grid of item cells. */
export default (
  <node name="lyBag" {...full}>
    <LyBag tabs={ref('tabs', ETapButtonGroup)} grid={ref('grid', ETileListView)} />
    <Backdrop />
    <TitleBar />
    <Panel top={TITLE_BAR + 84} bottom={24} left={24} right={24} safe>
      <TabRow tabWidth={142} />
      <Grid cell="prefab/node/pfBagItem" gap={20} empty={emptyTab} top={20} bottom={20} left={16} right={16} />
    </Panel>
  </node>
);
