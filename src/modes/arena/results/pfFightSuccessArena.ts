import { colorStr } from '@/game';
import { ArenaPanel } from './arenaPanel';
import { changeOf, GAIN } from './pfFightArenaResult';

/** The victory panel of a duel. */
export class PfFightSuccessArena extends ArenaPanel {
  protected readonly isWin = true;

  protected rankText(rank: string, change: number): string {
    return colorStr(rank, '#cbaa5f') + (change > 0 ? changeOf(change, GAIN) : '');
  }
}
