import { EMgr, EXlsName, gd, gxls, IManager } from '@/game';
import { pointMgr } from '../points/pointMgr';
import { uiLink } from '../links/uiLink';
import { FuncNoticeEvent, FuncNoticeProto, type UserGlobal } from './openingEvents';
import { systemOpenMgr } from './systemOpenMgr';

declare module '@/core/registry' {
  interface Managers {
    global: UserGlobalManager;
  }
}

/** Among the values that a first login clears: the record is of the player who is in the game. */
const IS_CURRENT = 'userGlobal-is-current';

/** Tracks which unlocked features the player has seen and which of their rewards are claimed. */
export class UserGlobalManager extends IManager {
  private data: UserGlobal = {};

  constructor() {
    super(EMgr.GLOBAL);
    this.onSuccess(FuncNoticeProto.RECEIVE_FUNC_NOTICE_REWARD, ({ data: { ids = [], reward = [] } }) =>
      this.emit(FuncNoticeEvent.RECEIVE_FUNC_NOTICE_REWARD, { ids, reward }),
    );
  }

  /** At each login. Without a record the last one stays, unless it was another player's. */
  setData(data?: UserGlobal): void {
    if (!data && gd.val(IS_CURRENT)) return;
    gd.val(IS_CURRENT, true);
    this.data = data ?? {};
    systemOpenMgr.setData(this.data);
  }

  notify({ funcNotice }: UserGlobal): void {
    if (funcNotice) this.data.funcNotice = funcNotice;
  }

  /** Links whose reward for opening is taken. */
  getFuncData(): number[] {
    return this.data.funcNotice?.receivedIds ?? [];
  }

  /** Whether one of these rewards waits. */
  refreshFuncRedPoints(): boolean {
    return Object.values(gxls.getter.getConfigByName(EXlsName.LINK_TABLE) ?? {}).some(
      ({ id, functionPrep, point = 0, para = 0 }) => {
        if (!functionPrep || !uiLink.isOffered(id) || this.getFuncData().includes(id)) return false;
        const [current, target] = pointMgr.progress(point, Number(para));
        return current >= target && uiLink.checkLinkForOpenDay(id);
      },
    );
  }
}

export const userGlobalMgr = new UserGlobalManager();
