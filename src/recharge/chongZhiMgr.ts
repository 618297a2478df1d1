import { getConfigByFilter } from '@/config/lookups/tableRows';
import { FirstRecharge } from '@/core/constants/recharge';
import { assign } from '@/core/data/objects';
import { DAY_MS } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import { EXlsName, gd, getNumById, gnet, gui, gutil_char, gxls, showRewardsByLY, type Success } from '@/game';
import { input } from '@/engine/input/input';
import { ERoute } from '@/core/constants/serverRoutes';
import { ShangHuiEvent } from '@/items/shop/shopTypes';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { player } from '@/sdk/player';
import { sdk } from '@/sdk/sdk';
import { commonMgr } from '@/shell/common/commonMgr';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import './offers/offerButtons';
import { offerIdOf, trackOrder, trackPayClick, trackPayResult } from './orders/payTracking';
import { type PassNotice, pendingPassNotices } from './passes/passNotices';
import { RechargeClaims } from './rechargeClaims';
import { ChongZhiEvent, ChongZhiProto } from './rechargeProto';
import { hasDailyDealGift, hasMonthCardReward, hasRechargeTabGift, passDots } from './rechargeRedPoints';
import { GIFT_VOUCHER, payMultiPoint, rechargeRow, vouchersFor } from './rechargeRules';
import { EBattlePassType, type Receipt, type RechargeData } from './rechargeTypes';
import { productIdOf } from './rechargeUtils';

declare module '@/core/registry' {
  interface Managers {
    chongZhi: ChongZhiManager;
  }
}

const THROTTLE_MS = 2000;
const FIRST_RECHARGE = 'lyActivityXRSC';
/** The key in the player's storage for the time from which the first recharge may pop up at a login again. */
const NEXT_REMINDER = 'firstRechargeReminder';
/** The key for the latest receipts that were shown, and how many are kept. */
const SHOWN_RECEIPTS = 'shownReceipts';
const RECEIPTS_KEPT = 20;

/** The event that tells of a change in each part of the recharge data. */
const eventOfPart = {
  record: ChongZhiEvent.REFRESH_RECORDINFO,
  vip: ChongZhiEvent.REFRESH_VIP,
  gift: ChongZhiEvent.REFRESH_GIFT,
  privilege: ChongZhiEvent.REFRESH_PRIVILEGE,
  fundManager: ChongZhiEvent.REFRESH_JI_JIN_GUAN_JIA,
  dailyFirstRecharge: ChongZhiEvent.REFRESH_RECEIVEDAILY_REWARD,
  newServerDiscounts: ChongZhiEvent.REFRESH_NEWSERVER,
  kfcb: ChongZhiEvent.REFLASH_KFCB_RECEIVE,
  xinYuan: ChongZhiEvent.REFRESH_XINYUAN_STORE,
  mountainRecharge: ChongZhiEvent.STORE_HOUSE_NOTIFY,
  subscriptionCard: ChongZhiEvent.REFRESH_DING_YUE,
} as const;

/** Opens the recharge screen at the vouchers. */
function openVoucherShop(): void {
  gui.closeLayer('lyCZMain');
  gui.openLayer('lyCZMain', { idx: 1, data: { idx: 4 } });
}

/** Buys everything that costs money or vouchers. Its queries are in `RechargeStore`, its claims in `RechargeClaims`. */
export class ChongZhiManager extends RechargeClaims {
  readonly xianshi_xianwangyuId = GIFT_VOUCHER;
  /** No purchase starts before this time, so that a double tap makes one order. */
  private _lastReqTs = 0;
  private _lastOrderId = '';
  private _lastProductId = '';
  private _showItems: PassNotice[] = [];
  private _sequenceLayerAdded = { xrsc: false };
  private _expiry: Timer | undefined;

  constructor() {
    super();
    this.onLoginData((isNew, { recharge }) => this.setData(recharge, isNew));
    this.onPush('recharge', (route, recharge) => this.notify(route, { recharge }));
    this.onPush('refreshRecharge', (_route, recharge) => this.setData(recharge, false, true));
    this.onPushRoute(ERoute.NOTIFY_PAY, this.notify);
    this.onSuccess(ChongZhiProto.CHUANG_JIAN_DING_DAN, this.handToPlatform);
    this.on(PointEvent.DATA, () => {
      this._showItems = pendingPassNotices(this);
      this._checkForSequenceLayer();
    });
    this.on(PointEvent.CHANGE, this.onPointChange);
    this.on(ShangHuiEvent.RECEIVE_FREE_REWARD, () => redPointMgr.refresh('lyCZMain_dailyDeal'));
  }

  // --- What the server tells

