import type { FightData } from '@/battle/flow/fightData';
import type { EventsOf } from '@/core/events/gameEvents';
import type { Reply, ResponseOf, Success } from '@/core/events/reply';
import type { RewardItem } from '@/ui/frame/helpers/rewards';

export const LiLianProto = {
  FUBEN_DUPLICATEINFO: 'main.fuBenHandler.duplicateInfo',
  FUBEN_GETRESDUPLICATEINFO: 'main.fuBenHandler.getResDuplicate',
  FUBEN_RES_SAODANG: 'main.fuBenHandler.saoDangResource',
  FUBEN_RES_QUICK_SAODANG: 'main.fuBenHandler.quickSaoDangResource',
  CAMP_TOWER_SAODANG: 'main.fuBenHandler.saoDangCampTower',
  CAMP_TOWER_BUY_SD_NUM: 'main.fuBenHandler.buyCampTowerSDNum',
  XIN_MO_GETRANKING: 'main.fuBenHandler.getTowerRanking',
  XIN_MO_RESET: 'main.fuBenHandler.resetXinMo',
  XIN_MO_GETPASSREWARD: 'main.fuBenHandler.getXinMoPassReward',
  CAMP_TOWER_CAMPTOWERPASSREWARD: 'main.fuBenHandler.getCampTowerPassReward',
  GET_BU_ZHOU_SHAN_FIRST_REWARD: 'main.fuBenHandler.getBuZhouShanFirstReward',
} as const;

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

export const LiLianEvent = {
  FUBEN_DUPLICATEINFO: 'main-fuBenHandler-duplicateInfo',
  FUBEN_GETRESDUPLICATEINFO: 'main-fuBenHandler-getResDuplicate',
  FUBEN_RES_SAODANG: 'main-fuBenHandler-saoDangResource',
  FUBEN_RES_QUICK_SAODANG: 'main-fuBenHandler-quickSaoDangResource',
  CAMP_TOWER_SAODANG: 'main-fuBenHandler-saoDangCampTower',
  CAMP_TOWER_BUY_SD_NUM: 'main-fuBenHandler-buyCampTowerSDNum',
  XIN_MO_GETRANKING: 'main-fuBenHandler-getTowerRanking',
  XIN_MO_RESET: 'main-fuBenHandler-resetXinMo',
  XIN_MO_GETPASSREWARD: 'main-fuBenHandler-getXinMoPassReward',
  XIN_MO_FIGHT_REWARD: 'fuben-xin-mo-fight-reward',
  CAMP_TOWER_CAMPTOWERPASSREWARD: 'main-fuBenHandler-getCampTowerPassReward',
  FUBEN_ZIYUANREFRESH: 'liLianfuBen-ziYuan-refresh',
  GET_BU_ZHOU_SHAN_FIRST_REWARD: 'main-fuBenHandler-getBuZhouShanFirstReward',
  CAMP_TOWER_CHANGE: 'campTowerChange',
  XIN_MO_CHANGE: 'xinMoChange',
  SLMJ_CHANGE: 'slmjChange',
} as const;

export const DaYuZhiShuiEvent = {
  DYZS_REFRESH: 'main-dyzsHandler-refresh',
  DYZS_SETMEMBERS: 'main-dyzsHandler-setMembers',
  DYZS_TO_NEXT_FLOOR: 'main-dyzsHandler-toNextFloor',
  DYZS_DO_EVENT: 'main-dyzsHandler-doEvent',
  DYZS_BUY_SHOPITEM: 'main-dyzsHandler-buyShopItem',
  DYZS_USE_TREATITEM: 'main-dyzsHandler-useTreatItem',
  DYZS_USE_SHOPITEM: 'main-dyzsHandler-useShopItem',
  DYZS_USE_POISINITEM: 'main-dyzsHandler-usePoisonItem',
  DYZS_SAO_DANG: 'main-dyzsHandler-saoDang',
  DYZS_BUY_ITEM: 'main-dyzsHandler-buyItem',
  DYZS_GET_SKILL_NUM_REWARD: 'main-dyzsHandler-getKillNumReward',
  DYZS_REFLASH_ANI: 'daYuZhiShui-reflash-ani',
  DYZS_SHOW_NORMAL_REWARD: 'daYuZhiShui-show-reward',
} as const;

export const XieShenRuQinEvent = {
  SAO_DANG: 'main-xsrqHandler-saoDang',
  BUY_NUM: 'main-xsrqHandler-buyNum',
  GET_SERVERHARM: 'main-xsrqHandler-getServerHarm',
  XSRQ_REFRESH: 'main-xsrq-refresh',
} as const;

