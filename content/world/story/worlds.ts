/*
 * Joins the tales into the tables of the worlds: their areas and names, the story and the
 * surroundings. The chapters are built once and used twice, since mainLine links them in order and
 * story also needs their rows.
 */
import { EXlsName } from '@/config/xlsName';
import { range } from '../../numbers';
import { mainLine } from '../../social/tasks/mainLine';
import { table } from '../../table';
import { mapFileOf, site, worlds } from '../maps/sites';
import { chapterOf, hallId, taskBefore } from './chapters';
import { emberSands } from './emberSands';
import { epilogue } from './epilogue';
import { frostIsles } from './frostIsles';
import { jadeVale } from './jadeVale';
import { landmarkId, LANDMARKS, landmarksOf } from './landmarks';
import { worldRowId } from './placing';
import { branchId, sideRoadsOf } from './sideRoads';

/**
 * The order has to follow the world ids, because names reads tales[id - 1].
 */
const tales = [jadeVale, emberSands, frostIsles];
const AREAS = range(1, 4);

/**
 * The branch hangs on the same task that stands second in areaTasks. mainPos is text such as
 * 12_30, which is parsed back into a cell.
 */
export default table(
  EXlsName.MAP_AREA,
  worlds.map(({ id }) => ({
    id,
    txtDesc: worldRowId(id, 0, 0),
    config: mapFileOf(id),
    zhenFa: landmarkId(id, 'array'),
    mainPos: `${site(id, 'start').x}_${site(id, 'start').y}`,
    specialRefresh: landmarkId(id, 'tower'),
    buildings: [...AREAS.map((area) => hallId(id, area)), ...LANDMARKS.slice(1).map((name) => landmarkId(id, name))],
    areaTasks: AREAS.map((area) => taskBefore(id, area)),
    branches: [[taskBefore(id, 2), branchId(id)]],
  })),
  {
    txtDesc: EXlsName.TXT_DESC,
    zhenFa: EXlsName.WORLD_NPC,
    specialRefresh: EXlsName.WORLD_NPC,
    buildings: EXlsName.WORLD_NPC,
  },
);

/**
 * These ids are the ones that txtDesc names in the rows above.
 */
export const names = table(
  EXlsName.TXT_DESC,
  worlds.map(({ id, name }) => ({ id: worldRowId(id, 0, 0), name, desc: tales[id - 1]!.desc })),
);

const chapters = tales.flatMap((tale) =>
  tale.chapters.map((chapter, index) => chapterOf(tale.worldId, index + 1, chapter)),
);

export const story = [...mainLine([...chapters, epilogue]), ...chapters.flatMap(({ rows }) => rows)];
export const surroundings = tales.flatMap((tale) => [...landmarksOf(tale), ...sideRoadsOf(tale)]);
