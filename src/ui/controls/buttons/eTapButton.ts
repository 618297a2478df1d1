import { UIComponentBase } from '@/core/ui/base/uiComponentBase';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { isAlive } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';

export enum TapBtnStatus {
  SELECTED,
  UNSELECTED,
}

export type TapButtonHandler = (node: Node, index: number) => void;

/** One of several buttons of which one is selected. Its look follows: a picture, the colour of its text, or nodes that come and go. */
export class ETapButton extends UIComponentBase {
  /** What is tapped; the button's own node when empty. */
  btnN: Node | null = null;
  /** Grows while it is pressed. */
  isScale = false;

  /** Shows the first of `icons` while selected, else the second, on `icon` or on its own sprite. */
  isIcon = false;
  icons: readonly FrameAddress[] = [];
  icon: Sprite | null = null;

  /** Colours `nameL`, or its own label. */
  isName = false;
  selectColor = '#ffffff';
  unselectColor = '#ffffff';
  nameL: Label | null = null;

  /** Shown only while it is selected. */
  selectedN: Node | null = null;

  private _index = -1;
  private _state = TapBtnStatus.UNSELECTED;
  private _handler: TapButtonHandler | null = null;

  init(index: number, handler: TapButtonHandler | null): void {
    this._index = index;
    this._handler = handler;
    this.setClickEvent();
  }

  get state(): TapBtnStatus {
    return this._state;
  }

  get selected(): boolean {
    return this._state === TapBtnStatus.SELECTED;
  }
  /** Selecting reports to the owner as a tap does; the opposite only changes the look. */
  set selected(value: boolean) {
    this.setState(value ? TapBtnStatus.SELECTED : TapBtnStatus.UNSELECTED);
    if (value) this.onSelected();
  }

  setState(state: TapBtnStatus): void {
    this._state = state;
    const isOn = state === TapBtnStatus.SELECTED;
    const sprite = this.isIcon ? (this.icon ?? this.getComponent(Sprite)) : null;
    if (sprite) sprite.frame = this.icons[isOn ? 0 : 1] ?? null;
    const label = this.isName ? (this.nameL ?? this.getComponent(Label)) : null;
    if (label) label.color = isOn ? this.selectColor : this.unselectColor;
    if (this.selectedN) this.selectedN.active = isOn;
  }

  onSelected(): void {
    if (this.selected) this._handler?.(this.node, this._index);
  }

  private setClickEvent(): void {
    const target = this.btnN ?? this.node;
    const button = target.getComponent(Button) ?? target.addComponent(Button, { target });
    Object.assign(button, { transition: this.isScale ? 'scale' : 'none', duration: 0.1, zoomScale: 1.05 } satisfies Partial<Button>);
    target.off('click');
    target.on('click', () => {
      if (isAlive(target)) this.selected = true;
    });
  }
}
