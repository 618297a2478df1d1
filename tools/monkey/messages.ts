/** The kinds of message from the page: an action, a layer reached by taps or opened directly, a finding or a note. */
export type Kind = 'act' | 'alive' | 'layer' | 'jump' | 'finding' | 'note';

export interface Setup {
  seed: number;
  /** Layers that may be opened without a tap that leads there. */
  jumps: string[];
}

/** The outcome of a stretch of play. */
export interface Stretch {
  /** The state in which the monkey is stuck, if any. */
  stuck?: string;
  /** The layer that it opened directly last, while it is still away from the main screen. */
  jumped: string;
  jumps: string[];
  /** Seconds of game time. */
  time: number;
}

/** In the page: sends a line to the process that runs the monkey. */
export function tell(kind: Kind, line = ''): void {
  void (globalThis as unknown as { tell(kind: Kind, line: string): Promise<void> }).tell(kind, line);
}
