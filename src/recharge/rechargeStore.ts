import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { EReceiveStatus } from '@/core/constants/gameCodes';
import type { ERechargeType } from '@/core/constants/recharge';
import {
  EMgr,
  EXlsName,
  gd,
  getServerOpenDay,
  gmgr,
  type Goods,
  goodsOf,
  gxls,
  IManager,
  isItemsEnough,
  rowsOf,
} from '@/game';
import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { pointMgr } from '@/shell/points/pointMgr';
import type { RechargeRow, ShopItemRow } from './rechargeRows';
import {
  firstChargeDay,
  isRunning,
  isSubscribed,
  monthCardStatus,
  perkOptionsOf,
  priceOf,
  rechargeRow,
  renewalOf,
  vipMonthCardStatus,
} from './rechargeRules';
import {
  type BattlePass,
  ELimitTimeType,
  EPayStatus,
  type EShopItemType,
  type MonthCard,
  type Privilege,
  type PurchaseRecord,
  type RechargeData,
  type VipKey,
} from './rechargeTypes';

/** A shop item with its RECHARGE row's terms and the player's purchases. */
export interface CZItem extends ShopItemRow {
  name: string;
  /** The title in the flash sale. */
  decs: string;
  /** The list price; `getPrice` tells what a discounted item costs now. */
  price: number;
  limitNum: number;
  limitType: ELimitTimeType;
  reward: Goods[];
  curNum: number;
  /** True until the item's first purchase. */
  shouChong: boolean;
}

export const isSoldOut = ({ curNum, limitNum }: CZItem): boolean => curNum >= limitNum;

/** The recharge data and the queries on it: the base of `ChongZhiManager`. */
export abstract class RechargeStore extends IManager {
  protected _rechargeData: RechargeData = { record: {} };

  get rechargeData(): Readonly<RechargeData> {
    return this._rechargeData;
  }

  // --- Purchases

  getRecordInfoByPayId(payId: number): PurchaseRecord {
    return this._rechargeData.record[payId] ?? { num: 0 };
  }
  getCZItemNum(payId: number): number {
    return this.getRecordInfoByPayId(payId).num;
  }
  /** Whether the RECHARGE row can still be bought. */
  checkLimit(payId: number, _giftId?: number): boolean {
    return gxls.getter.checkLimit(this._rechargeData, payId);
  }
  /** The money that the RECHARGE row costs now. */
  getPrice(payId: number | undefined): number {
    const row = rechargeRow(payId);
    return row ? priceOf(row, this._rechargeData.record) : 0;
  }
  getRechargeDataByType(type: ERechargeType): RechargeRow[] {
    return getConfigByFilter(EXlsName.RECHARGE, (row) => row.type === type);
  }
  /** Whether a pack of this type is left that is free, or that the player can pay in items. */
  isPackPayable(type: ERechargeType): boolean {
    return this.getRechargeDataByType(type).some(
      ({ id, money, xianYu = [], limit = Infinity }) =>
        !money && this.getCZItemNum(id) < limit && isItemsEnough(xianYu),
    );
  }

  // --- The recharge shop

  /** The items of one list, or of all. */
  getChongZhiItem(type?: EShopItemType): CZItem[] {
    return rowsOf('rechargeShop').flatMap((item) => {
      const row = (!type || item.type === type) && rechargeRow(item.pay);
      if (!row) return [];
      return {
        ...item,
        name: row.name,
        decs: row.name,
        price: Number(row.money ?? 0),
        limitNum: row.limit || 1,
        limitType: row.limitType ?? ELimitTimeType.NONE,
        reward: goodsOf(row.reward),
        curNum: this.getCZItemNum(item.pay),
        shouChong: !this._rechargeData.gift?.xianYu.includes(item.id),
      };
    });
  }

  /** The unlocked items of one list: the cheapest first, the sold-out ones last. */
  getCZItemOnType(type: EShopItemType): CZItem[] {
    const today = getServerOpenDay(serverOpenTs());
    return this.getChongZhiItem(type)
      .filter((item) => today >= (item.openDay ?? 0))
      .filter(({ point, para }) => !point || pointMgr.check(point, para))
      .sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.price - b.price || a.id - b.id);
  }

  /** When the item's limit renews; -1 for never. */
  getCZRefrshTs(itemId: number | undefined): number {
    const item = gxls.getter.getByIdAndName('rechargeShop', itemId);
    return renewalOf(rechargeRow(item?.pay)?.limitType, gd.sysTs);
  }

  // --- VIP and privileges

  get vipLv(): number {
    return this._rechargeData.vip?.lv ?? 0;
  }
  /**
   * The options of the perk functions, as in `getShenYouFreeNum(gxls.getter, chongZhiMgr.perks)`. They also name the theme of
   * the running exchange, which has perks of its own.
   */
  get perks(): PerkOptions {
    return { ...perkOptionsOf(this._rechargeData), xshdId: gmgr.get(EMgr.ACTIVITY).exchangeId };
  }
  getVipPrivilegeByKey<Key extends VipKey>(keys: readonly Key[]): Record<Key, number> {
    const row = gxls.getter.getByIdAndName(EXlsName.VIP_BASE, this.vipLv);
    return Object.fromEntries(keys.map((key) => [key, row?.[key] ?? 0])) as Record<Key, number>;
  }
  getPrivilegeInfo(): Privilege[] {
    return this._rechargeData.privilege ?? [];
  }
  /** Whether the privilege is owned and has not expired. */
  getPriviledgeStatus(id: number): boolean {
    return this.getPrivilegeInfo().some((privilege) => privilege.id === id && isRunning(privilege, gd.sysTs));
  }

  // --- Cards, deals and offers

  getMonthCard(cardId: number): MonthCard {
    return this._rechargeData.monthCard?.[cardId] ?? { endTs: 0, pay: 0, receivedTs: 0 };
  }
  /** The status of a card's daily reward; without an id, that of the VIP month card. */
  getMonthCardStatus(cardId?: number): EReceiveStatus {
    if (cardId) return monthCardStatus(this.getMonthCard(cardId), gd.sysTs);
    return vipMonthCardStatus(this._rechargeData, gd.sysTs);
  }
  isDingYueActive(): boolean {
    return isSubscribed(this._rechargeData.subscriptionCard, gd.sysTs);
  }
  getDailyDealReceivedIds(): number[] {
    return this._rechargeData.dailyDeal?.receivedIds ?? [];
  }
  getFirstChargeCurDay(tier: number): number {
    return firstChargeDay(tier, this._rechargeData.firstCharge, gd.sysTs);
  }
  getMeiRiShouChongData(): { receivedIds: number[] } {
    return this._rechargeData.dailyFirstRecharge ?? { receivedIds: [] };
  }
  getRechargeKFCBData(): NonNullable<RechargeData['kfcb']> {
    return this._rechargeData.kfcb ?? {};
  }
  getNewServerData(): NonNullable<RechargeData['newServerDiscounts']> {
    return this._rechargeData.newServerDiscounts ?? {};
  }

  // --- Passes and funds

  getBattlePassInfoById(passId: number): BattlePass | undefined {
    return this._rechargeData.battlePass?.[passId];
  }
  /** Whether the paid track, or the common one, is bought. */
  getBattlePassStateById(passId: number, common = false): boolean {
    return this.getBattlePassInfoById(passId)?.[common ? 'common' : 'pay']?.status === EPayStatus.BUY;
  }
  getJijinGuanJiaData(): NonNullable<RechargeData['fundManager']> {
    return this._rechargeData.fundManager ?? {};
  }
}
