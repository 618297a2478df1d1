import { EMgr, EXlsName, getTxt, gmgr, goodsOf, gui } from '@/game';
import { createDialog, type ETileListView, type Node, part, type TileNode, UIBase } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { ShenKaActivityEvent, TemplateActivityEvent } from '../../templateEvents';
import { boxStatus } from '../godCardRules';
import type { ShenKaChapterRow } from '../godCardRows';

interface ChapterBoxes {
  /** The fights that complete a chapter. */
  chapterItems: readonly ShenKaChapterRow[];
  activityId: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityRewardTask: ChapterBoxes;
  }
}

/** The boxes of the path, one for each chapter. */
export class LyActivityRewardTask extends UIBase {
  content!: Node;
  list!: ETileListView<ShenKaChapterRow>;

  private _boxes!: ChapterBoxes;

  override init(boxes: ChapterBoxes): void {
    this._boxes = boxes;
    createDialog({ content: this.content, host: this, tid: 'LYACTIVITYREWARDTASK_0' });
    this.on([ShenKaActivityEvent.RECEIVE_CHAPTER_BOX, TemplateActivityEvent.CHANGE_INFO], () => this.refresh());
    this.refresh(false);
  }

  private refresh(keepPos = true): void {
    this.list.setRows(this._boxes.chapterItems, this.drawBox, { keepPos });
  }

  private drawBox(cell: TileNode, { id, reward, txtDesc }: ShenKaChapterRow): void {
    const activities = gmgr.get(EMgr.TEMPLATEACTIVITY);
    part(cell, '.', TaskRowView).show({
      text: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
      rewards: goodsOf(reward),
      status: boxStatus(id, activities.getActivityInfoByActivityId(this._boxes.activityId).chapter),
      onGo: () => gui.closeLayer(this),
      onClaim: () => this.isWaiting || this.waitFor(activities.getChapterReward(id)),
    });
  }
}
