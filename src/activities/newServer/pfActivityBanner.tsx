/*
 * Builds a page for each running activity and turns the pages on a timer that rests while a finger
 * is on them. Pages are rebuilt at the start and after `FANLI_REWARD`, while the glow follows the
 * red dot of the list. Each change of page or of their number ends in `showDots`, which keeps the
 * indicator in step.
 */
import { gui } from '@/game';
import { fill, instantiate, part, tween, UIBase } from '@/ui';
import { full, Glow, ink, Mask, PageDots, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { PageView } from '@/engine/widgets/pageView';
import { RedPointEvent, redPointMgr } from '@/shell/redPoints/redPointMgr';
import { PfPageBreak } from '@/ui/controls/pickers/pfPageBreak';
import { ActivityEvent } from '../activityEvents';
import { type Banner, frameOf, runningBanners, titleKeyOf } from './banners';

/**
 * The size of one page and of the whole banner, from which the slide at the start and the glow are
 * also measured.
 */
const PAGE = { width: 192, height: 64 };
const SECONDS_A_PAGE = 3;

const pageOf = (banner: Banner) => (
  <node name="page" {...PAGE}>
    <Sprite frame={frameOf(banner)} />
    <Text
      tid={titleKeyOf(banner)}
      x={-28}
      y={4}
      width={120}
      height={50}
      size={size.note}
      bold
      color={ink.gold}
      outline={2}
      outlineColor={ink.rim}
    />
  </node>
);

/** Cycles through the opening activities on the main screen; a tap opens their list. */
export class PfActivityBanner extends UIBase {
  pw!: PageView;
  indicator!: PfPageBreak;

  /**
   * A touch stops the timer, so that a page doesn't turn under the finger. Both the end and the
   * cancelling of a touch must restart it, or paging would stay off.
   */
  override onInit(): void {
    const { node } = this.pw;
    node.on('page-changed', this.showDots, this);
    node.on('capture-touch-start', () => this.unschedule(this.turnPage), this);
    node.on('capture-touch-end', this.resumePaging, this);
    node.on('capture-touch-cancel', this.resumePaging, this);
    this.on(ActivityEvent.FANLI_REWARD, this.refreshPW);
    this.on(RedPointEvent.lyNewServerActivities, this.refreshShow);
  }

  /**
   * The body begins one page width to the right, out of its place, and slides in from 192 over 64
   * to 0.
   */
  override start(): void {
    this.refreshPW();
    this.refreshShow();
    this.resumePaging();
    const body = part(this, 'body');
    body.x = PAGE.width;
    tween(body)
      .to(0.1, { x: PAGE.width / 3 }, { easing: 'backOut' })
      .to(0.05, { x: 0 }, { easing: 'backOut' })
      .start();
  }

  /**
   * The old pages go first, or a rebuild would add the same banners again. A tap on any page opens
   * the list, not that banner's own screen.
   */
  private refreshPW(): void {
    this.pw.removeAllPages();
    for (const banner of runningBanners()) {
      const page = instantiate(pageOf(banner));
      gui.onclick0(page, () => gui.openLayer('lyNewServerActivities'));
      this.pw.addPage(page);
    }
    // A rebuild can change the number of pages, so the dots are set anew.
    this.showDots();
  }

  private refreshShow(): void {
    fill(this, { spine: redPointMgr.getIsShow('lyNewServerActivities') });
  }

  private showDots(): void {
    const { currentPage, pages } = this.pw;
    this.indicator.node.active = pages.length > 1;
    this.indicator.setData(currentPage, pages.length);
  }

  /**
   * Stopping the timer first keeps a single one running and gives the current page its full 3
   * seconds.
   */
  private resumePaging(): void {
    this.unschedule(this.turnPage);
    this.schedule(this.turnPage, SECONDS_A_PAGE);
  }

  /**
   * The remainder leads from the last page to the first: with 3 pages, page 2 is followed by (2 +
   * 1) % 3 = 0. With a single page or none there is nothing to turn to.
   */
  private turnPage(): void {
    const { pw } = this;
    if (pw.pages.length > 1) pw.turnTo((pw.currentPage + 1) % pw.pages.length);
  }
}

/** The main screen binds the red dot. */
export const ActivityBannerView = (place: Place) => (
  <node name="pfActivityBanner" {...PAGE} {...place}>
    <PfActivityBanner pw={ref('./body/pw', PageView)} indicator={ref('./body/indicator', PfPageBreak)} />
    <node name="body" {...PAGE}>
      <Glow name="spine" width={PAGE.width * 1.5} height={PAGE.height * 2} active={false} />
      <node name="pw" {...full}>
        <Mask />
        <PageView content={ref('./pages')} />
        <node name="pages" anchorX={0} x={-PAGE.width / 2} height={PAGE.height} />
      </node>
      <PageDots name="indicator" x={-28} y={-24} scale={0.5} />
    </node>
  </node>
);
