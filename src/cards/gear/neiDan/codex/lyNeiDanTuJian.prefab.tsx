/*
 * Lays out the pill catalogue from top to bottom: a tab for each star, a horizontal strip of suits
 * and a grid of pills. The refs hand these nodes to LyNeiDanTuJian, which fills the tabs and both
 * lists. The suit cell and the grid panel are templates, and the names of their children must
 * match the keys that the class fills.
 */
import {
  ETapButtonGroup,
  ETileListView,
  Grid,
  ink,
  ItemCell,
  List,
  Panel,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
} from '@/ui/kit';
import { LyNeiDanTuJian } from './lyNeiDanTuJian';

/**
 * "content" has no frame or title of its own, because the class passes it to createDialog, which
 * takes the title's text id.
 */
export default (
  <node name="lyNeiDanTuJian">
    <LyNeiDanTuJian
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      suits={ref('suits', ETileListView)}
      grid={ref('grid', ETileListView)}
    />
    <node name="content" width={620} height={580}>
      <TabRow top={0} left={10} right={10} tabWidth={96} />
      <Panel ground="inset" top={60} bottom={0} left={-4} right={-4} />
      <List name="suits" horizontal gap={8} top={76} width={592} height={156}>
        <node name="cell" width={142} height={156}>
          <node name="icon" y={18} width={100} height={100}>
            <Sprite />
          </node>
          <node name="select" y={18} width={118} height={118}>
            <Sprite frame="ui:select-frame" />
          </node>
          <Text name="tName" y={-58} width={140} height={32} color={ink.dark} />
        </node>
      </List>
      <Grid top={248} bottom={8} left={4} right={4} gap={8}>
        <Panel ground="rowPaper" width={296} height={148}>
          <ItemCell x={-80} />
          <Text name="tName" x={-14} y={20} align="left" width={152} height={60} size={24} lineHeight={28} />
          <Text name="held" x={-14} y={-34} align="left" size={size.small} color={ink.darkFaint} />
        </Panel>
      </Grid>
    </node>
  </node>
);
