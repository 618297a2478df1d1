// The checks behind the recharge red dots, and the names to refresh when their inputs change.
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EShopId } from '@/core/constants/shops';
import { EBtnShow, EMgr, EXlsName, getServerOpenDay, gmgr, gxls, isItemsEnough, isShowActiv } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { pointMgr } from '@/shell/points/pointMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import { getTaskState, isClaimable, rewardsOfPass } from './passes/passRules';
import type { FirstChargeRow, PrivilegeRow } from './rechargeRows';
import { isSoldOut, type RechargeStore } from './rechargeStore';
import { battlePassId, EBattlePassType, EShopItemType, RechargeLink } from './rechargeTypes';

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyCZMain_pfCZMonthCard: true;
    lyCZMain_pfMonthlyCard: true;
  }
}

export const passDots: Partial<Record<EBattlePassType, string[]>> = {
  [EBattlePassType.JING_JIE]: [
    'lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain_pfActivityBattlePass',
    'lyDFMain_lyBattlePassMain_pfActivityBattlePass',
    'lyCZMain_pfFundMain',
  ],
  [EBattlePassType.CAMPTOWER]: [
    'lyLLMain_lyLLClimbingTower_campTowerBattlePass',
    'lyDFMain_lyBattlePassMain_campTowerBattlePass',
  ],
  [EBattlePassType.BUZHOUSHAN]: [
    'lyLLMain_lySGZCMain_lyBZSMain_battlePass',
    'lyDFMain_lyBattlePassMain_bzsbBattlePass',
  ],
  [EBattlePassType.DAYUZHISHUI]: ['lyLLMain_lySGZCMain_lyDYZSMain', 'lyDFMain_lyBattlePassMain_dyzsBattlePass'],
};

export function hasPassReward(store: RechargeStore, passId: number): boolean {
  const pass = gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, passId);
  if (!pass) return false;
  const isLevelPass = passId === battlePassId.level;
  if (isLevelPass && !(isShowActiv(EBtnShow.PFBATTLEPASS) && uiLink.checkLink(RechargeLink.BATTLE_PASS))) return false;
  const record = store.getBattlePassInfoById(passId) ?? {};
  const isBought = store.getBattlePassStateById(passId);
  return rewardsOfPass(passId).some(({ id, para }) =>
    isClaimable(getTaskState(pass, record, id, pointMgr.check(pass.point, para)), isBought),
  );
}

export const isPrivilegeListed = ({ levelLimit = 1, openDay = 0 }: PrivilegeRow): boolean =>
  gmgr.get(EMgr.USER).lv >= levelLimit && getServerOpenDay(serverOpenTs()) >= openDay;

export function hasAffordablePrivilege(store: RechargeStore): boolean {
  if (!isShowActiv(EBtnShow.PFPRIVILEGEMAIN) || !uiLink.checkLink(RechargeLink.PRIVILEGE)) return false;
  // A card can expire before its purchase limit renews, and can't be bought until then.
  const timesBought = (id: number) => store.getPrivilegeInfo().find((bought) => bought.id === id)?.num ?? 0;
  return getConfigByFilter(EXlsName.PRIVILEGE, isPrivilegeListed).some(
    ({ id, price, limit }) =>
      Array.isArray(price) && !store.getPriviledgeStatus(id) && timesBought(id) < limit && isItemsEnough(price),
  );
}

export function canBuyVipGift(store: RechargeStore, level: number): boolean {
  const { gift, price = [] } = gxls.getter.getByIdAndName(EXlsName.VIP_BASE, level) ?? {};
  return !!gift && level <= store.vipLv && !store.rechargeData.vip?.receivedIds.includes(level) && isItemsEnough(price);
}

export const hasVipReward = (store: RechargeStore): boolean =>
  store.getMonthCardStatus() === EReceiveStatus.FINISHED ||
  getConfigByFilter(EXlsName.VIP_BASE, ({ id }) => canBuyVipGift(store, id)).length > 0;

export function hasDailyFirstChargeReward(store: RechargeStore): boolean {
  if (!uiLink.checkLink(RechargeLink.DAILY_FIRST_CHARGE)) return false;
  const { receivedIds } = store.getMeiRiShouChongData();
  const tasks = gxls.getter.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE_TYPE, ETaskType.DAILY_RECHARGE) ?? [];
  return tasks.some(({ id, point = 0, para }) => !receivedIds.includes(id) && pointMgr.check(point, para));
}

export const hasFreePack = (store: RechargeStore, type: EShopItemType): boolean =>
  store.getCZItemOnType(type).some((item) => !item.price && !isSoldOut(item));

export const isFirstChargeDue = (store: RechargeStore, { id, pay, day }: FirstChargeRow): boolean =>
  day === store.getFirstChargeCurDay(pay) && !store.rechargeData.firstCharge?.receivedIds.includes(id);

export const hasFirstChargeReward = (store: RechargeStore): boolean =>
  getConfigByFilter(EXlsName.FIRST_CHARGE, (row) => isFirstChargeDue(store, row)).length > 0;

export const hasRechargeTabGift = (store: RechargeStore): boolean =>
  hasFirstChargeReward(store) ||
  [EShopItemType.DAILY, EShopItemType.WEEKLY, EShopItemType.MONTHLY].some((type) => hasFreePack(store, type));

/** `column` tells the cards that are bought from those that are earned. */
export const hasMonthCardReward = (store: RechargeStore, column: 'pay' | 'needPay'): boolean =>
  getConfigByFilter(EXlsName.MONTH_CARD, (row) => !!row[column]).some(
    ({ id }) => store.getMonthCardStatus(id) === EReceiveStatus.FINISHED,
  );

/** Whether the shop that the daily deals point to is open and has its free gift. */
export const hasMerchantGift = (): boolean =>
  uiLink.checkLink(RechargeLink.GIFT_SHOP) && gmgr.get(EMgr.SHANG_HUI).hasGift(EShopId.JF1);

export function hasDailyDealGift(store: RechargeStore): boolean {
  if (hasMerchantGift()) return true;
  if (!isShowActiv(EBtnShow.PFDAILYDEAL) || !uiLink.checkLink(RechargeLink.DAILY_DEAL)) return false;
  const received = store.getDailyDealReceivedIds();
  return getConfigByFilter(EXlsName.DAILY_DEAL, ({ id, price }) => !price && !received.includes(id)).length > 0;
}
