import { type FestivalMiniGame, MiniGameDailyTaskPoint } from './festivalTypes';

/** How far a daily task's point has come today; nothing for a point that the boards don't count. */
export function dailyValueOf({ dailyFightNum = 0, dailyScore = 0 }: FestivalMiniGame, point: number) {
  const values: Partial<Record<number, number>> = {
    [MiniGameDailyTaskPoint.FIGHT_NUM]: dailyFightNum,
    [MiniGameDailyTaskPoint.SCORE]: dailyScore,
  };
  return values[point];
}
