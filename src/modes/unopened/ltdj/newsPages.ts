import { fill, TapPage } from '@/ui';
import type { GoodsRowView } from '@/items/kit';
import { soon } from './ltdjDialogs';

/** The rite's events, each with the fighters who meet it. */
export class PfLTDJShiJian extends TapPage {
  override init(): void {
    fill(this, { btnAdd: soon, btnRefresh: soon });
  }
}

/** The rite's notice, with what it promises. */
export class PfLTDJWenGao extends TapPage {
  rewardPanel!: GoodsRowView;

  override init(): void {
    this.rewardPanel.show([]);
    fill(this, { tip: '', btnMore: soon });
  }
}
