import { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import { liLianMgr } from '@/modes/trials/liLianMgr';
import { FLOOR_BOSS } from '@/modes/dyzs/dyzsRules';
import { SLMJCAMPTYPES } from '@/modes/trials/trialTypes';
import { uiLink } from '@/shell/links/uiLink';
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
/** A defeat on the mountain costs nothing, and its buffs are drawn anew. */
const MOST_DEFEATS = 4;

/** A new run costs nothing either. */
const DEMON_RUNS = 2;

/** How often the player tries on when a day would otherwise end without progress. */
const LAST_TRIES = 30;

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

export const heartDemons: Habit = {
  needs: 'lyXinMoChallenge',
  onceADay: true,
  async play() {
    const view = await visit('lyLLMain', 'lyXinMoChallenge');
    await renewTeam(view);
    for (let runs = 0; runs < DEMON_RUNS; runs++) await use(view.part('btnTZ'));
    await claimStages(view);
  },
};

/** The player tries again with what the day has brought. */
export const heartDemonsAgain: Habit = { ...heartDemons, isDue: isEvening };

const battlefield = async (entry: string, name: LayerName) =>
  follow((await visit('lyLLMain', 'lySGZCMain')).part('entry', entry), name);

const bout = () => liLianMgr.getBuZhouShan()?.maxFloor ?? 0;

export const mountBuzhou: Habit = {
  needs: 'lyBZSMain',
  onceADay: true,
  async play() {
    const view = await battlefield('Mount Buzhou', 'lyBZSMain');
    await renewTeam(view);
    for (let defeats = 0; defeats < MOST_DEFEATS;) {
      const before = bout();
      await useIfThere(view, 'btnFight');
      if (bout() === before) defeats++;
    }
    await followDots(view);
  },
};

/** The player tries again with what the day has brought. */
export const mountBuzhouAgain: Habit = { ...mountBuzhou, isDue: isEvening };

/** Modes in which a defeat costs nothing. */
const freeModes: { name: LayerName; enter(): Promise<View>; button: string; floor(): number }[] = [
  {
    name: 'lyLLClimbingTower',
    enter: () => visit('lyLLMain', 'lyLLClimbingTower'),
    button: 'btnTZ',
    floor: towerFloor,
  },
  {
    name: 'lyXinMoChallenge',
    enter: () => visit('lyLLMain', 'lyXinMoChallenge'),
    button: 'btnTZ',
    floor: () => liLianMgr.getXinMo()?.maxFloor ?? 0,
  },
  { name: 'lyBZSMain', enter: () => battlefield('Mount Buzhou', 'lyBZSMain'), button: 'btnFight', floor: bout },
];
/** The floor that each had reached on the evening before. */
const yesterday = new Map<LayerName, number>();

/** Where the day has brought no progress, the player tries on until it does. */
export const lastTries: Habit = {
  isDue: isEvening,
  onceADay: true,
  async play() {
    for (const { name, enter, button, floor } of freeModes.filter((mode) => uiLink.check(mode.name))) {
      const isStuck = () => floor() === yesterday.get(name);
      if (isStuck()) {
        const mode = await enter();
        for (let tries = 0; tries < LAST_TRIES && isStuck(); tries++) await useIfThere(mode, button);
      }
      yesterday.set(name, floor());
    }
  },
};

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
