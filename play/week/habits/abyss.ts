import { floorOf, wayInto } from '@/modes/abyss/shenYuanRules';
import { shenyuanMgr } from '@/modes/abyss/shenYuanMgr';
import { AbyssDot, canExplore } from '@/modes/abyss/shenYuanRedPoints';
import { EShenYuanOpenState } from '@/modes/abyss/shenYuanTypes';
import { gd, getNumById, gxls } from '@/game';
import { hasDot } from '../../dots';
import { alert, isOpen, layer } from '../../screens';
import { wait } from '../../time';
import type { View } from '../../view';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, tap, use, useIfThere } from '../hands';
import { backTo } from '../overlays';
import { follow, throughBattlefield } from '../ways';

const { END, START } = EShenYuanOpenState;
const PIT = 'lyShenYuanMain';
const FLOOR = 'lyShenYuanExplore';

const isWithoutTeam = () => shenyuanMgr.getCurState() !== END && !shenyuanMgr.teamSelf.id;

/** Applies to one team after the other, until one takes the player in. */
async function joinTeam(pit: View): Promise<void> {
  await tap(pit, 'btnState');
  await alert.confirm();
  const list = layer('lyShenYuanAllTeams');
  for (let index = 0; isOpen('lyShenYuanAllTeams') && list.part('btnApply', index).isShown; index++) {
    await list.tap('btnApply', index);
    await wait();
  }
  await backTo(PIT);
}

const canGoDown = () =>
  wayInto(floorOf(shenyuanMgr.getSYMYData()) + 1, {
    held: getNumById,
    counted: (event) => shenyuanMgr.getPointNum(event),
  });

async function goDown(floor: View): Promise<void> {
  const map = await follow(floor.part('miniMap'), 'lyShenYuanMap');
  const way = await follow(map.part(`floor${floorOf(shenyuanMgr.getSYMYData()) + 1} view`), 'lyShenYuanNextFloor');
  await tap(way, way.has('btnGo') ? 'btnGo' : 'btnPay');
  await backTo(FLOOR);
  await wait(2);
}

/** Takes what is found and fights what stands in the way. It goes around whoever was stronger, and asks the team for help. */
async function meet(floor: View): Promise<void> {
  const { coldEndTs = 0, isSign = false } = shenyuanMgr.getSYMYData().event!;
  if (coldEndTs > gd.sysTs) {
    if (!isSign) await use(floor.part('btnSign'));
    await use(floor.part('btnBypass'));
  } else await use(floor.part('btnAct'));
  await wait(1.5);
}

/** Opens the chests for which the player has a key. */
async function openChests(pit: View): Promise<void> {
  const chests = await follow(pit.part('btnBox'), 'lyShenYuanBox');
  for (const [slot, [key, need]] of (gxls.getter.getYyzcBaseConfig().symyBoxOpen ?? []).entries()) {
    const { silverBox = 0, goldBox = 0 } = shenyuanMgr.getSYMYData();
    const count = Math.min([silverBox, goldBox][slot]!, Math.floor(getNumById(key) / need));
    for (let opened = 0; opened < count; opened++) await use(chests.part(`slot${slot} btnOpen`));
  }
  await backTo(PIT);
}

/** Finds a team, explores while there is stamina, and goes down as soon as there is a way. */
export const abyss: Habit = {
  needs: PIT,
  isDue: () => shenyuanMgr.isInGroup && (isWithoutTeam() || hasDot(AbyssDot.ALL)),
  async play() {
    const pit = await throughBattlefield('The abyss', PIT);
    if (isWithoutTeam()) await joinTeam(pit);
    if (shenyuanMgr.teamSelf.id && shenyuanMgr.getCurState() === START) {
      const floor = await follow(pit.part('btnState'), FLOOR);
      await wait(1);
      await repeat(
        () => shenyuanMgr.getSYMYData().event?.id || canExplore(shenyuanMgr),
        async () => {
          if (canGoDown()) return goDown(floor);
          if (shenyuanMgr.getSYMYData().event?.id) return meet(floor);
          await use(floor.part('btnExplore'));
          await wait(3);
        },
      );
      if (hasDot(AbyssDot.LOG)) await useIfThere(await follow(floor.part('btnLog'), 'lyShenYuanLog'), 'btnClaim');
      await backTo(FLOOR);
      await tap(floor, 'btnClose');
    }
    if (hasDot(AbyssDot.BOX)) await openChests(pit);
    await followDots(pit, ['btnAgree']);
  },
};
