import { ETileListView, Heading, List, type Place, ref, TextButton } from '@/ui/kit';
import { RewardBand } from '@/items/rewards/rewardBand';
import { LyBattlePassReward } from './lyBattlePassReward';

const Row = (place: Place) => (
  <List
    cell="prefab/node/pfRewardItem"
    horizontal
    gap={22}
    width={580}
    height={224}
    layout={{ padding_begin: 12, padding_end: 12 }}
    {...place}
  />
);

export default (
  <node name="lyBattlePassReward">
    <LyBattlePassReward SV1={ref('SV1', ETileListView)} SV2={ref('SV2', ETileListView)} />
    <RewardBand height={640}>
      <Row name="SV1" top={20} />
      <Heading tid="LYBATTLEPASS_MORE" top={250} />
      <Row name="SV2" top={274} />
      <TextButton name="btn_buy" bottom={44} width={320} />
    </RewardBand>
  </node>
);
