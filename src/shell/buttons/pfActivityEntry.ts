import { convertSecondToTime5, EMgr, gmgr, gd, gui, gutil_char } from '@/game';
import { copyNode, fill, type Label, type Node, Sprite, UIBase } from '@/ui';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { offerFestival } from '../main/offers';
import { uiLink } from '../links/uiLink';
import { redPointMgr } from '../redPoints/redPointMgr';
import { type ActivityEntryFrame, type ButtonPanel, clicks } from './refreshers';

/** The parameters of an entry; times are server milliseconds. */
export interface ActivityEntry {
  btnName: string;
  redPoint?: string;
  uilink?: number;
  frames?: ActivityEntryFrame[];
  startTs?: number;
  endTs?: number;
}

const TREE = 'lyFestivalActivityEverTree';

/** A main-screen button for a limited-time activity. */
export class PfActivityEntry extends UIBase {
  /** The template for its sprites. */
  icon!: Sprite;
  /** The strip with the time that is left. */
  extra!: Node;
  time!: Label;

  /** Drives the countdown, since the entry's own schedules would pause while it is hidden. */
  panel: ButtonPanel | null = null;

  private parm!: ActivityEntry;
  private endTs = 0;

  override init(parm: ActivityEntry): void {
    this.parm = parm;
    const { node } = this;
    const { btnName, redPoint, frames = [], startTs, endTs } = parm;
    node.name = btnName;
    fill(this, { caption: gutil_char(`BTN_${btnName}`) });
    if (redPoint) redPointMgr.setRedPointNode(redPoint, node);
    for (const { frame, pos } of frames) this.addPicture(frame, pos);
    if (endTs) this.updateTime(startTs, endTs);
    else {
      this.extra.active = false;
      node.height -= this.extra.height;
    }
    gui.onclick(node, clicks[btnName] ?? (() => uiLink.open(btnName)), true);
  }

  private addPicture(frame: FrameAddress, { x, y } = { x: 0, y: 0 }): void {
    const template = this.icon.node;
    const picture = copyNode(template);
    picture.active = true;
    picture.getComponent(Sprite)!.frame = frame;
    picture.setPosition(template.x + x, template.y + y);
    template.parent!.addChild(picture);
  }

  /** Shows or hides the entry for these times and updates its countdown. Without an end time, it stays visible. */
  updateTime(startTs = 0, endTs = 0): void {
    const { uilink } = this.parm;
    const now = gd.sysTs;
    this.endTs = endTs;
    let isOpen = startTs <= now && (!endTs || now <= endTs) && (!uilink || uiLink.checkLink(uilink));
    if (this.parm.btnName === TREE && gmgr.get(EMgr.FESTIVAL_ACTIVITY)?.isFestivalActivityOpen()) isOpen = false;
    if (isOpen && !this.node.active) {
      // A new level may open it while the player is busy. The home tab offers the letter then.
      if (!gd.val('isGuiding') && !gui.getLayerCount()) offerFestival();
    }
    this.node.active = isOpen;
    this.panel?.everySecond(this.clockName, startTs > now || (isOpen && endTs) ? () => this.tick(startTs) : null);
    if (isOpen && endTs) this.writeTime();
    this.panel?.arrange();
  }

  hide(): void {
    this.node.active = false;
    this.panel?.everySecond(this.clockName, null);
    this.panel?.arrange();
  }

  private get clockName(): string {
    return `entry-${this.parm.btnName}`;
  }

  private tick(startTs: number): void {
    if (!this.isValid) return;
    if (!this.node.active) {
      if (gd.sysTs >= startTs) this.updateTime(startTs, this.endTs);
    } else if (this.writeTime() <= 0) this.hide();
  }

  private writeTime(): number {
    const seconds = Math.max(0, Math.ceil((this.endTs - gd.sysTs) / 1000));
    this.time.text = convertSecondToTime5(seconds);
    return seconds;
  }
}
