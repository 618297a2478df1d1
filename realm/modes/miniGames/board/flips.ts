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

const OVER = { total: 0, cur: 0, initNum: 0, addNum: 0 };
const times = (prize: readonly Goods[], boxes: number): Goods[] => prize.map(([id, num]) => [id, num * boxes]);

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
  assign(game, OVER);
  return { ext, isFinish: true, reward: give(player, times(prize, prizes)).items };
}

/** Ends a game that the player has left, and returns what its boxes hold. */
export function endFlip(game: FlipRecord, prize: readonly Goods[]): Goods[] {
  const boxes = game.total ? cards.play(game, [EFlipAction.SETTLE], 0)?.prizes : 0;
  assign(game, OVER);
  return boxes ? times(prize, boxes) : [];
}
