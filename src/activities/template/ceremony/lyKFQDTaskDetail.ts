import { EXlsName, getTxt, gutil_char, sprintf } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Node, UIBase } from '@/ui';
import { pointMgr } from '@/shell/points/pointMgr';
import type { TemplatePointTaskRow } from '../../tables/activityRows';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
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
    const done = tempActivityMgr.getReceivedIdsAutoPointTask(activityId);
    const states = gutil_char<string[]>('LYKFQD_4');
    this.list.setRows(
      pointTasksIn(partRow(subId)),
      (cell, { id, point, para, txtDesc, value = 0 }) => {
        const isDone = done.includes(id);
        const text = getTxt(EXlsName.TXT_DESC, txtDesc, 'desc');
        fill(cell, {
          title: text ? sprintf(text, para) : pointMgr.getPointTxtByType(point, para),
          value: `+${value}`,
          status: { text: states[isDone ? 0 : 1], color: isDone ? ink.darkGood : ink.darkBad },
        });
      },
      { keepPos: true },
    );
  }
}
