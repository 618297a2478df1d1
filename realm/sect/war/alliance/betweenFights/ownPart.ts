// The player's own part in what happens between the fights.
import { inRound } from '@/core/time/rounds';
import type { RewardItem } from '@/net/proto/messages';
import type { Player } from '../../../../server/player';
import { warOf } from '../allianceWar';

export interface Bud {
  id: number;
  reward: RewardItem[];
  /** Whether the floor's heart was in it. */
  specialStatus: boolean;
}

interface OwnPart {
  /** The start of the war to which this belongs. */
  round: number;
  /** The sects that the player expects to win. */
  guess: number[];
  isGuessPaid: boolean;
  floor: number;
  /** The open buds of the floor. */
  buds: Bud[];
}

declare module '../../../../server/system' {
  interface PlayerRecord {
    warSide?: OwnPart;
  }
}

export const ownPart = (player: Player, { startTs } = warOf(player)): Readonly<OwnPart> =>
  inRound(player.view.warSide, startTs, { guess: [], isGuessPaid: false, floor: 1, buds: [] });

export function changeOwnPart(player: Player, change: Partial<OwnPart>): void {
  player.data.warSide = { ...ownPart(player), ...change };
}
