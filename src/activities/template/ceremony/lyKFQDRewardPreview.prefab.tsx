/*
 * Lays out one panel for each step, with its title above a row of rewards.
 */
import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Panel, ref, Rich } from '@/ui/kit';
import { LyKFQDRewardPreview } from './lyKFQDRewardPreview';

/**
 * The title ends 48 below the panel's top and the rewards begin at 158 - 12 - 88 = 58, which
 * leaves a gap of 10.
 */
export default (
  <node name="lyKFQDRewardPreview">
    <LyKFQDRewardPreview content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={800}>
      <List top={4} bottom={4} width={600} gap={10}>
        <Panel ground="inset" name="tier" width={590} height={158}>
          <Rich name="title" align="left" left={18} top={12} color={ink.dark} width={550} height={36} />
          <GoodsRow left={16} right={16} bottom={12} cell={88} />
        </Panel>
      </List>
    </node>
  </node>
);
