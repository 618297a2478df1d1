/*
 * Shows a text with two answers, each of which runs its optional callback and closes the layer.
 */
import { gui } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase, UIType } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBuildingAlert: { content: string; ok?: () => void; cancel?: () => void };
  }
}

/** A confirmation that is a layer, so that whatever its answer opens lies above it. */
export class LyBuildingAlert extends UIBase {
  protected override _uiType = UIType.NORMAL;
  content!: Node;

  override init({ content, ok, cancel }: Layers['lyBuildingAlert']): void {
    createDialog({ content: this.content, host: this, tid: 'TIP' });
    // The callback runs before the close, so this layer is still open while the answer opens the
    // next one. A missing callback just closes it.
    const answer = (callback?: () => void) => () => {
      callback?.();
      gui.closeLayer(this);
    };
    fill(this, { lbContent: content, btnOk: answer(ok), btnCancel: answer(cancel) });
  }

  /**
   * Replaces the label of OK and leaves its click as `init` set it.
   */
  initBtnState({ ok }: { ok: { text: string } }): void {
    fill(this, { btnOk: ok.text });
  }
}