/** A settled heart demon floor. The listener that sets `isShown` must call `fightMgr.showResult` when it is done. */
export interface FloorReward {
  reward: { id: number; num: number }[];
  result: FightData;
  isShown?: boolean;
}

type Trial = typeof LiLianProto;
type Flood = typeof DaYuZhiShuiProto;
type Invasion = typeof XieShenRuQinProto;

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends EventsOf<typeof LiLianEvent>, EventsOf<typeof DaYuZhiShuiEvent>, EventsOf<typeof XieShenRuQinEvent> {
    [LiLianEvent.FUBEN_RES_SAODANG]: Reply<Trial['FUBEN_RES_SAODANG']>;
    [LiLianEvent.FUBEN_RES_QUICK_SAODANG]: Reply<Trial['FUBEN_RES_QUICK_SAODANG']>;
    [LiLianEvent.CAMP_TOWER_SAODANG]: Reply<Trial['CAMP_TOWER_SAODANG']>;
    [LiLianEvent.CAMP_TOWER_BUY_SD_NUM]: Reply<Trial['CAMP_TOWER_BUY_SD_NUM']>;
    [LiLianEvent.XIN_MO_GETRANKING]: Reply<Trial['XIN_MO_GETRANKING']>;
    [LiLianEvent.XIN_MO_RESET]: Success<Trial['XIN_MO_RESET']>;
    [LiLianEvent.XIN_MO_GETPASSREWARD]: Success<Trial['XIN_MO_GETPASSREWARD']>;
    [LiLianEvent.CAMP_TOWER_CAMPTOWERPASSREWARD]: Success<Trial['CAMP_TOWER_CAMPTOWERPASSREWARD']>;
    [LiLianEvent.GET_BU_ZHOU_SHAN_FIRST_REWARD]: ResponseOf<Trial['GET_BU_ZHOU_SHAN_FIRST_REWARD']>;
    [LiLianEvent.XIN_MO_FIGHT_REWARD]: FloorReward;

    /** A push raises it without data. */
    [DaYuZhiShuiEvent.DYZS_REFRESH]: ResponseOf<Flood['DYZS_REFRESH']> | undefined;
    [DaYuZhiShuiEvent.DYZS_SETMEMBERS]: ResponseOf<Flood['DYZS_SETMEMBERS']>;
    [DaYuZhiShuiEvent.DYZS_TO_NEXT_FLOOR]: ResponseOf<Flood['DYZS_TO_NEXT_FLOOR']>;
    [DaYuZhiShuiEvent.DYZS_DO_EVENT]: Reply<Flood['DYZS_DO_EVENT']>;
    [DaYuZhiShuiEvent.DYZS_BUY_SHOPITEM]: ResponseOf<Flood['DYZS_BUY_SHOPITEM']>;
    [DaYuZhiShuiEvent.DYZS_USE_TREATITEM]: ResponseOf<Flood['DYZS_USE_TREATITEM']>;
    [DaYuZhiShuiEvent.DYZS_USE_SHOPITEM]: ResponseOf<Flood['DYZS_USE_SHOPITEM']>;
    [DaYuZhiShuiEvent.DYZS_USE_POISINITEM]: ResponseOf<Flood['DYZS_USE_POISINITEM']>;
    [DaYuZhiShuiEvent.DYZS_SAO_DANG]: ResponseOf<Flood['DYZS_SAO_DANG']>;
    [DaYuZhiShuiEvent.DYZS_BUY_ITEM]: ResponseOf<Flood['DYZS_BUY_ITEM']>;
    [DaYuZhiShuiEvent.DYZS_GET_SKILL_NUM_REWARD]: ResponseOf<Flood['DYZS_GET_SKILL_NUM_REWARD']>;
    [DaYuZhiShuiEvent.DYZS_REFLASH_ANI]: { delEvents: string[] };
    [DaYuZhiShuiEvent.DYZS_SHOW_NORMAL_REWARD]: { rewards: RewardItem[] };

    [XieShenRuQinEvent.SAO_DANG]: ResponseOf<Invasion['SAO_DANG']>;
    [XieShenRuQinEvent.BUY_NUM]: ResponseOf<Invasion['BUY_NUM']>;
    [XieShenRuQinEvent.GET_SERVERHARM]: ResponseOf<Invasion['GET_SERVERHARM']>;
  }
}
