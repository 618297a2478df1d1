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
    };
    [EMgr.MINI_GAME]: object;
  }
}

export const ALCHEMY = 1;
/** Names of events of those systems. */
export const MakeNews = ['main-makeHandler-startMake', 'main-makeHandler-receiveMake'] as const;
export const SECT_INFO = 'jm.jmHandler.getInfo';
