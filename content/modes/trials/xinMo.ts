import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { ETaskType } from '@/social/tasks/taskTypes';
import { treasureFragments } from '../../growth/lingBao/treasures';
import { milestonePacks } from '../../growth/treasures/fragments';
import { foundAt } from '../../items/sources';
import { climb, range } from '../../numbers';
import { achievements } from '../../ranks/define';
import { pointId } from '../../shell/points';
import { inOrder, tasks } from '../../social/tasks/define';
import { t, table } from '../../table';
import { cores, deepLamps, floorReferences, id, jade, lanterns, rewards, stones } from './define';
import { guards } from './guards';

const BOUTS = 5;
const ROUNDS = 70;

/**
 * By how many steps of the road of monster teams each floor is harder than the one below. Wounds carry over, so the enemies
 * grow more slowly than in the tower, except in the second week, when a player gains most in a day.
 */
const RISES: [upTo: number, steps: number][] = [[100, 0.6], [140, 1], [160, 1.2], [190, 0.85], [220, 0.55], [BOUTS * ROUNDS, 0.3]]; // prettier-ignore
const stepOf = (floor: number) => 4 + climb(floor, RISES);

/** The last floor whose enemies are those of the road. */
const ROAD_FLOORS = 140;
/** How strong the guards are for their steps. With this share, the climb goes on evenly where they take over. */
const GUARDS_SHARE = 1.12;
/** By how many steps each bout is above its floor's, so that it holds a player up for about as long as the others do. */
const BOUT_STEPS = [0, -1, -1, 1, 0];

const floors = range(1, BOUTS * ROUNDS).map((floor) => ({
  id: floor,
  round: Math.ceil(floor / BOUTS),
  bout: ((floor - 1) % BOUTS) + 1,
  monsterTeam: floor > ROAD_FLOORS ? id(43_000 + floor) : Math.ceil(stepOf(floor)),
  reward: id(30_000 + floor),
}));
const laterTeams = floors
  .filter(({ id: floor }) => floor > ROAD_FLOORS)
  .map(({ id: floor, bout, monsterTeam }) =>
    guards(monsterTeam, bout - 1, stepOf(floor) + BOUT_STEPS[bout - 1]!, GUARDS_SHARE),
  );

const treasurePacks = milestonePacks(treasureFragments);
/** Every second round gives a pack of fragments, and from round 25 on every round. */
const packRounds = range(1, ROUNDS).filter((round) => round % 2 === 0 || round > 24);

/** The last bout of a round adds jade to its reward, and the middle one the round's pack. */
function prizeOf(round: number, bout: number): Goods[] {
  if (bout === BOUTS) return [jade(30)];
  const pack = treasurePacks[packRounds.indexOf(round)];
  return pack && bout === Math.ceil(BOUTS / 2) ? [pack] : [];
}

const bandEnds = [1, 2, 3, 10, 30, 9999];
const bands = bandEnds.map((rankMax, index) => ({
  id: index + 1,
  rankMin: (bandEnds[index - 1] ?? 0) + 1,
  rankMax,
  reward: id(31_000 + index),
}));

export default [
  table(EXlsName.MONSTER_TEAM, laterTeams, { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER }),
  table(EXlsName.XIN_MO, floors, floorReferences),
  rewards(
    floors.map(({ id: floor, round, bout, reward }) => [
      reward,
      [stones(1500 + 150 * floor), cores(50 + 6 * floor), ...prizeOf(round, bout)],
    ]),
  ),
  foundAt('lyXinMoChallenge', [...new Set(treasurePacks.map(([item]) => item))]),

  table(EXlsName.XIN_MO_RANK_REWARD, bands, { reward: EXlsName.GLOBAL_REWARD }),
  rewards(bands.map(({ reward }, index) => [reward, [stones(5000 * (6 - index)), jade(10 * (6 - index))]])),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_XIN_MO_RANK,
      title: t('心魔榜奖励', 'Heart demon ranking'),
      _desc: t(
        '道友昨日位列心魔榜第%s名，特奉薄礼。',
        'You ended the day at rank %s among those who face their heart demons.',
      ),
    },
  ]),

  ...tasks(
    range(1, ROUNDS / 2).map((step) => ({
      id: id(6000 + step),
      type: ETaskType.XIN_MO,
      subType: 1,
      point: pointId('xinMo'),
      para: 2 * BOUTS * step,
      linkId: 'lyXinMoChallenge',
      goods: [step % 2 ? lanterns(3) : deepLamps(1)],
      text: { desc: t(`通关心魔第${2 * step}重`, `Clear tier ${2 * step} of the heart demons`) },
    })),
  ),
  ...achievements(
    ERankingType.XIN_MO,
    inOrder({ 0: 25, 1: 50, 2: 75, 3: 100, 4: 150, 5: 200, 6: 250, 7: 300, 8: 350 }).map(([number, score]) => ({
      number,
      score,
      name: t('明心见性', 'A clear mind'),
      desc: t('全服首位抵达第%s个心魔', 'Be the first to reach heart demon %s'),
    })),
  ),
];
