import { ink, Layout, LittleCard, Note, Panel, type Place, type PrefabChildren, size, Sprite, Text } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PlayerLine } from '@/player/head';
import {
  PfRankCardItem,
  PfRankItem,
  PfRankItem2,
  PfRankItem3,
  PfRankItemDianZan,
  PfRankItemZhuXian,
  PfRankRewardNoData,
} from './rankCells';

export const RANK_ROW = { width: 672, height: 108 };

/** The centres of the columns, for three and for four of them. */
export const COLUMNS_3 = [-287, -107, 185];
export const COLUMNS_4 = [-287, -107, 140, 278];

interface RowProps extends Place {
  /** The player's own row below the list, which is lit. */
  own?: boolean;
}

const Row = ({
  own,
  rankSize = size.large,
  children,
  ...place
}: RowProps & { rankSize?: number; children: PrefabChildren }) => (
  <Panel ground={own ? 'rowOn' : 'row'} name={own ? 'ownRow' : 'rankRow'} {...RANK_ROW} {...place}>
    <node name="imgRank" x={-287} width={64} height={64}>
      <Sprite />
    </node>
    <Text name="lbRank" x={-284} size={rankSize} bold color={ink.gold} width={92} height={44} />
    <Note name="lbEmpty" tid="LYZMDC_15" x={-290} size={size.note} width={68} height={60} active={false} />
    {children}
  </Panel>
);

/** The frame and the place of a row, for a mode that fills the rest itself. */
export { Row as RankRowFrame };

const Player = ({ width }: { width: number }) => <PlayerLine left={92} width={width} />;

/** Stands before a score that is a combat power. */
export const PowerMark = (place: Place) => (
  <node name="ce" width={26} height={26} active={false} {...place}>
    <Sprite frame="ui:icon-swords-emblem" />
  </node>
);

const Score = ({ x, width }: { x: number; width: number }) => (
  <node name="scoreBg" x={x}>
    <PowerMark x={-66} />
    <Text name="lbScore" size={size.small} color={ink.gold} width={width} height={84} />
  </node>
);

/** A thumb with the number of likes beside or below it. */
export const LikeButton = ({ beside = false, ...place }: Place & { beside?: boolean }) => (
  <node name="likes" {...place}>
    <node name="btnDianZan" x={beside ? -24 : 0} y={beside ? 0 : 14} width={72} height={60}>
      <node width={beside ? 44 : 56} height={beside ? 44 : 56}>
        <Sprite frame="ui:round" />
      </node>
      <node width={beside ? 28 : 34} height={beside ? 28 : 34}>
        <Sprite frame="ui:icon-thumb-up" />
      </node>
    </node>
    <Note name="dianZanNum" align={beside ? 'left' : 'center'} x={beside ? 8 : 0} y={beside ? 0 : -30} />
  </node>
);

/** Place, player and score, in three columns; `likes` adds the fourth, with a count or as a bare button. */
export const ScoreRow = ({ likes, ...row }: RowProps & { likes?: 'count' | 'button' }) => (
  <Row {...row}>
    {likes === 'button' ? <PfRankItemDianZan /> : <PfRankItemZhuXian />}
    <Player width={likes ? 304 : 330} />
    <Score x={likes ? 146 : 200} width={likes ? 184 : 220} />
    {likes && <LikeButton x={278} />}
  </Row>
);

/** Place, player, score and the card that earned it. */
export const CardRow = (row: RowProps) => (
  <Row {...row}>
    <PfRankCardItem />
    <Player width={304} />
    <Score x={140} width={150} />
    <LittleCard name="pfCardLittle" x={278} scale={0.8} />
  </Row>
);

/** Place, a player with their server, and score. With `children`, a mode's own component fills it. */
export const ServerRow = ({ children = <PfRankItem3 />, ...row }: RowProps & { children?: PrefabChildren }) => (
  <Row {...row}>
    {children}
    <Player width={380} />
    <Score x={230} width={170} />
  </Row>
);

/** Place, sect and score. */
export const SectRow = ({ children = <PfRankItem2 />, ...row }: RowProps & { children?: PrefabChildren }) => (
  <Row {...row}>
    {children}
    <node name="icon" x={-196} width={80} height={80}>
      <Sprite />
    </node>
    <node name="msg" x={-20}>
      <Layout type="column" spacingY={2} />
      <Text name="jmName" align="left" anchorX={0.5} bold width={240} height={36} />
      <Note name="serverName" align="left" anchorX={0.5} width={240} height={30} />
    </node>
    <Score x={200} width={190} />
  </Row>
);

const Rewards = ({ width }: { width: number }) => (
  <node name="prize" right={16} width={width} height={96}>
    <GoodsRow name="rewards" cell={80} gap={10} width={width} />
    <Note name="empty" tid="sameless_33" active={false} />
  </node>
);

/** Place, player with score, and the rewards of the place. With `own` it goes below a list of `BandRow`s. */
export const RewardRow = (row: RowProps) => (
  <Row {...row}>
    <PfRankItem />
    <Player width={280} />
    <Rewards width={270} />
  </Row>
);

/** A band of places with its rewards; the list gets the bands as `items`. */
export const BandRow = (row: RowProps) => (
  <Row {...row} rankSize={size.body}>
    <PfRankRewardNoData />
    <Rewards width={440} />
  </Row>
);
