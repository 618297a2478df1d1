import { getBuZhouShanRewardAdd } from '@/battle/attributes/perks';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { LiLianProto } from '@/modes/trials/liLianProto';
import { mountainFloors, mountainTeamOf } from '@/modes/trials/runs/runFloors';
import type { BuZhouShanRecord } from '@/modes/trials/trialTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import type { FightRequest } from '../../battle/fight.system';
import { perksOf } from '../../recharge/rechargeData';
import { claimedIds, claimOnce, claimReply, type LastingTally } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import type { StandIn } from '../../server/standIns';
import { Refusal, refuse, system } from '../../server/system';
import { floorOfStandIn } from './heldUp';
import { cardsAfter, chosenBuff, drawBuffs, meetFloor, seatMainTeam } from './runs';
import { goodsOf, isScreenOpen } from './trials';

type Climb = Omit<BuZhouShanRecord, 'receivedIds'>;

declare module '../../server/system' {
  interface PlayerRecord {
    buZhouShan: Climb;
  }
}

const RICH_FLOOR = 32;
/** A buff is offered after every so many bouts of a round. */
const BOUTS_PER_BUFF = 3;
const firstRewards: LastingTally = { key: 'buZhouShan.first', per: 'ever' };

/** A fresh attempt at the round that the player hasn't finished yet. */
function newClimb(maxFloor: number, lead = 0): Climb {
  const initFloor = mountainFloors.roundStartOf(maxFloor);
  const passNum = maxFloor - initFloor;
  return { maxFloor, initFloor, curFloor: initFloor, passNum, lead, cardHpMpList: [], buffs: [], optionalBuffs: [] };
}

/** The mountain pass raises what a bout pays, in parts of 10000. */
function withPassBonus(player: Player, goods: readonly Goods[]): Goods[] {
  const rate = 10_000 + getBuZhouShanRewardAdd(gxls.getter, perksOf(player));
  return goods.map(([id, num]) => [id, Math.floor((num * rate) / 10_000)]);
}

const buffsOf = (run: Climb, request: FightRequest) => run.buffs.concat(chosenBuff(run, request) ?? []);

/** From here on the enemies endure much and hit little, so that they are less dangerous than their power says. */
const FIRST_GUARD = 121;

const floorOf = (standIn: StandIn): number =>
  floorOfStandIn(standIn, {
    teamAt: (floor) => mountainFloors.at(floor)?.monsterTeam,
    toughness: (floor) => (floor < FIRST_GUARD ? 0.85 : 1.2),
    isRun: true,
    from: 29,
  });

export default system({
  start: ({ rich, standIn }) => ({ buZhouShan: newClimb(rich ? RICH_FLOOR : standIn ? floorOf(standIn) : 1) }),
  grow: ({ data, standIn }) => void (data.buZhouShan.maxFloor = floorOf(standIn!)),

  created(player) {
    const { maxFloor } = player.view.buZhouShan;
    if (maxFloor === 1) return;
    count(player, EPointKey.BU_ZHOU_SHAN_MAX, maxFloor - 1);
    seatMainTeam(player, EFormationType.BU_ZHOU_SHAN);
  },

  login(player) {
    const run = player.view.buZhouShan;
    return { fuBen: { buZhouShan: { ...run, receivedIds: claimedIds(player, firstRewards) } } };
  },

  battles: {
    [EFightType.BU_ZHOU_SHAN]: {
      meet(player, request) {
        if (!isScreenOpen(player, 'lyBZSMain')) return refuse(EStatusCode.NOT_OPEN);
        const run = player.view.buZhouShan;
        const met = meetFloor(mountainFloors, run, request, buffsOf(run, request));
        if (met instanceof Refusal) return met;
        return { ...met, enemy: mountainTeamOf(mountainFloors.at(run.curFloor)!, run.lead) };
      },

      settle(player, battle) {
        const run = player.view.buZhouShan;
        const floor = mountainFloors.nearest(battle.request.id);
        const isFirstWin = battle.result.win && floor.id === run.maxFloor;
        const maxFloor = run.maxFloor + Number(isFirstWin);
        const goesOn = battle.result.win && mountainFloors.at(floor.id + 1)?.round === floor.round;
        const buffs = buffsOf(run, battle.request);

        const next = newClimb(maxFloor, run.lead);
        if (goesOn) {
          const optionalBuffs = floor.bout % BOUTS_PER_BUFF ? [] : drawBuffs(buffs);
          const cardHpMpList = cardsAfter(battle, run.cardHpMpList);
          assign(next, { curFloor: floor.id + 1, buffs, optionalBuffs, cardHpMpList });
        }
        player.data.buZhouShan = next;
        if (isFirstWin) count(player, EPointKey.BU_ZHOU_SHAN_MAX, floor.id);
        player.notify({ fuBen: { buZhouShan: next } });
        return { reward: isFirstWin ? withPassBonus(player, goodsOf(floor.reward)) : [] };
      },
    },
  },

  rankings: {
    [ERankingType.BU_ZHOU_SHAN]: { scoreOf: ({ view }) => view.buZhouShan.maxFloor - 1 },
  },

  routes: {
    [LiLianProto.GET_BU_ZHOU_SHAN_FIRST_REWARD](player, { ids = [] }) {
      const claim = claimOnce(player, firstRewards, ids, (id) => {
        const reward = mountainFloors.at(id)?.firstReward;
        return reward ? { isEarned: id < player.view.buZhouShan.maxFloor, goods: goodsOf(reward) } : undefined;
      });
      return claimReply(claim, () => player.notify({ fuBen: { buZhouShan: { receivedIds: ids } } }));
    },
  },
});
