/** The arena's further modes, and the ladder of places beside them. */
import { gd } from '@/game';
import { JzjxDot } from '@/modes/arena/jzjx/jzjxMgr';
import { ArenaDot, lLArenaMgr } from '@/modes/arena/lLArenaMgr';
import { xdzdMgr } from '@/modes/arena/xdzd/xdzdMgr';
import { XdzdDot } from '@/modes/arena/xdzd/xdzdStore';
import { XdzdState } from '@/modes/arena/arenaTypes';
import { XldcDot, xldcMgr } from '@/modes/arena/xldc/xldcMgr';
import { goalsOf } from '@/modes/arena/xldc/xldcRules';
import { userMgr } from '@/player/userMgr';
import type { LayerName } from '@/ui/frame/base/layers';
import { hasDot } from '../../dots';
import { layer } from '../../screens';
import { followDots } from '../dotTrail';
import { isEvening, isFinished } from '../facts';
import type { Habit } from '../habit';
import { isDotted, repeat, tabsOf, tap, use, useIfThere } from '../hands';
import { backTo } from '../overlays';
import { follow, throughBattlefield, visit } from '../ways';

const inArena = async (place: string, name: LayerName) =>
  follow((await visit('lyLLMain', 'lyLLArenaMain')).part('place', place), name);

function dueChest(): number {
  const { totalFightNum, receivedIds } = lLArenaMgr.getXldcData();
  return goalsOf('xldcSessionRewards', totalFightNum, receivedIds).findIndex(isFinished);
}

/** Lets the formation screen fill the three teams, fights the free matches, and takes the chests and tasks. */
export const threeTeams: Habit = {
  needs: 'lyXLDCMain',
  isDue: () => hasDot(XldcDot.ALL),
  async play() {
    const gorge = await inArena('Arena of Xiongli', 'lyXLDCMain');
    await use(gorge.part('btnDefence'));
    await repeat(
      () => xldcMgr.freeMatches,
      async () => {
        const ready = await follow(gorge.parts('rival').at(-1)!.part('btnChallenge'), 'lyXLDCFightReady');
        await tap(ready, 'btnFight');
        await backTo('lyXLDCMain');
      },
    );
    await repeat(
      () => dueChest() >= 0,
      () => use(gorge.part('pfBaoXiangItem', dueChest())),
    );
    await followDots(gorge);
  },
};

const mayTakeSeat = () =>
  lLArenaMgr.meiShanCDTime < gd.sysTs && !lLArenaMgr.meiShanList?.some(({ userInfo }) => userInfo?.uid === userMgr.uid);

/** Reads who has taken its seat, and goes for the lowest one in the evening. */
export const seats: Habit = {
  needs: 'lyMeiShanOfBattle',
  isDue: () => hasDot(ArenaDot.SEATS) || (isEvening() && mayTakeSeat()),
  async play() {
    const mountain = await inArena('Seats of Mount Mei', 'lyMeiShanOfBattle');
    const lost = mountain.parts('seat').find(isDotted);
    const seat = await follow(lost ?? mountain.part('seat', 'Gate Keeper'), 'lyAltarOfChallenge');
    if (lost) await use(seat.part('btnRecord'));
    else await use(seat.part('btnChallenge'));
  },
};

const canBet = () => xdzdMgr.stage.state === XdzdState.guess && !xdzdMgr.match.betUid;

/** Honours the last winners, takes the round's chips, and bets on the first of the two. */
export const tournament: Habit = {
  needs: 'lyXDZDMain',
  isDue: () => canBet() || hasDot(XdzdDot.HALL) || hasDot(XdzdDot.BETS),
  async play() {
    const contest = await inArena('Tournament', 'lyXDZDMain');
    if (hasDot(XdzdDot.HALL)) for (const like of contest.parts('btnDianZan')) await use(like);
    await tap(tabsOf(contest)[1]!);
    await useIfThere(contest, 'btnTake');
    if (canBet()) {
      await tap(contest, 'btn_guess', 0);
      await tap(layer('lyXDZDGuessSelect'), 'btnMax');
      await tap(layer('lyXDZDGuessSelect'), 'btnOk');
      await backTo('lyXDZDMain');
    }
    await followDots(contest);
  },
};

/** Takes the day's challenges in one go, and honours the first three. */
export const nineHeavens: Habit = {
  needs: 'lyJZJXMain',
  isDue: () => hasDot(JzjxDot.FREE) || hasDot(JzjxDot.LIKES),
  async play() {
    const stair = await throughBattlefield('War in the nine heavens', 'lyJZJXMain');
    if (hasDot(JzjxDot.FREE)) {
      await use(stair.part('step', 0).part('btnDuel'));
      if (hasDot(JzjxDot.FREE)) await use(stair.part('btnSweep'));
    }
    await followDots(stair);
  },
};
