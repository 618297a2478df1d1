import type { FrameAddress } from '@/engine/assets/frameSource';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import { clamp } from '@/engine/math';
import { Label } from '@/engine/text/label';

/** One look of a button: its text colour and background. */
export interface BtnInfo {
  color: string;
  bgSF: FrameAddress;
}

/** A button that switches between several looks, usually primary and secondary. Its text is the child "txt". */
export class PfBtn extends Component {
  isStartInitShow = true;
  infos: BtnInfo[] = [];
  private _showType = 1;

  /** 0 is the main look, 1 the other one. */
  get showType(): number {
    return this._showType;
  }
  set showType(value: number) {
    if (value === this._showType) return;
    this._showType = value;
    if (this.infos.length) this.initShow();
  }

  override start(): void {
    if (this.isStartInitShow) this.initShow();
  }

  private get look(): BtnInfo {
    return this.infos[clamp(this._showType, 0, this.infos.length - 1)]!;
  }

  private get label(): Label | null {
    return this.node.search('txt')?.getComponent(Label) ?? null;
  }

  initShow(): void {
    const { label, look } = this;
    if (label) label.color = look.color;
    this.showGround();
  }

  /** The text is unchanged if `str` is omitted. */
  reset({ str, type }: { str?: string; type?: number }): void {
    const { label } = this;
    if (str && label) label.text = str;
    this.showType = type || 0;
    this.showGround();
  }

  private showGround(): void {
    const sprite = this.getComponent(Sprite);
    if (sprite) sprite.frame = this.look.bgSF;
  }
}
