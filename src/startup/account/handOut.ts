import type { Operations, ServerValue } from '@/core/managerCall';
import { EMgr, gd, gmgr, type IManager } from '@/game';
import { reportError, warnOnce } from '@/engine/report';
import type { LoginData } from '@/net/loginData';

/** The members of the login data. Each is typed by the system that receives it. */
type Parts = Record<string, Record<string, ServerValue> | undefined>;
/** Picks the arguments for one manager out of the login data. */
type Hand<Arguments> = (parts: Parts, isNew: boolean) => Arguments;

const isNewAlone: Hand<[boolean]> = (_parts, isNew) => [isNew];
const nothing: Hand<[]> = () => [];
/** For managers that learn by pushes alone what others send, and fetch what they may have missed. */
const fetches: Hand<[boolean]> = () => [true];
const part =
  (name: string): Hand<[ServerValue]> =>
  (parts) => [parts[name]];
const partAndIsNew =
  (name: string): Hand<[ServerValue, boolean]> =>
  (parts, isNew) => [parts[name], isNew];
const within =
  (name: string, inner: string): Hand<[ServerValue]> =>
  (parts) => [parts[name]?.[inner]];

/** A manager, one of its methods and matching arguments. The compiler checks the entries of built managers. */
type Receiver =
  | { [K in EMgr]: { [Name in keyof Operations<K>]: [K, Name, Hand<Operations<K>[Name]>] }[keyof Operations<K>] }[EMgr]
  | [typeof EMgr.ACTIVITY, typeof PROPERTY, Hand<[ServerValue]>];

/** The only receiver that is a property to assign instead of a method to call. */
const PROPERTY = 'fanLi';

/**
 * The receivers of the login data, in order; later managers depend on earlier ones. Managers that don't exist are
 * skipped.
 */
export const receivers: readonly Receiver[] = [
  [EMgr.GUIDE, 'setData', partAndIsNew('guide')],
  [EMgr.SEQUENCE_LAYER, 'cleanUp', isNewAlone],
  [EMgr.COMMON, 'open', isNewAlone],
  [EMgr.GLOBAL, 'setData', part('userGlobal')],
  [EMgr.TIME_TRIGGER, 'open', isNewAlone],
  [EMgr.LING_BAO, 'setData', partAndIsNew('lingBao')],
  [EMgr.POINT, 'open', isNewAlone],
  [EMgr.USER, 'setUserData', partAndIsNew('userInfo')],
  [EMgr.CARD, 'setCardsData', partAndIsNew('card')],
  [EMgr.GuildFight, 'open', isNewAlone],
  [EMgr.BAG, 'setBagData', partAndIsNew('bag')],
  [EMgr.SHANG_HUI, 'setData', part('shop')],
  [EMgr.LI_LIAN, 'setFuBenData', part('fuBen')],
  [EMgr.QIU_XIAN, 'setQuiXianData', within('fuBen', 'qiuXian')],
  [EMgr.SHEN_YUAN, 'setData', (parts: Parts, isNew: boolean): [ServerValue, boolean] => [parts.fuBen?.symy, isNew]],
  [EMgr.WAN_JIE, 'open', isNewAlone],
  [EMgr.REN_WU, 'open', isNewAlone],
  [EMgr.MAIL, 'getMailData', fetches],
  [EMgr.FU_LI, 'open', isNewAlone],
  [EMgr.S_J_RANKING, 'setData', part('ranking')],
  [EMgr.SHEN_QI, 'setData', within('additional', 'shenQi')],
  [EMgr.FRIEND, 'open', fetches],
  [EMgr.MAKE, 'setMakeData', partAndIsNew('make')],
  [EMgr.ZONG_MEN, 'open', isNewAlone],
  [EMgr.LL_ARENA, 'setLILianData', partAndIsNew('arena')],
  [EMgr.ADDITIONAL, 'setData', partAndIsNew('additional')],
  [EMgr.ACTIVITY, 'open', isNewAlone],
  [EMgr.ACTIVITY, PROPERTY, within('external', 'fanLi')],
  [EMgr.TEMPLATEACTIVITY, 'open', isNewAlone],
  [EMgr.CHAT, 'open', isNewAlone],
  [EMgr.CHONG_ZHI, 'setData', partAndIsNew('recharge')],
  [EMgr.XIAN_SHU, 'setData', part('xianShu')],
  [EMgr.FORMATION, 'setFormationData', within('card', 'cardFormation')],
  [EMgr.FIGHT, 'open', isNewAlone],
  [EMgr.YI_YU_ZHAN_CHANG, 'setData', isNewAlone],
  [EMgr.CE, 'setCeData', partAndIsNew('userInfo')],
  [EMgr.DONGTIAN, 'setData', partAndIsNew('mountain')],
  [EMgr.LAYER_UNLOCK, 'init', isNewAlone],
  [EMgr.EXTERNAL, 'setData', part('external')],
  [EMgr.ACCOUNT, 'setSdkUser', nothing],
  [EMgr.XDZD, 'open', isNewAlone],
  [EMgr.LINKTABLE_TRIGGER, 'init', isNewAlone],
  [EMgr.MINI_GAME, 'setData', part('external')],
  [EMgr.XLDC, 'open', isNewAlone],
  [EMgr.WMZB, 'open', isNewAlone],
  [EMgr.INVITE, 'setData', within('external', 'invite')],
];

/**
 * Gives every manager its part of the login data. `isNew` means that another player may have logged in, so
 * managers forget everything. What the login data lacks, they request at every login, since they may have missed pushes.
 */
export function handOut(data: LoginData, isNew: boolean): void {
  const parts = data as unknown as Parts;
  const user = (parts.userInfo ?? {}) as { uid?: string; loginTs?: number };
  user.loginTs ||= data.ts;
  if (isNew) gd.reset();
  gd.user.host = user.uid ?? '';
  for (const [key, operation, hand] of receivers) {
    const manager = gmgr.get(key) as (IManager & Record<string, unknown>) | undefined;
    if (!manager) continue;
    const values = hand(parts, isNew);
    try {
      const receive = manager[operation];
      if (operation === PROPERTY) manager[operation] = values[0];
      else if (typeof receive === 'function') receive.apply(manager, values);
      else warnOnce(`the manager "${key}" takes no "${operation}" at login`);
    } catch (error) {
      // An exception in one system must not block the login.
      reportError(`${key}.${operation} at login`, error);
    }
  }
}
