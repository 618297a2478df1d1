import { distance, type Point } from '@/engine/math';

export const EVec2 = {
  equal: (a: Point, b: Point): boolean => a.x === b.x && a.y === b.y,
  multiplyScalar: ({ x, y }: Point, factor: number): Point => ({ x: x * factor, y: y * factor }),
  distance,
};
