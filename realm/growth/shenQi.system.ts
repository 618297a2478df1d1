import { EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import {
  bestSlots,
  levelUpCosts,
  sqCreateLeastInfo,
  sqLimitLvs,
  sqTranBQID,
  starUpCosts,
} from '@/growth/shenQi/shenQiRules';
import { ShenQiProto } from '@/growth/shenQi/shenQiTypes';
import type { ShenQiData } from '@/growth/shenQi/shenQiTypes';
import type { Treasure } from '@/growth/treasures/treasureRules';
import { EPointKey } from '@/shell/points/pointKeys';
import { refreshPower } from '../cards/formation.system';
import { givers, pay, putIntoBag } from '../server/goods';
import type { Player } from '../server/player';
import { count, isReached } from '../server/points';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    shenQi: Required<ShenQiData>;
  }
}

function richArtifacts(): Required<ShenQiData> {
  const actList = [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({ id, lv: 8 + 2 * id, star: 1 + (id % 4) }));
  return { actList, slots: bestSlots(actList, () => true) };
}

const owned = ({ data }: Player, id: number | undefined) => data.shenQi.actList.find((artifact) => artifact.id === id);

function isSlotOpen(player: Player, slot: number): boolean {
  const limit = sqLimitLvs()[slot];
  return !!limit && isReached(player, limit[0], limit[1]);
}

function announce(player: Player, artifact: Treasure): void {
  player.notify({ additional: { shenQi: { actList: [artifact] } } });
  refreshPower(player);
}

// Fragments, unlike stars, never run out.
givers[EBagType.SQ_FRAGMENT] = (player, id, num) => {
  count(player, EPointKey.SIX_SHEN_QI_COUNT, num);
  return { items: putIntoBag(player, EBagType.SQ_FRAGMENT, id, num) };
};

export default system({
  start: ({ rich }) => ({ shenQi: rich ? richArtifacts() : { slots: [], actList: [] } }),
  login: ({ view }) => ({ additional: { shenQi: view.shenQi } }),

  pointReaders: {
    [EPointKey.MORE_SHEN_QI_LV]: ({ view }, minLv = 0) => view.shenQi.actList.filter(({ lv }) => lv >= minLv).length,
  },

  growthReaders: {
    shenQi: ({ view }) => view.shenQi,
  },

  compositions: {
    [EBagType.SQ_FRAGMENT]: (player, fragment, num) => {
      const artifact = sqCreateLeastInfo(sqTranBQID(fragment.id));
      if (num > 1) return refuse(EStatusCode.ONLY_ONE_NEEDED);
      if (owned(player, artifact.id)) return refuse(EStatusCode.ALREADY_OWNED);
      player.data.shenQi.actList.push(artifact);
      announce(player, artifact);
      count(player, EPointKey.SHEN_QI);
      return [];
    },
  },

  routes: {
    [ShenQiProto.LVUP](player, { id, num = 1 }) {
      const artifact = owned(player, id);
      if (!artifact || num !== 1) return refuse(EStatusCode.INVALID_PARAM);
      const costs = levelUpCosts(artifact, player.view.userInfo.lv);
      const refusal = costs ? pay(player, costs) : refuse(EStatusCode.CONDITION_NOT_MET);
      if (refusal) return refusal;
      artifact.lv++;
      announce(player, artifact);
      count(player, EPointKey.SHEN_QI_LEVEL, artifact.lv);
    },

    // The costs come from the table, whatever `spends` the request names.
    [ShenQiProto.STARUP](player, { id, num = 1 }) {
      const artifact = owned(player, id);
      if (!artifact || num !== 1) return refuse(EStatusCode.INVALID_PARAM);
      const costs = starUpCosts(artifact);
      const refusal = costs ? pay(player, costs) : refuse(EStatusCode.CONDITION_NOT_MET);
      if (refusal) return refusal;
      artifact.star++;
      announce(player, artifact);
    },

    [ShenQiProto.WEAR](player, { ids }) {
      const { shenQi } = player.data;
      const slots = ids ?? bestSlots(shenQi.actList, (slot) => isSlotOpen(player, slot));
      const isOwnedOnce = (id: number, slot: number) => !id || (owned(player, id) && slots.indexOf(id) === slot);
      if (slots.length > sqLimitLvs().length || !slots.every(isOwnedOnce)) return refuse(EStatusCode.INVALID_PARAM);
      if (slots.some((id, slot) => id && !isSlotOpen(player, slot))) return refuse(EStatusCode.CONDITION_NOT_MET);
      shenQi.slots = [...slots];
      player.notify({ additional: { shenQi: { slots } } });
    },
  },
});
