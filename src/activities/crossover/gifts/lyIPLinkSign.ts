/*
 * Shows the days of the sign-in as a row of cups, with the guest, words and goods of one day.
 * `refresh` settles which day that is, draws the cups and passes the row on to `showDay`. A tap on
 * a cup stores its day in `picked` and refreshes; drinking clears `picked` and sends the request.
 * The page then draws again when the activity's record changes.
 */
import { goodsOf, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, part, showRows, UIBase, UIType } from '@/ui';
import { cardNameOf } from '@/cards/cardValues';
import type { FigureView } from '@/cards/kit';
import type { GoodsRowView } from '@/items/kit';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { ipLinkDay } from '../ipLinkRecord';
import { IPLinkSign } from '../ipLinkSign';
import type { SignInRow } from '../ipLinkTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkSign: void;
  }
}

const sign = IPLinkSign.instance;

/** The sign-in: a cup of tea with each of the guests. */
export class LyIPLinkSign extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  figure!: FigureView;
  goods!: GoodsRowView;

  /** The day that the player looks at; by default the first whose cup is full, or today. */
  private picked: number | undefined;

  override init(): void {
    // The cups and the button compare their day with today, so H_24 must redraw the page even if
    // the record stays the same.
    this.on([TemplateActivityEvent.CHANGE_INFO, TimeTriggerEvent.H_24], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const rows = sign.getSignDataList();
    const today = ipLinkDay();
    // The tapped day wins if it is among the rows; then comes the first cup that can be drunk,
    // then today's, then the last. If day 1 is drunk and day 2 is ready, day 2 is shown. Only an
    // empty list leaves no row, and then `showDay` is skipped.
    const row =
      rows.find(({ day }) => day === this.picked) ??
      rows.find((each) => sign.canSign(each)) ??
      rows.find(({ day }) => day === today) ??
      rows.at(-1);
    showRows(part(this, 'cups'), rows, (cup, each) => {
      const isDrunk = sign.isReceived(each);
      const isReady = sign.canSign(each);
      part(cup, 'picture').opacity = each.day > today ? 110 : 255;
      fill(cup, {
        '.': () => this.pick(each.day),
        picture: { frame: `crossover:cup-${isDrunk ? 'empty' : 'full'}` },
        light: isReady,
        picked: each === row,
        day: sprintf_g('sameless_130', each.day),
        dot: { dot: isReady },
      });
    });
    if (row) this.showDay(row, today);
  }

  private showDay(row: SignInRow, today: number): void {
    const guests = gxls.getter.getLimitActivityParam().choose ?? [];
    // The guests take turns and start over: with 7 of them, day 1 and day 8 both give index 0.
    // `Math.max` avoids a remainder by zero, so an empty table ends in guest 0.
    const [guest = 0] = guests[(row.day - 1) % Math.max(1, guests.length)] ?? [];
    // The button and the note share one place in the layout, and their conditions are opposites,
    // so exactly one of them shows. On day 3, a look at day 5 shows the note with 2 days to go.
    const isDrunk = sign.isReceived(row);
    const isLast = sign.getSignDataList().every((each) => sign.isReceived(each));
    this.figure.show(guest);
    this.goods.show(goodsOf(row.reward), { received: isDrunk });
    fill(this, {
      guest: sprintf_g('IPLINK_TEA', cardNameOf(guest)),
      words: gutil_char<string[]>('IPLINK_TEA_WORDS')[row.day - 1] ?? '',
      btnSign: { show: !isDrunk && row.day <= today, click: () => this.drink(row) },
      after: {
        show: isDrunk || row.day > today,
        text: isDrunk
          ? gutil_char(isLast ? 'IPLINK_DRUNK_ALL' : 'IPLINK_DRUNK')
          : sprintf_g('DAY_PASS_AHEAD', row.day - today),
      },
    });
  }

  private pick(day: number): void {
    // The choice outlasts later refreshes until a cup is drunk.
    this.picked = day;
    this.refresh();
  }

  private drink(row: SignInRow): void {
    if (this.isWaiting) return;
    // The next full cup follows.
    this.picked = undefined;
    this.waitFor(sign.shenNvSign(row.id));
  }
}
