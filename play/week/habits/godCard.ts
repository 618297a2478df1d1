import { EMgr, gmgr } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { hasDot } from '../../dots';
import { layer } from '../../screens';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, skipAnimations, tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { visit } from '../ways';

const EVENT = 'lyShenKaChallenge';
const [PATH, TRIAL, CALL, , GIFTS] = [0, 1, 2, 3, 4];

const record = () => gmgr.get(EMgr.TEMPLATEACTIVITY).getInfoByType(ETemplateActivity.SHEN_KA);

/** Climbs the dragon until a fight is lost, takes the boxes, fights in the trial, calls gods and wishes for gifts. */
export const godCard: Habit = {
  needs: EVENT,
  isDue: () => hasDot(EVENT),
  async play() {
    const event = await visit('lyDFMain', EVENT);
    const show = (tab: number) => tap(tabsOf(event)[tab]!);
    await show(PATH);
    for (let before = -1; event.has('btnFight') && (record().chapter?.id ?? 0) > before;) {
      before = record().chapter?.id ?? 0;
      await tap(event, 'btnFight');
      await tap(layer('lyMonsterInfo'), 'nTiaoZhan');
      await backTo(EVENT);
    }
    await show(TRIAL);
    while (record().trial?.fightNum) await use(event.part('btnFight'));
    if (hasDot(`${EVENT}_pfShenKaDailyGift`)) {
      await show(GIFTS);
      for (const gift of [0, 1, 2]) await tap(event, 'itemName', gift);
      await use(event.part('btnWish'));
    }
    await show(CALL);
    await skipAnimations(event);
    await repeat(
      () => hasDot(`${EVENT}_pfXinYuanZhaoHuan`),
      () => use(event.part('one')),
    );
    await followDots(event);
  },
};
