import { EMgr, EXlsName, gd, IManager, rowsOf, showRewardsByLY } from '@/game';
import { pointMgr } from '../points/pointMgr';
import { uiLink } from '../links/uiLink';
import { FuncNoticeEvent, FuncNoticeProto, type UserGlobal } from './openingEvents';
import { systemOpenMgr } from './systemOpenMgr';

declare module '@/core/registry' {
  interface Managers {
    global: UserGlobalManager;
  }
}

/** A `gd.val` key, cleared by a first login, that marks the record as belonging to the current player. */
const IS_CURRENT = 'userGlobal-is-current';

/** Tracks which unlocked features the player has seen and which of their rewards are claimed. */
export class UserGlobalManager extends IManager {
  private data: UserGlobal = {};

  constructor() {
    super(EMgr.GLOBAL);
    this.onLoginData((_isNew, { userGlobal }) => this.setData(userGlobal));
    this.onPush('userGlobal', (_route, change) => this.notify(change));
    this.onSuccess(FuncNoticeProto.RECEIVE_FUNC_NOTICE_REWARD, ({ data: { ids = [], reward = [] } }) => {
      showRewardsByLY(reward);
      this.emit(FuncNoticeEvent.RECEIVE_FUNC_NOTICE_REWARD, { ids, reward });
    });
  }

  /** Called at each login. Without data, the previous record is kept unless it was another player's. */
  setData(data?: UserGlobal): void {
    if (!data && gd.val(IS_CURRENT)) return;
    gd.val(IS_CURRENT, true);
    this.data = data ?? {};
    systemOpenMgr.setData(this.data);
  }

  notify({ funcNotice }: UserGlobal): void {
    if (funcNotice) this.data.funcNotice = funcNotice;
  }

  /** The links whose unlock reward has been claimed. */
  getFuncData(): number[] {
    return this.data.funcNotice?.receivedIds ?? [];
  }

  /** Whether any unlock reward is claimable. */
  refreshFuncRedPoints(): boolean {
    return rowsOf(EXlsName.LINK_TABLE).some(({ id, functionPrep, point = 0, para = 0 }) => {
      if (!functionPrep || !uiLink.isOffered(id) || this.getFuncData().includes(id)) return false;
      const [current, target] = pointMgr.progress(point, Number(para));
      return current >= target && uiLink.checkLinkForOpenDay(id);
    });
  }
}

export const userGlobalMgr = new UserGlobalManager();
