/*
 * Draws a card for each running opening activity and fits the hero above to the space that the
 * list leaves. `loadItems` runs at the start and after each of `BANNER_EVENTS`, and asks
 * `runningBanners` again, so activities that ended or began in between drop out or appear. A card
 * shows either a countdown or a fixed text, depending on whether its activity has an end.
 */
import { convertSecondToTime7, gui, gutil_char, sprintf_g } from '@/game';
import { CountdownView, type ETileListView, fill, part, setNodeRedPoint, type TileNode, UIBase, UIType } from '@/ui';
import { addDays } from '@/core/time/days';
import { linkRowOf } from '@/shell/links/linkTexts';
import { openDayOf } from '@/shell/links/openDays';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { IPLinkLink } from '../crossover/ipLinkTypes';
import { sinkList } from '../sinkList';
import { type Banner, BANNER_EVENTS, endTimeOf, frameOf, isLit, runningBanners, titleKeyOf } from './banners';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNewServerActivities: void;
  }
}

/**
 * The prefab builds the cards from this size, and the code below places the red dot and reckons
 * the list's height by it.
 */
export const CARD = { width: 672, height: 224 };

/** When the guests' gate opens next. */
function gateText(): string {
  // The day on which the server opened is day 1, so opening day 3 lies 2 days after it. `getMonth`
  // counts from 0.
  const date = new Date(addDays(serverOpenTs(), openDayOf(linkRowOf(IPLinkLink.HUB)) - 1));
  return sprintf_g('ActivityIPTime', date.getMonth() + 1, date.getDate());
}

/** The list of the opening activities, each of which leads to its screen. */
export class PfNewServerActivity extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  svList!: ETileListView<Banner>;

  override init(): void {
    this.on(BANNER_EVENTS, this.loadItems);
    this.loadItems();
  }

  private loadItems(): void {
    const banners = runningBanners();
    // Each card counts with 12 units of spacing. A room of 300 lowers the hero by 150 and scales
    // it to 1.5; from 360 on the scale stays at 1.6.
    const room = sinkList(this.svList.node, banners.length, CARD.height + 12);
    const hero = part(this, 'hero');
    hero.y = -room / 2;
    hero.scale = Math.min(1.6, 1 + room / 600);
    this.svList.setRows(banners, this.drawBanner, { keepPos: true });
  }

  private drawBanner(cell: TileNode, banner: Banner): void {
    const [timeLeft, permanent] = gutil_char<string[]>('ActivityTimeAttr');
    const endTs = endTimeOf(banner);
    fill(cell, {
      '.': {
        // A banner without a screen answers a tap with a tip.
        click: () => (banner.layer ? uiLink.open(banner.layer, undefined, banner.parm) : gui.tidTip('ActivityIP')),
      },
      sp_bg: { frame: frameOf(banner) },
      title: { tid: titleKeyOf(banner) },
      desc: { tid: `${titleKeyOf(banner)}_TEXT` },
      lb_time: { show: !endTs, text: banner.layer ? permanent : gateText() },
      countdown: !!endTs,
    });
    // The dot sits 16 units inside the top right corner, at (320, 96) from the card's centre.
    setNodeRedPoint(cell, isLit(banner), CARD.width / 2 - 16, CARD.height / 2 - 16);
    if (endTs)
      part(cell, 'countdown', CountdownView).until(endTs, {
        template: `${timeLeft}%s`,
        format: convertSecondToTime7,
        ended: gutil_char('LYJZFYMAIN_23'),
      });
  }
}
