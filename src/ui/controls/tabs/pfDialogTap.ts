import { BUILDER } from '@/core/constants/assetNames';
import { createFrame } from '@/ui/frame/dialogs/frames';
import type { Node } from '@/engine/node';
import { Align } from '@/engine/widgets/align';
import { PfTapGroupLayer, type TapGroupOptions } from './pfTapGroupLayer';

declare module '@/ui/frame/dialogs/frames' {
  interface Frames {
    pfDialogTap: PfDialogTap;
  }
}

export interface DialogTapOptions extends Pick<TapGroupOptions, 'tapInfos' | 'params'> {
  /** The parent of the pages. It is moved into the frame. */
  content: Node;
  /** The host layer. Its `canTapBtnClick` can veto a tab change by returning false. */
  host: TapGroupOptions['host'] & { canTapBtnClick?(index: number): boolean };
  /** The key of the title. */
  tid: string;
}

/** The sheet is offset to the right of the title's brush stroke. */
const CONTENT_X = 12;
/** The space for the title and tabs above the pages, and for the border below. */
const HEAD_HEIGHT = 164;
const FOOT_HEIGHT = 28;

/** The common frame of dialogs with a tab for each page. */
export class PfDialogTap extends PfTapGroupLayer {
  private _mayOpen: (index: number) => boolean = () => true;

  override init({ content, host, tid, tapInfos, params }: DialogTapOptions): void {
    const { node, layerInfoJs } = this;
    if (content.height) node.height = content.height + HEAD_HEIGHT + FOOT_HEIGHT;
    content.getComponent(Align)?.destroy();
    content.setPosition(CONTENT_X, (FOOT_HEIGHT - HEAD_HEIGHT) / 2);
    node.addChild(content);
    layerInfoJs.silence();
    layerInfoJs.titleL!.tid = tid;
    this._mayOpen = (index) => host.canTapBtnClick?.(index) !== false;
    super.init({ content, host, tapInfos, params, effect: false, btnType: 2 });
  }

  override openPanle(index: number, data?: unknown): void {
    // Marking the button of the tab that was just opened calls this again.
    if (index === this.tapIdx || this._mayOpen(index)) super.openPanle(index, data);
  }

  setTitle(title: string): void {
    this.layerInfoJs.refreshLinkTableInfo(title);
  }
}

/** Puts the dialog frame with tabs around a layer's pages. */
export const createDialogTap = (options: DialogTapOptions): PfDialogTap => createFrame(BUILDER.PFDIALOGTAP, options);
