import { ECampTowerType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { getTimeInterval, type Span } from '@/core/time/timeSpans';
import { getDayStartTime } from '@/core/time/days';
import { LiLianProto } from '@/modes/trials/liLianProto';
import { campBuffOf, freeSweeps, obstacleOf, spiritSubTypeOf } from '@/modes/trials/towers/towerRules';
import { sweepPrices, weekdaysOf } from '@/modes/trials/towers/towerRules';
import { campTowerDataKeys, NORMALCAMP, SLMJCAMPTYPES, type TowerRecord } from '@/modes/trials/trialTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import type { BattleKind } from '../../battle/fight.system';
import { perksOf } from '../../recharge/rechargeData';
import { give } from '../../server/goods';
import { buyTries, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import type { StandIn } from '../../server/standIns';
import { refuse, system } from '../../server/system';
import { floorOfStandIn } from './heldUp';
import { goodsOf, isScreenOpen } from './trials';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The floor to fight next, by camp type. */
    towerFloors: Record<number, number>;
  }
}

const CAMPS = [...SLMJCAMPTYPES, NORMALCAMP];
const RICH_FLOORS: Record<number, number> = { 3: 4, 4: 3, 5: 5, 6: 2, 7: 38 };

const floorPoints: Record<number, EPointKey> = {
  [ECampTowerType.WIND]: EPointKey.WIND_TOWER,
  [ECampTowerType.FIRE]: EPointKey.FIRE_TOWER,
  [ECampTowerType.WATER]: EPointKey.WATER_TOWER,
  [ECampTowerType.SOIL]: EPointKey.SOIL_TOWER,
  [NORMALCAMP]: EPointKey.CAMP_TOWER,
};

const rowOf = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.CAMP_TOWER, id);
const nextFloorOf = ({ view }: Player, camp: ECampTowerType) => view.towerFloors[camp] ?? 1;

const sweepsOf = (player: Player): Tries => ({
  key: 'tower.sweeps',
  per: 'day',
  free: freeSweeps(perksOf(player)),
  purchase: { limit: gxls.getter.getGlobalParamById('campTowerBuy') ?? 0, prices: sweepPrices },
});

/** Today, or the next day on which a spirit tower opens. */
function openingOf(camp: ECampTowerType, now: number): Span {
  const today = new Date(now).getDay() || 7;
  const wait = Math.min(...weekdaysOf(camp).map((day) => (day - today + 7) % 7));
  const { startTs, endTs } = getTimeInterval([[0], [24]], getDayStartTime(now), today + wait);
  return { startTs, endTs: endTs - 1 };
}

function towerOf(player: Player, camp: ECampTowerType): TowerRecord {
  const maxFloor = nextFloorOf(player, camp);
  if (camp !== NORMALCAMP) return { maxFloor, ...openingOf(camp, player.realm.now()) };
  const { used, bought } = triesOf(player, sweepsOf(player));
  return { maxFloor, saoDangNum: used, buy: bought };
}

const recordOf = (player: Player, camps = CAMPS) => ({
  campTower: Object.fromEntries(camps.map((camp) => [campTowerDataKeys.at(camp)!, towerOf(player, camp)])),
});

const towerBattle = (layer: string, camps: readonly ECampTowerType[]): BattleKind => ({
  meet(player, { id }) {
    const row = rowOf(id);
    if (!row || !camps.includes(row.type)) return refuse(EStatusCode.INVALID_PARAM);
    if (row.lv !== nextFloorOf(player, row.type)) return refuse(EStatusCode.DATA_CHANGE);
    const { realm, sid } = player;
    const obstacle = obstacleOf(row.type, towerOf(player, row.type), realm.now(), realm.openDay(sid));
    if (obstacle || !isScreenOpen(player, layer)) return refuse(EStatusCode.NOT_OPEN);
    const buff = campBuffOf(row.type);
    return { enemy: row.monsterTeam, extEffects: buff && [buff.skill] };
  },

  settle(player, { request, result }) {
    const { type, lv, reward, firstReward } = rowOf(request.id)!;
    if (!result.win) return {};
    player.data.towerFloors[type] = lv + 1;
    count(player, floorPoints[type]!, lv);
    count(player, EPointKey.TOTAL_TOWER);
    player.notify({ fuBen: recordOf(player, [type]) });
    return { reward: goodsOf(firstReward, reward) };
  },
});

const floorOf = (standIn: StandIn): number => {
  const floors = gxls.getter.getTempByIdAndName(EXlsName.TEMP_CAMP_TOWER, NORMALCAMP) ?? [];
  return floorOfStandIn(standIn, { teamAt: (floor) => floors[floor - 1]?.monsterTeam, toughness: 1.55 });
};

export default system({
  start: ({ rich, standIn }) => ({
    towerFloors: rich ? { ...RICH_FLOORS } : { [NORMALCAMP]: standIn ? floorOf(standIn) : 1 },
  }),
  grow: ({ data, standIn }) => void (data.towerFloors[NORMALCAMP] = floorOf(standIn!)),

  created(player) {
    for (const [camp, floor] of Object.entries(player.view.towerFloors))
      if (floor > 1) count(player, floorPoints[+camp]!, floor - 1);
  },

  login: (player) => ({ fuBen: recordOf(player) }),
  newDay: (player) => ({ refreshFuBen: recordOf(player) }),

  battles: {
    [EFightType.CAMP_TOWER]: towerBattle('lyLLClimbingTower', [NORMALCAMP]),
    [EFightType.SI_LING_TOWER]: {
      ...towerBattle('lySLMJMain', SLMJCAMPTYPES),
      subTypeOf: ({ id }) => spiritSubTypeOf(rowOf(id)!.type),
    },
  },

  rankings: {
    [ERankingType.CAMP_TOWER]: { scoreOf: (player) => nextFloorOf(player, NORMALCAMP) - 1 },
  },

  routes: {
    /** With `isSpend`, a player without sweeps buys one. */
    [LiLianProto.CAMP_TOWER_SAODANG](player, { id, isSpend }) {
      const row = rowOf(id);
      if (row?.type !== NORMALCAMP) return refuse(EStatusCode.INVALID_PARAM);
      if (row.lv >= nextFloorOf(player, NORMALCAMP)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const sweeps = sweepsOf(player);
      const mustBuy = isSpend && !triesOf(player, sweeps).left;
      const refusal = (mustBuy ? buyTries(player, sweeps) : undefined) ?? useTries(player, sweeps);
      if (refusal) return refusal;
      count(player, EPointKey.CAMP_TOWER_NUM);
      player.notify({ fuBen: recordOf(player, [NORMALCAMP]) });
      return { reward: give(player, goodsOf(row.reward)).items };
    },

    [LiLianProto.CAMP_TOWER_BUY_SD_NUM](player, { type, num = 0 }) {
      if (type !== NORMALCAMP) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = buyTries(player, sweepsOf(player), num);
      if (refusal) return refusal;
      player.notify({ fuBen: recordOf(player, [NORMALCAMP]) });
    },
  },
});
