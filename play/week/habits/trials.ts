import { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import { liLianMgr } from '@/modes/trials/liLianMgr';
import { FLOOR_BOSS } from '@/modes/dyzs/dyzsRules';
import { mountainFloors } from '@/modes/trials/runs/runFloors';
import { SLMJCAMPTYPES } from '@/modes/trials/trialTypes';
import type { LayerName } from '@/ui/frame/base/layers';
import { layer } from '../../screens';
import { wait } from '../../time';
import { followDots } from '../dotTrail';
import { isEvening } from '../facts';
import type { View } from '../../view';
import type { Habit } from '../habit';
import { isDotted, repeat, tabsOf, tap, use, useIfThere } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { follow, visit } from '../ways';

const DUELS_A_DAY = 60;
/**
 * After how many defeats the player leaves the tower, the heart demons or Mount Buzhou. They cost nothing, so it tries for
 * longer when the day would otherwise end without progress.
 */
const PATIENCE = { usual: 4, beforeNight: 30 };

/** Gives a mode's own formation the best cards. */
const renewTeam = (mode: View) => use(mode.part('pfBtnFormation btn'));

/** Takes the stage rewards of a tower or of the heart demons. */
async function claimStages(mode: View): Promise<void> {
  const button = mode.part('pfStageRewardItem');
  await repeat(
    () => isDotted(button),
    async () => {
      const { name } = mode.node;
      await tap(button);
      if (isOnTop('lyTowerReward')) await tap(layer('lyTowerReward'), 'btnClaim');
      await backTo(name);
    },
  );
}

/** Fights floor after floor until one is lost or refused. */
async function climb(tower: View, floor: () => number): Promise<void> {
  for (let before = -1; floor() > before;) {
    before = floor();
    await useIfThere(tower, 'btnTZ');
  }
  await claimStages(tower);
}

/** Tries until it gets further than ever before. */
async function pressOn(floor: () => number, attempt: () => Promise<unknown>, patience: number): Promise<void> {
  const before = floor();
  for (let defeats = 0; defeats < patience && floor() === before; defeats++) await attempt();
}

const towerFloor = () => liLianMgr.getTowerMaxFloor(ECampTowerType.NORMAL);

export const tower: Habit = {
  needs: 'lyLLClimbingTower',
  async play() {
    const view = await visit('lyLLMain', 'lyLLClimbingTower');
    await climb(view, towerFloor);
    await repeat(
      () => view.textOf('sdNumL') !== '0 left',
      () => use(view.part('btn_sd')),
    );
  },
};

export const towerAgain: Habit = {
  needs: 'lyLLClimbingTower',
  isDue: isEvening,
  onceADay: true,
  async play() {
    const view = await visit('lyLLMain', 'lyLLClimbingTower');
    await pressOn(towerFloor, () => useIfThere(view, 'btnTZ'), PATIENCE.beforeNight);
    await claimStages(view);
  },
};

/** Spends each dungeon's free runs on the highest level that it can win. */
export const dungeons: Habit = {
  needs: 'lyLLZiYuanFuBen',
  async play() {
    const view = await visit('lyLLMain', 'lyLLZiYuanFuBen');
    for (const [index, tab] of tabsOf(view, 'tab').entries()) {
      const runs = () => liLianMgr.runsLeftOf(index + 1).free;
      if (!isDotted(tab)) continue;
      await tap(tab);
      for (let before = Infinity; runs() && runs() < before;) {
        before = runs();
        await useIfThere(view, 'btnTZ');
      }
      while (runs() && (await useIfThere(view, 'btnST', -1)));
    }
  },
};

export const spiritTowers: Habit = {
  needs: 'lySLMJMain',
  onceADay: true,
  async play() {
    const view = await visit('lyLLMain', 'lySLMJMain');
    for (const [index, camp] of SLMJCAMPTYPES.entries()) {
      await tap(view, `camp${index}`);
      await renewTeam(view);
      await climb(view, () => liLianMgr.getTowerMaxFloor(camp));
    }
  },
};

interface FreeMode {
  needs: LayerName;
  enter(): Promise<View>;
  /** Fights until a defeat. */
  run(mode: View): Promise<unknown>;
  /** The highest floor that the player has reached. */
  floor(): number;
  claim(mode: View): Promise<void>;
}

/** Two visits a day to a mode whose runs cost nothing. Each ends with the first run that gets further than any before. */
function morningAndEvening({ needs, enter, run, floor, claim }: FreeMode): [Habit, Habit] {
  let floorAtDawn = 0;
  const play = async () => {
    const before = floor();
    if (!isEvening()) floorAtDawn = before;
    const patience = isEvening() && before === floorAtDawn ? PATIENCE.beforeNight : PATIENCE.usual;
    const mode = await enter();
    await renewTeam(mode);
    await pressOn(floor, () => run(mode), patience);
    await claim(mode);
  };
  const habit = { needs, onceADay: true, play };
  return [habit, { ...habit, isDue: isEvening }];
}

export const [heartDemons, heartDemonsAgain] = morningAndEvening({
  needs: 'lyXinMoChallenge',
  enter: () => visit('lyLLMain', 'lyXinMoChallenge'),
  run: (mode) => use(mode.part('btnTZ')),
  floor: () => liLianMgr.getXinMo()?.maxFloor ?? 0,
  claim: claimStages,
});

const battlefield = async (entry: string, name: LayerName) =>
  follow((await visit('lyLLMain', 'lySGZCMain')).part('entry', entry), name);

const bout = () => liLianMgr.getBuZhouShan()?.maxFloor ?? 1;

export const [mountBuzhou, mountBuzhouAgain] = morningAndEvening({
  needs: 'lyBZSMain',
  enter: () => battlefield('Mount Buzhou', 'lyBZSMain'),
  async run(mode) {
    let from: number;
    do {
      from = bout();
      await useIfThere(mode, 'btnFight');
      // A cleared round leads on to the next.
    } while (mountainFloors.roundStartOf(bout()) > from);
  },
  floor: bout,
  claim: followDots,
});

/** Picks a team when a cycle begins, and fights on until a duel changes nothing. */
export const flood: Habit = {
  needs: 'lyDYZSMain',
  onceADay: true,
  async play() {
    const map = await battlefield('Taming the flood', 'lyDYZSMain');
    if (map.has('btnStart')) {
      const choice = await follow(map.part('btnStart'), 'lyDYZSShenMoChoose');
      for (const button of ['btnQuick', 'btnRisk']) await tap(choice, button);
      await backTo('lyDYZSMain');
    }
    await useIfThere(map, 'btnSweep');
    const run = () => liLianMgr.getDaYuZhiShui()!;
    const state = () => JSON.stringify([run().curFloor, run().monsterHps]);
    for (let before = '', duels = 0; state() !== before && duels < DUELS_A_DAY; duels++) {
      before = state();
      const monster = run().monsterHps!.findIndex((hp) => hp > 0);
      await tap(map, monster < 0 || monster === FLOOR_BOSS ? 'cell0_0' : `cell${8 - 2 * monster}_1`);
      if (isOnTop('lyDYZSShenMoChanllenge')) await tap(layer('lyDYZSShenMoChanllenge'), 'btnFight');
      await backTo('lyDYZSMain');
      await wait(2);
    }
    await followDots(map);
  },
};
