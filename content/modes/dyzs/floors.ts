import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { DYZS_TARGETS, type DyzsFloorRow } from '@/modes/dyzs/dyzsTypes';
import { range } from '../../numbers';
import { achievements } from '../../ranks/define';
import { chests, inOrder } from '../../social/tasks/define';
import { t, table } from '../../table';
import { cores, deepLamps, jade, lanterns, starSouls, stones, thresholdStones } from '../trials/define';
import { HERB, id } from './supplies';

const FLOORS = range(1, 65);
const common = [1012, 1013, 1014, 1002, 1015, 1009, 1016];
const bosses = [2004, 2001, 2005, 2002];

/**
 * Five cards fight a whole run one at a time and keep their wounds, so each monster is far below a card of its level. From
 * floor 26 on they catch up and overtake it, so that a daily player comes to floor 35 in a week and to floor 50 in a month,
 * and takes about five days for each later one.
 */
const teamsOf = (floor: number) =>
  range(0, 5).map((index) => {
    const isBoss = index === 4;
    const bossId = isBoss ? bosses[floor % bosses.length]! : common[(3 * floor + index) % common.length]!;
    const lv = 8 + 2 * floor;
    const strength = { lv, star: 2 + Math.floor(lv / 12), rate: 6000 + 1000 * Math.max(0, floor - 25) };
    return {
      id: id(10 * floor + index),
      ...strength,
      cards: [0, bossId, 0, 0, 0, 0],
      bossId,
      ...(isBoss && { isBoss: 1 as const }),
    };
  });

const floorOf = (floor: number): DyzsFloorRow => ({
  id: floor,
  monsterTeam: [teamsOf(floor).map((team) => team.id)],
  killReward: [stones(400 + 60 * floor), cores(10 + 2 * floor)],
  reward: [floor % 5 ? thresholdStones(2 + floor / 4) : jade(20), cores(50 + 10 * floor)],
});

const prizes = [lanterns(1), starSouls(5), jade(40)];

export default [
  table(EXlsName.MONSTER_TEAM, FLOORS.flatMap(teamsOf), { bossId: EXlsName.GLOBAL_MONSTER }),
  table(EXlsName.DYZS_BASE, FLOORS.map(floorOf)),
  ...chests(
    inOrder({ 1: 10, 2: 20, 3: 30, 4: 50, 5: 75, 6: 100, 7: 130, 8: 160, 9: 200, 10: 250 }).map(
      ([number, activity], index) => ({
        id: id(number),
        type: DYZS_TARGETS,
        activity,
        goods: [activity % 100 ? prizes[index % prizes.length]! : deepLamps(1), stones(500 * activity), [HERB, 1]],
      }),
    ),
  ),
  ...achievements(
    ERankingType.DYZS,
    inOrder({ 0: 10, 1: 20, 2: 30, 3: 40, 4: 50, 5: 60 }).map(([number, score]) => ({
      number,
      score,
      name: t('疏通九河', 'The nine rivers'),
      desc: t('全服首位通过大禹治水第%s层', 'Be the first to clear floor %s of the flood'),
    })),
  ),
];
