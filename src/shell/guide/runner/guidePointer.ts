import { gui } from '@/game';
import { isAlive, type Label, type Node, type RichText, type Sprite, stopTweens, tween } from '@/ui';
import { Atlas } from '@/core/constants/assetNames';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { input } from '@/engine/input/input';
import type { NodeTouch } from '@/engine/input/touch';
import type { Rect } from '@/engine/math';
import { userMgr } from '@/player/userMgr';
import { guideTwins } from '../guideTwins';
import type { Speech } from '../script/guideTask';
import type { Spotlight } from './spotlight';

/** The target of the guide's finger. */
export interface FingerData {
  node: Node;
  /** Whether the target is closing the topmost layer instead of a button. A tap anywhere then counts. */
  isCloseID: boolean;
}

/** The margin of the highlight around the target. */
const MARGIN = 8;
const HAND_LENGTH = 140;
const FINGERS_LENGTH = 100;
const GAP = 14;
const TIP_RISE = 50;
const TIP_TIME = 0.3;
const CLOSE_HEIGHT = 100;
const PORTRAIT_HEIGHT = 142;
const BESIDE_PORTRAIT = 56;

/** The pointing hand, its text, and the hole in the dimmed screen through which the target can be tapped. */
export class GuidePointer extends UIComponentBase {
  /** Positioned at the centre of the target. */
  finger!: Node;
  hand!: Node;
  ring!: Node;
  fingerTip!: Node;
  fingerTxt!: RichText;
  /** The speaker's portrait, in its frame. */
  portrait!: Node;
  tipLiHui!: Sprite;
  tipName!: Label;
  /** Receives the tap meant for the target. */
  btnNode!: Node;
  /** Receives all other taps and tells the player where to tap. */
  btnNodeInput!: Node;
  mask!: Spotlight;

  /** The key of the tip shown for a tap outside the target. */
  clickTipkey = '';
  private _fingerData: FingerData | null = null;
  private _place = '';
  private _isAbove = false;

  override onLoad(): void {
    this.btnNodeInput.on('touch-end', this.onMiss, this);
    this.hide();
  }

  private onMiss({ location }: NodeTouch): void {
    if (this.btnNode.active && guideTwins.get(this._fingerData?.node.name ?? '')?.(location))
      input.send(this.btnNode, 'touch-end');
    else if (this.clickTipkey) gui.tidTip(this.clickTipkey);
  }

  get fingerData(): FingerData | null {
    return this._fingerData;
  }

  hide(): void {
    this._fingerData = null;
    this._place = '';
    for (const part of [this.finger, this.btnNode, this.btnNodeInput, this.mask.node]) part!.active = false;
  }

  /** Blocks all taps, and shows this tip when the player tries. */
  block(tipKey: string): void {
    this.hide();
    this.clickTipkey = tipKey;
    this.btnNodeInput.active = true;
  }

  fingerToNode(node: Node | null | undefined, done?: () => void, isCloseID = false): void {
    if (isAlive(node) && node.parent) {
      this.clickTipkey = 'LYGUIDE_2';
      this.btnNode.active = this.btnNodeInput.active = true;
      // Nothing is dimmed when a tap anywhere counts.
      this.mask.node.active = !isCloseID;
      this.point({ node, isCloseID });
    }
    done?.();
  }

  /** Points without taking any touch. */
  hintAt(node: Node): void {
    this.hide();
    this.point({ node, isCloseID: false });
  }

  private point(data: FingerData): void {
    this._fingerData = data;
    this.fingerTip.active = false;
    this.finger.active = true;
    this.ring.active = !data.isCloseID;
    this.follow();
    this.beckon();
  }

  override update(): void {
    if (this._fingerData) this.follow();
  }