  /** Takes the data of a login, or of the daily refresh. */
  setData(data: RechargeData | null | undefined, isNew = false, isRefresh = false): void {
    this._rechargeData = { record: {}, ...data };
    this.awaitExpiry();
    if (isNew) {
      this._lastReqTs = 0;
      this._showItems = [];
      this._sequenceLayerAdded = { xrsc: false };
      return;
    }
    this.announce(this._rechargeData);
    if (isRefresh) this.emit(ChongZhiEvent.REFRESH_H24);
  }

  /** Takes changed parts of the recharge data, or the receipt of a delivered order. */
  notify(_route: string, { recharge, receipt }: { recharge?: Partial<RechargeData>; receipt?: Receipt }): void {
    if (recharge) {
      assign(this._rechargeData, recharge);
      this.awaitExpiry();
      this.announce(recharge);
    }
    const shown = gd.user.get<string[]>(SHOWN_RECEIPTS, []);
    if (receipt && !shown.includes(receipt.key)) {
      gd.user.set(SHOWN_RECEIPTS, [receipt.key, ...shown].slice(0, RECEIPTS_KEPT));
      showRewardsByLY(receipt.reward);
      this.emit(ChongZhiEvent.RECHARGE_SUCCEED, receipt);
    }
  }

  /** Announces the end of a subscription or privilege, of which the server sends nothing. */
  private awaitExpiry(): void {
    const { subscriptionCard, privilege = [] } = this._rechargeData;
    const ends = [subscriptionCard, ...privilege].map((term) => term?.endTs ?? 0).filter((ts) => ts >= gd.sysTs);
    this._expiry?.stop();
    if (!ends.length) return;
    this._expiry = Timer.to(Math.min(...ends) + 1)
      .then(() => {
        this.awaitExpiry();
        this.announce({ subscriptionCard, privilege });
      })
      .start();
  }

  private announce(changed: Partial<RechargeData>): void {
    for (const [part, event] of Object.entries(eventOfPart)) if (part in changed) this.emit(event);
    this.emit(ChongZhiEvent.CHANGE);
    redPointMgr.refreshIterChild([
      'lyCZMain',
      'lyDTGiftCost',
      'lyActivityMRSC',
      FIRST_RECHARGE,
      'lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain',
    ]);
    if (changed.battlePass) redPointMgr.refresh(Object.values(passDots).flat());
  }

  // --- Buying

  /**
   * Buys a RECHARGE row; the outcome arrives as `RECHARGE_SUCCEED`. `giftId` names the thing in its own table, and
   * `idxArr` holds the choices of a pack with optional rewards.
   */
  chong(rechargeId: number, giftId: number, idxArr: number[] = []): void {
    if (this._lastReqTs > gd.sysTs) return gui.tidTip('RETRY_LATER');
    const row = rechargeRow(rechargeId);
    if (!row) return;
    const money = this.getPrice(rechargeId);
    this._lastReqTs = money ? gd.sysTs + THROTTLE_MS : 0;
    this._lastProductId = productIdOf(row);

    const order = (isUseCoupon = false) => {
      if (money && !isUseCoupon) trackPayClick(this._lastProductId);
      // The second click of a double click would be told to try again later, as if this order had failed.
      input.cover();
      gnet.send(ChongZhiProto.CHUANG_JIAN_DING_DAN, { id: rechargeId, giftId, idxArr, isUseCoupon });
    };
    if (!money || row.xianWangYu === 1) return order();

    const [voucher, needNum] = vouchersFor(money);
    if (getNumById(voucher) + getNumById(GIFT_VOUCHER) >= needNum) {
      gui.openLayer('lyVoucher', { needNum, rechargeId, giftId, cb: order, idxArr });
      return;
    }
    gui.tidTip('CHONGZHI_SHORT');
    gui.confirm(gutil_char('CHONGZHI_BUY_MORE'), openVoucherShop, '提 示');
  }

  /** A reply without an order id means that the purchase was free or paid with vouchers, and is already delivered. */
  private handToPlatform({ data, body }: Success<typeof ChongZhiProto.CHUANG_JIAN_DING_DAN>): void {
    redPointMgr.refresh('lyDFMain_lyActivityWishCard_xinyuanZh_xinyuanLiBao');
    const { orderId, ext } = data;
    const row = rechargeRow(body.id);
    if (!row || !orderId) {
      this._lastReqTs = 0;
      return;
    }
    const productId = productIdOf(row);
    this._lastOrderId = orderId;
    trackOrder(orderId, productId);
    const offerId = offerIdOf(ext);
    if (offerId && sdk.msgTest(SdkMsg.WX_OFFER_ID)) sdk.onMsg(SdkMsg.WX_OFFER_ID, offerId);
    const price = this.getPrice(row.id);
    sdk.shop(productId, row.name, price, orderId, String(player.serverId), player.serverName, 'gameChong', ext);
    this.emit(ChongZhiEvent.CHUANG_JIAN_DING_DAN);
  }

  /** Takes the platform's result of the last payment. */
  trackPayFinish(isError: boolean): void {
    if (!isError) trackPayResult(this._lastOrderId, this._lastProductId);
  }

