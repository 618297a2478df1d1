import { gui } from '@/game';
import { fill, type Node, tween, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import type { PfChengHaoItem } from '@/player/head';
import { additionalMgr } from '../additional/additionalMgr';
import { joinedIds } from '../additional/newMarks';
import { UNSHOWN_TITLES } from '../additional/titleStore';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyReceiveChengHao: number[];
  }
}

/** Shows newly received titles, one for each tap. */
export class LyReceiveChengHao extends UIBase {
  titleIcon!: PfChengHaoItem;
  btnNode!: Node;
  receiveList: number[] = [];

  override init(ids: number[]): void {
    this.receiveList = ids;
    this.showNext();
    fill(this, { btnNode: { show: true, click: () => this.showNext() } });
  }

  private showNext(): void {
    // Titles may have arrived since this pop-up was queued.
    const [id, ...rest] = joinedIds(UNSHOWN_TITLES, this.receiveList);
    if (!id) return gui.closeLayer(this);
    this.receiveList = rest;
    // A double click doesn't pass over a title unseen.
    input.cover();
    additionalMgr.saveChengHaoReceive(rest);
    this.titleIcon.reset(id);
    this.btnNode.active = rest.length > 0;
    tween(this.titleIcon.node).set({ scaleX: 0.5, scaleY: 0.5 }).to(0.35, { scale: 1 }, { easing: 'backOut' }).start();
  }
}
