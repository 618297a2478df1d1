import { expect, it } from 'vitest';
import '#content/testing';
import { enter, isOpen, layer, me } from '#play';
import { npcOf } from '#realm/world/npcs.system';
import { EXlsName, gxls } from '@/game';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { seed } from '@/battle/sim/random';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EWorldBuildingEventType as Type, EWorldNpcBtnType } from '../../worldTypes';
import { buildingRow } from '../../worldRules';
import { buildingEventRow, entryOf } from '../buildingRules';
import { enterBuilding, forgetBuildings, move, playOn, savedRun } from '../testing';

const MOST_MOVES = 80;

const entries = getConfigByFilter(EXlsName.BUILD_JUMP, ({ type }) => type === EWorldNpcBtnType.BUILDING);

it.each(entries)('entry $id can be played to its end by random choices', async (entry) => {
  const id = entry.buildId;
  await enter('rich', {
    arrange(player) {
      forgetBuildings(player);
      player.data.worldNpcs[id] = { isUnlock: true, unlockBtns: [entry.id] };
    },
  });
  const random = seed(entry.id);
  await enterBuilding(id, entryOf(entry).difficulty);
  expect(savedRun(id)?.btnId).toBe(entry.id);
  for (let moves = 0; moves < MOST_MOVES && !isOpen('lyBuildingEventOver'); moves++) {
    await move((count) => Math.floor(random() * count));
    await playOn();
  }
  expect(layer('lyBuildingEventOver').textOf('verdict')).toBe('Journey’s End');
  await layer('lyBuildingEventOver').tap('btnClose');
  expect([isOpen('lyBuildingEventMain'), savedRun(id), npcOf(me(), id).isPass]).toEqual([false, undefined, true]);
});

it('lets every hall and tower be explored completely, whichever cards the player has', () => {
  for (const entry of entries.filter(({ buildId }) => buildingRow(buildId)?.exploreReward)) {
    const reached = new Set([buildingEventRow(entryOf(entry).startId)!]);
    for (const { next = [] } of reached)
      for (const event of next.map((id) => buildingEventRow(id)!))
        if (event.needType !== Type.CAMP_LIMIT && event.needType !== Type.CAREER_LIMIT) reached.add(event);
    expect
      .soft(
        [...reached].reduce((sum, { explore = 0 }) => sum + explore, 0),
        `entry ${entry.id}`,
      )
      .toBe(100);
  }
});

it('lends a blessing to the battles of every hall of the main line', () => {
  const halls = getConfigByFilter(EXlsName.WORLD_BUILDING, ({ type }) => type === EWorldBuildingType.MAINLINE);
  expect(halls).not.toEqual([]);
  expect(halls.filter(({ id }) => !gxls.getter.getMainTaskSkillsByBuildingId(id).length)).toEqual([]);
});
