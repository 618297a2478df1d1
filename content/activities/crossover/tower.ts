import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { team } from '../../monsters/teams';
import { range } from '../../numbers';
import { CASKET, CORE, JADE, LAMP, STAR_SOUL, STONES } from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { table } from '../../table';
import { parametersIn } from '../define';
import { GUEST_TICKET } from '../template/wishes/tickets';
import { id, PEARL } from './define';

const FLOORS = 30;
const floors = range(1, FLOORS);
const teamId = (floor: number) => id(600 + floor);
const rewardId = (floor: number) => id(650 + floor);
const firstId = (floor: number) => id(700 + floor);

/** The guards are as strong as the player's level asks, and from floor to floor a little more. */
const rateOf = (floor: number) => 5000 + 420 * floor;

const prizes: Goods[] = [[LAMP, 1], [GUEST_TICKET, 1], [CASKET, 1], [GUEST_TICKET, 2], [STAR_SOUL, 10], [GUEST_TICKET, 3]]; // prettier-ignore

export default [
  table(
    EXlsName.MONSTER_TEAM,
    // A leader waits on every fifth floor.
    floors.map((floor) => team(teamId(floor), 2 * floor, { lv: -1, star: 0, rate: rateOf(floor) }, floor < 4 ? 4 : 6)),
    { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
  ),
  table(
    'ldhdTower',
    floors.map((floor) => ({
      id: floor, monsterTeam: teamId(floor),
      reward: rewardId(floor), firstReward: firstId(floor),
    })),
    { monsterTeam: EXlsName.MONSTER_TEAM, reward: EXlsName.GLOBAL_REWARD, firstReward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(
    floors.flatMap((floor) => [
      { id: rewardId(floor), goods: [[PEARL, 1 + Math.floor(floor / 10)], [STONES, 15_000 + 1000 * floor]] },
      { id: firstId(floor), goods: floor % 5 ? [[PEARL, 2], [CORE, 200 + 20 * floor]] : [prizes[floor / 5 - 1]!, [JADE, 20]] },
    ]),
  ),
  parametersIn(EXlsName.LIMIT_ACTIVITY_PARA, {
    climbTowerLimit: 6,
    climbTowerBuy: 4,
    climbTowerCost: [[1, JADE, 20], [2, JADE, 40], [4, JADE, 60]],
  }),
]; // prettier-ignore
