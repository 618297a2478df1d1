// The card flips of the daily games and beside the walking boards.
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import type { FlipRecord } from '@/modes/miniGames/fanPai/fanPaiTypes';
import type { RewardItem } from '@/net/proto/messages';
import { EFlipAction } from '@/world/buildings/buildingTypes';
import { EWorldBuildingEventType } from '@/world/worldTypes';
import { give } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { refuse } from '../../../server/system';
import { encounters } from '../../../world/buildings/encounters';

const cards = encounters[EWorldBuildingEventType.FAN_PAI]!;

export const beginFlip = (): FlipRecord => cards.begin();

/** Plays a move and pays each box with `prize`. The record of a game that is over has no rounds. */
export function playFlip(
  player: Player,
  game: FlipRecord = {},
  [round, card, isOver]: number[],
  prize: readonly Goods[],
) {
  if (!game.total || round !== game.cur) return refuse(EStatusCode.INVALID_PARAM);
  const move = cards.play(game, isOver ? [EFlipAction.SETTLE] : [EFlipAction.FLIP, String(card)], 0);
  if (!move) return refuse(EStatusCode.INVALID_PARAM);
  const { prizes, ext } = move;
  if (prizes === undefined) return { ext, isFinish: false, reward: [] as RewardItem[] };
  assign(game, { total: 0, cur: 0, initNum: 0, addNum: 0 });
  return {
    ext,
    isFinish: true,
    reward: give(
      player,
      prize.map(([id, num]): Goods => [id, num * prizes]),
    ).items,
  };
}