  /** Tracks the target, which may still move or scroll. */
  private follow(): void {
    const { node, isCloseID } = this._fingerData!;
    const { width, height } = this.node;
    if (!isAlive(node)) return;
    const target = isCloseID ? { x: -width / 2, y: -height / 2, width, height } : this.rectOf(node);
    const place = JSON.stringify(target);
    if (place === this._place) return;
    this._place = place;
    this.btnNode.setSize(target.width, target.height);
    this.btnNode.setPosition(target.x + target.width / 2, target.y + target.height / 2);
    if (isCloseID) {
      this.finger.setPosition(0, CLOSE_HEIGHT - height / 2);
      this.pointFrom(0, true);
    } else {
      this.finger.position = this.btnNode.position;
      this.mask.hole = {
        x: target.x - MARGIN,
        y: target.y - MARGIN,
        width: target.width + 2 * MARGIN,
        height: target.height + 2 * MARGIN,
      };
      this.ring.setSize(target.width + 2 * MARGIN, target.height + 2 * MARGIN);
      // Below the target the hand hides less of what the player reads. Without a text its cuff may leave the screen.
      const needed = this.fingerTip.active ? HAND_LENGTH + GAP + this.fingerTip.height : FINGERS_LENGTH;
      this.pointFrom(target.height / 2, target.y + height / 2 < needed);
    }
    this.placeTip();
  }

  /** The node's on-screen rectangle in the layer's space, clipped to the screen. */
  private rectOf(node: Node): Rect {
    const bounds = node.worldBounds();
    const { x, y } = this.node.toLocal(bounds);
    const { width, height } = this.node;
    const left = Math.max(x, -width / 2);
    const bottom = Math.max(y, -height / 2);
    return {
      x: left,
      y: bottom,
      width: Math.min(x + bounds.width, width / 2) - left,
      height: Math.min(y + bounds.height, height / 2) - bottom,
    };
  }

  /** Points from above or below, with the fingertip on the target's edge, and keeps the hand on screen. */
  private pointFrom(rim: number, above: boolean): void {
    const hand = this.hand;
    this._isAbove = above;
    hand.scaleY = above ? -1 : 1;
    hand.scaleX = this.finger.x > this.node.width / 2 - HAND_LENGTH ? -1 : 1;
    hand.setPosition(0, above ? rim : -rim);
  }

  private beckon(): void {
    const picture = this.hand.children[0]!;
    stopTweens(picture);
    picture.y = 0;
    tween(picture)
      .to(0.4, { y: -16 }, { easing: 'sineInOut' })
      .to(0.4, { y: 0 }, { easing: 'sineInOut' })
      .repeatForever()
      .start();
  }

  // --- What it says

  fingerShowTxt({ desc, cardPrite }: Pick<Speech, 'desc' | 'cardPrite'>): void {
    const tip = this.fingerTip;
    tip.active = !!desc.txt;
    // Without a text of the guide's own, the screen is what the player reads, so it isn't dimmed.
    if (!desc.txt) return void (this.mask.node.active = false);
    this.portrait.active = !!cardPrite;
    this.tipLiHui.frame = cardPrite ? `${Atlas.USERICON}:${cardPrite}` : null;
    this.tipName.text = desc.name === '%s' ? userMgr.name : desc.name;
    const text = this.fingerTxt;
    text.text = `<color=#644e3d>${desc.txt}</color>`;
    text.node.x = cardPrite ? BESIDE_PORTRAIT : 0;
    tip.height = Math.max(cardPrite ? PORTRAIT_HEIGHT : 0, text.node.height + 56);
    this._place = '';
    this.follow();
    const { y } = tip;
    tip.opacity = 0;
    tip.y = y - TIP_RISE;
    stopTweens(tip);
    tween(tip).to(TIP_TIME, { opacity: 255 }).start();
    tween(tip).to(TIP_TIME, { y }, { easing: 'quadOut' }).start();
  }

  /** Centres the tip on screen, on the side of the hand away from the target. */
  private placeTip(): void {
    const tip = this.fingerTip;
    if (!tip.active) return;
    const away = Math.abs(this.hand.y) + HAND_LENGTH + GAP + tip.height / 2;
    stopTweens(tip, { key: 'y' });
    tip.setPosition(-this.finger.x, this._isAbove ? away : -away);
  }
}
