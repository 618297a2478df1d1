import { type Goods, goodsOf } from '@/game';
import { fill, hasMedal, medalOf, type Node, part, type TileNode } from '@/ui';
import { ink, List, Panel, type Place, size, Sprite, Text } from '@/ui/kit';
import { ranksText } from '@/config/lookups/tableRows';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { parserRankData } from '@/ranks/rankBands';
import type { RewardBand } from '../bossRules';

export interface Prize {
  desc: string;
  /** A rank from 1 to 3 shows its medal in place of the text. */
  rank?: number;
  goods: readonly Goods[];
}

/** A rank, a band of ranks or a tier with its goods, for dialogs. */
const PrizeRow = ({ ground, ...place }: Place & { ground: 'rowPaper' | 'inset' }) => (
  <Panel ground={ground} name="prize" width={580} height={112} {...place}>
    <node name="medal" x={-186} width={72} height={72} active={false}>
      <Sprite />
    </node>
    <Text name="desc" x={-186} bold color={ink.darkTitle} width={194} height={80} />
    <GoodsRow name="items" x={98} width={370} cell={84} gap={8} align="center" />
  </Panel>
);

export const PrizeList = (place: Place) => (
  <List width={580} gap={8} empty="sameless_33" {...place}>
    <PrizeRow ground="rowPaper" />
  </List>
);

/** The row below a `PrizeList` that shows where the player or the server stands. */
export const OwnPrize = ({ tid, ...place }: Place & { tid: string }) => (
  <node name="own" {...place}>
    <Text tid={tid} x={-280} y={76} align="left" size={size.small} color={ink.darkFaint} />
    <PrizeRow ground="inset" name="myItem" />
  </node>
);

export function drawPrize(row: TileNode | Node, { desc, rank = 0, goods }: Prize): void {
  fill(row, {
    medal: medalOf(rank),
    desc: { show: !hasMedal(rank), text: desc },
  });
  part(row, 'items', GoodsRowView).show(goods);
}

export const prizeOfBand = ({ rankMin, rankMax, reward }: RewardBand): Prize => ({
  desc: ranksText(rankMin, rankMax),
  rank: rankMax,
  goods: goodsOf(reward),
});

/** The prizes that a mail pays by rank. */
export const prizesOfMail = (logId: number): Prize[] =>
  parserRankData(logId).map(({ preRank, rank, reward }) =>
    prizeOfBand({ rankMin: Math.max(1, preRank), rankMax: rank, reward }),
  );
