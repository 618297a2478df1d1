import { GoodsRow, GoodsRowView } from '@/items/kit';
import { PfRankItem2, type RankCell, RankRowFrame, type RewardExt, rewardsOfRank } from '@/ranks/kit';
import { fill, part } from '@/ui';
import { Note, Sprite, Text } from '@/ui/kit';

class SectPrizesView extends PfRankItem2 {
  override setValue(cell: RankCell): void {
    super.setValue(cell);
    const goods = rewardsOfRank(cell.type, cell.data.rank ?? 0, cell.ext as RewardExt);
    part(this, 'rewards', GoodsRowView).show(goods);
    fill(this, { empty: !goods.length });
  }
}

/** The player's sect with the rewards of its place. It goes below a list of `BandRow`s. */
export const OwnSectPrizes = () => (
  <RankRowFrame own>
    <SectPrizesView />
    <node name="icon" x={-206} width={72} height={72}>
      <Sprite />
    </node>
    <Text name="jmName" x={-160} align="left" bold width={190} height={40} />
    <Note name="serverName" active={false} />
    <node name="prize" right={16} width={270} height={96}>
      <GoodsRow name="rewards" cell={80} gap={10} width={270} />
      <Note name="empty" tid="sameless_33" active={false} />
    </node>
  </RankRowFrame>
);
