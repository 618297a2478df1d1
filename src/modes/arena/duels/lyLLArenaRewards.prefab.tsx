import { BandRow } from '@/ranks/kit';
import { ETapButtonGroup, ETileListView, ink, List, ref, Rich, size, TabRow } from '@/ui/kit';
import { LyLLArenaRewards } from './lyLLArenaRewards';

export default (
  <node name="lyLLArenaRewards">
    <LyLLArenaRewards content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <node name="content" width={700} height={880}>
      <TabRow top={8} left={14} right={14} tabWidth={216} />
      <List top={84} bottom={60} width={676} gap={8} empty="sameless_33">
        <BandRow />
      </List>
      <Rich name="message" bottom={10} size={size.small} color={ink.dark} width={660} />
    </node>
  </node>
);
