import { cardOfItem, isGranted, type WishItemRow, wishPoolOf } from '@/cards/recruit/wish/wishRules';
import type { Goods } from '@/config/tables';
import { EPointKey } from '@/shell/points/pointKeys';
import { give } from '../../server/goods';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { drawRewards } from './lottery';

/**
 * Draws from the pool of a wish, gives the prizes and counts the draws and the wishes that came true. Every event with
 * wishes draws here. `misses` are the draws since the wish was last granted, before and after; `extra` comes on top.
 */
export function grantWishes(player: Player, wish: WishItemRow, num: number, misses: number, extra: Goods[] = []) {
  const result = drawRewards(wishPoolOf(wish.type, wish), num, misses);
  give(player, [...result.drawn, ...extra]);
  if (cardOfItem(wish.itemId[0]![0])) count(player, EPointKey.ANY_CARD, num);
  const granted = result.drawn.filter((prize) => isGranted(wish, prize)).length;
  if (granted) count(player, EPointKey.SIX_XIN_YUAN_COUNT, granted);
  return result;
}
