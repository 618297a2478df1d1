import { EMgr, IManager } from '@/game';
import { ERoute } from '@/core/constants/serverRoutes';
import { chatMgr } from '../chat/chatMgr';
import type { ChatRecord } from '../chat/chatTypes';

/** `content` is the template; without it, `id` names a TXT_LOG row. */
export type Announcement = Pick<ChatRecord, 'content' | 'id' | 'params' | 'ts'>;

export const MarqueeEvent = { CHANGE_DATA: 'marquee-changeData' } as const;

declare module '@/core/registry' {
  interface Managers {
    marquee: MarqueeManager;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [MarqueeEvent.CHANGE_DATA]: Announcement;
  }
}

/** Takes the server's announcements and passes them to the strip and to the chat's system channel. */
export class MarqueeManager extends IManager {
  private readonly _marqueeDatas: Announcement[] = [];

  constructor() {
    super(EMgr.MARQUEE);
    this.onPushRoute(ERoute.MARQUEE, this.notify);
  }

  notify(_route: string, data: Announcement): void {
    this._marqueeDatas.push(data);
    chatMgr.addOneSysChat(data);
    this.emit(MarqueeEvent.CHANGE_DATA, data);
  }

  getDatas(): readonly Announcement[] {
    return this._marqueeDatas;
  }
}

export const marqueeMgr = new MarqueeManager();
