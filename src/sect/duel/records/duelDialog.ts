import { createDialogTap, type Node, UIBase } from '@/ui';
import type { TapLayerInfo, TapParams } from '@/ui/controls/tabs/tapLayerInfo';

/** A dialog with a personal page and a page for the sect. */
export abstract class DuelDialog extends UIBase {
  content!: Node;
  tapInfos: TapLayerInfo[] = [];
  /** The key of the title. */
  protected abstract readonly tid: string;

  override init(params?: TapParams): void {
    createDialogTap({ host: this, content: this.content, tapInfos: this.tapInfos, params, tid: this.tid });
  }
}
