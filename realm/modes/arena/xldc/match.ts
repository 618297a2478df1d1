import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { DrawFunction } from '@/core/math/random';
import { profileOf } from '../../../player/profile';
import { type FoughtBattle, simulate } from '../../../battle/simulate';
import type { Side } from '../../../cards/formation.system';
import type { Player } from '../../../server/player';
import type { ScoreChange } from './ladder';

const WINS_NEEDED = 2;
const seedFrom = (draw: DrawFunction) => 1 + Math.floor(draw() * 0x7ffffffe);

/** Each team meets its counterpart, until one side has won twice. The last battle is then the winner's. */
export function fightMatch(
  own: readonly Side[],
  enemy: readonly Side[],
  draw: DrawFunction = Math.random,
): FoughtBattle[] {
  const battles: FoughtBattle[] = [];
  const wins = { own: 0, enemy: 0 };
  while (Math.max(wins.own, wins.enemy) < WINS_NEEDED) {
    const team = battles.length;
    const battle = simulate(EFightType.XLDC, own[team]!, enemy[team]!, { seeds: seedFrom(draw), isPvp: true });
    wins[battle.result.win ? 'own' : 'enemy']++;
    battles.push(battle);
  }
  return battles;
}

export const isWon = (battles: readonly FoughtBattle[]): boolean => battles.at(-1)!.result.win;

/** One battle of a match as the record screen reads it. */
interface MatchRecord {
  isWin: boolean;
  ts: number;
  selfShow: { ext: string };
  targetShow: { role: object };
}

declare module '../../../server/system' {
  interface SharedRecords {
    /** A player's matches on the ladder, the latest first. Each lists its battles. */
    [name: `ladder-${string}`]: MatchRecord[][];
  }
}

const RECORDS = 20;
const listOf = ({ uid }: Player) => `ladder-${uid}` as const;

export const matchesOf = (player: Player): readonly MatchRecord[][] => player.realm.view(listOf(player), []);

/** Keeps the match for a player, who has attacked or defended. */
export function noteMatch(
  player: Player,
  opponent: Player,
  { wins, change }: { wins: readonly boolean[]; change: ScoreChange },
): void {
  const { icon, headIconFrame, name, lv } = profileOf(opponent);
  const match = wins.map((isWin) => ({
    isWin,
    ts: player.realm.now(),
    selfShow: { ext: JSON.stringify(change) },
    targetShow: { role: { icon, headIconFrame, name, lv } },
  }));
  const records = player.realm.record(listOf(player), []);
  records.splice(0, records.length, match, ...records.slice(0, RECORDS - 1));
}
