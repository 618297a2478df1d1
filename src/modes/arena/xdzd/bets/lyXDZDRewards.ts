import type { RewardItem } from '@/game';
import type { ETileListView, Layers } from '@/ui';
import { drawReward } from '@/items/rewards/rewardCell';
import { RewardPopUp } from '@/items/rewards/rewardPopUp';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXDZDRewards: { items: { id: number; num: number }[] };
  }
}

/** What a bet has won. */
export class LyXDZDRewards extends RewardPopUp {
  grid!: ETileListView<RewardItem>;

  override init({ items }: Layers['lyXDZDRewards']): void {
    this.grid.setValue({ data: items, params: { item_setter: drawReward, auto_center: items.length <= 4 } });
    this.appear([this.grid], '');
  }

  override reset(parameters: Layers['lyXDZDRewards']): void {
    this.init(parameters);
  }
}
