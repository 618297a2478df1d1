import { convertSecondToTime5, gd } from '@/game';
import { CompCountDown, Label, type Node, part } from '@/ui';
import type { Span } from '@/core/time/timeSpans';
import { uiLink } from '../links/uiLink';
import { timeTriggerMgr } from '../time/timeTriggerMgr';
import type { ButtonPanel } from './refreshers';

/** Shows a countdown on a button, replacing any earlier one. */
export function countDown(button: Node, endTs: number, onEnd?: () => void): void {
  button.childByName('lb_time')?.getComponent(CompCountDown)?.init(endTs, onEnd, undefined, convertSecondToTime5);
}

export function showNoTimeLeft(button: Node): void {
  const node = part(button, 'lb_time');
  node.getComponent(CompCountDown)!.deInit();
  node.getComponent(Label)!.text = convertSecondToTime5(0);
}

export const isNow = ({ startTs = 0, endTs = 0 }: Partial<Span>): boolean => startTs <= gd.sysTs && gd.sysTs < endTs;

/** Shows a button between two times while its link is unlocked. It appears and disappears automatically. */
export function refreshBtnState(
  button: Node,
  panel: ButtonPanel,
  { startTs = 0, endTs = 0 }: Partial<Span>,
  link: number,
): void {
  const { name } = button;
  button.active = isNow({ startTs, endTs }) && uiLink.checkLink(link);
  if (button.active) countDown(button, endTs, () => panel.refreshBtnShowByName([name]));
  else if (startTs > gd.sysTs) {
    timeTriggerMgr.addOneScmainSchedule({
      name: `button-${name}`,
      ts: startTs,
      cb: () => button.isValid && panel.refreshBtnShowByName([name]),
    });
  }
}
