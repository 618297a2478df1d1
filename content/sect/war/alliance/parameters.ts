import { EXlsName } from '@/config/xlsName';
import type { YyzcParams } from '@/activities/tables/parameterAccessor';
import type { PHASE_ROWS, PhaseRow } from '@/sect/war/alliance/warRows';
import { EWMZBState } from '@/sect/war/alliance/wmzbTypes';
import { turns } from '../../../activities/define';
import { CORE, STONES } from '../../../recharge/goods';
import { table } from '../../../table';
import { BEAST_TEAM } from './beast';
import { CHAMPION, DRUM, KILL_POOL, THUNDER } from './goods';

const { Review, Prepare, Fight1, Fight2, Fight3, Award } = EWMZBState;

/** A week from Monday, 00:00. The rounds are on Tuesday, Wednesday and Friday, from 10:00 to midnight. */
const phases: Record<(typeof PHASE_ROWS)[number], [PhaseRow]> = {
  wmzbReview: [[Review, 12]],
  wmzbPrepare1: [[Prepare, 22]],
  wmzbFight1: [[Fight1, 14]],
  wmzbPrepare2: [[Prepare, 10]],
  wmzbFight2: [[Fight2, 14]],
  wmzbPrepare3: [[Prepare, 34]],
  wmzbFight3: [[Fight3, 14]],
  wmzbAward: [[Award, 48]],
};

const war: YyzcParams = {
  wmzbEnterCillTime: 12,
  wmzbRiseCill: [
    [3, 12, 2],
    [2, 6, 2],
    [1, 4, 1],
  ],
  wmzbGroupScore: 0,
  wmzbInitialRankScore: [[100, 1], [80, 2], [60, 3], [45, 4]],
  wmzbMediumRankScore: [[200, 1], [160, 2], [120, 3], [90, 4]],
  wmzbHighRankScore: [[500, 1], [400, 2], [300, 3], [220, 4]],

  wmzbStamina: 6,
  wmzbStaminaTime: 90,
  wmzbStaminaItem: [[DRUM, 1, 1]],
  wmzbWall: 8,
  wmzbBattleArray: BEAST_TEAM,
  wmzbKillReward: KILL_POOL,
  wmzbFightReward: [[STONES, 3000], [CORE, 30]],
  wmzbAwardShow: CHAMPION,
  wmzbSkill: [[THUNDER, 1, 2], [THUNDER, 2, 1]],
}; // prettier-ignore

export const schedule = turns([{ id: 'wmzb', every: 'week', start: [1] }]);

export default table(
  EXlsName.YYZC_BASE,
  Object.entries({ ...phases, ...war }).map(([id, content]) => ({ id, content })),
);
