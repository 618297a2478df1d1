/** The tower of monsters: a fight a floor, and sweeps of the highest cleared one. */
import { towerFloors, towerPrices } from '@/activities/crossover/ipLinkRules';
import { IpLinkActivityProto } from '@/activities/crossover/ipLinkTypes';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { battleOnTerms } from '../../battle/fight.system';
import { give } from '../../server/goods';
import { addTo, buyTries, totalOf, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { notifyTemplate, openPart, type Part, partTally, templateKinds } from '../template/template';

const { LDHD } = ETemplateActivityId;
const { FIGHT_TOWER } = ETemplateSubActivity;

/**
 * Builds the daily limit that battles, purchases and sweeps all draw on through one key, so a try
 * spent by one is gone for the others. Missing parameters count as 0.
 */
function fights(): Tries {
  const { climbTowerLimit: free = 0, climbTowerBuy: limit = 0 } = gxls.getter.getLimitActivityParam();
  return { key: 'ldhd.tower', per: 'day', free, purchase: { limit, prices: towerPrices } };
}

/**
 * This one number serves as progress and as position in the floor list. After three cleared
 * floors, index 3 is the fourth floor, still to fight, and index 2 is the highest one cleared.
 */
const floorsCleared = (player: Player, part: Part) => partTally(player, part, 'floors');
const clearedIn = (player: Player, part: Part) => totalOf(player, floorsCleared(player, part));

const openTower = (player: Player) => openPart(player, LDHD, { kind: FIGHT_TOWER });

templateKinds[FIGHT_TOWER] = {
  record(player, part) {
    const { used, bought } = triesOf(player, fights());
    return { fightTower: { fightNum: used, buyNum: bought, floor: clearedIn(player, part) } };
  },
};

export default system({
  battles: {
    [EFightType.YT]: battleOnTerms({
      isOneStep: true,
      // Chooses the enemy and passes the part and the floor on as terms, so that `settle` rewards
      // the floor that was fought even after the tally has moved on.
      meet(player) {
        const part = openTower(player);
        if (part instanceof Refusal) return part;
        const floor = towerFloors()[clearedIn(player, part)];
        // Past the last floor the index finds nothing, so a finished tower refuses further fights.
        if (!floor) return refuse(EStatusCode.CONDITION_NOT_MET);
        return { enemy: floor.monsterTeam, price: { tries: fights() }, terms: { part, floor } };
      },
      settle(player, { result }, { part, floor }) {
        // A win moves the tally up by one and so opens the next floor. A loss leaves it, and the
        // player meets the same floor again.
        if (result.win) addTo(player, floorsCleared(player, part), 1);
        notifyTemplate(player, LDHD, 'fightTower');
        return result.win
          ? { reward: gxls.getter.addXlsGoods(goodsOf(floor.firstReward), goodsOf(floor.reward)) }
          : undefined;
      },
    }),
  },

  routes: {
    [IpLinkActivityProto.BUYFIGHTTOWERNUM](player, { num = 0 }) {
      const part = openTower(player);
      if (part instanceof Refusal) return part;
      const refusal = buyTries(player, fights(), num);
      if (!refusal) notifyTemplate(player, LDHD, 'fightTower');
      return refusal;
    },

    // Sweeps the highest cleared floor with all remaining tries at once. The client's id must name
    // that very floor. With nothing cleared the index is -1, which finds no floor and is refused.
    [IpLinkActivityProto.SAODANGFIGHTTOWER](player, { id = 0, num = 0 }) {
      const part = openTower(player);
      if (part instanceof Refusal) return part;
      const floor = towerFloors()[clearedIn(player, part) - 1];
      if (!floor || floor.id !== id) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = num ? buyTries(player, fights(), num) : undefined;
      if (refusal) return refusal;
      // Read after the optional purchase, so that newly bought tries are swept too. With 5 left,
      // the floor's repeat reward is paid five times, but never its first reward.
      const { left } = triesOf(player, fights());
      const unused = left ? useTries(player, fights(), left) : refuse(EStatusCode.NO_TIMES_LEFT);
      if (unused) return unused;
      notifyTemplate(player, LDHD, 'fightTower');
      return { reward: give(player, gxls.getter.arrayMultiplyByTimes(goodsOf(floor.reward), left)).items };
    },
  },
});
