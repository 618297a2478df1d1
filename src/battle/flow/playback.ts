import type { FightData } from './fightData';
import type { PlayedReports, ScriptRecord } from './reportWalk';

/** The battle flow's interface to the director, which plays the visible battle. */
export interface Playback {
  /** True from `install` until `clear`. */
  readonly isPlaying: boolean;
  /** The `typeStr` of the installed record, or an empty text. */
  readonly playingKey: string;
  readonly isReplay: boolean;
  /** FIGHT_FINISH has been raised, or is about to be. */
  readonly isFinish: boolean;
  readonly roundIdx: number;
  readonly roundSubIdx: number;

  /**
   * Takes a record whose sides, card summaries and simulation are complete. The playback starts at the record's
   * `operation` if it has one (a resumed battle), and otherwise at the beginning. `clear` has been called before.
   */
  install(record: FightData): void;
  /** The same for a scripted battle, whose record has no simulation. */
  installReport(reports: PlayedReports, record: FightData): void;
  unshiftFightReports(records: readonly ScriptRecord[]): void;
  /** Jumps to the end. */
  over(force?: boolean): void;
  /** Plays the installed battle again from its beginning, on the open screen. */
  replay(): void;
  /** Forgets the battle and cancels a finish that is still to come. */
  clear(): void;
}

/** The director's code is loaded with the first battle. */
export const playback: { director?: Playback } = {};

export async function loadDirector(): Promise<void> {
  playback.director ??= (await import('../stage/fightDirector')).fightDirector;
}
