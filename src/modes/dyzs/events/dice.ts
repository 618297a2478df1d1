import { getRandomNum } from '@/core/math/random';

/** Two faces that show a side: big is a sum of 7 or more. */
export function diceFaces(isBig: boolean): [number, number] {
  const first = getRandomNum(1, isBig ? 6 : 5);
  return [first, isBig ? getRandomNum(7 - first, 6) : getRandomNum(1, 6 - first)];
}
