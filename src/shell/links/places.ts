import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EMgr, gmgr } from '@/core/registry';
import type { LinkRow } from './linkRows';

/** A place on the world map. */
export interface MapPosition {
  x: number;
  y: number;
  worldId?: number;
}

/** A link or MAP_POS row with its map position. */
interface Placed {
  id: number;
  place: MapPosition;
}

function placed(id: number): Placed[] {
  const row = gxls.getter.getByIdAndName(EXlsName.MAP_POS, id);
  if (!row) return [];
  const [x = 0, y = 0] = gxls.getter.xlxItem2Array(row.pos);
  return [{ id, place: { x, y, worldId: row.worldId } }];
}

/** Finds the place nearest to the player's figure in its world. Returns undefined while no figure is on a map. */
function nearest(things: readonly Placed[]): { here?: Placed } | undefined {
  const map = gmgr.get(EMgr.WAN_JIE)?.worldMap;
  const actor = map?.actorRawPos;
  if (!map || !actor) return undefined;
  const distance = ({ place }: Placed) => Math.hypot(place.x - actor.x, place.y - actor.y);
  const inWorld = things.filter(({ place }) => place.worldId === map.worldId);
  return { here: inWorld.toSorted((a, b) => distance(a) - distance(b))[0] };
}

/** Finds the nearest place in the worlds that the player has reached, or the last place if none is in them. */
function nearestPlace(ids: readonly number[]): MapPosition | undefined {
  const all = ids.flatMap(placed);
  const reached = all.filter(({ place }) => (place.worldId ?? 0) <= (gmgr.get(EMgr.WAN_JIE)?.worldIdMax ?? 0));
  const found = reached.length ? nearest(reached) : undefined;
  return (found ? (found.here ?? all.at(-1)) : all[0])?.place;
}

/** Where to walk before the link's layer opens. */
export const placeOfLink = ({ guidePos }: LinkRow): MapPosition | undefined =>
  Array.isArray(guidePos) ? nearestPlace(guidePos[0]) : placed(guidePos ?? 0)[0]?.place;

/** Picks the open link whose place is nearest, or the first on a tie. */
export function nearestLink(ids: readonly number[], isOpen: (link: number) => boolean): number | undefined {
  const open = ids.filter(isOpen).flatMap((id) => {
    const row = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id);
    const place = row?.guidePos ? placeOfLink(row) : undefined;
    return place ? [{ id, place }] : [];
  });
  const found = open.length ? nearest(open) : undefined;
  return found ? (found.here ?? open.at(-1))?.id : ids[0];
}
