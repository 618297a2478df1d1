import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EMgr, EXlsName, gd, gnet, goodsOf, gui, gxls, showRewardsByLY } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { Layers } from '@/ui/frame/base/layers';
import { dueFundDays, EFundType } from './funds/fundRules';
import { ChongZhiEvent, ChongZhiProto } from './rechargeProto';
import * as dots from './rechargeRedPoints';
import { RechargeStore } from './rechargeStore';
import { EBattlePassType, RechargeLink } from './rechargeTypes';

/** Adds ids that a push hasn't brought already. */
function append(list: number[] | undefined, ...ids: (number | undefined)[]): void {
  for (const id of ids) if (id !== undefined && list && !list.includes(id)) list.push(id);
}

/** The claims of `ChongZhiManager`, and the checks that tell whether there is something to claim. */
export abstract class RechargeClaims extends RechargeStore {
  constructor() {
    super(EMgr.CHONG_ZHI);
    this.onSuccess(ChongZhiProto.GET_BATTLE_PASS_REWARD, ({ data, body }) => {
      redPointMgr.refresh(Object.values(dots.passDots).flat());
      this.emit(ChongZhiEvent.GET_BATTLE_PASS_REWARD, { ids: data.ids ?? [], id: body.id, reward: data.reward });
    });
    this.onSuccess(ChongZhiProto.GET_MONTHCARD_REWARD, (reply) => this.emit(ChongZhiEvent.GET_MONTHCARD_REWARD, reply));
    this.onSuccess(ChongZhiProto.GET_DAILYDEAL_REWARD, ({ data, body }) =>
      this.emit(ChongZhiEvent.GET_DAILYDEAL_REWARD, { id: body.id, reward: data.reward }),
    );
    this.onSuccess(ChongZhiProto.GET_FIRSTCHARGE_REWARD, (reply) => {
      showRewardsByLY(reply.data.reward);
      this.emit(ChongZhiEvent.GET_FIRSTCHARGE_REWARD, reply);
    });
    for (const claim of ['GET_BUY_PRIVILEGE', 'GET_RECEIVE_DISCOUNTS', 'GET_RECEIVE_STAR'] as const) {
      this.onSuccess(ChongZhiProto[claim], ({ data, body }) => {
        showRewardsByLY(data.reward);
        this.emit(ChongZhiEvent[claim], { giftId: body.id });
      });
    }
    this.onSuccess(ChongZhiProto.BUY_VIP_GIFT, ({ body }) => {
      append(this._rechargeData.vip?.receivedIds, body.vip);
      showRewardsByLY(goodsOf(gxls.getter.getByIdAndName(EXlsName.VIP_BASE, body.vip)?.gift));
      redPointMgr.refresh('lyCZMain_pfVIPMain');
      this.emit(ChongZhiEvent.BUY_VIP_GIFT);
    });
    this.onSuccess(ChongZhiProto.GET_VIP_MONTH_CARD_REWARD, ({ data }) => {
      showRewardsByLY(data.reward);
      redPointMgr.refresh('lyCZMain_pfVIPMain');
    });
    this.onSuccess(ChongZhiProto.GET_RECEIVEDAILY_REWARD, ({ data, body }) => {
      showRewardsByLY(data.reward);
      append(this._rechargeData.dailyFirstRecharge?.receivedIds, body.id);
      redPointMgr.refresh('lyActivityMRSC');
      this.emit(ChongZhiEvent.GET_RECEIVEDAILY_REWARD, {});
    });
    this.onStewardGift('GET_RECEIVEDAILY', 'daily');
    this.onStewardGift('GET_RECEIVE_MANAGER', 'activity');
    this.onFundDays('GET_RECEIVE_TH', 'th', 'pfActivityTH');
    this.onFundDays('GET_RECEIVE_HH', 'hh', 'pfActivityHH');
  }

