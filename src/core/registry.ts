import type { LoginData } from '@/net/loginData';
import { EventProtoContract } from './events/eventProtoContract';
import { loginReceivers } from './events/serverData';

/** Names for the keys of managers. A manager without one here uses its key in `Managers`: `gmgr.get('fair')`. */
export const EMgr = {
  NONE: 'none',
  ACCOUNT: 'account',
  ADDITIONAL: 'additional',
  BAG: 'bag',
  CHAT: 'chat',
  CARD: 'card',
  CE: 'ce',
  CHONG_ZHI: 'chongZhi',
  COMMON: 'common',
  FIGHT: 'fight',
  FIGHT_DATA: 'fightData',
  FORMATION: 'formation',
  FU_LI: 'fuLi',
  GM: 'gm',
  GUIDE: 'guide',
  GUIDE_LOW: 'guideLow',
  MAKE: 'make',
  LI_LIAN: 'liLian',
  MAIL: 'mail',
  MARQUEE: 'marquee',
  NOTIFY: 'notify',
  POINT: 'point',
  ACTIVITYPOINT: 'activityPoint',
  QIU_XIAN: 'qiuXian',
  RED_POINT: 'redPoint',
  REN_WU: 'renWu',
  ACTIVITY_REN_WU: 'activityRenWu',
  SHANG_HUI: 'shangHui',
  S_J_RANKING: 'sjRanking',
  USER: 'user',
  VARIETY: 'variety',
  WAN_JIE: 'wanJie',
  XIU_LIAN: 'xiuLian',
  YUN_YOU: 'yunYou',
  SHEN_QI: 'shenQi',
  FRIEND: 'friend',
  XIAN_SHU: 'xianShu',
  LL_ARENA: 'LLArena',
  NPC_SHOP: 'npcShop',
  LUO_PAN: 'luoPan',
  ZONG_MEN: 'zongMen',
  TIME_TRIGGER: 'timeTrigger',
  XUN_BAO: 'xunBao',
  ACTIVITY: 'activity',
  TEMPLATEACTIVITY: 'templateActivity',
  LING_BAO: 'lingBao',
  GLOBAL: 'global',
  SHEN_YOU: 'shenYou',
  BUILDING_EVENT: 'buildingEvent',
  YI_YU_ZHAN_CHANG: 'yiYuZhanChang',
  ZM_WAR: 'zMWar',
  RECORD_LOG: 'recordLog',
  WISH_CARD: 'wishcard',
  SYSTEM_OPEN: 'systemOpen',
  SEQUENCE_LAYER: 'SequenceLayer',
  DAN_XUE_XUN_BAO: 'danXueXunBao',
  FAN_PAI: 'fanPai',
  WC_DATA: 'wcData',
  WC_LOGIC: 'wcLogic',
  DONGTIAN: 'dongtian',
  SHEN_YUAN: 'shenYuan',
  GuildFight: 'guildFight',
  LAYER_UNLOCK: 'layerUnlock',
  PACKAGE: 'package',
  IP_LINK: 'iPLinkManager',
  FESTIVAL_ACTIVITY: 'festivalActivityManager',
  CUSTOMIZE: 'customizeManager',
  XDZD: 'xianDaoZhiDian',
  EXTERNAL: 'external',
  LINKTABLE_TRIGGER: 'linkTableTrigger',
  WMZB: 'wanMengZhengBa',
  JZJX: 'jzjx',
  MINI_GAME: 'miniGame',
  XLDC: 'xionglidouchang',
  DA: 'da',
  LTDJ: 'ltdj',
  INVITE: 'invite',
} as const;
export type EMgr = (typeof EMgr)[keyof typeof EMgr];

/**
 * Maps each key to its manager class, which types `gmgr.get`. A manager's module adds its own entry:
 *
 *     declare module '@/core/registry' { interface Managers { bag: BagManager } }
 */
export interface Managers {}
export type ManagerKey = EMgr | keyof Managers;

/** A key that no module has declared has no manager. */
export type ManagerOf<K extends ManagerKey> = K extends keyof Managers ? Managers[K] : IManager | undefined;

/** Reaches a system's manager by key, without depending on the system's module. */
class GMGR {
  private readonly managers = new Map<ManagerKey, IManager>();

  /** All managers exist before the first login; until then a declared one may still be missing. */
  get<K extends ManagerKey>(key: K): ManagerOf<K> {
    return this.managers.get(key) as ManagerOf<K>;
  }

  /** Only the constructor of `IManager` calls this. */
  add(key: ManagerKey, manager: IManager): void {
    this.managers.set(key, manager);
  }
}
export const gmgr = new GMGR();

/**
 * The base of every manager. A manager holds its system's data and handles its server traffic. Its own module creates
 * it once, it subscribes in its constructor, and it lives for the whole run.
 */
export abstract class IManager extends EventProtoContract {
  private readonly key: ManagerKey;

  constructor(key: ManagerKey) {
    super();
    this.key = key;
    if (!key) {
      console.trace('a manager without a key');
      throw new Error('manager-RAW_TYPE 为空');
    }
    if (gmgr.get(key)) throw new Error(`重复的manager-RAW_TYPE=>${key}`);
    gmgr.add(key, this);
  }

  /**
   * Handles the data of each login. `isNew` means that another player may have logged in, so the manager forgets
   * everything. It requests here what the login data lack, also after a reconnection, since it may have missed pushes.
   */
  protected onLoginData(handler: (this: this, isNew: boolean, data: LoginData) => unknown, priority = 0): void {
    loginReceivers.add(handler.bind(this), priority);
  }

  /** Initialises state that doesn't come with the login data. The registry doesn't call it; the manager's user does. */
  init(): void {}

  raw(): ManagerKey {
    return this.key;
  }
}
