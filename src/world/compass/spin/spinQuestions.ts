import { getNumById, gui, gutil_char, PRIORITY, sprintf_g } from '@/game';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { wanJieMgr } from '../../wanJieMgr';
import { worldName } from '../../worldRules';
import { wishCost, wishesLeft } from '../compassRules';
import { luoPanMgr } from '../luoPanMgr';

export const QUESTION_TAG = 'LUOPAN_CLOSE';

/** The callbacks for the player's answer: continue the spin, or cancel it. */
interface Answers {
  spin(): void;
  stop(): void;
}

export const shownMapId = (): number => wanJieMgr.worldMap?.curMapId ?? 1;

const hasWishItem = () => getNumById(wishCost()[0]) >= wishCost()[1];

/** Whether the next spin offers a wish item. */
export const spendsWishItem = (): boolean => !wishesLeft(luoPanMgr.getWish()).free && hasWishItem();

/** The questions and tips that may come before a spin. Each is put once, until its reason returns. */
export class SpinQuestions {
  private _tipMap = shownMapId() < wanJieMgr.worldIdMax;
  private _tipBuy = true;
  private _tipLimit = true;

  constructor(private readonly answers: Answers) {}

  /** The purchase question is due again after the player has made a wish, or could afford one. */
  renewPurchaseQuestion(): void {
    this._tipBuy = true;
  }

  /** Returns the question that has to be put first, if there is one. */
  next(): (() => void) | undefined {
    if (this._tipMap) return () => this.askAboutMap();
    const wish = luoPanMgr.getWish();
    const left = wishesLeft(wish);
    if (left.free || hasWishItem()) this._tipBuy = true;
    if (!wish.id || left.free) return undefined;
    if (!left.paid && this._tipLimit) gui.tidTip('LYLPMAIN_23');
    this._tipLimit = left.paid > 0;
    return left.paid && this._tipBuy && !hasWishItem() ? () => this._alertTipBuy() : undefined;
  }

  private askAboutMap(): void {
    this._tipMap = false;
    const { spin, stop } = this.answers;
    const content = sprintf_g('LYLPMAIN_21', worldName(shownMapId()));
    const buttons = { ok: { text: gutil_char('OK'), cb: spin }, cancel: { cb: stop } };
    gui.alert({ content, ...buttons, enableClose: true, noTipKey: 'lyLPMain_TipMap' }, PRIORITY.ALERT, QUESTION_TAG);
  }

  private _alertTipBuy(): void {
    this._tipBuy = false;
    const { spin, stop } = this.answers;
    const buy = () => {
      stop();
      gotoItemSource({ id: wishCost()[0] });
    };
    const buttons = { ok: { cb: buy }, cancel: { text: gutil_char('LP_WISH_SKIP'), cb: spin } };
    gui.alert({ content: gutil_char('LP_WISH_BUY'), ...buttons }, PRIORITY.ALERT, QUESTION_TAG);
  }
}
