/*
 * Lets the player pick one of the exchanges, then turns a button press into a rocket animation
 * that ends in a single purchase request. `_index` points into `list` and is shared by turn(),
 * draw() and light(), while `_isFlying` keeps the choice fixed and refuses another launch until
 * the animation is over. Bag changes redraw the amounts, and activity changes set the countdown
 * again. The request is the last step of the tween chain, so stopping that chain in onDisable()
 * also cancels the purchase.
 */
import { EXlsName, getNumById, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type CountdownView, fill, type Node, part, type Skeleton, stopTweens, tween, UIBase, UIType } from '@/ui';
import { PfPageBreak } from '@/ui/controls/pickers/pfPageBreak';
import { sliderLR } from '@/ui/frame/helpers/swipe';
import { BagEvent } from '@/items/bag/bagData';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { festivalInfo } from '../festivalRecord';
import { FestivalActivityQXCH, exchanges } from './festivalActivityQXCH';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityQXCHMain: void;
  }
}

const EIGHT = 8;
/** Seconds of a rocket's flight, between two rockets, and from the last bang to the coins. */
const [FLIGHT, NEXT, RECOIL] = [0.4, 0.12, 0.55];
/** The largest number of rockets that are shown, even when eight are fired. */
const VOLLEY = 3;
/** From the cracker on the panel up to the spirit. */
const [FROM, TO] = [-390, 40];

const exchange = FestivalActivityQXCH.instance;

/** The end of the street, where firecrackers frighten a spirit until it drops its coins. */
export class LyFestivalActivityQXCHMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  countdown!: CountdownView;
  spirit!: Skeleton;
  bang!: Skeleton;
  rocket!: Node;
  /** The firecracker that is chosen by swiping. */
  cracker!: Node;

  private readonly list = exchanges();
  private _index = 0;
  /**
   * True from the launch until the request goes out or the layer is disabled. Both ends must reset
   * it, or turning and lighting stay blocked.
   */
  private _isFlying = false;

  override init(): void {
    this.on(BagEvent.BAG_CHANGE, this.draw);
    this.on([TemplateActivityEvent.CHANGE, TemplateActivityEvent.CHANGE_INFO], this.drawTime);
    sliderLR(
      this.cracker,
      () => this.turn(-1),
      () => this.turn(1),
    );
    fill(this, {
      btnLeft: () => this.turn(-1),
      btnRight: () => this.turn(1),
      btnOne: () => this.light(1),
      btnEight: () => this.light(EIGHT),
      btnGift: () => gui.openLayer('lyFestivalActivityQXCHGift'),
      btnShop: () => gui.openLayer('lyFestivalActivityQXCHShangHui'),
      btnRank: () => gui.openLayer('lyFestivalActivityQXCHRank'),
    });
    redPointMgr.setRedPointNode('lyFestivalActivityMain_lyFestivalActivityQXCHMain_main', part(this, 'btnOne'));
    redPointMgr.setRedPointNode('lyFestivalActivityMain_lyFestivalActivityQXCHMain_gift', part(this, 'btnGift'));
    redPointMgr.setRedPointNode('lyFestivalActivityMain_lyFestivalActivityQXCHMain_shangHui', part(this, 'btnShop'));
    // The player begins with something to light, if there is any.
    this._index = Math.max(
      0,
      this.list.findIndex(({ consume: [id] }) => getNumById(id) > 0),
    );
    // With nothing held the search above gives -1, which Math.max turns into the first entry. The
    // index has to be settled before this first draw.
    this.draw();
    this.drawTime();
  }

  private drawTime(): void {
    this.countdown.until(festivalInfo().endTs ?? 0, { template: gutil_char('QXCH_TIME') });
  }

  /**
   * Wraps around at both ends. Adding `length` before the remainder keeps the index from going
   * negative: with 5 entries, -1 from index 0 gives (0 - 1 + 5) % 5 = 4. An empty list returns
   * early, as a remainder by 0 would make the index NaN.
   */
  private turn(by: number): void {
    const { length } = this.list;
    if (!length || this._isFlying) return;
    this._index = (this._index + by + length) % length;
    this.draw();
  }

  private draw(): void {
    const chosen = this.list[this._index];
    if (!chosen) return;
    const { consume, get } = chosen;
    const [id] = consume;
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    setItemInfo({ item: part(this.cracker, 'pfItem'), id, num: 0 });
    fill(this, {
      'cracker/name': getTxt(EXlsName.TXT_ITEM, row?.txtItem),
      held: sprintf_g('QXCH_HELD', getNumById(id)),
      worth: sprintf_g('QXCH_WORTH', get[1]),
    });
    part(this, 'pfPageBreak', PfPageBreak).setData(this._index, this.list.length);
  }

  /** Nothing is paid before the last bang, so that whoever leaves meanwhile loses nothing. */
  private light(num: number): void {
    const chosen = this.list[this._index];
    if (!chosen || this._isFlying || this.isWaiting || exchange.isActivityEnd()) return;
    // `each` is the price of one rocket, so eight rockets at 2 apiece need 16, and holding exactly
    // 16 is enough. With less, the player is led to the item's source and no flight starts.
    const [id, each] = chosen.consume;
    if (getNumById(id) < each * num) return gotoItemSource({ id });
    this._isFlying = true;
    const rockets = Math.min(num, VOLLEY);
    setItemInfo({ item: part(this.rocket, 'pfItem'), id, num: 0 });
    const flight = tween(this.rocket);
    // One node plays all the rockets, so the flights are chained in one tween and each begins by
    // putting the node back at the start. The targets spread around the middle: three rockets end
    // at x -60, 0 and 60, a single one at 0. Three take 3 * (0.4 + 0.12) + 0.55 = 2.11 seconds
    // until the request.
    for (let rocket = 0; rocket < rockets; rocket++)
      flight
        .call(() => {
          this.rocket.active = true;
          this.rocket.setPosition(0, FROM);
          this.rocket.scale = 1;
        })
        .to(FLIGHT, { y: TO, x: 60 * (rocket - (rockets - 1) / 2), scale: 0.5 }, { easing: 'quadIn' })
        .call(() => this.explode())
        .delay(NEXT);
    flight
      .delay(RECOIL)
      .call(() => {
        // The full `num` is bought, not the number of rockets shown: eight are paid for although
        // three flew.
        this._isFlying = false;
        this.waitFor(exchange.buyIntegral(id, num));
      })
      .start();
  }

  /**
   * Hides the rocket until the next flight shows it again. The spirit plays its fright once and
   * then returns to its resting loop.
   */
  private explode(): void {
    this.rocket.active = false;
    this.bang.node.active = true;
    this.bang.play('animation', false);
    this.spirit.play('Wounk', false, () => this.spirit.play('Relax', true));
  }

  /**
   * Stopping the tween drops its pending last step, and with it the purchase. The flag is reset by
   * hand because that step would have done it.
   */
  override onDisable(): void {
    super.onDisable?.();
    this._isFlying = false;
    stopTweens(this.rocket);
    this.rocket.active = false;
  }
}
