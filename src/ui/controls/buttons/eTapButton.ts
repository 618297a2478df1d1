import { assign } from '@/core/data/objects';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { isAlive, type Component, type ComponentClass } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';

export enum TapBtnStatus {
  SELECTED,
  UNSELECTED,
}

export type TapButtonHandler = (node: Node, index: number) => void;

/** A tab button. Its selected state sets its frame, its text colour and the visibility of a child named "on". */
export class ETapButton extends UIComponentBase {
  /** The node that takes taps; defaults to the button's own node. */
  btnN: Node | null = null;
  /** Whether the button scales while pressed. */
  isScale = false;

  /** Shows the first of `icons` while selected, else the second, if there is one. */
  isIcon = false;
  icons: readonly FrameAddress[] = [];
  /** Defaults to the sprite of the own node or of the child "icon". */
  icon: Sprite | null = null;

  isName = false;
  selectColor = '#ffffff';
  unselectColor = '#ffffff';
  /** Defaults to the label of the own node or of the child "txt". */
  nameL: Label | null = null;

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
  /** Setting true notifies the owner as a tap does. Setting false only changes the look. */
  set selected(value: boolean) {
    this.setState(value ? TapBtnStatus.SELECTED : TapBtnStatus.UNSELECTED);
    if (value) this.onSelected();
  }

  setState(state: TapBtnStatus): void {
    this._state = state;
    const isOn = state === TapBtnStatus.SELECTED;
    const { icons } = this;
    const icon = this.isIcon && (this.icon ?? this.part('icon', Sprite));
    if (icon) icon.frame = icons[isOn ? 0 : 1] ?? icons[0] ?? null;
    const label = this.isName && (this.nameL ?? this.part('txt', Label));
    if (label) label.color = isOn ? this.selectColor : this.unselectColor;
    const mark = this.node.childByName('on');
    if (mark) mark.active = isOn;
  }

  private part<T extends Component>(name: string, type: ComponentClass<T>): T | null {
    return this.getComponent(type) ?? this.node.childByName(name)?.getComponent(type) ?? null;
  }

  onSelected(): void {
    if (this.selected) this._handler?.(this.node, this._index);
  }

  private setClickEvent(): void {
    const target = this.btnN ?? this.node;
    const button = target.getComponent(Button) ?? target.addComponent(Button, { target });
    assign(button, {
      transition: this.isScale ? 'scale' : 'none',
      duration: 0.1,
      zoomScale: 1.05,
    } satisfies Partial<Button>);
    target.off('click');
    target.on('click', () => {
      if (isAlive(target)) this.selected = true;
    });
  }
}
