import { EMgr } from '@/core/registry';

/** Something that has work to do every second. */
interface Ticking {
  refresh1S(): void;
}

declare module '../neighbours' {
  interface Neighbours {
    [EMgr.ADDITIONAL]: Ticking & {
      /** Offers to show new titles. */
      checkHasNewChengHao(): void;
      /** Asks what the player has gained while away. */
      getOffLineInfo(): void;
      getXiuWeiTimes(): { cultivationNow: number; cultivationAll: number; cultivationSpeed: number };
    };
    [EMgr.CHAT]: {
      initChatData(): void;
      /** What was said in a channel. */
      getChatDataByType2(channel: number): { id: number; params: string[] }[];
    };
    [EMgr.CHONG_ZHI]: {
      vipLv: number;
      rechargeData?: { record?: Record<string, unknown> };
      /** Asks for what was paid and not delivered. */
      checkPayedOrder(): void;
    };
  }
}
