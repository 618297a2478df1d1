import type { Node } from '@/engine/node';
import { Align } from '@/engine/widgets/align';
import { alignWithin } from '@/ui/controls/list/core/scrollArea';
import { type FittingList, NOTE_HEIGHT } from '@/ui/controls/list/endWithRows';
import type { UIBase } from '../base/uiBase';
import { gui } from '../gui';
import { LayerFrame } from './frames';
import { PfLayerOther } from './pfLayerOther';

export interface DialogOptions {
  /** The layer's content, which moves into the frame. */
  content: Node;
  /** The layer to close, whose table row also supplies the title. */
  host: UIBase;
  /** The frame becomes as wide as the content. */
  width?: boolean;
  /** The text key of the title, in place of the one from the tables. */
  tid?: string;
  /** The page whose title is read from the tables. */
  idx?: number;
  /** Whether a gleam animates across the title. */
  effect?: boolean;
  /**
   * A list that the dialog is only as high as its rows need. It is aligned to the content's top and bottom, and so is
   * everything around it.
   */
  rows?: FittingList;
}

/** The sheet is offset to the right because the title's brush stroke sticks out on the left. */
const CONTENT_X = 12;
const SIDE_MARGINS = 40;
/** Space for the title above the content and for the border below it. */
const TITLE_HEIGHT = 96;
const FOOT_HEIGHT = 28;

/** The common frame of dialogs: a sheet of paper as large as the content, with a title and a close button. */
export class PfDialog extends LayerFrame {
  btnClose: Node | null = null;
  /** The title's effect. */
  titleSkeN!: Node;

  private _content: Node | null = null;

  get content(): Node | null {
    return this._content;
  }

  /** Title, help and money bar. */
  get layerInfo(): PfLayerOther {
    return this.getComponent(PfLayerOther)!;
  }

  init({ content, host, width = false, tid, idx = 0, effect = false, rows }: DialogOptions): void {
    const { node, layerInfo } = this;
    this._content = content;
    if (width) node.width = content.width + SIDE_MARGINS;
    if (rows) this.followRows(content, rows);
    if (content.height) node.height = content.height + TITLE_HEIGHT + FOOT_HEIGHT;
    content.getComponent(Align)?.destroy();
    content.setPosition(CONTENT_X, (FOOT_HEIGHT - TITLE_HEIGHT) / 2);
    node.addChild(content);
    if (tid) {
      layerInfo.silence();
      layerInfo.titleL!.tid = tid;
    } else {
      layerInfo.lyName = host.node.name;
      layerInfo.refresh(idx);
    }
    this.titleSkeN.active = effect;
    gui.onclick(this.btnClose, () => gui.closeLayer(host), true);
  }

  /** The dialog starts low and grows with its rows. It doesn't shrink again under the player's finger. */
  private followRows(content: Node, list: FittingList): void {
    alignWithin(list.node);
    const most = list.node.height;
    const others = content.height - most;
    let [fitted, length] = [0, NOTE_HEIGHT];
    list.fitFrame = (count) => {
      // The note that follows the last row may need more room than that row did.
      if (count ? count <= fitted : length >= NOTE_HEIGHT) return;
      // The length is unknown while the cell's prefab isn't loaded.
      const needed = count ? list.lengthOf(count) || most : NOTE_HEIGHT;
      length = fitted ? Math.max(length, needed) : needed;
      fitted = Math.max(fitted, count);
      content.height = others + Math.min(most, length);
      this.node.height = content.height + TITLE_HEIGHT + FOOT_HEIGHT;
    };
    content.height = others + Math.min(most, length);
  }

  /** Replaces the title. */
  setTitle(title: string): void {
    this.layerInfo.refreshLinkTableInfo(title);
  }
}
