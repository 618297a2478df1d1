/*
 * Wraps the shared template shop in a layer of its own and adds a countdown and a free gift.
 * Whether the gift was taken is not stored here: isTaken reads it from the exchange's shop record.
 * takeGift() sends the request, and the chest changes its picture when one of the events
 * registered in init() calls refresh().
 */
import { gui, gutil_char } from '@/game';
import { type CountdownView, fill, part, UIBase, UIType } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { PfTemplateActivityShangHui } from '../../template/shopPanel/pfTemplateActivityShangHui';
import { tempActivityMgr } from '../../template/tempActivityMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { contentsOf } from '../../template/templateRules';
import { festivalInfo, festivalPart } from '../festivalRecord';
import { FestivalSub } from '../festivalTypes';
import { FestivalActivityQXCH } from './festivalActivityQXCH';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityQXCHShangHui: void;
  }
}

const exchange = FestivalActivityQXCH.instance;

/** The stall that takes the spirit's coins, with a gift every day. */
export class LyFestivalActivityQXCHShangHui extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  countdown!: CountdownView;

  override init(): void {
    const { BEREADY, RECEIVEFREEREWARD, CHANGE, CHANGE_INFO } = TemplateActivityEvent;
    this.on([BEREADY, RECEIVEFREEREWARD, CHANGE, CHANGE_INFO], this.refresh);
    part(this, 'pfTemplateActivityShangHui', PfTemplateActivityShangHui).init(
      ETemplateActivity.DXJRHD,
      FestivalSub.EXCHANGE_SHOP,
    );
    // The same dot name hangs on the shop button of the main screen, so one rule lights both.
    redPointMgr.setRedPointNode('lyFestivalActivityMain_lyFestivalActivityQXCHMain_shangHui', part(this, 'btnFree'));
    fill(this, { btnFree: () => this.takeGift() });
    this.refresh();
  }

  /**
   * A missing shop record or an empty list counts as not taken.
   */
  private get isTaken(): boolean {
    return !!exchange.shop()?.freeItems?.length;
  }

  private refresh(): void {
    fill(this, {
      'btnFree/chest': { frame: this.isTaken ? 'ui:icon-open-treasure-chest.iron' : 'ui:icon-locked-chest' },
    });
    this.countdown.until(festivalInfo().endTs ?? 0, { template: gutil_char('LYFESTIVALACTIVITYQXCH_0') });
  }

  /**
   * A running request or an ended activity is ignored silently, while a gift already taken earns a
   * tip. The shop's id is the first content of the festival's shop part, or 0 without one.
   */
  private takeGift(): void {
    if (this.isWaiting || exchange.isActivityEnd()) return;
    if (this.isTaken) return gui.tidTip('LYSHANGHUIMAIN_0');
    const [shopId = 0] = contentsOf(festivalPart(FestivalSub.EXCHANGE_SHOP));
    this.waitFor(tempActivityMgr.receiveShopFreeReward(shopId));
  }
}
