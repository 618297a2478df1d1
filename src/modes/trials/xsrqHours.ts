import { EBtnShow, gd, gxls, isShowActiv } from '@/game';
import { getTimeInterval } from '@/core/time/timeSpans';
import { uiLink } from '@/shell/links/uiLink';

export const XSRQ_LINK = 1062;

/** Whether the player can fight the evil god now. */
export const isOnXSRQOpen = (): boolean =>
  gxls.getter.isXsrqOpen(gd.sysTs) && uiLink.checkLink(XSRQ_LINK) && isShowActiv(EBtnShow.LYXSRQ);

/** The next time at which the daily opening hours begin or end. */
export function nextXsrqBoundary(now: number): number | undefined {
  const hours = gxls.getter.getShangGuPara().xsrqOpenTime;
  if (!hours) return undefined;
  const today = new Date(now).setMilliseconds(0);
  const tomorrow = new Date(today).setDate(new Date(today).getDate() + 1);
  const { startTs, endTs } = getTimeInterval(hours, today);
  return [startTs, endTs, getTimeInterval(hours, tomorrow).startTs].find((time) => time > now);
}
