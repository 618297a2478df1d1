/** Runs in the browser, logged in with the rich account. Frames are stepped by hand and painted, but not rendered. */
import { addDays, getWeekStartTime } from '@/core/time/days';
import { EGmCommand } from '@/debug/gm/gmCommands';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { EXlsName, gd, gnet, gui, HOUR_MS, rowsOf } from '@/game';
import { formatItemKey } from '@/sect/war/warRules';
import { EJmWarGridType, type WarInfo } from '@/sect/war/warTypes';
import { zMWarMgr } from '@/sect/war/zMWarMgr';
import type { Figure } from '../../bench';

const TILES = 37;
const PACE = 20;
const FRAMES = 200;
const ROUNDS = 20;

const pause = () => new Promise((later) => setTimeout(later));

/** A map with something on every tile, half of it under fog. */
function fullMap(): WarInfo {
  const { BOX, BUILDING, JM_BOX, TOWER } = EJmWarGridType;
  const rows = rowsOf(EXlsName.JIE_MENG_WAR);
  const keys = Array.from({ length: TILES * TILES }, (_, tile) => {
    const { id, type } = rows[tile % rows.length]!;
    return { type, key: formatItemKey(id, Math.floor(tile / TILES), tile % TILES) };
  });
  const ofTypes = (...types: number[]) => keys.filter(({ type }) => types.includes(type)).map(({ key }) => key);
  return {
    round: 2,
    buildings: ofTypes(BUILDING, TOWER).map((id) => ({ id, jmId: 1, jmName: 'Bo', sid: 101, status: 1, bossRate: 1 })),
    boxes: ofTypes(BOX, JM_BOX),
    grids: ofTypes(EJmWarGridType.DECORATION),
    masks: Array.from({ length: TILES }, (_, col) => col + (col % 2 ? 0 : 2 ** (TILES + 6) - 64)),
  };
}

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  game.draw = undefined;
  gui.closeLayer('all');
  const settle = async () => {
    for (let frame = 0; frame < 200 || assets.loading; frame++) {
      game.step();
      await pause();
    }
  };
  // On a Monday every sect takes part, whatever day it is today.
  const monday = addDays(getWeekStartTime(gd.sysTs), 7) + HOUR_MS * 12;
  const hours = Math.ceil((monday - gd.sysTs) / HOUR_MS);
  gnet.send('main.mainHandler.sendGM', { type: EGmCommand.PASS_HOURS, res: [`${hours}`] });
  // The realm takes seconds to live through the days until then. If the map were open when it tells how the last war
  // ended, that screen would cover it, and a covered map stands still.
  do await settle();
  while (gd.sysTs < monday);
  await settle();
  gui.closeLayer('all');
  gui.openLayer('lyZMWarMap');
  // The map first loads, and then travels to the player's base.
  while (!zMWarMgr.isomap || zMWarMgr.isomap.handler.moving || !zMWarMgr.selfKey) await settle();
  const map = zMWarMgr.isomap;
  zMWarMgr.setData(fullMap());
  map.setPos(0, 0);
  await settle();

  const content = gui.getLayer('lyZMWarMap')!.search('content')!;
  const shown = content.childByName('LAYER_TILES')!.children.filter(({ active }) => active).length;
  if (!gui.getLayer('lyZMWarMap')!.active || shown < 150) throw new Error(`The map shows only ${shown} tiles`);
  // The best round counts, since other work on the machine only ever adds time.
  let best = Infinity;
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    for (let frame = 0; frame < FRAMES; frame++) {
      const way = frame < FRAMES / 2 ? PACE : -PACE;
      map.setPos(content.x + way, content.y + way / 2);
      game.step();
    }
    best = Math.min(best, (performance.now() - start) / FRAMES);
    await pause();
  }
  return [
    {
      name: `a frame of dragging the full map of the sect war, which shows ${shown} tiles`,
      value: best,
      limit: 2,
      unit: 'ms',
    },
  ];
}
