/*
 * Lays out the reward dialog: a header of three labels above a list with one row for each round.
 * LyBZSRewards fills the labels and rows by name.
 */
import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Panel, ref, size, Text } from '@/ui/kit';
import { LyBZSRewards } from './lyBZSRewards';

/**
 * The header's x positions are centred on 80, the x of the items row, so each label stands over
 * its column. Move them together.
 */
export default (
  <node name="lyBZSRewards">
    <LyBZSRewards content={ref('content')} sv={ref('list', ETileListView)} />
    <node name="content" width={600} height={840}>
      <node name="header" y={396}>
        {[-40, 80, 200].map((x) => (
          <Text x={x} size={size.small} color={ink.darkFaint} />
        ))}
      </node>
      <List top={52} width={580} height={780} gap={8} empty="sameless_33">
        <Panel name="row" ground="rowPaper" width={580} height={116}>
          <Text name="round" x={-196} y={18} bold color={ink.darkTitle} />
          <Text name="state" x={-196} y={-20} size={size.small} />
          <GoodsRow name="items" x={80} width={360} gap={32} align="center" />
        </Panel>
      </List>
    </node>
  </node>
);
