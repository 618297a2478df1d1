import { Sprite } from '@/engine/draw/sprite';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { Label } from '@/engine/text/label';
import type { RichText } from '@/engine/text/richText';
import { gatlas } from '@/core/assets/gatlas';
import { Atlas } from '@/core/constants/assetNames';
import { gd } from '@/core/data/gd';
import { gutil_char } from '@/core/text/gutil';
import { getEndTime } from '@/core/time/days';
import { UIBase } from '../base/uiBase';
import { UIType } from '../base/uiType';
import { gui } from '../gui';
import type { AlertButton, AlertInfo } from '../stacks/alertStack';

const TEXT_COLOR = '#644e3d';
/** A text taller than this has several lines and is left-aligned. */
const ONE_LINE = 58;
const BUTTON_DISTANCE = 140;
const COUNTDOWN_RISE = 48;
/** The panel's space above and below the text, and its minimum height. */
const MARGINS = 250;
const CHECK_BOX_ROOM = 50;
const LEAST_HEIGHT = 340;

/** The view of an alert. It is reused when an alert with the same tag is opened. */
export class LyAlert extends UIBase {
  protected override _uiType = UIType.ALERT;
  /** The template for both buttons. */
  btnPre!: Node;
  /** The "don't ask again today" row, its tick and its hit area. */
  noTip!: Node;
  selectNode!: Node;
  selectBG: Node | null = null;
  lbContent!: RichText;
  lbTitle!: Label;
  /** Shows the countdown to the automatic choice. */
  lbTs!: Label;
  /** The frame of the button that confirms, then that of the other one. */
  spriteFrames: string[] = [];

  private readonly _buttons: Node[] = [];
  private _muteKey = '';
  private _nextDayStar = 0;
  private _countdown: (() => void) | null = null;

  override init(alert: AlertInfo): void {
    this.clear();
    const { content, title, ok, cancel, noTipKey = '', enableClose = false, imageAtlas } = alert;
    const text = this.lbContent;
    text.imageAtlas = imageAtlas ?? gatlas.getSpriteAtlas(Atlas.ITEM) ?? null;
    text.text = `<color=${TEXT_COLOR}>${content}</c>`;
    this.lbTitle.text = title ?? gutil_char('TIP');
    const area = this.link('content')!;
    const fit = () => {
      text.align = !content.includes('\n') && text.node.height > ONE_LINE ? 'left' : 'center';
      area.height = Math.max(LEAST_HEIGHT, text.node.height + MARGINS + (noTipKey ? CHECK_BOX_ROOM : 0));
    };
    fit();
    // The text may need more lines once its font has arrived.
    text.node.off('size-changed', undefined, this);
    text.node.on('size-changed', fit, this);
    area.childByName('lb441a')!.active = enableClose;
    // Taps on the panel must not reach the mask.
    gui.onclick0(area, null, false);
    this.offerMute(noTipKey);

    const second = typeof cancel === 'object' ? cancel : undefined;
    if (ok) this.addButton(second ? 1 : 0, ok, 'OK', true);
    if (second) this.addButton(ok ? -1 : 0, second, 'CANCLE', false);
  }

  private clear(): void {
    for (const button of this._buttons.splice(0)) button.destroy();
    if (this._countdown) this.unschedule(this._countdown);
    this.lbTs.node.active = false;
    this.btnPre.active = false;
  }

  private addButton(index: number, { text, cb, ts = 0 }: AlertButton, tid: string, isConfirm: boolean): void {
    const template = this.btnPre;
    const node = copyNode(template);
    node.name = `btn${index}`;
    node.x = BUTTON_DISTANCE * index;
    node.getComponent(Sprite)!.frame = this.spriteFrames[isConfirm ? 0 : 1]!;
    const label = node.childByName('txt')!.getComponent(Label)!;
    label.text = text ?? gutil_char(tid);
    label.color = isConfirm ? '#8c4806' : '#3f4a78';
    node.active = true;
    template.parent!.addChild(node);
    this._buttons.push(node);

    // Close first, so that the handler can open a new alert under the same tag.
    const choose = () => {
      gui.closeAlert(this.node);
      cb?.();
    };
    gui.onclick(
      node,
      () => {
        if (isConfirm) this.storeMute();
        choose();
      },
      true,
    );
    if (ts > 0) this.countDown(ts, node, choose);
  }

  private countDown(seconds: number, button: Node, choose: () => void): void {
    const label = this.lbTs;
    if (this._countdown) this.unschedule(this._countdown);
    label.node.active = true;
    label.node.setPosition(button.x, button.y + COUNTDOWN_RISE);
    let left = seconds;
    this._countdown = () => {
      if (left > 0) label.text = left-- + gutil_char('AUTOCHOOSE');
      else choose();
    };
    this._countdown();
    this.schedule(this._countdown, 1);
  }

  private offerMute(key: string): void {
    this._muteKey = key;
    this.noTip.active = !!key;
    const tick = this.selectNode;
    tick.active = false;
    gui.onclick(
      this.selectBG,
      () => {
        input.cover();
        tick.active = !tick.active;
        if (tick.active) this._nextDayStar = getEndTime(24);
        else gd.user.set(key, '');
      },
      true,
    );
  }

  private storeMute(): void {
    if (this._muteKey && this.selectNode.active) gd.user.set(this._muteKey, this._nextDayStar);
  }
}
