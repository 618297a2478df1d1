/*
 * Lays out the dialog of spirits as two inset panels, with the attribute totals above a list of
 * items and their counts.
 */
import { AttrList, ETileListView, ink, ItemCell, List, Panel, ref, size, Text } from '@/ui/kit';
import { LyShenYuanMoLing } from './lyShenYuanMoLing';

/**
 * Shared by both panels, so that their edges line up.
 */
const WIDTH = 604;

/**
 * Four cells of 118 with three gaps of 24 take 544, which fits the list's width of 560.
 */
export default (
  <node name="lyShenYuanMoLing">
    <LyShenYuanMoLing content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={830}>
      <Text tid="ABYSS_SPIRITS_TEXT" top={4} size={size.small} color={ink.darkFaint} width={580} height={34} />
      <Panel ground="inset" top={46} width={WIDTH} height={436}>
        <AttrList onPaper top={10} width={570} />
      </Panel>
      <Panel ground="inset" top={494} bottom={0} width={WIDTH}>
        <List top={14} bottom={8} width={560} layout={{ column: 4, gap_x: 24, gap_y: 16 }}>
          <node name="spirit" width={118} height={142}>
            <ItemCell width={104} y={16} />
            <Text name="count" y={-54} size={size.small} bold color={ink.dark} width={100} height={30} />
          </node>
        </List>
      </Panel>
    </node>
  </node>
);
