import { gutil_char, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { chestRowsOf, rewardOf } from '../taskRules';
import type { ETaskType } from '../taskTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `idx` is the chest's index among those of its kind. */
    lyRenWuReward: { type: ETaskType; idx: number };
  }
}

/** Shows what a chest holds and which active value opens it. */
export class LyRenWuReward extends UIBase {
  override onInit(): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYRWMAIN_5' });
  }

  override init({ type, idx }: Layers['lyRenWuReward']): void {
    const chest = chestRowsOf(type)[idx];
    const kind = gutil_char<string[]>('MissonRewardType')[type - 1] ?? '';
    part(this, 'goods', GoodsRowView).show(rewardOf(chest ?? {}));
    fill(this, { tip: sprintf_g('MissonRewardTarget', kind, chest?.activity ?? 0) });
  }
}
