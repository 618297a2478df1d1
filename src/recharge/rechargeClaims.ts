import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EMgr, EXlsName, gd, gnet, goodsOf, gui, gxls, showReward, showRewardsByLY } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import type { Layers } from '@/ui/frame/base/layers';
import { dueFundDays, EFundType } from './funds/fundRules';
import { showPassClaim } from './passes/passClaim';
import { ChongZhiProto, GiftProto, RechargeClaimProto } from './rechargeProto';
import * as dots from './rechargeRedPoints';
import { RechargeStore } from './rechargeStore';
import { EBattlePassType, RechargeLink } from './rechargeTypes';

/** The claims of `ChongZhiManager`, and the checks that tell whether there is something to claim. */
export abstract class RechargeClaims extends RechargeStore {
  constructor() {
    super(EMgr.CHONG_ZHI);
    this.follow(GiftProto, showReward, ({ body }) => ({ giftId: 'id' in body ? body.id : undefined }));
    this.follow(
      RechargeClaimProto,
      {
        GET_BATTLE_PASS_REWARD: ({ body, data }) => showPassClaim(this, body.id, data.reward),
        GET_MONTHCARD_REWARD: showReward,
        GET_FIRSTCHARGE_REWARD: showReward,
        GET_DAILYDEAL_REWARD: showReward,
        GET_VIP_MONTH_CARD_REWARD: showReward,
        BUY_VIP_GIFT: ({ body }) =>
          showRewardsByLY(goodsOf(gxls.getter.getByIdAndName(EXlsName.VIP_BASE, body.vip)?.gift)),
      },
      {
        GET_BATTLE_PASS_REWARD: ({ body, data }) => ({ ids: data.ids ?? [], id: body.id, reward: data.reward }),
        GET_DAILYDEAL_REWARD: ({ body, data }) => ({ id: body.id, reward: data.reward }),
      },
    );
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
