import { gui } from '@/game';
import { getItemNameByID } from '@/items/cells/itemLooks';
import type { RewardItem } from '@/net/proto/messages';

/** Names the goods in one tip, if there are any. */
export function showRewardTip(reward: readonly RewardItem[] = [], tid = 'LYDYZSGUESS_0'): void {
  const names = reward.flatMap(({ id = 0, num }) => (getItemNameByID(id) ? `${getItemNameByID(id)}*${num}` : []));
  if (names.length) gui.tidTip(tid, names.join('  '));
}
