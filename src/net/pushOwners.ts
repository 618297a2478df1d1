import { ENotifyRefresh, ENotifyStructure, ERoute } from '@/core/constants/serverRoutes';
import type { ManagerCall, ManagerTaking, ServerValue } from '@/core/managerCall';
import { EMgr } from '@/core/registry';

/** Push receivers that are not managers. Each registers itself here when it is created. */
export const otherOwners: { wjCity?: object; activityXKRQ?: object } = {};
type OtherOwner = keyof typeof otherOwners;
export type PushValue = Record<string, ServerValue>;

/** The receiver of a push member, the method to call and its arguments. Calls to existing managers are type-checked. */
export type Handover =
  | ManagerCall<'notify' | 'notify_buff' | 'refresh' | 'refreshData' | 'setData'>
  | [owner: OtherOwner, operation: string, ...args: unknown[]];
/** Yields the calls lazily, because an owner may delete members of the value before the next owner sees it. */
type Owners = (route: string, value: PushValue) => Generator<Handover>;

/** Calls `notify(route, value)` on each owner. */
const to = (...owners: (ManagerTaking<'notify', [string, PushValue]> | OtherOwner)[]): Owners =>
  function* (route, value) {
    for (const owner of owners) yield [owner, 'notify', route, value] as Handover;
  };

/** Calls `notify(value)` on the owner. */
const valueTo = (owner: ManagerTaking<'notify', [PushValue]>): Owners =>
  function* (_route, value) {
    yield [owner, 'notify', value] as Handover;
  };

/** The owners of push members that report changed state. */
export const structureOwners: Partial<Record<ENotifyStructure, Owners>> = {
  [ENotifyStructure.BAG]: to(EMgr.BAG),
  [ENotifyStructure.CARD]: to(EMgr.CARD, EMgr.FORMATION),
  [ENotifyStructure.MAIL]: to(EMgr.MAIL),
  [ENotifyStructure.POINT]: to(EMgr.POINT),
  [ENotifyStructure.TASK]: to(EMgr.REN_WU),
  [ENotifyStructure.SHOP]: to(EMgr.SHANG_HUI, 'wjCity'),
  [ENotifyStructure.FU_BEN]: to(EMgr.QIU_XIAN, EMgr.SHEN_YUAN, EMgr.LI_LIAN),
  [ENotifyStructure.GUIDE]: to(EMgr.GUIDE),
  [ENotifyStructure.RANKING]: to(EMgr.S_J_RANKING),
  [ENotifyStructure.FRIEND]: to(EMgr.FRIEND),
  [ENotifyStructure.MAKE]: to(EMgr.MAKE),
  [ENotifyStructure.JM]: to(EMgr.ZONG_MEN),
  [ENotifyStructure.LING_BAO]: valueTo(EMgr.LING_BAO),
  [ENotifyStructure.USER_GLOBAL]: valueTo(EMgr.GLOBAL),
  [ENotifyStructure.XIAN_SHU]: valueTo(EMgr.XIAN_SHU),
  [ENotifyStructure.MOUNTAIN]: valueTo(EMgr.DONGTIAN),
  [ENotifyStructure.XDZD]: valueTo(EMgr.XDZD),

  *[ENotifyStructure.ADDITIONAL](route, value) {
    yield [EMgr.ADDITIONAL, 'notify', route, value];
    if (value.shenQi) yield [EMgr.SHEN_QI, 'notify', route, value.shenQi];
  },
  *[ENotifyStructure.ARENA](route, value) {
    yield [EMgr.LL_ARENA, 'notify', route, value];
    yield [EMgr.XDZD, 'notify', value];
  },
  *[ENotifyStructure.ACTIVITY](route, value) {
    if (value.wmzb) yield [EMgr.WMZB, 'notify', route, value.wmzb];
    yield* to(EMgr.ACTIVITY, EMgr.TEMPLATEACTIVITY)(route, value);
  },
  *[ENotifyStructure.USER_INFO](route, value) {
    yield [EMgr.USER, 'notify', route, value];
    if (value.ce) yield [EMgr.CE, 'notify', route, value];
  },
  *[ENotifyStructure.WORLD](route, value) {
    yield [EMgr.WAN_JIE, 'notify', route, value];
    if (value.city) yield ['wjCity', 'notify', route, value.city];
    if (value.compass) yield [EMgr.LUO_PAN, 'notify', route, value.compass];
    if (value.buff) yield [EMgr.LUO_PAN, 'notify_buff', route, value.buff];
    if (value.shenYou) yield [EMgr.SHEN_YOU, 'notify', route, value.shenYou];
    if (value.building) yield [EMgr.BUILDING_EVENT, 'notify', value.building];
  },
  *[ENotifyStructure.RECHARGE](route, value) {
    yield [EMgr.CHONG_ZHI, 'notify', route, { recharge: value }];
  },
  *[ENotifyStructure.EXTERNAL](route, value) {
    yield [EMgr.EXTERNAL, 'notify', value];
    yield [EMgr.INVITE, 'notify', value.invite];
    yield [EMgr.MINI_GAME, 'notify', route, value];
  },
};

/** The owners of push members that report a periodic reset. `notify` receives a trailing `true` to mark the reset. */
export const refreshOwners: Partial<Record<ENotifyRefresh, Owners>> = {
  *[ENotifyRefresh.ACTIVITY](route, value) {
    yield [EMgr.YUN_YOU, 'notify', route, value?.yunYou, true];
    if (value?.template) yield [EMgr.TEMPLATEACTIVITY, 'setData', route, value.template];
    yield [EMgr.ACTIVITY, 'setData', route, value];
  },
  *[ENotifyRefresh.FU_BEN](route, value) {
    yield [EMgr.QIU_XIAN, 'notify', route, value, true];
    yield [EMgr.SHEN_YUAN, 'notify', route, value, true];
    yield [EMgr.LI_LIAN, 'refresh', route, value];
  },
  *[ENotifyRefresh.POINT](route, value) {
    yield [EMgr.POINT, 'notify', route, value, true];
  },
  [ENotifyRefresh.RANKING]: to(EMgr.S_J_RANKING),
  *[ENotifyRefresh.SHOP](route, value) {
    yield [EMgr.SHANG_HUI, 'refreshData', route, value];
  },
  *[ENotifyRefresh.TASK](route, value) {
    yield [EMgr.REN_WU, 'refresh', route, value];
  },
  *[ENotifyRefresh.RECHARGE](_route, value) {
    yield [EMgr.CHONG_ZHI, 'setData', value, false, true];
  },
};

/** The owners of pushes that go to one system as a whole. */
export const routeOwners: Partial<Record<ERoute, Owners>> = {
  [ERoute.NOTIFY_PAY]: to(EMgr.CHONG_ZHI),
  [ERoute.CHAT]: to(EMgr.CHAT),
  [ERoute.MARQUEE]: to(EMgr.MARQUEE),
  [ERoute.NOTIFY_JM]: to(EMgr.ZONG_MEN),
  [ERoute.NOTIFY_RANKING]: to(EMgr.S_J_RANKING),
  [ERoute.NOTIFY_SYMY]: to(EMgr.SHEN_YUAN),
  [ERoute.NOTIFY_WMZB]: to(EMgr.WMZB),
  [ERoute.NOTIFY_XLDC]: to(EMgr.XLDC),
  *[ERoute.NOTIFY_LOG](_route, data) {
    yield data.yfyk ? [EMgr.YI_YU_ZHAN_CHANG, 'notify', data] : ['activityXKRQ', 'notify', data];
  },
};
