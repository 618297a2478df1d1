import { EResourceId } from '@/core/constants/goods';
import { abyssParameters, GOLD_KEY, HEART, id, LAMP_OIL, SILVER_KEY } from './define';

export default abyssParameters({
  // Teams form on Monday morning, and the season lasts until Sunday evening.
  symyBeginTime: [[1], [8, 0]],
  symyTeamTime: 4,
  symyExploreTime: [[8, 0], [23, 59]],
  symyEndTime: [[7], [22, 0]],
  symyTeamLimit: 4,
  symyTeamExpend: [[1, EResourceId.XIAN_YU, 0], [2, EResourceId.XIAN_YU, 100], [3, EResourceId.XIAN_YU, 300]],
  symySyzxId: HEART,
  symyEventReward: 60,
  symyBoxOpen: [[SILVER_KEY, 1], [GOLD_KEY, 1]],
  symyBoxRewards: [[id(101), id(102)]],
  symyStamina: 40,
  symyStaminaTime: 900,
  symyStaminaItem: [[LAMP_OIL, 10]],
  symyCombetGap: 1800,
  symyHelpTime: 5,
  symySkip: 500,
  symyWinningStreak: [[3, 5], [6, 10], [10, 15]],
}); // prettier-ignore
