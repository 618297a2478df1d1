import type { FrameAddress } from '@/engine/assets/frameSource';

/** Whether a rank is shown as a medal in place of its number. */
export const hasMedal = (rank: number): boolean => rank >= 1 && rank <= 3;

/** Shows the medal of the first three ranks, for `fill`. Any other rank hides it. */
export const medalOf = (rank: number): { show: boolean; frame: FrameAddress } => ({
  show: hasMedal(rank),
  frame: hasMedal(rank) ? `ui:rank-${rank}` : null,
});
