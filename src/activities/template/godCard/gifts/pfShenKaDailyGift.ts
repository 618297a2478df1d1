import { EMgr, gd, gmgr, gui, gutil_char, sprintf_g, today } from '@/game';
import { fill, type Node, part, showRows, TapPage } from '@/ui';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { ShenKaActivityEvent, TemplateActivityEvent } from '../../templateEvents';
import { GIFTS_SEEN, godCardInfo, godCardPart } from '../godCardMgr';
import { GIFTS_A_DAY } from '../godCardRules';
import { getDailyGift, type GiftEntry } from './giftEntries';
import { PfShenKaGiftItem } from './giftItem';

/** The gifts hang in the air in rows of so many. */
const ROWS = [3, 2, 3];

/** Three wishes a day: the player picks them, and they come by mail. */
export class PfShenKaDailyGift extends TapPage {
  gifts!: Node;

  override init(): void {
    const { BEREADY, CHANGE, CHANGE_INFO } = TemplateActivityEvent;
    this.on([PointEvent.CHANGE, TimeTriggerEvent.H_24, BEREADY, CHANGE, CHANGE_INFO], this.refresh);
    this.on(ShenKaActivityEvent.DAILYGIFT, this.refresh);
    fill(this, { tips: sprintf_g('PFSHENKAGIFTIP', GIFTS_A_DAY), btnWish: () => this.wish() });
    this.onTap();
  }

  override onTap(): void {
    gd.user.set(GIFTS_SEEN, today());
    redPointMgr.refresh('lyShenKaChallenge_pfShenKaDailyGift');
    this.refresh();
  }

  private get cells(): PfShenKaGiftItem[] {
    return this.gifts.children.filter(({ active }) => active).map((cell) => part(cell, '.', PfShenKaGiftItem));
  }

  /** The slots of the picked gifts. */
  getIdx(): number[] {
    return this.cells.flatMap((cell, index) => (cell.isCheck ? [index] : []));
  }

  private refresh(): void {
    const entries = getDailyGift(godCardInfo());
    const theme = godCardPart('pfShenKaDailyGift')?.bg;
    const step = this.gifts.height / ROWS.length;
    const places = ROWS.flatMap((count, row) =>
      Array.from({ length: count }, (_, at) => [(at - (count - 1) / 2) * 226, (1 - row) * step] as const),
    );
    showRows(this.gifts, entries.slice(0, places.length), (cell, entry, index) => {
      cell.setPosition(...places[index]!);
      part(cell, '.', PfShenKaGiftItem).show(entry, theme, () => this.pick(entry, index));
    });
    const isWished = !!entries[0]?.isWished;
    const text = gutil_char<string[]>('PFSHENKAWISH')[Number(isWished)];
    fill(this, { btnWish: { text, disabled: isWished } });
  }

  private pick({ isWished }: GiftEntry, index: number): void {
    if (isWished) return;
    const cell = this.cells[index]!;
    if (!cell.isCheck && this.getIdx().length >= GIFTS_A_DAY) return gui.tidTip('PFSHENKAGIFTALERT2');
    cell.pick(!cell.isCheck);
  }

  private wish(): void {
    const picked = this.getIdx();
    if (picked.length !== GIFTS_A_DAY) return gui.tidTip('PFSHENKAGIFTALERT1');
    if (!this.isWaiting) this.waitFor(gmgr.get(EMgr.TEMPLATEACTIVITY).doDailyGift(picked));
  }
}
