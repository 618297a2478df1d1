import { assign } from '@/core/data/objects';
import { Component } from '@/ui';
import { stage } from '@/engine/stage';

export type WebViewState = 'loading' | 'loaded' | 'error';

/** The load timeout in seconds. An embedded page can't report its own failure. */
const PATIENCE = 15;

/** Shows a web page over its node. */
export class WebView extends Component {
  onState: ((state: WebViewState) => void) | null = null;
  private _frame: HTMLIFrameElement | null = null;
  private _url = '';

  get url(): string {
    return this._url;
  }
  set url(url: string) {
    this._url = url;
    if (!url || !stage.isOpen) return;
    const frame = (this._frame ??= this.create());
    const giveUp = () => this.onState?.('error');
    // oxlint-disable-next-line unicorn/prefer-add-event-listener -- a new address replaces the earlier listener
    frame.onload = () => {
      this.unschedule(giveUp);
      this.onState?.('loaded');
    };
    frame.src = url;
    this.onState?.('loading');
    this.unscheduleAll();
    this.scheduleOnce(giveUp, PATIENCE);
  }

  /** The page may be hidden while it loads. */
  set visible(value: boolean) {
    if (this._frame) this._frame.style.visibility = value ? 'visible' : 'hidden';
  }

  private create(): HTMLIFrameElement {
    const frame = document.createElement('iframe');
    frame.setAttribute('sandbox', '');
    frame.style.cssText = 'position:fixed;border:0';
    document.body.append(frame);
    return frame;
  }

  override lateUpdate(): void {
    if (!this._frame) return;
    const { x, y, width, height } = stage.toWindow(this.node.worldBounds());
    assign(this._frame.style, { left: `${x}px`, top: `${y}px`, width: `${width}px`, height: `${height}px` });
  }

  override onDestroy(): void {
    this._frame?.remove();
  }
}
