import { gutil_char } from '@/game';
import { fill, part } from '@/ui';
import { Layout, Rich, size, Sprite, Text } from '@/ui/kit';
import { ResultPanel } from '@/battle/results/resultPanel';
import { ResultButtons } from '@/battle/results/resultSheet';
import { GoodsRow } from '@/items/kit';
import { type ArenaExt, ArenaResult, PfFightArenaResult } from './pfFightArenaResult';

/** The player's new rank above, both duellists in the middle, and the rewards below. */
export abstract class ArenaPanel extends ResultPanel {
  protected abstract readonly isWin: boolean;
  /** The text of the rank, with its change. */
  protected abstract rankText(rank: string, change: number): string;

  protected override showDes(): void {
    const { self, modRank = 0 } = this.extOf<ArenaExt>();
    const rank = self?.rank !== undefined && self.rank > -1 ? String(self.rank) : gutil_char('sameless_69');
    fill(this, {
      desc2: true,
      'desc2/txt': this.rankText(rank, modRank),
      upTag: modRank > 0,
      downTag: modRank < 0,
      desc1: { tid: 'LYFIGHTSUCCESSARENA_0' },
      arenaItem: false,
    });
  }

  override showReward(): void {
    super.showReward();
    part(this, 'arenaItem', PfFightArenaResult).showArenaResult(this.extOf<ArenaExt>(), this.isWin);
  }
}

export const ArenaSheet = () => (
  <node name="sheet">
    <node name="imgbar" y={236} width={620} height={12}>
      <Sprite frame="ui:divider" />
    </node>
    <node name="desc2" y={274} height={56}>
      <Layout spacingX={10} />
      <node name="upTag" width={36} height={36}>
        <Sprite frame="ui:icon-upgrade.jade" />
      </node>
      <node name="downTag" width={36} height={36} angle={180}>
        <Sprite frame="ui:icon-upgrade.cinnabar" />
      </node>
      <Rich name="txt" size={size.title} />
    </node>
    <node name="desc1" y={206}>
      <Text name="txt" size={size.small} width={640} height={36} />
    </node>
    <ArenaResult y={82} />
    <GoodsRow name="panelReward" y={-72} width={640} cell={92} gap={16} align="center" />
    <ResultButtons y={-180} />
  </node>
);
