import { EReceiveStatus } from '@/core/constants/gameCodes';
import { assign } from '@/core/data/objects';
import { UIBase } from '@/ui/frame/base/uiBase';
import { gui } from '@/ui/frame/gui';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { Sprite } from '@/engine/draw/sprite';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { Label } from '@/engine/text/label';

/** The data of a chest cell. A screen may add its own fields and gets them back in `cb`. */
export interface ChestInfo {
  [more: string]: unknown;
  /** The threshold for opening the chest, shown below it. */
  value?: string | number;
  status?: EReceiveStatus;
  /** Whether this is the bar's last chest, which is larger. */
  end?: boolean;
  /** Whether to use dark text, for paper backgrounds. */
  dark?: boolean;
  /** The font size of the text. */
  fSize?: number;
  idx?: number;
  /** Disables the tap animation. */
  isStop?: boolean;
  /** Called when the chest is tapped, whatever its status. */
  cb?(info: ChestInfo): void;
}

/** The names of the idle and tap animations. */
interface Moves {
  waits: string;
  opens: string;
}

/**
 * A chest on a progress bar: closed, shaking while claimable, or open. It only displays the given state; the screen
 * claims the reward. Its parts are looked up by name.
 */
export abstract class ChestCell extends UIBase {
  /** The closed and open frames of an ordinary chest, then those of the last chest. */
  sPArr: FrameAddress[] = [];
  finishArr: FrameAddress[] = [];
  /** The frames that outline a selected chest. */
  selectSpr: FrameAddress[] = [];

  protected data: ChestInfo = {};

  /** Selects the chest's set of frames and animations. */
  protected abstract kindOf(info: ChestInfo): 0 | 1;
  protected abstract movesOf(info: ChestInfo): Moves;

  get idx(): number {
    return this.data.idx ?? 0;
  }

  override init(info?: ChestInfo): void {
    if (!info) return;
    this.data = { ...info };
    gui.onclick(this.node, () => this.onTap(), true);
    this.updateItem(info);
  }

  /** Applies the changed fields. The look depends on both `status` and `end` in `info`, so pass them together. */
  updateItem(info?: ChestInfo): void {
    if (!info) return;
    this.showPicture(info);
    const label = this.link('lbValue', Label);
    if (label) {
      if (info.value !== undefined) label.text = info.value;
      if (info.dark !== undefined)
        assign(label, info.dark ? { color: '#644e3d', outline: 0 } : { color: '#ffffff', outline: 2 });
      if (info.fSize) label.size = info.fSize;
    }
    assign(this.data, info);
  }

  protected showPicture(info: ChestInfo): void {
    const { status } = info;
    const kind = this.kindOf(info);
    this.show('nCheckbg', status === EReceiveStatus.RECEIVED);
    this.play('nAnim2', status === EReceiveStatus.FINISHED && this.movesOf(info).waits, true);
    // The shaking animation replaces the sprite.
    this.picture(
      'spIcon',
      status === EReceiveStatus.FINISHED
        ? null
        : (status === EReceiveStatus.RECEIVED ? this.finishArr : this.sPArr)[kind],
    );
  }

  selectSetter(isOn: boolean, frame: number): void {
    this.show('selectNode', isOn);
    this.picture('selectNode', this.selectSpr[frame]);
  }

  private onTap(): void {
    const { data } = this;
    data.cb?.(data);
    if (data.isStop || data.status !== EReceiveStatus.FINISHED) return;
    this.play('nAnim4', this.movesOf(data).opens);
    this.play('nAnim3', 'animation', false, () => this.endBurst());
  }

  protected endBurst(): void {
    this.show('nAnim3', false);
    this.show('nAnim4', false);
  }

  protected show(part: string, isShown: boolean): void {
    const node = this.find(part);
    if (node) node.active = isShown;
  }

  protected picture(part: string, frame: FrameAddress | undefined): void {
    const sprite = this.link(part, Sprite);
    if (sprite) sprite.frame = frame ?? null;
  }

  protected play(part: string, animation: string | false, loop = false, onEnd?: () => void): void {
    this.show(part, !!animation);
    if (animation) this.link(part, Skeleton)?.play(animation, loop, onEnd);
  }
}
