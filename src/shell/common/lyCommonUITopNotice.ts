import { EMgr, gd, gmgr, gui, UIEvent } from '@/game';
import { assign } from '@/core/data/objects';
import { game } from '@/engine/game';
import type { Point } from '@/engine/math';
import { Label, type Node, RichText, Sprite, stopTweens, tween, UIBase, UIType } from '@/ui';
import { IS_GUIDING } from '../guide/guideTypes';
import { uiLink } from '../links/uiLink';
import { HOME, WORLD } from '../main/mainTabs';
import { commonMgr } from './commonMgr';
import { ENoticeType, type TopNotice, unlocksNotice } from './topNotices';

const SHOWN_FOR = 3;
const GATHERING = 0.2;
/** Seconds between two notices. */
const PAUSE = 4;
const FADE = 0.3;
/** The banner sinks into its place as it appears. */
const ABOVE = 24;
/** Seconds after which a notice has been read. An earlier interruption makes it show again. */
const READ_AFTER = 1.5;
/** The polling interval in seconds while the player is busy elsewhere. */
const PATIENCE = 1;

const icons: Record<ENoticeType, string> = {
  [ENoticeType.REWARD]: 'ui:icon-trophy',
  [ENoticeType.UNLOCK]: 'ui:icon-unlocking',
  [ENoticeType.ACTIVITY]: 'ui:icon-star-swirl',
  [ENoticeType.BATTLEPASS]: 'ui:icon-laurels-trophy',
  [ENoticeType.LUNHUIDIAN]: 'ui:icon-star-cycle',
};

/**
 * Where the banner covers nothing that one taps, relative to its place at home. There it lies in the sky below the events;
 * on the world map it covers the map's name, and keeps clear of the second column on the right.
 */
const places: { [tab: string]: Point | undefined } = {
  [HOME]: { x: 0, y: 0 },
  [WORLD]: { x: -40, y: 132 },
};

/**
 * Shows short banners at home and on the world map, one at a time. On the other tabs and under a window they wait. A tap
 * opens the banner's screen.
 */
export class LyCommonUITopNotice extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  banner!: Node;
  icon!: Sprite;
  title!: Label;
  desc!: RichText;
  /** The notices that the banner shows: several if a jump of levels has unlocked several links. */
  private shown: TopNotice[] = [];
  private isPausing = false;
  private shownAt = 0;
  private shownIn: Point | undefined;

  override onInit(): void {
    this.on(UIEvent.TOP_NOTICE_MSG, () => {
      // More may follow in the same moment.
      if (!this.shown.length && !this.isPausing) this.scheduleOnce(this.next, GATHERING);
    });
    this.banner.active = false;
    gui.onclick(this.banner, () => this.follow(), false);
  }

  override update(): void {
    if (this.shown.length && this.place !== this.shownIn) this.giveWay();
  }

  /** Undefined while the player is busy elsewhere. */
  private get place(): Point | undefined {
    const isCovered = gui.getLayerCount() || gui.getLoadingCount() || gui.getAlertCount();
    const fights = gmgr.get(EMgr.FIGHT);
    // A run in the background prepares its next battles, too, and doesn't cut a notice short.
    const isBusy = isCovered || gd.val(IS_GUIDING) || fights?.fighting || fights?.hasFightLayer;
    return isBusy ? undefined : places[commonMgr.scMainLayerName];
  }

  private pause(): void {
    this.shown = [];
    this.banner.active = false;
    this.isPausing = true;
    this.scheduleOnce(this.next, PAUSE);
  }

  private next(): void {
    this.unscheduleAll();
    this.isPausing = false;
    commonMgr.validNoticeMsg();
    if (!commonMgr.noticeMsgCount) return;
    const { place } = this;
    if (place) this.showNotices(this.take(), place);
    else this.scheduleOnce(this.next, PATIENCE);
  }

  private take(): TopNotice[] {
    const first = commonMgr.popNoticeMsg()!;
    return first.type === ENoticeType.UNLOCK ? [first, ...commonMgr.popNoticesOf(first.type)] : [first];
  }

  /** Hides the notice for a guide, a battle or a screen. */
  private giveWay(): void {
    if (game.time - this.shownAt < READ_AFTER) commonMgr.returnNoticeMsgs(this.shown);
    this.shown = [];
    stopTweens(this.banner);
    this.banner.active = false;
    this.scheduleOnce(this.next, PATIENCE);
  }

  private showNotices(notices: TopNotice[], place: Point): void {
    const { banner } = this;
    const notice = notices.length > 1 ? unlocksNotice(notices) : notices[0]!;
    this.shown = notices;
    this.shownAt = game.time;
    this.shownIn = place;
    this.icon.frame = icons[notice.type];
    this.title.text = notice.title ?? '';
    this.desc.text = notice.desc;
    const isShort = this.desc.lineCount < 2;
    this.title.node.y = isShort ? 17 : 29;
    this.desc.node.y = !notice.title ? 0 : isShort ? -17 : -12;
    banner.active = true;
    assign(banner, { x: place.x, y: place.y + ABOVE, opacity: 0 });
    stopTweens(banner);
    tween(banner)
      .to(FADE, { y: place.y, opacity: 255 }, { easing: 'sineOut' })
      .delay(SHOWN_FOR)
      .to(FADE, { opacity: 0 })
      .call(() => this.pause())
      .start();
  }

  private follow(): void {
    const { linkId } = this.shown[0]!;
    stopTweens(this.banner);
    this.pause();
    uiLink.goto(linkId);
  }
}
