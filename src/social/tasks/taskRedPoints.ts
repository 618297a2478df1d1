/*
 * Links task data to red dots in two ways: the map names the dots to re-check once a group's
 * records have been rebuilt, and the functions answer whether there is something to claim or
 * dispatch. `TaskStore` is imported as a type only, because its module itself imports the map from
 * here.
 */
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { canFill, idleCards } from '../dispatch/parties';
import type { TaskStore } from './taskStore';
import { EDispatchState, type ETaskType, type GroupName } from './taskTypes';

/**
 * The main and branch groups share these dots; a group without an entry in the map, such as
 * `city`, refreshes none.
 */
const WORLD: RedPointName[] = ['lyWJMain_lyWJRenWu', 'lyActivitySYXSEnter'];
const EXCHANGE: RedPointName[] = ['lyActivityXSDH_pfActivityExchangTask', 'lyActivityXSDH_pfPreActivityExchangTask'];

/** The red dots to refresh when a group's tasks or chests change. */
export const dotsOfGroup: Partial<Record<GroupName, readonly RedPointName[]>> = {
  achieve: ['lyRWMain_chengJiu'],
  daily: ['lyRWMain_riChang'],
  weekly: ['lyRWMain_zhouChang'],
  jz: ['lyDFMain_lyZMMain_lyZMBuild_JZ'],
  main: WORLD,
  branch: WORLD,
  xinMo: ['lyLLMain_lyXinMoChallenge_reward'],
  newFuLi: ['lyActivityBeginners'],
  upStar: ['lyActivityUpStar'],
  sevenDay: ['lyNewSeverGift_seven'],
  fourteenDay: ['lyNewSeverGift_fourteen'],
  dailyAccRecharge: ['lyFLMain_dailyCharge'],
  accRechargeDay: ['lyFLMain_allCharge'],
  xinYuanDaily: ['lyDFMain_lyActivityWishCard_xinyuanDaily'],
  xinYuan: ['lyDFMain_lyActivityWishCard_xinyuanGong_xinyuan'],
  biography: ['lyBiographyReward'],
  jmzzOpenWorld: ['lyDFMain_lyZMMain_lyZMWarMain_lyZMWarTask'],
  sxsl: ['lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivitySXSL'],
  xshdDispatch: EXCHANGE,
  xshdHuanJing: EXCHANGE,
  xshdLxys: EXCHANGE,
  xshdShenYou: EXCHANGE,
  dxxb: ['lyDFMain_lyActivities_pfActivitiesFuYuan_lyDXXBMain_task'],
};

/**
 * No world is passed on, so chests are judged by the kind's own active value.
 */
export const hasRewards = (store: TaskStore, type: ETaskType): boolean =>
  store.getRWItemsNum(type) > 0 || store.hasChestToClaim(type);

/** Whether a mission is done, or one is waiting that the player can pay for and has the cards for. */
export function hasDispatchNews(store: TaskStore): boolean {
  if (store.dispatchState !== EDispatchState.Available) return store.dispatchState === EDispatchState.Reward;
  // Worked out once from the whole list; each waiting mission is then tested alone against these
  // cards, and the first that can be filled settles the answer.
  const idle = idleCards(store.getDispatchTaskList());
  return store.getDoingAndRewardAndAvailableDispatchTasks().taskAvailable.some((mission) => canFill(mission, idle));
}
