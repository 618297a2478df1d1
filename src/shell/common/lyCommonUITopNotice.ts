import { EMgr, gd, gmgr, gui, UIEvent } from '@/game';
import { game } from '@/engine/game';
import { Label, type Node, RichText, Sprite, stopTweens, tween, UIBase, UIType } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { GuideEvent } from '../guide/guideTypes';
import { uiLink } from '../links/uiLink';
import { commonMgr } from './commonMgr';
import { ENoticeType, type TopNotice, unlocksNotice } from './topNotices';

const SHOWN_FOR = 3;
const GATHERING = 0.2;
/** Seconds between two notices. */
const PAUSE = 4;
const SLIDE = 0.3;
/** The banner slides in from beyond the right edge. */
const HIDDEN_X = 460;
/** Seconds after which a notice has been read. An earlier interruption makes it show again. */
const READ_AFTER = 1.5;
/** The polling interval in seconds while something lies over the main screen. */
const PATIENCE = 1;

const icons: Record<ENoticeType, string> = {
  [ENoticeType.REWARD]: 'ui:icon-trophy',
  [ENoticeType.UNLOCK]: 'ui:icon-unlocking',
  [ENoticeType.ACTIVITY]: 'ui:icon-star-swirl',
  [ENoticeType.BATTLEPASS]: 'ui:icon-laurels-trophy',
  [ENoticeType.LUNHUIDIAN]: 'ui:icon-star-cycle',
};

/**
 * Shows short banners on the main screen, one at a time. They wait while anything else is open, because there they would
 * hide its title, money or tabs. A tap opens the banner's screen.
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

  override onInit(): void {
    this.on(UIEvent.TOP_NOTICE_MSG, () => {
      // More may follow in the same moment.
      if (!this.shown.length && !this.isPausing) this.scheduleOnce(this.next, GATHERING);
    });
    this.on([GuideEvent.start, FightEvent.FIGHT_BEGIN], this.giveWay);
    this.on([LayerStackEvent.UI_PRE_OPEN, LayerStackEvent.UI_OPEN], ({ tag }) => {
      if (tag === 'GUI') this.giveWay();
    });
    this.banner.active = false;
    gui.onclick(this.banner, () => this.follow(), false);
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
    const isCovered = gui.getLayerCount() || gui.getLoadingCount() || gui.getAlertCount();
    if (isCovered || gd.val('isGuiding') || gmgr.get(EMgr.FIGHT)?.hasFightLayer) this.scheduleOnce(this.next, PATIENCE);
    else this.showNotices(this.take());
  }

  private take(): TopNotice[] {
    const first = commonMgr.popNoticeMsg()!;
    return first.type === ENoticeType.UNLOCK ? [first, ...commonMgr.popNoticesOf(first.type)] : [first];
  }

  /** Hides the notice for a guide, a battle or a screen. */
  private giveWay(): void {
    if (!this.shown.length) return;
    if (game.time - this.shownAt < READ_AFTER) commonMgr.returnNoticeMsgs(this.shown);
    this.shown = [];
    stopTweens(this.banner);
    this.banner.active = false;
    this.scheduleOnce(this.next, PATIENCE);
  }

  private showNotices(notices: TopNotice[]): void {
    const banner = this.banner;
    const notice = notices.length > 1 ? unlocksNotice(notices) : notices[0]!;
    this.shown = notices;
    this.shownAt = game.time;
    this.icon.frame = icons[notice.type];
    this.title.text = notice.title ?? '';
    this.desc.text = notice.desc;
    this.desc.node.y = notice.title ? -14 : 0;
    banner.active = true;
    banner.x = HIDDEN_X;
    stopTweens(banner);
    tween(banner)
      .to(SLIDE, { x: 0 }, { easing: 'sineOut' })
      .delay(SHOWN_FOR)
      .to(SLIDE, { x: HIDDEN_X })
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
