import type { Goods } from '@/config/tables';
import { EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import {
  isExactPick,
  lbCreateInitInfo,
  lbGetUpStarSuiPianSpends,
  lbLevelUpCosts,
  lbSuiPianTranID,
  lbTranSuiPianID,
  passiveOf,
} from '@/growth/lingBao/lingBaoRules';
import { LingBaoProto } from '@/growth/lingBao/lingBaoTypes';
import { ownFragmentsIn, type Treasure } from '@/growth/treasures/treasureRules';
import { EPointKey } from '@/shell/points/pointKeys';
import { refreshPower } from '../cards/formation.system';
import { isCount, pay } from '../server/goods';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { refuse, system } from '../server/system';
import { creditCultivation } from './cultivation.system';

declare module '../server/system' {
  interface PlayerRecord {
    treasures: Treasure[];
  }
}

const POINTS_BY_QUALITY: Partial<Record<number, EPointKey>> = {
  3: EPointKey.LING_BAO_BLUE,
  4: EPointKey.LING_BAO_PURPLE,
  5: EPointKey.LING_BAO_ORANGE,
};

/** The passive skills that grow count the levels of all treasures. Updates and returns the treasures that have one. */
function updateProgress(treasures: Treasure[]): Treasure[] {
  const value = treasures.reduce((sum, { lv }) => sum + lv, 0);
  const growing = treasures.filter(({ id }) => passiveOf(id)?.effectType3);
  for (const treasure of growing) treasure.pointParaValue = { value };
  return growing;
}

function richTreasures(): Treasure[] {
  const treasures = [2, 3, 4, 5, 6, 7, 8, 9].map((id) => ({ id, lv: 3 * id, star: 1 + (id % 4) }));
  updateProgress(treasures);
  return treasures;
}

const owned = ({ data }: Player, id: number | undefined) => data.treasures.find((treasure) => treasure.id === id);

/** Makes a change to a treasure and notifies the client. */
function change(player: Player, treasure: Treasure, apply: () => void): void {
  // Its passive skill may raise the speed of cultivation, which must not count for the time before.
  creditCultivation(player);
  apply();
  player.notify({ lingBao: { actList: [...new Set([treasure, ...updateProgress(player.data.treasures)])] } });
  refreshPower(player);
}

export default system({
  start: ({ rich }) => ({ treasures: rich ? richTreasures() : [] }),
  login: ({ view }) => ({ lingBao: { actList: view.treasures } }),

  growthReaders: {
    lingBao: ({ view }) => ({ actList: view.treasures }),
  },

  compositions: {
    [EBagType.LB_FRAGMENT]: (player, fragment, num) => {
      const treasure = lbCreateInitInfo(lbSuiPianTranID(fragment.id));
      if (num > 1) return refuse(EStatusCode.ONLY_ONE_NEEDED);
      if (owned(player, treasure.id)) return refuse(EStatusCode.ALREADY_OWNED);
      change(player, treasure, () => player.data.treasures.push(treasure));
      const point = POINTS_BY_QUALITY[fragment.quality];
      if (point) count(player, point);
      return [];
    },
  },

  routes: {
    [LingBaoProto.LVUP](player, { id }) {
      const treasure = owned(player, id);
      if (!treasure) return refuse(EStatusCode.INVALID_PARAM);
      const costs = lbLevelUpCosts(treasure, player.view.userInfo.lv);
      const refusal = costs ? pay(player, costs) : refuse(EStatusCode.CONDITION_NOT_MET);
      if (refusal) return refusal;
      change(player, treasure, () => treasure.lv++);
    },

    [LingBaoProto.STARUP](player, { id, spends = [] }) {
      const treasure = owned(player, id);
      const picked = spends.map((spend) => ({ id: spend.id ?? 0, num: spend.num ?? 0 }));
      if (!treasure || !picked.every(({ num }) => isCount(num))) return refuse(EStatusCode.INVALID_PARAM);
      const costs = lbGetUpStarSuiPianSpends(treasure);
      if (!costs) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (!isExactPick(costs.suiPianSpend, picked)) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, [
        [lbTranSuiPianID(treasure.id), ownFragmentsIn(costs.suiPianSpend)],
        ...picked.map((fragments): Goods => [fragments.id, fragments.num]),
        ...costs.itemSpend,
      ]);
      if (refusal) return refusal;
      change(player, treasure, () => treasure.star++);
    },
  },
});
