/*
 * Lists the deeds with what each adds and whether it is done. Nothing is claimed here: the
 * finished ids come from the activity manager, and CHANGE_INFO brings the list up to date while it
 * is open.
 */
import { gutil_char } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Node, UIBase } from '@/ui';
import type { TemplatePointTaskRow } from '../../tables/activityRows';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import { taskTextOf } from '../templateLists';
import { partRow, pointTasksIn } from '../templateRules';
import { ceremonyPart } from './ceremonyPage';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyKFQDTaskDetail: { isBuy?: boolean } | void;
  }
}

/** The deeds of the day, which raise the festivity as soon as they are done. */
export class LyKFQDTaskDetail extends UIBase {
  content!: Node;
  list!: ETileListView<TemplatePointTaskRow>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'CEREMONY_DEEDS' });
    this.on(TemplateActivityEvent.CHANGE_INFO, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { activityId, subId } = ceremonyPart(this.node.name);
    // Read once for each refresh and shared by all rows.
    const done = tempActivityMgr.getReceivedIdsAutoPointTask(activityId);
    // This text key holds a list: entry 0 is the word for done, entry 1 the one for not yet done.
    const states = gutil_char<string[]>('LYKFQD_4');
    // keepPos holds the scroll position, so a deed finished meanwhile does not throw the reader
    // back to the top.
    this.list.setRows(
      pointTasksIn(partRow(subId)),
      (cell, task) => {
        const isDone = done.includes(task.id);
        fill(cell, {
          title: taskTextOf(task),
          value: `+${task.value ?? 0}`,
          status: { text: states[isDone ? 0 : 1], color: isDone ? ink.darkGood : ink.darkBad },
        });
      },
      { keepPos: true },
    );
  }
}
