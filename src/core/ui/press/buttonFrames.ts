import type { FrameAddress } from '@/engine/assets/frameSource';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import { Button } from '@/engine/widgets/button';

/** Shows another picture while the button on the same node is pressed or can't be. */
export class ButtonFrames extends Component {
  normal: FrameAddress = null;
  pressed: FrameAddress = null;
  disabled: FrameAddress = null;

  override lateUpdate(): void {
    const button = this.getComponent(Button);
    const sprite = this.getComponent(Sprite);
    if (button && sprite) sprite.frame = !button.interactable ? this.disabled : button.pressed ? this.pressed : this.normal;
  }
}
