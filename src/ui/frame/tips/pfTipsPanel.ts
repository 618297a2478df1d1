import { isAlive } from '@/engine/component';
import { Renderer } from '@/engine/draw/renderer';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import type { Skeleton } from '@/engine/skeleton/skeleton';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { stopTweens, tween } from '@/engine/tween';
import { gatlas } from '@/core/assets/gatlas';
import { Atlas } from '@/core/constants/assetNames';
import { UIEvent } from '@/core/events/uiEvent';
import { UIBase } from '../base/uiBase';

/** Seconds between tips, and how long each stays. */
const PACE = 0.1;
const LIFE = 2;
const RISE_TIME = 0.2;
/** The vertical gap between tips. */
const GAP = 4;
/** The margin above and below a multi-line text. */
const MARGIN = 6;
/** The tag of a tip's rising tween. */
const RISE = 100;
/** The prefix of a combat power tip. "fight_12345_+67" holds the new value and the gain. */
const POWER = 'fight_';
const POWER_SLIDE = 150;

/** Shows short messages over every screen, one after another, and gains of combat power on a banner. */
export class PfTipsPanel extends UIBase {
  /** The tip template. A tip rises from this node's position to the panel's origin. */
  tip!: Node;
  panel!: Node;
  /** The banner for combat power, and its flash. */
  tipSK2!: Skeleton;
  tipSK3!: Skeleton;

  private readonly _msglist: string[] = [];
  private readonly _pool: Node[] = [];

  override onInit(): void {
    this.on(UIEvent.FLOAT_TIPS, (texts) => this._msglist.push(...texts));
  }

  override start(): void {
    this.schedule(this.showNext, PACE);
  }

  private showNext(): void {
    const text = this._msglist.shift();
    if (!text) return;
    if (text.startsWith(POWER)) this.showPower(text);
    else this.showText(text);
  }

  private showText(text: string): void {
    const template = this.tip;
    const node = this._pool.pop() ?? copyNode(template);
    node.active = true;
    node.setPosition(template.x, template.y);
    this.panel.addChild(node);
    const label = node.childByName('txt')!.getComponent(RichText)!;
    label.imageAtlas = text.includes('img') ? (gatlas.getSpriteAtlas(Atlas.ITEM) ?? null) : null;
    label.text = `<outline color=black width=1><color=#fbf9a6>${text}</c></outline>`;
    node.height = Math.max(template.height, label.node.height + 2 * MARGIN);
    stopTweens(node);
    tween(node)
      .tag(RISE)
      .to(RISE_TIME, { position: { x: 0, y: 0 } }, { easing: 'sineIn' })
      .call(() => this.stack())
      .start();
    this.scheduleOnce(() => this.putBack(node), LIFE);
  }

  private putBack(node: Node): void {
    if (!isAlive(node)) return;
    node.remove();
    this._pool.push(node);
  }

  /** The newest tip that has arrived pushes the older ones up. */
  private stack(): void {
    const { children } = this.panel;
    const rising = children.findIndex(({ y }) => Math.round(y) < 0);
    const newest = (rising < 0 ? children.length : rising) - 1;
    for (let index = newest; index >= 0; index--) {
      const node = children[index]!;
      if (index === newest) {
        if (Math.round(node.y) !== 0) continue;
        node.y = 0;
      } else {
        const below = children[index + 1]!;
        node.setPosition(below.x, below.y + (below.height + node.height) / 2 + GAP);
      }
      stopTweens(node, { tag: RISE });
    }
  }

  private showPower(text: string): void {
    const [, power = '', gain = ''] = text.split('_');
    const banner = this.tipSK2;
    const { node } = banner;
    this.link('power/layout/txt', Label)!.text = power;
    this.link('power/layout/txt2', Label)!.text = gain;
    stopTweens(node);
    node.active = true;
    node.opacity = 255;
    node.x = -POWER_SLIDE;
    tween(node).by(RISE_TIME, { x: POWER_SLIDE }, { easing: 'backOut' }).start();
    const sign = node.childByName('lb61a')!.getComponent(Renderer)!;
    sign.alpha = 100;
    tween(sign).to(0.5, { alpha: 255 }).start();

    const flash = this.tipSK3;
    flash.node.active = true;
    flash.play('hong', false, () => (flash.node.active = false));
    banner.play('animation', false, () => {
      tween(node).to(0.2, { opacity: 0 }).set({ active: false, opacity: 255 }).start();
    });
  }

  override onRemove(): void {
    for (const node of this._pool) node.destroy();
  }
}
