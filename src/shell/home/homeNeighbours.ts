import { EMgr } from '@/core/registry';

declare module '../neighbours' {
  interface Neighbours {
    [EMgr.MAKE]: {
      /** Of alchemy (1): the recipe in progress and when it is done. */
      getMakeData(type: number): { curTuZhiId?: number; endTs?: number } | undefined;
    };
    [EMgr.ZONG_MEN]: {
      /** The sect's data have come. */
      hasInit: boolean;
      /** 0 without a sect. */
      id: number;
      /** The boss that the sect gathers for, and until when. */
      getDcBossInfo(): { gatherEndTs: number } | undefined;
    };
    [EMgr.SHEN_YUAN]: {
      checkCanEnterShenYuan(): boolean;
      getSYMYOpenTs(): { startExploreTs: number; endExploreTs: number };
    };
    [EMgr.GuildFight]: {
      getOpenTimes(): { startTs: number; endTs: number };
      isActivityShow(showTips: boolean): boolean;
    };
    [EMgr.WMZB]: { isOpen: boolean; getStartTs(): number; getEndTs(): number };
  }
}

export const ALCHEMY = 1;
/** Names of events of those systems. */
export const MakeNews = ['main-makeHandler-startMake', 'main-makeHandler-receiveMake'] as const;
export const SECT_INFO = 'jm.jmHandler.getInfo';
