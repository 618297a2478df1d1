import { convertSecondToTime, type Goods, gutil_char, sprintf_g } from '@/game';
import { type CountdownView, fill, type Node, TapPage } from '@/ui';
import { isGranted } from '@/cards/recruit/wish/wishRules';
import type { ETemplateActivity } from '@/core/constants/activities';
import type { DrawCount, DrawPanelView } from '@/items/kit';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { currencyDrawsLeft } from '../drawCosts';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import { askToWish, currentWish, freeText, guaranteeText, shownCosts, wishStateOf, wishTextsOf } from './wishDraws';
import type { WishMomentView } from './wishMoment';
import { drawsUsed, type Wish, wishPricesOf } from './wishRules';

/** The draws of an event in which the player wishes for one thing. Its page says how that looks and how it is chosen. */
export abstract class WishPage extends TapPage {
  panel!: DrawPanelView;
  /** Counts down to the next free draw. */
  refreshTime!: CountdownView;
  /** The more of them are lit, the nearer is the wish. Each child has a part "lit". */
  lights!: Node;
  moment!: WishMomentView;

  protected abstract readonly type: ETemplateActivity;
  /** The layer that the moment covers. */
  protected abstract readonly layer: Node | null;

  /** Shows the wish, or that none is chosen. */
  protected abstract showWish(wish: Wish | undefined): void;
  protected abstract showPrizes(rewards: Goods[]): void;
  /** Called when a draw is sent, and when its prizes appear or it has failed. */
  protected setDrawing(_isDrawing: boolean): void {}

  get activityId(): number {
    return tempActivityMgr.getActivityIdByType(this.type);
  }

  override init(): void {
    this.on([TemplateActivityEvent.CHANGE_INFO, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.refresh);
    this.refresh();
  }

  protected refresh(): void {
    const { activityId } = this;
    const wish = currentWish(activityId);
    const state = wishStateOf(activityId);
    const prices = wishPricesOf(activityId);
    const free = freeText(activityId);
    this.panel.show({
      single: shownCosts(activityId, 1),
      ten: shownCosts(activityId, 10),
      free,
      note: wish ? guaranteeText(activityId, wish) : '',
      onDraw: (count) => this.draw(count),
      onShort: (count) => this.draw(count),
    });
    fill(this, {
      refreshTime: !free && !!state.refreshTs,
      labelLastTime: prices ? sprintf_g('WISH_JADE_LEFT', currencyDrawsLeft(prices, drawsUsed(state))) : '',
    });
    this.refreshTime.until(state.refreshTs ?? 0, {
      template: gutil_char(wishTextsOf(activityId).refresh),
      format: convertSecondToTime,
      ended: '',
    });
    const lights = this.lights.children;
    const lit = wish ? Math.ceil((lights.length * (state.curNum ?? 0)) / wish.guarantees) : 0;
    lights.forEach((light, index) => fill(light, { lit: index < lit }));
    this.showWish(wish);
  }

  private draw(count: DrawCount): void {
    askToWish(this.activityId, count, (request) => {
      const wish = currentWish(this.activityId);
      this.setDrawing(true);
      this.panel.waitFor(request);
      // Not `waitFor`: the prizes of a paid draw are shown even if the player has left the page.
      request.onEnd(
        ({ data }) => {
          const rewards = (data.reward ?? []).map(({ id = 0, num = 0 }): Goods => [id, num]);
          this.reveal(
            rewards,
            rewards.some((prize) => !!wish && isGranted(wish.row, prize)),
          );
        },
        () => this.setDrawing(false),
      );
    });
  }

  private reveal(rewards: Goods[], isGranted: boolean): void {
    const finish = () => {
      this.setDrawing(false);
      this.showPrizes(rewards);
    };
    if (this.destroyRequested || this.panel.skipsAnimation) finish();
    else this.moment.play(this.layer, isGranted, finish);
  }

  /** Sends another wish. The confirmed one is shown until the server agrees. */
  protected wishFor(wish: Wish | undefined): void {
    if (!wish || this.isWaiting || wish.itemId === wishStateOf(this.activityId).id) return;
    this.waitFor(tempActivityMgr.setTemplateXinYuan(this.activityId, wish.itemId));
  }
}
