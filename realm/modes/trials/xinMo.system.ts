import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { daily } from '@/core/time/rounds';
import { LiLianProto } from '@/modes/trials/liLianProto';
import { xinMoFloors } from '@/modes/trials/runs/runFloors';
import type { XinMoRecord } from '@/modes/trials/trialTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { battleOnTerms } from '../../battle/fight.system';
import { calendarEvent, spanOf } from '../../server/calendar';
import { count } from '../../server/points';
import type { StandIn } from '../../server/standIns';
import { Refusal, refuse, system } from '../../server/system';
import { payByRank } from '../../social/rankings';
import { floorOfStandIn } from './heldUp';
import { cardsAfter, chosenBuff, drawBuffs, isNextOf, meetFloor, seatMainTeam } from './runs';
import { goodsOf, isScreenOpen } from './trials';

declare module '../../server/system' {
  interface PlayerRecord {
    xinMo: XinMoRecord;
  }
}

const RICH_FLOOR = 48;

/** A fresh run. It begins with a round, by default the one that the player hasn't finished yet. */
const newRun = (maxFloor: number, initFloor = xinMoFloors.roundStartOf(maxFloor)): XinMoRecord => ({
  maxFloor,
  initFloor,
  curFloor: initFloor,
  cardHpMpList: [],
  buff: 0,
  optionalBuffs: drawBuffs(),
});

const bands = () =>
  getConfigByFilter(EXlsName.XIN_MO_RANK_REWARD, () => true).map(({ reward, rankMax }): [number, number] => [
    reward,
    rankMax,
  ]);

const xinMoRanks = calendarEvent({
  spanAt: daily({ day: [0] }),
  end: { day: (on) => payByRank(on, ERankingType.XIN_MO, ELogId.MAIL_XIN_MO_RANK, bands()) },
});

/** From here on the enemies endure much and hit little, so that they are less dangerous than their power says. */
const FIRST_GUARD = 141;

const floorOf = (standIn: StandIn): number =>
  floorOfStandIn(standIn, {
    teamAt: (floor) => xinMoFloors.at(floor)?.monsterTeam,
    toughness: (floor) => (floor < FIRST_GUARD ? 0.9 : 1.15),
    isRun: true,
    from: 13,
  });

export default system({
  start: ({ rich, standIn }) => ({ xinMo: newRun(rich ? RICH_FLOOR : standIn ? floorOf(standIn) : 1) }),
  grow: ({ data, standIn }) => void (data.xinMo.maxFloor = floorOf(standIn!)),

  created(player) {
    const { maxFloor } = player.view.xinMo;
    if (maxFloor === 1) return;
    count(player, EPointKey.XIN_MO, maxFloor - 1);
    seatMainTeam(player, EFormationType.XIN_MO);
  },

  events: { xinMoRanks },
  login: ({ view }) => ({ fuBen: { xinMo: view.xinMo } }),
  newDay: ({ data }) => ({ refreshFuBen: { xinMo: (data.xinMo = newRun(data.xinMo.maxFloor)) } }),

  battles: {
    [EFightType.XIN_MO]: battleOnTerms({
      meet(player, request) {
        if (!isScreenOpen(player, 'lyXinMoChallenge')) return refuse(EStatusCode.NOT_OPEN);
        const run = player.view.xinMo;
        const buff = chosenBuff(run, request) ?? run.buff;
        const met = meetFloor(xinMoFloors, run, request, buff ? [buff] : []);
        return met instanceof Refusal ? met : { ...met, terms: { day: spanOf(player, xinMoRanks).round } };
      },

      settle(player, battle, { day }) {
        const run = player.data.xinMo;
        const floor = xinMoFloors.nearest(battle.request.id);
        const isFirstWin = battle.result.win && floor.id === run.maxFloor;

        // A new run may have begun during the battle, at midnight or by a reset. A record still counts then.
        if (day === spanOf(player, xinMoRanks).round && isNextOf(run, battle.request)) {
          run.buff = chosenBuff(run, battle.request) ?? run.buff;
          run.cardHpMpList = cardsAfter(battle, run.cardHpMpList);
          if (battle.result.win) run.curFloor++;
          run.optionalBuffs = battle.result.win && xinMoFloors.at(run.curFloor)?.bout === 1 ? drawBuffs() : [];
        }
        if (isFirstWin) run.maxFloor++;
        if (isFirstWin) count(player, EPointKey.XIN_MO, floor.id);
        player.notify({ fuBen: { xinMo: run } });
        return { reward: isFirstWin ? goodsOf(floor.reward) : [] };
      },
    }),
  },

  rankings: {
    [ERankingType.XIN_MO]: {
      scoreOf(player) {
        // This leaves the records of stand-ins alone, which is slow to read after they have grown.
        const floor = player.standIn ? floorOf(player.standIn) : player.view.xinMo.maxFloor;
        return floor > 1 ? floor : 0;
      },
    },
  },

  routes: {
    [LiLianProto.XIN_MO_RESET](player) {
      const { maxFloor, initFloor } = player.view.xinMo;
      player.data.xinMo = newRun(maxFloor, initFloor);
      player.notify({ fuBen: { xinMo: player.data.xinMo } });
    },
  },
});
