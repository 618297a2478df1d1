import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Panel, ref, Text } from '@/ui/kit';
import { LyPassReward } from './lyPassReward';

export default (
  <node name="lyPassReward">
    <LyPassReward content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={840}>
      <List width={580} height={820} gap={8} empty="sameless_33">
        <Panel name="row" ground="rowPaper" width={580} height={112}>
          <Text name="floor" x={-208} bold color={ink.darkTitle} width={144} height={80} />
          <GoodsRow x={76} width={400} />
        </Panel>
      </List>
    </node>
  </node>
);
