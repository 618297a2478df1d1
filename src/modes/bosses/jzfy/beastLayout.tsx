/*
 * Lays out the node tree that the beast overview and the boss screen share. `BeastScreen` finds
 * nodes such as `timeTxt`, `numTxt`, `btnTaoFa` and `crossServerTips` by name and fills them, so a
 * name changed here has to change there too. The upper block has a fixed height of 560 below the
 * title bar, while the panel under it stretches down to the bottom edge and holds the tabs and the
 * ranking.
 */
import { RankList } from '@/ranks/kit';
import {
  Backdrop,
  Countdown,
  full,
  IconButton,
  ink,
  Note,
  outlined,
  Panel,
  type PrefabChildren,
  Rich,
  size,
  Spin,
  Sprite,
  TabRow,
  TextButton,
  TITLE_BAR,
} from '@/ui/kit';
import { BossStage } from '../kit/bossStage';
import { BeastRankRow } from './beastRankRow';

/**
 * The ring and the stage both take this colour, so they keep the same tint.
 */
const LIGHT = '#ffe08a';

interface BeastLayoutProps {
  /** The caption of the main button. */
  tid: string;
  /** Further controls around the beast, and further views in the panel. */
  controls?: PrefabChildren;
  /**
   * They go into the same panel as the ranking and after it, so both take up the same area.
   */
  views?: PrefabChildren;
}

/** The parts that a `BeastScreen` fills: a beast in its seal, above a panel with its ranking. */
export const BeastLayout = ({ tid, controls, views }: BeastLayoutProps) => (
  <node name="beast" {...full}>
    <Backdrop scene="seals" />
    <node top={TITLE_BAR} width={720} height={560} safe>
      <node y={50} width={350} height={350} opacity={190}>
        <Sprite frame="sprite/emblem/ring" color={LIGHT} />
        <Spin speed={-6} />
      </node>
      <BossStage color={LIGHT} figureScale={0.52} y={-94} />
      <Note name="titleTxt" y={-146} width={640} height={32} wrap={false} color={ink.text} {...outlined} />
      <Panel ground="soft" y={246} width={696} height={52}>
        <Countdown name="timeTxt" x={-176} />
        <Rich name="numTxt" x={176} size={size.small} />
      </Panel>
      <IconButton name="btnStageReward" icon="ui:icon-locked-chest" tid="BOSS_GOALS" x={-300} y={166} />
      <IconButton name="btnRewardPreview" icon="ui:icon-trophy-cup" tid="BOSS_PRIZES" x={300} y={166} />
      <TextButton name="btnTaoFa" tid={tid} y={-218} width={300} height={88} />
      {controls}
    </node>
    <Panel top={TITLE_BAR + 624} bottom={12} width={696} safe>
      <TabRow tabWidth={164} right={192} />
      <Note
        name="crossServerTips"
        top={-52}
        right={4}
        align="right"
        width={180}
        height={50}
        size={size.note}
        color={ink.text}
        {...outlined}
      />
      <RankList top={4} bottom={12} row={<BeastRankRow />} own={<BeastRankRow own />} />
      {views}
    </Panel>
  </node>
);
