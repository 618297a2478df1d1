import { gutil_char, gxls } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Layers,
  medalOf,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { ranksText } from '@/config/lookups/tableRows';
import { GoodsRowView } from '../kit';

/** The GLOBAL_REWARD row for a range of ranks. Bounds of -1 stand for everybody who took part. */
export interface RankBand {
  rankMin: number;
  rankMax: number;
  reward: number;
}

export interface RankRewards {
  tabTxt?: string;
  data: readonly RankBand[];
  myRank?: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyRewardsPopup: { title?: string; data: readonly RankRewards[]; selectIdx?: number };
  }
}

export const [ABOVE_OWN_RANK, WHOLE_HEIGHT] = [660, 812];

function drawBand(row: TileNode | Node, { rankMin, rankMax, reward }: RankBand): void {
  const medal = medalOf(rankMin === rankMax ? rankMin : 0);
  fill(row, {
    medal,
    rank: { show: !medal.show, text: rankMin === -1 ? gutil_char('LYACTIVITYXKRQ_13') : ranksText(rankMin, rankMax) },
  });
  part(row, 'items', GoodsRowView).show(gxls.getter.getRewardById(reward)?.toReversed() ?? []);
}

/** Rewards by rank, with a tab for each ranking and a row for the player's own rank. */
export class LyRewardsPopup extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<RankBand>;
  myItem!: Node;

  override init({ title, data, selectIdx }: Layers['lyRewardsPopup']): void {
    const dialog = createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    if (title) dialog.setTitle(title);
    const names = data.map(({ tabTxt = '' }) => tabTxt);
    this.tabs.setTabs(names, (index) => this.showRanking(data[index]!), selectIdx);
    fill(this, { tabs: data.length > 1, columns: data.length <= 1, own: !!data[this.tabs.selectIdx]?.myRank });
  }

  private showRanking({ data, myRank = 0 }: RankRewards): void {
    // The rows take the place of a missing own rank.
    this.list.node.height = myRank ? ABOVE_OWN_RANK : WHOLE_HEIGHT;
    this.list.setRows(data, drawBand);
    fill(this, { own: !!myRank });
    const reward = data.find(({ rankMin, rankMax }) => rankMin <= myRank && myRank <= rankMax)?.reward ?? -1;
    if (myRank) drawBand(this.myItem, { rankMin: myRank, rankMax: myRank, reward });
  }
}
