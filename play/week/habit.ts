import type { LayerName } from '@/ui/frame/base/layers';

/** One thing that the scripted player does in each round. */
export interface Habit {
  /** The layer that must be unlocked. */
  needs?: LayerName;
  /** Whether there is anything to do now; without it the player always looks. */
  isDue?(): unknown;
  /** The player does it at the day's first chance, and not again. */
  onceADay?: boolean;
  play(): Promise<unknown>;
}
