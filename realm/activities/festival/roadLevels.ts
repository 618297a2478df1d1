/** The player's runs over the lantern road, which start over with each festival. */
import { type Levels, roadParams, runPrices } from '@/activities/festival/road/roadRules';
import type { FestivalMiniGame } from '@/activities/festival/festivalTypes';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { type Tries, triesOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { type Part, partTally } from '../template/template';

declare module '../../server/system' {
  interface PlayerRecord {
    /** Its levels by the id of their task. */
    lanternRoad?: { round: number; levels: Levels };
  }
}

export const runsOf = (player: Player, part: Part): Tries => ({
  ...partTally(player, part, 'runs', EPointCycleType.DAILY),
  free: roadParams().gfYunYouFree,
  purchase: { limit: roadParams().gfYunYouBuy, prices: runPrices },
});

export function levelsOf({ data }: Player, { turn }: Part): Levels {
  if (data.lanternRoad?.round !== turn.round) data.lanternRoad = { round: turn.round, levels: {} };
  return data.lanternRoad!.levels;
}

export function roadOf(player: Player, part: Part): FestivalMiniGame {
  const { lanternRoad } = player.view;
  const { left, bought } = triesOf(player, runsOf(player, part));
  return {
    levels: lanternRoad?.round === part.turn.round ? lanternRoad.levels : {},
    fightNum: left,
    buyNum: bought,
  };
}
