import { ETapButtonGroup, ETileListView, ref, TabRow } from '@/ui/kit';
import { PrizeList } from '../kit/prizeRow';
import { LyActivityXKRQRewards } from './lyActivityXKRQRewards';

export default (
  <node name="lyActivityXKRQRewards">
    <LyActivityXKRQRewards
      content={ref('content')}
      tapBtns={ref('tabs', ETapButtonGroup)}
      sv={ref('list', ETileListView)}
    />
    <node name="content" width={600} height={912}>
      <TabRow y={422} left={10} right={10} tabWidth={188} />
      <PrizeList top={72} bottom={8} />
    </node>
  </node>
);
