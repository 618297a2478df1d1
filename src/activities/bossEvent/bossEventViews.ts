import { convertNum, convertSecondToTime7, EXlsName, gd, gui, gutil_char, gxls, sprintf } from '@/game';
import { type Component, CountdownView, part } from '@/ui';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { activityNormal } from '../normal/activityNormal';

/** Every five tiers have a badge of their own. */
const TIERS_A_BADGE = 5;

export const tierName = (lv: number): string =>
  lv
    ? sprintf(gutil_char('LYLPTIANFUDETAIL_0'), gutil_char<string[]>('LYSTLINGWU_3')[lv - 1] ?? lv)
    : gutil_char('LYACTIVITYSJLBCHALLENGE_6');

export const tierBadge = (lv: number): string => `sprite/bossEvent/tier${Math.max(1, Math.ceil(lv / TIERS_A_BADGE))}`;

/** What the player needs for the tier after `lv`, or that there is none. */
export const nextTierText = (next: { lv: number; attack: number } | undefined): string =>
  next
    ? sprintf(gutil_char('LYACTIVITYSJLBCHALLENGE_2'), convertNum(next.attack), next.lv)
    : gutil_char('LYACTIVITYSJLBCHALLENGE_5');

/** Whether the event runs. If not, a tip says so. */
export function checkRunning(endTs = activityNormal.getSYXSData().endTs): boolean {
  const isRunning = endTs > gd.sysTs;
  if (!isRunning) gui.tidTip('LYJZFYMAIN_23');
  return isRunning;
}

export function showTimeLeft(host: Component, tid: string, endedTid: string, onEnd?: () => void): void {
  part(host, 'timeDesc', CountdownView).until(activityNormal.getSYXSData().endTs, {
    template: gutil_char(tid),
    format: convertSecondToTime7,
    ended: endedTid && gutil_char(endedTid),
    onEnd,
  });
}

/** The first pack of the chain that isn't bought in this turn. */
export const currentPack = (): number | undefined =>
  gxls.getter.getFirstRechargeCurId(chongZhiMgr.rechargeData.record, EXlsName.SYXS_GIFT);
