/** The player's runs over the lantern road, which start over with each festival. */
import { isReached, levelRows, type Levels, roadParams, runPrices } from '@/activities/festival/road/roadRules';
import type { FestivalMiniGame } from '@/activities/festival/festivalTypes';
import type { Turn } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { ELogId } from '@/core/constants/logIds';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { endFlip } from '../../modes/miniGames/board/flips';
import type { Occasion } from '../../server/calendar';
import { type Tries, triesOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { sendMail } from '../../social/mail.system';
import { linkOfLayer } from '../../social/prizes';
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

/** Mails what the festival's end leaves on the road: the rewards of lit lanterns, and the boxes of interrupted card flips. */
export function mailLeftovers({ realm, sids }: Occasion, { round }: Turn): void {
  for (const player of sids.flatMap((sid) => realm.playersOf(sid))) {
    if (player.view.lanternRoad?.round !== round) continue;
    const { levels } = player.data.lanternRoad!;
    const lit = levelRows().filter((row) => isReached(row, levels) && !levels[row.id]!.isReceived);
    for (const { id } of lit) levels[id]!.isReceived = true;
    const boxes = Object.values(levels).flatMap(({ fanPaiNormalGame: game }) =>
      endFlip(game?.data ?? {}, roadParams().gfYunYouChallengeReward),
    );
    const goods = gxls.getter.addXlsGoods(boxes, ...lit.map(({ itemReward }) => goodsOf(itemReward)));
    if (goods.length) sendMail(player, ELogId.MAIL_PRIZES, [linkOfLayer('lyActivityFestivalTask')], goods);
  }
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
