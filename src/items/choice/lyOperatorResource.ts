import { getNumById, gui } from '@/game';
import { createDialog, fill, type Layers, type Node, part, RichText, UIBase } from '@/ui';
import type { PfMoneyItem } from '@/shell/money/pfMoneyItem';
import { gotoItemSource } from '../cells/showItemDetail';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `desc` is rich text; its inline images come from `imageAtlas`, by default the items'. */
    lyOperatorResource: {
      desc?: string;
      imageAtlas?: RichText['imageAtlas'];
      resourceId: number;
      consumeNum: number;
      okCb?: () => void;
      cancelCb?: () => void;
    };
  }
}

/** Asks before a resource is spent, and leads to its sources if the player is short. `okCb` does the spending. */
export class LyOperatorResource extends UIBase {
  content!: Node;
  money!: PfMoneyItem;

  override init({ desc = '', imageAtlas, resourceId, consumeNum, okCb, cancelCb }: Layers['lyOperatorResource']): void {
    createDialog({ content: this.content, host: this, tid: 'LYOPERATORRESOURCE_0' });
    if (imageAtlas) part(this, 'desc', RichText).imageAtlas = imageAtlas;
    this.money.setId(resourceId);
    fill(this, {
      desc,
      btnOK: () => (getNumById(resourceId) < consumeNum ? gotoItemSource({ id: resourceId }) : this.finish(okCb)),
      btnCancel: () => this.finish(cancelCb),
    });
  }

  private finish(callback?: () => void): void {
    callback?.();
    gui.closeLayer(this);
  }
}
