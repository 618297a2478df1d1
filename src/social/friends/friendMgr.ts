import { EMgr, gnet, gui, IManager } from '@/game';
import { assign } from '@/core/data/objects';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { chatMgr } from '../chat/chatMgr';
import { FriendEvent, FriendProto } from './friendEvents';
import { EAddState, type FriendData, type FriendEntry, type FriendPush, noFriends } from './friendTypes';

declare module '@/core/registry' {
  interface Managers {
    friend: FriendManager;
  }
}

const APPLICATIONS_DOT = 'lyFriendsMain_manager_type1';

const uidOf = ({ userInfo }: FriendEntry) => userInfo.uid;
const entryOf = (list: readonly FriendEntry[], uid?: string) => list.find((entry) => uidOf(entry) === uid);
const without = (list: readonly FriendEntry[], uids: readonly string[]) =>
  list.filter((entry) => !uids.includes(uidOf(entry)));

/** Replaces the entry of the same player. Returns false if there is none. */
function replace(list: FriendEntry[], entry: FriendEntry): boolean {
  const index = list.findIndex((each) => uidOf(each) === uidOf(entry));
  if (index >= 0) list[index] = entry;
  return index >= 0;
}

function dropApplications(record: FriendData, uids: readonly string[]): void {
  record.sqList = without(record.sqList, uids);
  record.mySqList = record.mySqList.filter((uid) => !uids.includes(uid));
}

function drop(record: FriendData, uids: readonly string[]): void {
  record.normalList = without(record.normalList, uids);
  dropApplications(record, uids);
}

/** Holds the friend record, which pushes change. Screens send the requests themselves. */
export class FriendManager extends IManager {
  private _Friend: FriendData | undefined;

  constructor() {
    super(EMgr.FRIEND);
    this.onLoginData(() => this.open(true));
    this.onPush('friend', this.notify);
    this.onSuccess(FriendProto.GET_FRIEND_LIST, ({ data }) => {
      this._Friend = { ...noFriends(), ...data };
      this.emit(FriendEvent.GET_FRIEND_LIST, this._Friend);
      redPointMgr.refresh(APPLICATIONS_DOT);
    });
    this.onSuccess(FriendProto.SEARCH_FRIEND, (reply) => this.emit(FriendEvent.SEARCH_FRIEND, reply));
    this.onproto(FriendProto.APPLY_FOR_FRIEND, ({ rc, data = {}, body }) => {
      if (rc) return this.open(true);
      const isFriend = this.getAddState(body?.uid ?? '') === EAddState.FRIEND;
      gui.tidTip(isFriend ? 'LYFRIENDSMAIN_ACCEPTED' : 'LYFRIENDSMAIN_32');
      this.emit(FriendEvent.APPLY_FOR_FRIEND, data);
    });
    this.onproto(FriendProto.ADD_TO_BLACK, ({ rc, data = [] }) => {
      if (rc) return this.open(true);
      for (const entry of data) chatMgr.closeUserChat(uidOf(entry));
      gui.tidTip('LYFRIENDSMAIN_28');
    });
    // A refusal can mean that the record is out of date.
    const { HANDLE_APPLICATION, GIVE_LOVE, ACCEPT_LOVE } = FriendProto;
    this.onproto([HANDLE_APPLICATION, GIVE_LOVE, ACCEPT_LOVE], ({ rc }) => this.open(!!rc));
  }

  /** Requests the record. */
  open(fetches: boolean): void {
    if (fetches) gnet.query(FriendProto.GET_FRIEND_LIST, {});
  }

  /** While no record is held, it requests one. */
  getFriendData(): FriendData | undefined {
    this.open(!this._Friend);
    return this._Friend;
  }

  get applicationCount(): number {
    return this._Friend?.sqList.length ?? 0;
  }

  getAddState(uid: string): EAddState {
    const { normalList, blackList, mySqList } = this._Friend ?? noFriends();
    if (!uid || uid === userMgr.uid) return EAddState.SELF;
    if (entryOf(normalList, uid)) return EAddState.FRIEND;
    if (entryOf(blackList, uid)) return EAddState.BLACK;
    return mySqList.includes(uid) ? EAddState.APPLIED : EAddState.STRANGER;
  }

  notify(_route: string, push: FriendPush | undefined): void {
    if (!push) return;
    const { change = [], sq = [], del = [], refuse, ...lists } = push;
    this.change((record) => {
      assign(record, lists);
      for (const entry of change) if (!replace(record.normalList, entry)) record.normalList.push(entry);
      dropApplications(record, change.map(uidOf));
      for (const entry of sq) if (!replace(record.sqList, entry)) record.sqList.unshift(entry);
      drop(record, del);
      record.mySqList = refuse?.mySqList ?? record.mySqList;
    });
  }

  private change(apply: (record: FriendData) => void): void {
    if (this._Friend) apply(this._Friend);
    this.emit(FriendEvent.FRIEND_REFRESH);
    redPointMgr.refresh(APPLICATIONS_DOT);
  }
}

export const friendMgr = new FriendManager();

addRedPointRules({ [APPLICATIONS_DOT]: () => friendMgr.applicationCount });
