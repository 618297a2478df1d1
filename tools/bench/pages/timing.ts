import { stage } from '@/engine/stage';

/** The milliseconds that some work takes. */
export function time(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** Waits for earlier drawing to finish first, so that it isn't counted. */
export function timeDrawing(work: () => void): number {
  stage.renderer.gl.finish();
  return time(work);
}

/** The median ignores the rounds that other load slowed down. */
export const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;
