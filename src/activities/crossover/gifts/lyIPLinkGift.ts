/*
 * Shows the star gifts for the one card that the player has chosen, and sends claims, purchases
 * and the choice itself. `refresh` reads the record and the player's cards into `chosen` and
 * `star`, and the rows and the checks behind their buttons work from these two fields. The
 * buttons' handlers change neither field; the page draws itself again when the record or the
 * player's cards change.
 */
import { gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type CountdownView, type ETileListView, fill, type TileNode, UIBase, UIType } from '@/ui';
import { OWN_CARD_EVENTS } from '@/cards/cardEvents';
import { cardNameOf } from '@/cards/cardValues';
import type { FigureView } from '@/cards/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { EXZSMActivityType } from '../../race/lyXFCBChooseShenmo';
import { drawStarGift } from '../../race/starGift';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { IPLinkGift } from '../ipLinkGift';
import { ipLinkId, ipLinkInfo } from '../ipLinkRecord';
import { paidStarGoods, starTiers } from '../ipLinkRules';
import type { StarLevelRow } from '../ipLinkTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkGift: void;
  }
}

const gift = IPLinkGift.instance;

/** The star gifts of the guests: the higher the player's own card of the chosen one, the more of them open. */
export class LyIPLinkGift extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  lbTime!: CountdownView;
  card!: FigureView;
  scrollview!: ETileListView<StarLevelRow>;

  /**
   * 0 while no card is chosen. Both fields are set in `refresh` before the rows are drawn.
   */
  private chosen = 0;
  private star = 0;

  override init(): void {
    this.on(TemplateActivityEvent.CHANGE_INFO, ({ ids }) => ids.includes(ipLinkId()) && this.refresh());
    // The star comes from the player's cards and not from the record, so a change of cards has to
    // redraw the page as well.
    this.on(OWN_CARD_EVENTS, this.refresh);
    fill(this, { btnSelect: () => this.choose() });
    this.refresh();
  }

  private refresh(): void {
    this.chosen = ipLinkInfo().starUp?.shenMoId ?? 0;
    this.star = gift.getCardMaxStarById(this.chosen);
    // With no card chosen, the first guest of the table is shown, though the name still says that
    // nobody is chosen. An empty table gives 0.
    const [[firstGuest] = [0]] = gxls.getter.getLimitActivityParam().choose ?? [];
    this.card.show(this.chosen || firstGuest);
    fill(this, {
      cardName: this.chosen ? cardNameOf(this.chosen) : gutil_char('IPLINK_NOBODY'),
      cardStar: this.chosen ? sprintf_g('IPLINK_STAR_NOW', this.star) : '',
      btnSelect: { tid: this.chosen ? 'IPLINK_1' : 'IPLINK_5' },
    });
    this.lbTime.until(ipLinkInfo().endTs ?? 0, { template: gutil_char('IPLINK_11') });
    this.scrollview.setRows(starTiers(), this.drawTier, { keepPos: true });
  }

  private drawTier(cell: TileNode, tier: StarLevelRow, index: number): void {
    // Free and paid gifts are recorded in separate lists, so a tier can be claimed and still be
    // for sale. Without a `starUp` part both lists are empty.
    const { freeReceivedIds = [], payReceivedIds = [] } = ipLinkInfo().starUp ?? {};
    const [isClaimed, isBought] = [freeReceivedIds.includes(tier.id), payReceivedIds.includes(tier.id)];
    drawStarGift(cell, {
      row: { ...tier, pay: tier.id },
      goods: paidStarGoods(tier, this.chosen),
      hasCard: !!this.chosen,
      star: this.star,
      isClaimed,
      isBought,
      isFirst: !index,
      isLast: index === starTiers().length - 1,
      // While a request is under way a tap does nothing, not even show a tip, because `isWaiting`
      // is checked before `allows`.
      onClaim: () => {
        if (!this.isWaiting && this.allows(tier, isClaimed)) this.waitFor(gift.receiveStar(tier.id));
      },
      onBuy: () => this.allows(tier, isBought) && chongZhiMgr.chong(tier.id, ipLinkId()),
    });
  }

  /** Says why a gift can't be had yet. */
  private allows({ star }: StarLevelRow, isTaken: boolean): boolean {
    // The order decides which tip appears: a missing card is named before a star that is too low.
    // With star 3 and a tier that asks for 5, the last tip names 5.
    if (!this.chosen) gui.tidTip('IPLINK_8');
    else if (isTaken) gui.tidTip('sameless_3');
    else if (this.star < star) gui.tidTip('IPLINK_10', star);
    else return true;
    return false;
  }

  private choose(): void {
    gui.openLayer('lyXFCBChooseShenmo', {
      activityType: EXZSMActivityType.IPLINK,
      selected: this.chosen ? { id: this.chosen } : undefined,
      cb: ({ id }) => this.waitFor(gift.setCard(id)),
    });
  }
}
