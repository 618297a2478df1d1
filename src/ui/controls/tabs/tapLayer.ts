import { UIBase } from '@/ui/frame/base/uiBase';
import { UIType } from '@/ui/frame/base/uiType';
import type { Node } from '@/engine/node';
import { createScrollTapGroupLayer } from './pfScrollTapGroupLayer';
import { createTapGroupLayer, PfTapGroupLayer, type TapGroupOptions } from './pfTapGroupLayer';
import type { TapLayerInfo, TapParams } from './tapLayerInfo';

/** A full screen that is made of tabs. `TapScreen` writes its prefab; a subclass adds what else the layer does. */
export class TapLayer extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  /** Holds the pages. */
  content: Node | null = null;
  tapInfos: TapLayerInfo[] = [];
  /** Uses small buttons, for layers with many tabs. */
  scroll = false;
  btnType: 1 | 2 | undefined = undefined;
  title = true;
  /** False hides the row, for a layer with a single page. */
  hasRow = true;

  private _tapGroup: PfTapGroupLayer | null = null;

  /** The tab frame. It exists by the time of the first page's `init`. */
  get tapGroup(): PfTapGroupLayer {
    return (this._tapGroup ??= this.node.children
      .map((child) => child.getComponent(PfTapGroupLayer))
      .find((frame) => frame)!);
  }

  override init(params?: TapParams): void {
    const { content, tapInfos, title, btnType } = this;
    const options: TapGroupOptions = { params, content, tapInfos, title, btnType, host: this };
    const frame = this.scroll ? createScrollTapGroupLayer(options) : createTapGroupLayer(options);
    if (!this.hasRow) frame.hideTapPanel();
  }

  /** Called when the layer is opened again, with another tab or other data. */
  override reset(params?: TapParams): void {
    if (params?.idx !== undefined) this.tapGroup.resetTapinfo(this.tapInfos, params.idx, params.data);
  }

  /** Called after a tab has been opened. */
  onTapChange(_index: number): void {}
}
