import { gui, gutil_char } from '@/game';
import { ActivityHeaderView, fill, type Node, part, type ScrollView, type TileNode, UIBase, UIType } from '@/ui';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { FoldingList } from '@/ui/controls/list/foldingList';
import { renWuMgr } from '../renWuMgr';
import { RenWuEvent } from '../taskEvents';
import { ETaskType } from '../taskTypes';
import { biographyChapters, type Chapter } from './biography';
import { TaskLinesView } from './chapterRow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBiography: void;
  }
}

/** Follows the main story chapter by chapter. A chapter unfolds into its rewards, which are claimed together. */
export class LyBiography extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  SV!: ScrollView;
  svItemP!: Node;

  private _list!: FoldingList<Chapter>;

  override onInit(): void {
    this._list = new FoldingList({
      scrollview: this.SV,
      item_tpl: this.svItemP,
      host: this,
      draw: drawChapter,
      drawDetail: (detail, chapter) => this.drawTasks(detail, chapter),
    });
    this.on([RenWuEvent.UPDATE_BAOXIANG, RenWuEvent.UPDATE_ALL], this.refresh);
    part(this, 'header', ActivityHeaderView).show({ text: gutil_char('LYBIOGRAPHY_3') });
  }

  override init(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.TIDEMARK);
    this.refresh();
  }

  private refresh(): void {
    const chapters = biographyChapters();
    const next = Math.max(
      0,
      chapters.findIndex(({ isFinish }) => !isFinish),
    );
    this._list.update(chapters, chapters[next]?.isLocked ? -1 : next);
    fill(this, { empty: !chapters.length });
  }

  private drawTasks(detail: Node, { tasks, subType }: Chapter): number {
    const onClaim = () => {
      if (!this.isWaiting) this.waitFor(renWuMgr.claimTasks({ type: ETaskType.BIOGRAPHY, subType }));
    };
    const lines = tasks.map(({ detail: text, rwd, status }) => ({ text, rewards: rwd, status, onClaim }));
    return part(detail, '.', TaskLinesView).show(lines);
  }
}

function drawChapter(cell: TileNode, { title, isLocked, isFinish, showRedPoint, done, size }: Chapter): void {
  fill(cell, {
    head: { grey: isLocked, click: () => isLocked && gui.tidTip('LYBIOGRAPHY_0') },
    name: title,
    lock: isLocked,
    btnShow: !isLocked,
    finished: !isLocked && isFinish,
    ProgressBar: { show: !isLocked && !isFinish, progress: done / size, text: `${done}/${size}` },
    dot: showRedPoint,
  });
}
