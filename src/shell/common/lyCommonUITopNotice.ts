import { EMgr, gd, gmgr, gui, UIEvent } from '@/game';
import { Label, type Node, RichText, Sprite, stopTweens, tween, UIBase, UIType } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { GuideEvent } from '../guide/guideTypes';
import { uiLink } from '../links/uiLink';
import { commonMgr } from './commonMgr';
import { ENoticeType, type TopNotice } from './topNotices';

const SHOWN_FOR = 3;
/** Seconds between two notices in which the money below them can be read. */
const PAUSE = 4;
const SLIDE = 0.3;
const HIDDEN_Y = 220;
/** The polling interval in seconds while a guide or a battle holds the notices back. */
const PATIENCE = 1;

const icons: Record<ENoticeType, string> = {
  [ENoticeType.REWARD]: 'ui:icon-trophy',
  [ENoticeType.UNLOCK]: 'ui:icon-unlocking',
  [ENoticeType.ACTIVITY]: 'ui:icon-star-swirl',
  [ENoticeType.BATTLEPASS]: 'ui:icon-laurels-trophy',
  [ENoticeType.LUNHUIDIAN]: 'ui:icon-star-cycle',
};

/** Shows short banners that slide in from the top, one at a time. A tap opens the banner's screen. */
export class LyCommonUITopNotice extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  banner!: Node;
  icon!: Sprite;
  title!: Label;
  desc!: RichText;
  private shown: TopNotice | undefined;
  private isPausing = false;
  /** A notice that gave way to a guide or a battle. It shows again afterwards. */
  private interrupted: TopNotice | undefined;

  override onInit(): void {
    this.on(UIEvent.TOP_NOTICE_MSG, () => {
      if (!this.shown && !this.isPausing) this.next();
    });
    this.on([GuideEvent.start, FightEvent.FIGHT_BEGIN], this.giveWay);
    this.banner.active = false;
    gui.onclick(this.banner, () => this.follow(), false);
  }

  private pause(): void {
    this.shown = undefined;
    this.banner.active = false;
    this.isPausing = true;
    this.scheduleOnce(this.next, PAUSE);
  }

  private next(): void {
    this.unscheduleAll();
    this.isPausing = false;
    commonMgr.validNoticeMsg();
    if (!this.interrupted && !commonMgr.noticeMsgCount) return;
    if (gd.val('isGuiding') || gmgr.get(EMgr.FIGHT)?.hasFightLayer) this.scheduleOnce(this.next, PATIENCE);
    else this.showNotice(this.interrupted ?? commonMgr.popNoticeMsg()!);
  }

  /** The banner could cover the guide's target or its skip button, and following it would end a battle. */
  private giveWay(): void {
    if (!this.shown) return;
    this.interrupted = this.shown;
    this.shown = undefined;
    stopTweens(this.banner);
    this.banner.active = false;
    this.scheduleOnce(this.next, PATIENCE);
  }

  private showNotice(notice: TopNotice): void {
    const banner = this.banner;
    this.shown = notice;
    this.interrupted = undefined;
    this.icon.frame = icons[notice.type];
    this.title.text = notice.title ?? '';
    this.desc.text = notice.desc;
    this.desc.node.y = notice.title ? -16 : 0;
    banner.active = true;
    banner.y = HIDDEN_Y;
    stopTweens(banner);
    tween(banner)
      .to(SLIDE, { y: 0 }, { easing: 'backOut' })
      .delay(SHOWN_FOR)
      .to(SLIDE, { y: HIDDEN_Y })
      .call(() => this.pause())
      .start();
  }

  private follow(): void {
    const { linkId } = this.shown!;
    stopTweens(this.banner);
    this.pause();
    uiLink.goto(linkId);
  }
}
