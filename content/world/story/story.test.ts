/*
 * Checks the generated tables with the game's own map and battle code. The first test looks for
 * tasks whose places are cut off from the world's start when they fall due, and the second fights
 * each battle task 20 times. Both gather the offenders and compare them with an empty list, so a
 * failure shows which tasks are wrong.
 */
import { expect, it } from 'vitest';
import '#content/testing';
import { monsterBattleTeam } from '@/battle/attributes/battleTeam';
import { playerTeam, samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions } from '@/battle/sim/randomTeams';
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EGlobalTaskFinishMode } from '@/social/tasks/taskTypes';
import { CellMatrix } from '@/world/map/ground/cellMatrix';
import { WMapParser } from '@/world/map/ground/wMapParser';
import { firstAreas } from '@/world/map/worldConstants';
import { areaRow, parseCell, placeOf } from '@/world/worldRules';
import { mapFile } from '../maps/mapFile';
import { worlds } from '../maps/sites';
import { terrainOf } from '../maps/terrain';

const BATTLES = 20;
const tasks = getConfigByFilter(EXlsName.GLOBAL_TASK, ({ npcPos }) => !!npcPos);

it.each(worlds)('world $id: every task and its events can be walked to when the task is due', (world) => {
  const config = mapFile(world, terrainOf(world), [], []);
  const parser = new WMapParser();
  parser.set(config);
  const cells = new CellMatrix(parser);
  cells.load(config);
  const { areaTasks, mainPos, branches = [] } = areaRow(world.id)!;

  const here = tasks.filter(({ npcPos }) => placeOf(npcPos)?.worldId === world.id);
  // The last claimed task decides how many areas are open. On the main line it is the previous id;
  // a side task takes the one that opens its branch, so 3101 and 3102 share it.
  const unreachable = here.filter(({ id, npcPos, chapter }) => {
    const lastClaimed = chapter ? id - 1 : branches.findLast(([, first]) => first <= id)![0];
    // All tasks of a world share one matrix, so it has to be masked again before each check.
    cells.mask(world.id, firstAreas(areaTasks.filter((task) => task <= lastClaimed).length));
    const events = getConfigByFilter(EXlsName.EVENT_BASE, ({ task }) => task === id);
    const places = [npcPos, ...events.map(({ position }) => position)].map((position) => placeOf(position)!);
    return places.some((place) => cells.areApart(parseCell(mainPos)!, place));
  });
  // Without this, a filter that finds nothing would let the next check pass.
  expect(here.length).toBeGreaterThan(20);
  expect(unreachable.map(({ id }) => id)).toEqual([]);
});

it('players of a monster’s level usually win, but not unharmed', () => {
  const outcomes = tasks
    .filter(({ mode }) => mode === EGlobalTaskFinishMode.FIGHT)
    .map(({ id, para }) => {
      const team = gxls.getter.getMonsterTeamById(para as number);
      let [won, kept] = [0, 0];
      for (let number = 0; number < BATTLES; number++) {
        // Each battle has its own seed: 3102, 13102 and so on for task 3102.
        const player = playerTeam(samplePlayer(seed(id + 10_000 * number), team[1]));
        const battle = new FightManager(player, monsterBattleTeam(team), battleOptions(number));
        battle.autoRun();
        const { win, self } = battle.getCurInfo();
        won += Number(win);
        // Hp below 0 counts as 0. One of four cards at half health and three fallen give 0.125.
        kept += self.reduce((sum, { hp, maxHp }) => sum + Math.max(hp, 0) / maxHp, 0) / self.length;
      }
      return { id, won: won / BATTLES, kept: kept / BATTLES };
    });
  // The player needs at least 12 wins of 20.
  expect(outcomes.filter(({ won, kept }) => won < 0.6 || kept > 0.99)).toEqual([]);
});
