import { ETapButtonGroup, ETileListView, ink, ref, Rich, size, TabRow } from '@/ui/kit';
import { PrizeList } from '../../bosses/kit/prizeRow';
import { LyLLArenaRewards } from './lyLLArenaRewards';

export default (
  <node name="lyLLArenaRewards">
    <LyLLArenaRewards content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={900}>
      <TabRow top={0} left={10} right={10} tabWidth={188} />
      <PrizeList top={70} bottom={52} />
      <Rich name="message" bottom={6} size={size.small} color={ink.dark} width={580} />
    </node>
  </node>
);
