/*
 * Describes what each tab of the ranking shows. The position in the array matters, because the
 * ranking screen looks a view up by its tab's index.
 */
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { BandRow, PlayerPodium, RewardRow, ServerRow } from '@/ranks/kit';
import { TeamRow } from './teamRow';

/**
 * Both reward views use these same rows.
 */
const rewards = { item: <BandRow />, selfItem: <RewardRow own /> };

/** The ranking's four views: players, what their places earn, and the same for teams. */
export const rankViews = [
  {
    type: ERankingType.SYMY_SELF,
    rows: { top: <PlayerPodium />, item: <ServerRow />, selfItem: <ServerRow own /> },
  },
  { type: ERankingType.SYMY_SELF, mail: ELogId.MAIL_SYMY_SELF, rows: rewards },
  { type: ERankingType.SYMY_TEAM, rows: { item: <TeamRow />, selfItem: <TeamRow own /> } },
  { type: ERankingType.SYMY_TEAM, mail: ELogId.MAIL_SYMY_TEAM, rows: rewards },
];
