import { EMgr, gnet, gui, IManager, type Success } from '@/game';
import { asSuccess, type Route } from '@/core/events/reply';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { chatMgr } from '../chat/chatMgr';
import { FriendEvent, FriendProto } from './friendEvents';
import {
  EAddState,
  EFriendRcvLoveStatus,
  type FriendData,
  type FriendEntry,
  type FriendPush,
  noFriends,
} from './friendTypes';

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

/** Holds the friend record and applies replies and pushes to it. Screens send the requests themselves. */
export class FriendManager extends IManager {
  private _Friend: FriendData | undefined;

  constructor() {
    super(EMgr.FRIEND);
    this.onSuccess(FriendProto.GET_FRIEND_LIST, ({ data }) => {
      this._Friend = { ...noFriends(), ...data };
      this.emit(FriendEvent.GET_FRIEND_LIST, this._Friend);
      redPointMgr.refresh(APPLICATIONS_DOT);
    });
    this.onSuccess(FriendProto.SEARCH_FRIEND, (reply) => this.emit(FriendEvent.SEARCH_FRIEND, reply));
    this.onAction(FriendProto.APPLY_FOR_FRIEND, ({ data, body: { uid = '' } }) => {
      // The push of an application that is accepted at once arrives before this reply.
      const state = this.getAddState(uid);
      if (state === EAddState.STRANGER) this._Friend?.mySqList.push(uid);
      gui.tidTip(state === EAddState.FRIEND ? 'LYFRIENDSMAIN_ACCEPTED' : 'LYFRIENDSMAIN_32');
      this.emit(FriendEvent.APPLY_FOR_FRIEND, data);
    });
    this.onAction(FriendProto.HANDLE_APPLICATION, ({ data: { uids = [] }, body }) =>
      this.change((record) => {
        if (body.isAccept) record.normalList.push(...record.sqList.filter((entry) => uids.includes(uidOf(entry))));
        record.sqList = without(record.sqList, uids);
      }),
    );
    this.onAction(FriendProto.GIVE_LOVE, ({ data, body }) =>
      this.change((record) => {
        record.giveLoveNum = data.giveLoveNum || record.giveLoveNum;
        const friend = entryOf(record.normalList, body.uid);
        if (friend) friend.isGiveLove = true;
      }),
    );
    this.onAction(FriendProto.ACCEPT_LOVE, ({ data, body }) =>
      this.change((record) => {
        record.rcvLoveNum = data.rcvLoveNum || record.rcvLoveNum;
        const friend = entryOf(record.normalList, body.uid);
        if (friend) friend.rcvStatus = EFriendRcvLoveStatus.RECEIVED;
      }),
    );
    this.onSuccess(FriendProto.RECEIVE_AND_GIVE, ({ data }) =>
      this.change((record) => {
        record.normalList = data.normalList ?? record.normalList;
        record.giveLoveNum = data.giveLoveNum || record.giveLoveNum;
        record.rcvLoveNum = data.rcvLoveNum || record.rcvLoveNum;
      }),
    );
    this.onSuccess(FriendProto.DELETE_FRIEND, ({ body }) => this.change((record) => drop(record, body.uids ?? [])));
    this.onAction(FriendProto.ADD_TO_BLACK, ({ data }) => {
      for (const entry of data) chatMgr.closeUserChat(uidOf(entry));
      gui.tidTip('LYFRIENDSMAIN_28');
      this.change((record) => {
        drop(record, data.map(uidOf));
        record.blackList.push(...data);
      });
    });
    this.onSuccess(FriendProto.DELETE_BLACK, ({ body }) =>
      this.change((record) => (record.blackList = without(record.blackList, body.uids ?? []))),
    );
  }

  /** A refusal can mean that the record is out of date, so it fetches it again. */
  private onAction<R extends Route>(route: R, handler: (reply: Success<R>) => void): void {
    this.onproto(route, (reply) => (reply.rc ? this.open(true) : handler(asSuccess(reply))));
  }

  /** Requests the record. */
  open(fetches: boolean): void {
    if (fetches) gnet.send(FriendProto.GET_FRIEND_LIST, {});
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
    const { change = [], sq = [], del = [], refuse } = push;
    this.change((record) => {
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
