/*
 * Lays out the full-screen challenge: the boss and the beacons behind, the leaders above, and a
 * panel below with the best damage, its tier and the button to fight. It holds no logic.
 * `LyActivitySYXSChallenge` finds the nodes by name and fills them, so a renamed node must be
 * renamed there too.
 */
import { GoodsRow } from '@/items/kit';
import { BossStage } from '@/modes/bosses/kit/bossStage';
import { LeadersPanel } from '@/modes/bosses/kit/leadersPanel';
import {
  Backdrop,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  Note,
  Panel,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TitleBar,
} from '@/ui/kit';
import { LyActivitySYXSChallenge } from './lyActivitySYXSChallenge';

/**
 * Fixes how many beacons exist. The screen lights those whose index is below the reached tier, so
 * a tier above 10 would light no further one.
 */
const TIERS = 10;

/** One beacon for each tier, along the ridge at the boss's feet. */
const Beacons = () => (
  <node name="beacons" y={-178}>
    {Array.from({ length: TIERS }, (_, index) => {
      // The row is centred: index 0 stands at -297 and index 9 at 66 * 9 - 297 = 297. Odd ones
      // stand 12 higher. The screen swaps the sprite's frame and shows `light` for a reached tier.
      return (
        <node x={66 * index - 297} y={12 * (index % 2)} width={48} height={80}>
          <Sprite frame="sprite/bossEvent/beacon-off" />
          <Glow name="light" y={14} width={190} color="#ff9a4a" />
        </node>
      );
    })}
  </node>
);

/**
 * `rewardsPanel` and `noTips` share one place: below the first tier the row is empty and the note
 * shows. The order of the nodes is the order of drawing, so the stage lies behind the beacons and
 * the panels.
 */
export default (
  <node name="lyActivitySYXSChallenge" {...full}>
    <LyActivitySYXSChallenge />
    <Backdrop scene="changyang" />
    <BossStage color="#ff8a5c" figureScale={0.58} y={-80} />
    <Beacons />

    <LeadersPanel>
      <node name="btnRank" y={-26} width={690} height={56} />
      <IconButton name="btnRankReward" icon="ui:icon-podium" tid="TRIAL_RANKING" x={300} y={-124} />
      <IconButton name="btnTask" icon="ui:icon-scroll-unfurled" tid="SYXS_TASKS" x={-300} y={-124}>
        <node name="new" x={-26} y={30} width={56} height={32} priority={99}>
          <Sprite frame="ui:mark-new" />
        </node>
      </IconButton>
    </LeadersPanel>

    <Panel bottom={16} width={696} height={392} safe>
      <Enter />
      <node name="rewardKuang" x={-252} y={78}>
        <node name="bg" width={150} height={168}>
          <Sprite frame="sprite/bossEvent/tier1" />
        </node>
      </node>
      <Title name="curlv" x={-150} y={142} align="left" size={size.heading} width={300} height={46} />
      <SignButton name="btnTips" sign="help" x={308} y={142} />
      <Note tid="SYXS_BEST" x={-150} y={98} align="left" width={180} height={30} />
      <Text name="power" x={270} y={98} align="right" size={size.large} bold color={ink.gold} width={220} height={40} />
      <Text name="tips" x={-150} y={56} align="left" size={size.small} width={460} height={34} />
      <Note tid="SYXS_TIER_REWARDS" x={-150} y={18} align="left" width={460} height={30} />
      <GoodsRow name="rewardsPanel" x={86} y={-41} width={470} cell={84} />
      <Note name="noTips" tid="SYXS_NO_TIER" x={-150} y={-40} align="left" width={460} height={60} />
      <IconButton name="btnReward" icon="ui:icon-locked-chest" tid="SYXS_TIERS" x={-252} y={-76} />
      <TextButton name="btnTz" tid="sameless_20" x={70} y={-140} width={290} height={88} />
    </Panel>
    <TitleBar />
  </node>
);
