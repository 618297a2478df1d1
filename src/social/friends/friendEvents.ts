import type { EventsOf } from '@/core/events/gameEvents';
import type { Success } from '@/core/events/reply';
import type { FriendData, FriendEntry } from './friendTypes';

export const FriendProto = {
  GET_FRIEND_LIST: 'main.friendHandler.getFriendList',
  /** Without `str` it asks for suggestions. */
  SEARCH_FRIEND: 'main.friendHandler.searchFriend',
  APPLY_FOR_FRIEND: 'main.friendHandler.applyForFriend',
  /** Without `uid` it answers all applications. */
  HANDLE_APPLICATION: 'main.friendHandler.handleShenQing',
  GIVE_LOVE: 'main.friendHandler.giveLove',
  ACCEPT_LOVE: 'main.friendHandler.receiveLove',
  RECEIVE_AND_GIVE: 'main.friendHandler.receiveAndGive',
  DELETE_FRIEND: 'main.friendHandler.deleteFriend',
  ADD_TO_BLACK: 'main.friendHandler.addToBlack',
  DELETE_BLACK: 'main.friendHandler.deleteBlack',
} as const;

export const FriendEvent = {
  GET_FRIEND_LIST: 'main-friendHandler-getFriendList',
  SEARCH_FRIEND: 'main-friendHandler-searchFriend',
  APPLY_FOR_FRIEND: 'main-friendHandler-applyForFriend',
  /** Any other change of the record. */
  FRIEND_REFRESH: 'friend-refresh',
} as const;

/** The events after which a screen reads the record again. */
export const FRIEND_CHANGES = [FriendEvent.GET_FRIEND_LIST, FriendEvent.APPLY_FOR_FRIEND, FriendEvent.FRIEND_REFRESH];

type Exchange<Request, Response = object> = { request: Request; response: Response };
type One = { uid?: string };
type Several = { uids?: string[] };

declare module '@/core/events/reply' {
  interface Routes {
    [FriendProto.GET_FRIEND_LIST]: Exchange<object, Partial<FriendData>>;
    [FriendProto.SEARCH_FRIEND]: Exchange<{ str?: string }, FriendEntry[]>;
    [FriendProto.APPLY_FOR_FRIEND]: Exchange<One>;
    [FriendProto.HANDLE_APPLICATION]: Exchange<One & { isAccept?: boolean }>;
    [FriendProto.GIVE_LOVE]: Exchange<One>;
    [FriendProto.ACCEPT_LOVE]: Exchange<One>;
    [FriendProto.RECEIVE_AND_GIVE]: Exchange<object>;
    [FriendProto.DELETE_FRIEND]: Exchange<Several>;
    [FriendProto.ADD_TO_BLACK]: Exchange<Several, FriendEntry[]>;
    [FriendProto.DELETE_BLACK]: Exchange<Several>;
  }
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof FriendEvent> {
    [FriendEvent.GET_FRIEND_LIST]: FriendData;
    [FriendEvent.SEARCH_FRIEND]: Success<typeof FriendProto.SEARCH_FRIEND>;
    [FriendEvent.APPLY_FOR_FRIEND]: object;
  }
}
