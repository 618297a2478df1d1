import { EMgr, gmgr, type Goods, goodsOf } from '@/game';
import { rechargeRow } from '@/recharge/rechargeRules';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { contentsOf, partRow } from '../templateRules';
import { choicesRow, optionGroups } from './packRules';

/** A pack of which the player chooses a part. */
export interface ChoicePack {
  id: number;
  name: string;
  /** 0 for a pack that is free or priced in items. */
  money: number;
  xianYu?: Goods[];
  /** One good of each is chosen. */
  groups: Goods[][];
  /** What comes with every choice. */
  goods: readonly Goods[];
  multiple: number;
  limitType: ELimitTimeType;
  limit: number;
  bought: number;
  left: number;
  isSoldOut: boolean;
}

/** The packs of a part, in the order of their ids. */
export const choicePacksOf = (activityId: number, subId: number): ChoicePack[] =>
  contentsOf(partRow(subId))
    .toSorted((one, other) => one - other)
    .flatMap((id) => {
      const [row, choices] = [rechargeRow(id), choicesRow(id)];
      if (!row || !choices) return [];
      const { num: bought } = gmgr.get(EMgr.TEMPLATEACTIVITY).getRecordInfoByPayId(activityId, id);
      const { name, money = 0, xianYu, limitType = ELimitTimeType.NONE, limit = 0 } = row;
      const left = Math.max(0, limit - bought);
      return {
        id,
        name,
        money,
        xianYu,
        groups: optionGroups(choices),
        goods: goodsOf(choices.returnRewards),
        multiple: choices.multiple ?? 0,
        limitType,
        limit,
        bought,
        left,
        isSoldOut: limitType !== ELimitTimeType.NONE && !left,
      };
    });
