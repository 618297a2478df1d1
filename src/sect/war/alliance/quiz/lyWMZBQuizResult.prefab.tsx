import { ink, Panel, ref, size, Text, TextButton } from '@/ui/kit';
import { LyWMZBQuizResult } from './lyWMZBQuizResult';
import { SectSlot } from './sectSlot';

const PLACES = [-194, 0, 194];

const Three = ({ name, tid, ranked, top }: { name: string; tid: string; ranked?: boolean; top: number }) => (
  <Panel ground="inset" top={top} width={592} height={262}>
    <Text tid={tid} top={10} bold color={ink.darkTitle} width={560} height={36} />
    <node name={name} bottom={14} width={592} height={188}>
      {PLACES.map((x, index) => (
        <SectSlot x={x} rank={ranked ? index + 1 : undefined} />
      ))}
    </node>
  </Panel>
);

export default (
  <node name="lyWMZBQuizResult">
    <LyWMZBQuizResult content={ref('content')} results={ref('results')} guesses={ref('guesses')} />
    <node name="content" width={600} height={680}>
      <Three name="results" tid="LYWMZB_PODIUM" ranked top={6} />
      <Three name="guesses" tid="LYWMZB_MY_GUESS" top={284} />
      <Text name="lbTime" bottom={92} size={size.small} color={ink.darkFaint} width={560} height={32} />
      <TextButton name="btnReward" tid="LYWMZB_GUESS_REWARDS" bottom={12} width={260} />
    </node>
  </node>
);
