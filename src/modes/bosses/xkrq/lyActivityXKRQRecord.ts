import { gutil_char, thisHour } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, fill, ink, type Node, UIBase } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { EActivityStatus, EActivityType } from '@/activities/activityTypes';
import { parseXmlFormatStr } from '@/social/chat/chatTexts';
import { uiLink } from '@/shell/links/uiLink';
import { clockOf } from '../kit/eventTimes';
import { activityXKRQ } from './xkrqMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXKRQRecord: void;
  }
}

type LogEntry = { id?: number; params?: unknown; ts?: number };

/** The fights and plunders of the current occurrence: the player's own, and those of the sect. */
export class LyActivityXKRQRecord extends UIBase {
  content!: Node;
  tabBtns!: ETapButtonGroup;
  sv!: ETileListView<LogEntry>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'XKRQ_LOG', rows: this.sv });
    this.on(ActivityEvent.GET_XKRQ_FIGHTLOG, ({ data }) =>
      this.showLog(this.tabBtns.selectIdx ? data.jmLogs : data.selfLogs),
    );
    this.on(ActivityEvent.CHANGE, (changes) => {
      const isNew = changes.some(
        ({ type, status }) => type === EActivityType.XKRQ && status === EActivityStatus.PREVIEW,
      );
      if (isNew) this.tabBtns.onSelect(0, true);
    });
    this.followTime(thisHour, () => activityXKRQ.getFightLog());
    const names = gutil_char<string[]>('XKRQ_LOG_TABS');
    const hasSects = uiLink.isOffered('lyZMMain');
    this.tabBtns.setTabs(hasSects ? names : names.slice(0, 1), (index) => {
      fill(this, { lb_tip: { text: gutil_char<string[]>('XKRQ_LOG_EMPTY')[index], color: ink.darkFaint } });
      this.showLog();
      activityXKRQ.getFightLog();
    });
    // A single tab offers no choice, so the list moves up into its place.
    this.tabBtns.node.active = hasSects;
    if (!hasSects) this.sv.node.y += this.tabBtns.node.height / 2;
    activityXKRQ.setRedPointRecord(false);
  }

  private showLog(entries: LogEntry[] = []): void {
    this.sv.setRows(
      entries.filter(({ id }) => id),
      (cell, { id, params, ts }) =>
        fill(cell, { time: ts ? clockOf(ts) : '', line: parseXmlFormatStr(Array.isArray(params) ? params : [], id) }),
      { keepPos: true },
    );
  }
}
