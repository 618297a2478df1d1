/** What the members of a sect do for each other. */
import { gxls } from '@/config/gxls';
import { gd } from '@/core/data/gd';
import { userMgr } from '@/player/userMgr';
import { HongBaoDot, jmHongBao } from '@/sect/redPackets/jmHongBao';
import { SectDot } from '@/sect/sectDots';
import { zongMenMgr } from '@/sect/zongMenMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import { hasDot } from '../../dots';
import { layer } from '../../screens';
import type { Habit } from '../habit';
import { repeat, tap, use, useIfThere } from '../hands';
import { visitSect } from './sect';

const needs = 'lyZMMain';
/** The price hardly falls any more. */
const EVENING = 20;
const SLOTS = 2;

const helpsLeft = () => gxls.getter.getJmConfig().assistFree - (zongMenMgr.getAssistInfo()?.free ?? 0);

/** Asks for two things a day, gives the free helps, and opens the chest. */
export const helping: Habit = {
  needs,
  isDue: () =>
    !!zongMenMgr.id &&
    (hasDot(SectDot.OWN_ASSIST) || helpsLeft() > 0 || (zongMenMgr.getAssistInfo()?.tasks ?? []).length < SLOTS),
  async play() {
    const help = await visitSect('lyZMAssist');
    for (const slot of ['item1', 'item2']) await useIfThere(help, `${slot} btnClaim`);
    for (let asked = zongMenMgr.getAssistInfo()?.tasks?.length ?? 0; asked < SLOTS; asked++) {
      await tap(help, 'free');
      await layer('lyZMAssistSelect').tap('itemCell', asked);
      await layer('lyZMAssistSelect').tap('btnAsk');
    }
    await help.tapText('The others');
    await repeat(
      () => helpsLeft() > 0 && help.part('btnAssist').isEnabled,
      () => use(help.part('btnAssist')),
    );
    await help.tapText('My requests');
    if (hasDot(SectDot.OWN_ASSIST)) await use(help.part('chest'));
  },
};

const isEvening = () => new Date(gd.sysTs).getHours() >= EVENING;
const hasBargained = () => zongMenMgr.bargains.some(({ uid }) => uid === userMgr.uid);

/** Bargains in the morning, and buys in the evening. */
export const bargaining: Habit = {
  needs,
  isDue: () => hasDot(SectDot.BARGAIN) && (isEvening() || !hasBargained()),
  async play() {
    const stall = await visitSect('lyZMBargainirg');
    if (stall.textOf('btnMain') === 'Bargain') await use(stall.part('btnMain'));
    if (isEvening()) await use(stall.part('btnMain'));
  },
};

export const sectTasks: Habit = {
  needs,
  isDue: () => !!zongMenMgr.id && (hasDot(SectDot.BUILDING) || renWuMgr.getRWItemsNum(ETaskType.JZ) > 0),
  async play() {
    const site = await visitSect('lyZMBuild');
    await useIfThere(site, 'btnClaimAll');
    for (const chest of site.parts('pfBaoXiangItem')) if (hasDot(SectDot.BUILDING)) await tap(chest);
  },
};

/** Hands out what it has earned, and takes a share of every packet. */
export const redPackets: Habit = {
  needs,
  isDue: () => jmHongBao.remainCount > 0 && (hasDot(HongBaoDot.OTHERS) || hasDot(HongBaoDot.OWN)),
  async play() {
    const tree = await visitSect('lyJMHongBao');
    for (const [tab, dot] of [
      ['From the sect', HongBaoDot.OTHERS],
      ['My own', HongBaoDot.OWN],
    ] as const) {
      await tree.tapText(tab);
      await repeat(
        () => hasDot(dot),
        () => use(tree.part('btn')),
      );
    }
  },
};
