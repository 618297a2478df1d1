import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { budCost, BUDS, heartOf } from '@/sect/war/alliance/tree/treeRules';
import { WmzbProto } from '@/sect/war/alliance/wmzbProto';
import { EWMZBState } from '@/sect/war/alliance/wmzbTypes';
import { give, pay } from '../../../../server/goods';
import { isLinkOpen } from '../../../../server/links';
import type { Player } from '../../../../server/player';
import { refuse, system } from '../../../../server/system';
import { LINK, stateOf, tellPlayer, warOf } from '../allianceWar';
import { drawPrizes } from '../prizes';
import { changeOwnPart, ownPart } from './ownPart';

const isOpenTo = (player: Player) => isLinkOpen(player, LINK) && stateOf(warOf(player)) !== EWMZBState.NotOpen;

export default system({
  allianceWarData(player, war) {
    const { floor, buds } = ownPart(player, war);
    return { layer: floor, receiveList: [...buds] };
  },

  routes: {
    [WmzbProto.OPEN_FLOWER](player, { id = 0 }) {
      if (!isOpenTo(player)) return refuse(EStatusCode.NOT_OPEN);
      const { floor, buds } = ownPart(player);
      const cost = budCost(floor);
      if (!cost || !Number.isInteger(id) || id < 1 || id > BUDS) return refuse(EStatusCode.INVALID_PARAM);
      if (buds.some((bud) => bud.id === id || bud.specialStatus)) return refuse(EStatusCode.DATA_CHANGE);
      const refusal = pay(player, [cost]);
      if (refusal) return refusal;
      // The heart is in any of the closed buds, and at the latest in the last one.
      const specialStatus = Math.random() * (BUDS - buds.length) < 1;
      const reward = give(player, drawPrizes(gxls.getter.getYyzcBaseConfig().wmzbJackpotReward, 1)).items;
      const coreReward = specialStatus ? give(player, heartOf(floor)).items : [];
      const bud = { id, reward, specialStatus };
      changeOwnPart(player, { buds: [...buds, bud] });
      tellPlayer(player, { receiveList: [bud] });
      return { reward, coreReward };
    },

    [WmzbProto.TO_NEXT](player) {
      if (!isOpenTo(player)) return refuse(EStatusCode.NOT_OPEN);
      const { floor, buds } = ownPart(player);
      if (!buds.some(({ specialStatus }) => specialStatus)) return refuse(EStatusCode.CONDITION_NOT_MET);
      changeOwnPart(player, { floor: floor + 1, buds: [] });
      tellPlayer(player, { layer: floor + 1, receiveList: [] });
      return undefined;
    },
  },
});
