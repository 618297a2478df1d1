import { gd } from '@/core/data/gd';
import { EMgr } from '@/core/registry';
import { convertSecondToTime5 } from '@/core/text/durations';
import { UIBase } from '@/ui/frame/base/uiBase';
import { gui } from '@/ui/frame/gui';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import type { Label } from '@/engine/text/label';
import { offerFestival } from '../main/offers';
import { uiLink } from '../links/uiLink';
import { neighbour } from '../neighbours';
import { redPointMgr } from '../redPoints/redPointMgr';

/** A part of an entry's picture, and where it lies. */
export interface ActivityEntryFrame {
  frame: FrameAddress;
  pos?: { x: number; y: number };
}

/** How the entry of an activity looks, and what it depends on. */
export interface ActivityConfig {
  /** The activity's layer. */
  btnName: string;
  redPoint?: string;
  uiLink?: number;
  frames: ActivityEntryFrame[];
}

/** What an entry is made with; times in server milliseconds. */
export interface ActivityEntry {
  btnName: string;
  redPoint?: string;
  uilink?: number;
  frames?: ActivityEntryFrame[];
  startTs?: number;
  endTs?: number;
}

const TREE = 'lyFestivalActivityEverTree';

/** The main screen's button of an activity that comes and goes. */
export class PfActivityEntry extends UIBase {
  /** The template of its pictures. */
  icon: Sprite | null = null;
  /** The strip with the time that is left. */
  extra: Node | null = null;
  time: Label | null = null;

  private parm!: ActivityEntry;
  private endTs = 0;

  override init(parm: ActivityEntry): void {
    this.parm = parm;
    const { node } = this;
    const { btnName, redPoint, frames = [], startTs, endTs } = parm;
    node.name = btnName;
    if (redPoint) {
      redPointMgr.setRedPointNode(redPoint, node);
      redPointMgr.refreshIterChild(redPoint);
    }
    for (const { frame, pos } of frames) this.addPicture(frame, pos);
    if (endTs) this.updateTime(startTs, endTs);
    else {
      this.extra!.active = false;
      node.height -= this.extra!.height;
    }
    gui.onclick(node, () => uiLink.open(node.name), true);
  }

  private addPicture(frame: FrameAddress, { x, y } = { x: 0, y: 0 }): void {
    const template = this.icon!.node;
    const picture = copyNode(template);
    picture.active = true;
    picture.getComponent(Sprite)!.frame = frame;
    picture.setPosition(template.x + x, template.y + y);
    template.parent!.addChild(picture);
  }

  /** Shows or hides the entry for these times, and keeps its countdown. Without an end it stays. */
  updateTime(startTs = 0, endTs = 0): void {
    const { uilink, redPoint } = this.parm;
    const now = gd.sysTs;
    this.endTs = endTs;
    let isOpen = startTs <= now && (!endTs || now <= endTs) && (!uilink || uiLink.checkLink(uilink));
    if (this.parm.btnName === TREE && neighbour(EMgr.FESTIVAL_ACTIVITY)?.isFestivalActivityOpen()) isOpen = false;
    if (isOpen && !this.node.active) {
      if (redPoint) redPointMgr.refreshIterChild(redPoint);
      if (!gd.val('isGuiding')) offerFestival();
    }
    this.node.active = isOpen;
    // The label's own schedules would rest while the entry is hidden; these belong to whoever is always there.
    this.time!.unscheduleAll();
    this.clock?.everySecond(this.clockName, startTs > now || (isOpen && endTs) ? () => this.tick(startTs) : null);
    if (isOpen && endTs) this.writeTime();
  }

  /** The panel's beat, which goes on while the entry is hidden. */
  clock: { everySecond(name: string, callback: (() => void) | null): void } | null = null;
  private get clockName(): string {
    return `entry-${this.parm.btnName}`;
  }

  private tick(startTs: number): void {
    if (!this.isValid) return;
    if (!this.node.active) {
      if (gd.sysTs >= startTs) this.updateTime(startTs, this.endTs);
    } else if (this.writeTime() <= 0) {
      this.node.active = false;
      this.clock?.everySecond(this.clockName, null);
    }
  }

  private writeTime(): number {
    const seconds = Math.max(0, Math.ceil((this.endTs - gd.sysTs) / 1000));
    this.time!.text = convertSecondToTime5(seconds);
    return seconds;
  }
}