  /** Asks for the orders that were paid while the client was away. */
  checkPayedOrder(): void {
    gnet.query(ChongZhiProto.CHECKPAYEDORDER, {});
  }

  // --- Notices and offers

  private onPointChange(): void {
    for (const { point } of getConfigByFilter(EXlsName.BATTLE_PASS, (pass) => pointMgr.isChanged(pass.point)))
      this._notifyTopByPoint(point);
  }

  private _notifyTopByPoint(point: number): void {
    const reached = this._showItems.filter((notice) => notice.point === point && pointMgr.check(point, notice.para));
    this._showItems = this._showItems.filter((notice) => !reached.includes(notice));
    for (const { passId, popId, num } of reached)
      if (!this.getBattlePassStateById(passId)) commonMgr.noticeBattlePass(popId, num);
  }

  /** The offer that the first-recharge chain stands at, while its screen is open to the player. */
  get firstRechargeOffer(): number | undefined {
    const offer = gxls.getter.getFirstRechargeCurId(this._rechargeData.record, EXlsName.FIRST_CHARGE_NEW);
    return offer && uiLink.check(FIRST_RECHARGE) ? offer : undefined;
  }

  /** Whether the first-recharge screen has an offer. With `showTip` the player is told why not. */
  checkXRSCValid(showTip = false): boolean {
    if (!uiLink.check(FIRST_RECHARGE, showTip)) return false;
    if (!this.firstRechargeOffer && showTip) gui.tidTip('LYACTIVITYXRSC_DONE');
    return !!this.firstRechargeOffer;
  }

  /**
   * Only the chain's first gift pops up at a login, and once a week at most, since other pop-ups await a returning player.
   * The packs after it wait behind their button.
   */
  private _checkForSequenceLayer(): void {
    const isValid = () => this.firstRechargeOffer === FirstRecharge.FIRST_RECHARGE_A;
    if (this._sequenceLayerAdded.xrsc || !isValid() || !sequenceLayerMgr.loginCheckValid()) return;
    this._sequenceLayerAdded.xrsc = true;
    if (gd.sysTs < gd.user.get(NEXT_REMINDER, 0)) return;
    gd.user.set(NEXT_REMINDER, gd.sysTs + 7 * DAY_MS);
    const priority = SequenceLayerPriority.LOGIN_ACTIVITY_XRSC;
    sequenceLayerMgr.add({ layerName: FIRST_RECHARGE, popType: SequenceLayerType.Login, priority, isValid });
  }
}

export const chongZhiMgr = new ChongZhiManager();

const hasPassDot = (type: EBattlePassType) => () => chongZhiMgr.refreshAllBattlePassRedPointByType(type);

addRedPointRules({
  lyCZMain_dailyDeal: () => hasDailyDealGift(chongZhiMgr),
  lyCZMain_pfCZChongZhiTab: () => hasRechargeTabGift(chongZhiMgr),
  lyCZMain_pfCZMonthCard: () => hasMonthCardReward(chongZhiMgr, 'pay'),
  lyCZMain_pfMonthlyCard: () => hasMonthCardReward(chongZhiMgr, 'needPay'),
  lyCZMain_pfVIPMain: () => chongZhiMgr.refreshVipRedPoint(),
  lyCZMain_pfPrivilegeMain: () => chongZhiMgr.refreshPrivilegeRedPoint(),
  lyCZMain_pfFundMain: () => chongZhiMgr.refreshFundRedPoint(),
  lyActivityMRSC: () => chongZhiMgr.refreshActivityMRSCRedPoint(),
  lyActivityXRSC: () =>
    chongZhiMgr.firstRechargeOffer === FirstRecharge.FIRST_RECHARGE_A && pointMgr.get(payMultiPoint()) > 0,
  lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain_pfActivityTH: () => chongZhiMgr.refreshTeHuiRedPoint(),
  lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain_pfActivityHH: () => chongZhiMgr.refreshHaoHuaRedPoint(),
  lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain_pfActivityBattlePass: hasPassDot(
    EBattlePassType.JING_JIE,
  ),
  lyDFMain_lyBattlePassMain_pfActivityBattlePass: hasPassDot(EBattlePassType.JING_JIE),
  lyDFMain_lyBattlePassMain_campTowerBattlePass: hasPassDot(EBattlePassType.CAMPTOWER),
  lyDFMain_lyBattlePassMain_bzsbBattlePass: hasPassDot(EBattlePassType.BUZHOUSHAN),
  lyDFMain_lyBattlePassMain_dyzsBattlePass: hasPassDot(EBattlePassType.DAYUZHISHUI),
  lyLLMain_lyLLClimbingTower_campTowerBattlePass: hasPassDot(EBattlePassType.CAMPTOWER),
  lyLLMain_lySGZCMain_lyBZSMain_battlePass: hasPassDot(EBattlePassType.BUZHOUSHAN),
});
