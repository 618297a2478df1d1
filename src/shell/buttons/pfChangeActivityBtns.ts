import { Component, type Node, Sprite } from '@/ui';
import type { FrameAddress } from '@/engine/assets/frameSource';

/** Shows one of several icons on a button. */
export class PfChangeActivityBtns extends Component {
  /** Shows the icon at `showIdx` from the start. */
  isStartInitShow = true;
  showIdx = 0;
  btnSpr: FrameAddress[] = [];
  btn: Node | null = null;

  override start(): void {
    if (this.isStartInitShow) this.initShow();
  }

  initShow(): void {
    this.setBtns({ idx: this.showIdx });
  }

  setBtns({ idx = 0 }: { idx?: number }): void {
    if (this.btn) this.btn.getOrAddComponent(Sprite).frame = this.btnSpr[idx] ?? this.btnSpr[0] ?? null;
  }
}