  private onStewardGift(claim: 'GET_RECEIVEDAILY' | 'GET_RECEIVE_MANAGER', key: 'daily' | 'activity'): void {
    this.onSuccess(ChongZhiProto[claim], ({ data }) => {
      showRewardsByLY(data.reward);
      const gift = this.getJijinGuanJiaData()[key];
      if (gift) gift.received = true;
      this.emit(ChongZhiEvent[claim], {});
    });
  }

  private onFundDays(claim: 'GET_RECEIVE_TH' | 'GET_RECEIVE_HH', key: 'th' | 'hh', page: string): void {
    this.onSuccess(ChongZhiProto[claim], ({ data }) => {
      showRewardsByLY(data.reward);
      const fund = this.getJijinGuanJiaData()[key];
      if (fund) append((fund.receiveDays ??= []), ...(data.days ?? []));
      redPointMgr.refresh([`${dots.FUND_DOT}_${page}`, 'lyCZMain_pfFundMain']);
      this.emit(ChongZhiEvent[claim], { giftId: fund?.id });
    });
  }

  // --- Requests

  /** Claims every reward of the pass that is due. */
  getBattlePassReward(passId: number) {
    return gnet.request(ChongZhiProto.GET_BATTLE_PASS_REWARD, { id: passId });
  }
  /** Claims one day of the fund, or all days that are due. */
  getJiJinGuanJiaReceiveTh(day?: number) {
    return gnet.request(ChongZhiProto.GET_RECEIVE_TH, { day });
  }
  getJiJinGuanJiaReceiveHh(day?: number) {
    return gnet.request(ChongZhiProto.GET_RECEIVE_HH, { day });
  }
  getDailyDealFreeReward(id: number) {
    return gnet.request(ChongZhiProto.GET_DAILYDEAL_REWARD, { id });
  }
  /** Claims the free reward of a star gift. */
  getReceiveStar(id: number) {
    return gnet.request(ChongZhiProto.GET_RECEIVE_STAR, { id });
  }

  openBattlePassBuy(passId: number): void {
    const pass = gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, passId);
    if (pass) gui.openLayer('lyBattlePassBuy', { passId, payId: pass.pay });
  }
  /** Opens the purchase dialog of a template activity's pass. */
  openNewBattlePassBuy(pass: Layers['lyBattlePassBuyNew']): void {
    gui.openLayer('lyBattlePassBuyNew', pass);
  }

  // --- Red dots

  refreshBattlePassRedPoint(passId: number): boolean {
    return dots.hasPassReward(this, passId);
  }
  refreshAllBattlePassRedPointByType(type: EBattlePassType): boolean {
    const passes = getConfigByFilter(EXlsName.BATTLE_PASS, (pass) => pass.type === type);
    return passes.some(({ id }) => this.refreshBattlePassRedPoint(id));
  }
  refreshAllBattlePassRedPoint(): boolean {
    return this.refreshAllBattlePassRedPointByType(EBattlePassType.JING_JIE);
  }
  refreshTeHuiRedPoint(): boolean {
    return (
      dueFundDays(this.getJijinGuanJiaData().th, EFundType.TH, gd.sysTs).length > 0 &&
      uiLink.checkLink(RechargeLink.FUND_TH)
    );
  }
  refreshHaoHuaRedPoint(): boolean {
    return dueFundDays(this.getJijinGuanJiaData().hh, EFundType.HH, gd.sysTs).length > 0;
  }
  refreshFundRedPoint(): boolean {
    return this.refreshTeHuiRedPoint() || this.refreshHaoHuaRedPoint() || this.refreshAllBattlePassRedPoint();
  }
  refreshPrivilegeRedPoint(): boolean {
    return dots.hasAffordablePrivilege(this);
  }
  refreshVipRedPoint(): boolean {
    return dots.hasVipReward(this);
  }
  refreshActivityMRSCRedPoint(): boolean {
    return dots.hasDailyFirstChargeReward(this);
  }
}
