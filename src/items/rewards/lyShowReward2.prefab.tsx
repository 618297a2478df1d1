/*
 * Stacks two titled, horizontally scrolling reward lists in the shared band.
 */
import { ETileListView, Heading, List, ref } from '@/ui/kit';
import { LyShowReward2 } from './lyShowReward2';
import { RewardBand } from './rewardBand';

/**
 * The list starts 12 below its heading's top: with `top` 48 it spans 60 to 284, just clear of the
 * second heading at 288. Its width of 580 is the upper limit from which the view narrows it.
 */
const Row = ({ number, top }: { number: 1 | 2; top: number }) => (
  <>
    <Heading name={`lbTitle${number}`} top={top} />
    <List
      name={`svList${number}`}
      cell="prefab/node/pfRewardItem"
      horizontal
      gap={22}
      top={top + 12}
      width={580}
      height={224}
      layout={{ padding_begin: 12, padding_end: 12 }}
    />
  </>
);

export default (
  <node name="lyShowReward2">
    <LyShowReward2 svList1={ref('svList1', ETileListView)} svList2={ref('svList2', ETileListView)} />
    <RewardBand height={580}>
      <Row number={1} top={48} />
      <Row number={2} top={288} />
    </RewardBand>
  </node>
);
