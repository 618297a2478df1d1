import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ESpecialRewardType } from '@/core/constants/goods';
import { getTxt } from '@/config/lookups/tableRows';
import { convertNum } from '@/core/text/shortNumber';
import type { Layers } from '../base/layers';
import { gui } from '../gui';

/** A reward: an item, or a card or treasure if `$type` says so. */
export interface RewardItem {
  id: number | string;
  /** -1 for rewards without an amount. */
  num: number;
  $type?: ESpecialRewardType;
  /** Unique id of an item that has its own state. */
  _id?: string;
}

/**
 * A text such as "3001_2&201_500", [id, num] pairs, [id, num, type] triples, or the records of a reply. Rewards of
 * other types are a list of ids.
 */
export type Rewards = string | readonly (readonly number[] | Partial<RewardItem> | number | string)[];

declare module '../base/layers' {
  interface Layers {
    /** With `isChest`, a chest bursts open before the rewards appear. */
    lyShowReward: { items: RewardItem[]; desc?: string; isChest?: boolean };
    lyShowReward2: Omit<TwoRows, 'rewards1' | 'rewards2' | 'rewardType1' | 'rewardType2'> & {
      items1: RewardItem[];
      items2: RewardItem[];
    };
  }
}

function itemsOf(rewards: Rewards | null | undefined, type: ESpecialRewardType): RewardItem[] {
  if (!rewards) return [];
  if (type !== ESpecialRewardType.ITEM)
    return [rewards].flat().map((id) => ({ id: id as number | string, num: -1, $type: type }));
  const list =
    typeof rewards === 'string'
      ? rewards
          .split('&')
          .filter(Boolean)
          .map((entry) => entry.split('_').map(Number))
      : rewards;
  return list.map((entry) => {
    if (!Array.isArray(entry)) return entry as RewardItem;
    const [id, num = 1, $type] = entry as number[];
    return { id: id!, num, ...($type && { $type }) };
  });
}

/** The parameters of the latest opening. */
let shown: Layers['lyShowReward'] = { items: [] };

/** Opens the standard pop-up for received rewards, or adds them to those that it shows already. */
export function showRewardsByLY(
  rewards: Rewards | null | undefined,
  type = ESpecialRewardType.ITEM,
  desc?: string,
  isChest = false,
): void {
  const items = itemsOf(rewards, type);
  if (!items.length) return;
  if (gui.checkLayer('lyShowReward') && !gui.getLayer('lyShowReward')) {
    // A layer that is still loading accepts no second parameters, so the rewards join those that it will receive.
    shown.items.push(...items);
    shown.desc ??= desc;
  } else {
    shown = { items, desc, ...(isChest && { isChest }) };
    gui.openLayer('lyShowReward', shown);
  }
}

/** Shows what the reply to a claim has brought; pass it as the reply's handler. */
export const showReward = ({ data }: { data: { reward?: Rewards } }): void => showRewardsByLY(data.reward);

/** The same for a layer that shows its rewards itself, after an animation. It has to be open when the reply comes. */
export const showRewardUnlessOpen =
  (layer: string) =>
  (reply: Parameters<typeof showReward>[0]): void => {
    if (!gui.getLayer(layer)) showReward(reply);
  };

export interface TwoRows {
  rewards1?: Rewards;
  rewards2?: Rewards;
  rewardType1?: ESpecialRewardType;
  rewardType2?: ESpecialRewardType;
  title1?: string;
  title2?: string;
  isShow?: boolean;
  closeCB?: () => void;
  desc?: string;
}

export function showRewardsTwoRow({
  rewards1,
  rewards2,
  rewardType1 = ESpecialRewardType.ITEM,
  rewardType2 = ESpecialRewardType.ITEM,
  ...rest
}: TwoRows): void {
  const items1 = itemsOf(rewards1, rewardType1);
  const items2 = itemsOf(rewards2, rewardType2);
  if (items1.length || items2.length) gui.openLayer('lyShowReward2', { ...rest, items1, items2 });
}

/** Shows one floating tip for each reward. */
export function showRewardsByTips(rewards: Rewards | null | undefined): void {
  const tips = itemsOf(rewards, ESpecialRewardType.ITEM).map(({ id, num }) => {
    const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    return `${getTxt(EXlsName.TXT_ITEM, item?.txtItem)} ×${convertNum(num)}`;
  });
  if (tips.length) gui.showTips(tips);
}
