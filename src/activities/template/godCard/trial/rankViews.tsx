import { BandRow, PlayerPodium, RewardRow, ScoreRow } from '@/ranks/kit';

/** The trial's two lists: the best scores, and what the places earn. */
export const rankViews = [
  { top: <PlayerPodium />, item: <ScoreRow />, selfItem: <ScoreRow own /> },
  { item: <BandRow />, selfItem: <RewardRow own /> },
];
