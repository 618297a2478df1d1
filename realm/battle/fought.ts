import type { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { Goods } from '@/config/tables';
import { give, type Received } from '../server/goods';
import type { Player } from '../server/player';

declare module '../server/system' {
  interface Hooks {
    /**
     * Runs after each fight of a player, whatever mode it belongs to and however it was fought. A match between several
     * teams is one fight. Attacks of others on the player are none.
     */
    onFight(player: Player, type: EFightType, isWin: boolean): void;
  }
}

/** Every fight of a player ends here: it pays the reward, and tells the other systems. */
export function endFight(
  player: Player,
  type: EFightType,
  isWin: boolean,
  reward: readonly Goods[] = [],
): Received['items'] {
  const { items } = give(player, reward);
  for (const hook of player.realm.hooks('onFight')) hook(player, type, isWin);
  return items;
}
