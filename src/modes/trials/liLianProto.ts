/*
 * Names the server routes of the trials and the events raised around them, and ties each event to
 * its payload type. Routes are grouped by how the manager follows their replies, and each event
 * table joins names derived from the routes with names that the client raises itself. The
 * declaration at the end adds them all to the global event map, so a changed group or payload
 * shows up as a type error where events are raised or heard.
 */
import type { FightData } from '@/battle/flow/fightData';
import type { EventsOf } from '@/core/events/gameEvents';
import type { Reply, ResponseOf } from '@/core/events/reply';
import { type AllReplyEventsOf, type DataEventsOf, replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { RewardItem } from '@/ui/frame/helpers/rewards';

/** Their events follow refusals, too. */
export const SweepProto = {
  FUBEN_RES_SAODANG: 'main.fuBenHandler.saoDangResource',
  FUBEN_RES_QUICK_SAODANG: 'main.fuBenHandler.quickSaoDangResource',
  CAMP_TOWER_SAODANG: 'main.fuBenHandler.saoDangCampTower',
  CAMP_TOWER_BUY_SD_NUM: 'main.fuBenHandler.buyCampTowerSDNum',
  XIN_MO_GETRANKING: 'main.fuBenHandler.getTowerRanking',
} as const;

/**
 * `as const` keeps every route a literal type. As plain strings, the routes could not be told
 * apart by types such as `RequestOf` and `ResponseOf`.
 */
export const PassProto = {
  XIN_MO_RESET: 'main.fuBenHandler.resetXinMo',
  XIN_MO_GETPASSREWARD: 'main.fuBenHandler.getXinMoPassReward',
  CAMP_TOWER_CAMPTOWERPASSREWARD: 'main.fuBenHandler.getCampTowerPassReward',
} as const;

/**
 * Joins both groups so that callers find their routes in one place. The groups stay separate as
 * well, because the manager follows each in a different way.
 */
export const LiLianProto = {
  ...SweepProto,
  ...PassProto,
  FUBEN_DUPLICATEINFO: 'main.fuBenHandler.duplicateInfo',
  FUBEN_GETRESDUPLICATEINFO: 'main.fuBenHandler.getResDuplicate',
  GET_BU_ZHOU_SHAN_FIRST_REWARD: 'main.fuBenHandler.getBuZhouShanFirstReward',
} as const;

/**
 * Keys and routes do not always match in spelling: `DYZS_GET_SKILL_NUM_REWARD` stands for
 * `getKillNumReward`. The route is the part that is sent.
 */
export const DaYuZhiShuiProto = {
  DYZS_REFRESH: 'main.dyzsHandler.refresh',
  DYZS_SETMEMBERS: 'main.dyzsHandler.setMembers',
  DYZS_TO_NEXT_FLOOR: 'main.dyzsHandler.toNextFloor',
  DYZS_DO_EVENT: 'main.dyzsHandler.doEvent',
  DYZS_BUY_SHOPITEM: 'main.dyzsHandler.buyShopItem',
  DYZS_USE_TREATITEM: 'main.dyzsHandler.useTreatItem',
  DYZS_USE_SHOPITEM: 'main.dyzsHandler.useShopItem',
  DYZS_USE_POISINITEM: 'main.dyzsHandler.usePoisonItem',
  DYZS_SAO_DANG: 'main.dyzsHandler.saoDang',
  DYZS_BUY_ITEM: 'main.dyzsHandler.buyItem',
  DYZS_GET_SKILL_NUM_REWARD: 'main.dyzsHandler.getKillNumReward',
} as const;

export const XieShenRuQinProto = {
  SAO_DANG: 'main.xsrqHandler.saoDang',
  BUY_NUM: 'main.xsrqHandler.buyNum',
  GET_SERVERHARM: 'main.xsrqHandler.getServerHarm',
} as const;

/**
 * These belong to no single request. Most announce that a part of the record has changed, and
 * `setData` raises them after its merge.
 */
const trialEvents = {
  XIN_MO_FIGHT_REWARD: 'fuben-xin-mo-fight-reward',
  FUBEN_ZIYUANREFRESH: 'liLianfuBen-ziYuan-refresh',
  CAMP_TOWER_CHANGE: 'campTowerChange',
  XIN_MO_CHANGE: 'xinMoChange',
  SLMJ_CHANGE: 'slmjChange',
} as const;
export const LiLianEvent = { ...replyEvents(LiLianProto), ...trialEvents };

const floodEvents = {
  DYZS_REFLASH_ANI: 'daYuZhiShui-reflash-ani',
  DYZS_SHOW_NORMAL_REWARD: 'daYuZhiShui-show-reward',
} as const;
export const DaYuZhiShuiEvent = { ...replyEvents(DaYuZhiShuiProto), ...floodEvents };

const invasionEvents = { XSRQ_REFRESH: 'main-xsrq-refresh' } as const;
export const XieShenRuQinEvent = { ...replyEvents(XieShenRuQinProto), ...invasionEvents };

/** A settled heart demon floor. The listener that sets `isShown` must call `fightMgr.showResult` when it is done. */
export interface FloorReward {
  reward: { id: number; num: number }[];
  result: FightData;
  isShown?: boolean;
}

/**
 * The flood's refresh and event requests are left out of the general mapping, because their
 * payloads differ from plain reply data and are declared one by one below.
 */
declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      EventsOf<typeof trialEvents>,
      EventsOf<typeof floodEvents>,
      EventsOf<typeof invasionEvents>,
      AllReplyEventsOf<typeof SweepProto>,
      ReplyEventsOf<typeof PassProto>,
      DataEventsOf<Omit<typeof DaYuZhiShuiProto, 'DYZS_REFRESH' | 'DYZS_DO_EVENT'>>,
      DataEventsOf<typeof XieShenRuQinProto> {
    [LiLianEvent.GET_BU_ZHOU_SHAN_FIRST_REWARD]: ResponseOf<typeof LiLianProto.GET_BU_ZHOU_SHAN_FIRST_REWARD>;
    [LiLianEvent.XIN_MO_FIGHT_REWARD]: FloorReward;
    /** A push raises it without data. */
    [DaYuZhiShuiEvent.DYZS_REFRESH]: ResponseOf<typeof DaYuZhiShuiProto.DYZS_REFRESH> | undefined;
    [DaYuZhiShuiEvent.DYZS_DO_EVENT]: Reply<typeof DaYuZhiShuiProto.DYZS_DO_EVENT>;
    /**
     * Carries the `_id` values of the removed events, and may be empty.
     */
    [DaYuZhiShuiEvent.DYZS_REFLASH_ANI]: { delEvents: string[] };
    [DaYuZhiShuiEvent.DYZS_SHOW_NORMAL_REWARD]: { rewards: RewardItem[] };
  }
}
