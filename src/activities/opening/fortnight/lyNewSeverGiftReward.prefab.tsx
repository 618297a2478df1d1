import { GoodsRow } from '@/items/kit';
import { ETileListView, full, ink, List, ref, Rich, size, Sprite } from '@/ui/kit';
import { LyNewSeverGiftReward } from './lyNewSeverGiftReward';

export default (
  <node name="lyNewSeverGiftReward">
    <LyNewSeverGiftReward content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={820}>
      <List {...full} gap={10}>
        <node name="row" width={580} height={166}>
          <Sprite frame="ui:plate" />
          <Rich name="text" align="left" size={size.body} color={ink.text} left={22} top={4} width={536} height={46} />
          <GoodsRow left={20} right={20} bottom={12} />
        </node>
      </List>
    </node>
  </node>
);
