/** A player's progress in the current round of the wish event. */
import type { TaskRow } from '@/social/tasks/taskRows';
import { pointOf, taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { isOpenTo, turnOf } from '../../activities/activities';
import { countInTurns, turnCounts } from '../../activities/turnCounts';
import type { Tally } from '../../server/limits';
import type { Player } from '../../server/player';

const KEY = 'xinYuan';

export const isWishOpen = (player: Player): boolean => isOpenTo(player, KEY);
export const wishRoundOf = (player: Player): number => turnOf(player, KEY)?.round ?? 0;

/** The uncovered pieces of the jigsaw, by index. */
export const piecesTally = (player: Player): Tally => ({ key: 'wish.pieces', per: { round: wishRoundOf(player) } });

/** How far the player is with a task of the jigsaw. */
export const jigsawProgress = (player: Player, task: TaskRow): number => turnCounts(player, KEY)[pointOf(task)] ?? 0;

countInTurns(KEY, () => taskRowsOf(ETaskType.XIN_YUAN).map(pointOf));
