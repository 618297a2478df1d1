import type { Point } from '@/engine/math';
import type { MineKindRow } from '../mineRows';

/** The map is wider than the screen. Places are measured from its left edge and from half its height. */
export const MAP_WIDTH = 2160;
export const MAP_HEIGHT = 1800;

const at = (x: number, y: number): Point => ({ x, y });

/** The mouths of the kinds, in their order. */
export const KIND_PLACES: readonly Point[] = [
  at(216, 444), at(418, 217), at(163, 30), at(261, -396), at(588, -196),
  at(864, -412), at(787, 60), at(750, 400), at(1158, 530), at(1136, 202),
  at(1420, -93), at(1734, -326), at(1957, 42), at(1582, 270), at(1890, 525),
]; // prettier-ignore

const TEN_SLOTS: readonly Point[] = [
  at(450, 460), at(553, 7), at(462, -346), at(882, 372), at(1334, 320),
  at(1192, -47), at(986, -413), at(1730, 487), at(1710, 75), at(1563, -337),
]; // prettier-ignore

const AROUND_HUGE: readonly Point[] = [
  at(450, 460), at(553, 7), at(462, -346), at(882, 372), at(1334, 320), at(986, -413),
  at(1243, 22), at(1730, 487), at(1710, 75), at(1563, -337), at(851, -204),
]; // prettier-ignore

const ELEVEN_SLOTS = AROUND_HUGE.with(6, at(1287, 11)).with(10, at(912, -115));

/** Where the slots of a kind stand. A huge one needs more room around it. */
export function slotPlaces({ num }: Pick<MineKindRow, 'num'>, isHuge: boolean): readonly Point[] {
  if (num < ELEVEN_SLOTS.length) return TEN_SLOTS;
  return isHuge ? AROUND_HUGE : ELEVEN_SLOTS;
}

/** Two slots of which one stands above the other need so much height, or the upper one's signs cover the lower one's title. */
const SIGNS = 242;
const HUGE_EXTRA = 40;

/** The places where a low screen brings them closer together. The inner two of eleven keep clear of the slots beside them. */
export function squeezePlaces(places: readonly Point[], squeeze: number, isHuge: boolean): Point[] {
  const low = places.map(({ x, y }) => at(x, y * squeeze));
  const [above, below, seventh, last] = [low[4]!, low[5]!, low[6]!, low[10]];
  if (!last || squeeze === 1) return low;
  seventh.y = Math.min(seventh.y, above.y - SIGNS - (isHuge ? HUGE_EXTRA : 0));
  last.y = Math.max(last.y, below.y + SIGNS);
  return low;
}
