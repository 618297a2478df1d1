import { gui } from '@/game';
import { fill, type Node, tween, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import type { PfChengHaoItem } from '@/player/head';
import { additionalMgr } from '../additional/additionalMgr';
import { joinedIds, storedIds } from '../additional/newMarks';
import { UNSHOWN_TITLES } from '../additional/titleStore';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Titles to show after those that are stored as unshown. */
    lyReceiveChengHao: number[];
  }
}

/** Shows newly received titles, one for each tap. */
export class LyReceiveChengHao extends UIBase {
  titleIcon!: PfChengHaoItem;
  btnNode!: Node;

  override init(ids: number[]): void {
    additionalMgr.saveChengHaoReceive(joinedIds(UNSHOWN_TITLES, ids));
    this.showNext();
    fill(this, { btnNode: { show: true, click: () => this.showNext() } });
  }

  private showNext(): void {
    const [id, ...rest] = storedIds(UNSHOWN_TITLES);
    if (!id) return gui.closeLayer(this);
    // A double click doesn't pass over a title unseen.
    input.cover();
    additionalMgr.saveChengHaoReceive(rest);
    this.titleIcon.reset(id);
    this.btnNode.active = rest.length > 0;
    tween(this.titleIcon.node).set({ scaleX: 0.5, scaleY: 0.5 }).to(0.35, { scale: 1 }, { easing: 'backOut' }).start();
  }
}
