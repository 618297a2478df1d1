import { PlayerPodium, RankList, RewardRow } from '@/ranks/kit';
import { Countdown, CountdownView, full, ink, Panel, ref, TextButton } from '@/ui/kit';
import { PfXinFuChongBang } from './pfXinFuChongBang';
import { RaceLamps } from './raceLamps';

export default (
  <node name="pfXinFuChongBang" {...full}>
    <PfXinFuChongBang countdown={ref('countdown', CountdownView)} />
    <RankList top={130} bottom={12} podium={<PlayerPodium />} row={<RewardRow />} own={<RewardRow own />} />
    <node name="goNode" top={0} width={720} height={140}>
      <RaceLamps top={0} />
      <Panel ground="soft" top={86} left={16} width={330} height={48}>
        <Countdown color={ink.gold} />
      </Panel>
      <TextButton small name="btnQianWang" tid="XFCB_GO" top={84} right={16} width={180} />
    </node>
  </node>
);
