import { isHeadless } from '../assets/files';
import { Component } from '../component';
import { EdgeFade } from '../draw/edgeFade';
import { ScrollView } from './scrollView';

/** How far the fade reaches at most. */
const REACH = 44;

/** Fades the ends of the scroll view beside it while the content goes on there, so that no text seems cut off. */
export class ScrollFade extends Component {
  /** @internal */
  readonly _fade = new EdgeFade();

  /** @internal */
  override _attached(): void {
    this._enabledChanged();
  }

  /** @internal */
  override _enabledChanged(): void {
    if (isHeadless) return;
    // Like a mask it breaks the draw batch, so a disabled one leaves nothing behind.
    if (this.enabled) this.node.view.addEffect(this._fade);
    else this.node.view.removeEffect(this._fade);
  }

  override lateUpdate(): void {
    const { width, height, anchorX, anchorY } = this.node;
    const scroll = this.getComponent(ScrollView);
    if (!scroll) return;
    const { edges, reach } = this._fade;
    edges[0] = -anchorX * width;
    edges[1] = (anchorY - 1) * height;
    edges[2] = edges[0] + width;
    edges[3] = edges[1] + height;
    const { offset, maxOffset } = scroll;
    // What is hidden by a few units needs no long fade.
    reach[0] = scroll.horizontal ? hidden(offset.x) : 0;
    reach[1] = scroll.vertical ? hidden(offset.y) : 0;
    reach[2] = scroll.horizontal ? hidden(maxOffset.x - offset.x) : 0;
    reach[3] = scroll.vertical ? hidden(maxOffset.y - offset.y) : 0;
  }

  /** @internal */
  override _release(): void {
    if (!isHeadless) this.node.view.removeEffect(this._fade);
  }
}

const hidden = (length: number): number => Math.max(0, Math.min(REACH, length));
