import { distance, type Point } from '@/engine/math';
import { EXlsName, gd, gxls } from '@/game';
import { attackHoursAt, jmWarParserMapKey, OPEN_GATES_FROM } from '@/sect/war/warRules';
import { EJmWarBuildingStatus, EJmWarGridType, EZMWarTagType } from '@/sect/war/warTypes';
import { zMWarMgr } from '@/sect/war/zMWarMgr';
import { zongMenMgr } from '@/sect/zongMenMgr';
import { layer } from '../../screens';
import { until, wait } from '../../time';
import { tapAt, type View } from '../../view';
import { followDots } from '../dotTrail';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { dragInto, repeat, tap, use } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { visitSect } from './sect';

const MAP = 'lyZMWarMap';
/** The part of the map that no panel covers. */
const SIGHT = { x: 140, y: 420, width: 440, height: 560 };
const ATTACKS_A_DAY = 4;

type Tile = readonly [col: number, row: number];

const ground = () => zMWarMgr.isomap!.handler;
const tileOf = (key: string): Tile => jmWarParserMapKey(key).slice(1) as [number, number];

/** Drags the map until a tile is in sight, and taps it. */
async function tapTile(map: View, [col, row]: Tile): Promise<void> {
  const spot = (): Point => map.node.search('content')!.toWorld(ground().rowColToPosition(col, row));
  await dragInto(SIGHT, map, spot);
  await tapAt(spot());
}

/** The fogged tile at the edge of the open land that is closest to the sect's gate. */
function nextFog(): Tile | undefined {
  const { mapSize } = ground();
  const isOpen = (col: number, row: number) =>
    col >= 0 && row >= 0 && col < mapSize.col && row < mapSize.row && !ground().isMask(col, row);
  const tiles = Array.from({ length: mapSize.col * mapSize.row }, (_, index): Tile => {
    return [Math.floor(index / mapSize.row), index % mapSize.row];
  });
  const edge = tiles.filter(
    ([col, row]) =>
      !isOpen(col, row) &&
      (isOpen(col - 1, row) || isOpen(col + 1, row) || isOpen(col, row - 1) || isOpen(col, row + 1)),
  );
  const [homeCol, homeRow] = tileOf(zMWarMgr.selfKey);
  const away = ([col, row]: Tile) => distance({ x: col, y: row }, { x: homeCol, y: homeRow });
  return edge.sort((a, b) => away(a) - away(b))[0];
}

const isFound = (key: string) => !ground().isMask(...tileOf(key));

/** A tower of another sect that the own one has found, or else a gate. */
function rivalPlace(): string | undefined {
  const found = [...zMWarMgr['ground'].places.values()].filter(
    ({ id = '', jmId, status }) =>
      isFound(id) && jmId && jmId !== zongMenMgr.id && status !== EJmWarBuildingStatus.DESTROY,
  );
  const isTower = ({ id = '' }) =>
    gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(id)[0])?.type === EJmWarGridType.TOWER;
  return (found.find(isTower) ?? found[0])?.id;
}

/** Goes to a place with the first group that is ready, and arranges a group that is empty. */
async function send(map: View, key: string): Promise<void> {
  await tapTile(map, tileOf(key));
  await tap(layer('lyZMWarBuid'), 'btn-1 button');
  const groups = layer('lyZMWarBuidFormations');
  const ready = () => groups.parts('group').find(({ texts }) => texts.includes('Ready'));
  // A tap on an empty group leads to the formation screen.
  const empty = groups.parts('group').find((group) => group.has('empty'));
  if (!ready() && empty) await use(empty);
  if (ready()) {
    await tap(ready()!);
    await tap(groups, 'btnGo');
  }
  await backTo(MAP);
}

const isOn = () => {
  const { startTs, endTs } = zMWarMgr.openInterVal;
  return startTs < gd.sysTs && gd.sysTs < endTs && zongMenMgr.warGroupId > 0 && !zongMenMgr.isSettle;
};

const isTimeToFight = () => attackHoursAt(gd.sysTs).startTs < gd.sysTs;

/** Lifts fog with the day's torches, opens boxes, holds the gate in the last days, fights for towers and gates, and claims the tasks. */
export const sectWar: Habit = {
  needs: 'lyZMWarMain',
  isDue: () => isOn() && (isTimeToFight() || isEvening()),
  onceADay: true,
  async play() {
    await tap(await visitSect('lyZMWarMain'), 'btnStart');
    await until(() => zMWarMgr.isomap && !ground().moving, 10);
    await backTo(MAP);
    const map = layer(MAP);
    await repeat(
      () => zMWarMgr.selfKey && (zMWarMgr.getDataByItemKey('propNum') ?? 0) > 0 && nextFog(),
      () => tapTile(map, nextFog()!),
    );
    for (const { idPos } of zMWarMgr.tags.filter(({ type }) => type === EZMWarTagType.BOX)) {
      await tapTile(map, tileOf(idPos));
      if (isOnTop('lyZMWarBox')) await tap(layer('lyZMWarBox'), 'btn0');
      await backTo(MAP);
    }
    if (zMWarMgr.selfKey && zMWarMgr.round >= OPEN_GATES_FROM) await send(map, zMWarMgr.selfKey);
    for (let attacks = ATTACKS_A_DAY; attacks && isTimeToFight() && rivalPlace(); attacks--)
      await send(map, rivalPlace()!);
    await wait();
    await followDots(map);
  },
};
