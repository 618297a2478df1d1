import { expect, it } from 'vitest';
import '#content/testing';
import { alert, enter, isOpen, layer, me, wait } from '#play';
import { npcOf } from '#realm/world/npcs.system';
import { EXlsName, gui } from '@/game';
import { seed } from '@/battle/sim/random';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { enterBuilding, fight, forgetBuildings, playOn, runScreen, savedRun } from '../testing';

const MOST_MOVES = 80;

const buildings = getConfigByFilter(EXlsName.WORLD_BUILDING, ({ type }) => type !== EWorldBuildingType.TRANSMISSION);

/** Makes one move on whichever screen the run shows. */
async function move(pick: (count: number) => number): Promise<void> {
  if (isOpen('lyMonsterInfo')) return fight();
  if (isOpen('lyDYZSQuestions')) return layer('lyDYZSQuestions').tap(`answer${1 + pick(2)}`);
  if (isOpen('lyDYMain')) return layer('lyDYMain').tap(pick(4) ? 'btnOk' : 'btnBack');
  if (isOpen('lyWJFanPaiEvent')) {
    const game = layer('lyWJFanPaiEvent');
    const buttons = ['btnStart', 'btnNext', 'btnResult', 'btnWinLingQu', 'btnFailLingQu'].filter((name) =>
      game.has(name),
    );
    await (buttons.length ? game.tap(buttons[pick(buttons.length)]) : game.tap('cardP', pick(9)));
    return wait(3);
  }
  const run = runScreen();
  await (run.has('btnFight') ? run.tap('btnFight') : run.tap('btnChoice', pick(run.parts('btnChoice').length)));
  if (gui.getAlertCount()) await alert.confirm();
  if (!isOpen('lyBuildingEventDebuff')) return;
  await layer('lyBuildingEventDebuff').tap('effect');
  await layer('lyBuildingEventDebuff').tap('btnRemove');
}

it.each(buildings)('building $id can be played to its end by random choices', { timeout: 60_000 }, async ({ id }) => {
  await enter('rich', {
    arrange(player) {
      forgetBuildings(player);
      player.data.worldNpcs[id] = { isUnlock: true };
    },
  });
  const random = seed(id);
  await enterBuilding(id);
  for (let moves = 0; moves < MOST_MOVES && !isOpen('lyBuildingEventOver'); moves++) {
    await move((count) => Math.floor(random() * count));
    await playOn();
  }
  expect(layer('lyBuildingEventOver').textOf('verdict')).toBe('Journey’s End');
  await layer('lyBuildingEventOver').tap('btnClose');
  expect([isOpen('lyBuildingEventMain'), savedRun(id), npcOf(me(), id).isPass]).toEqual([false, undefined, true]);
});
