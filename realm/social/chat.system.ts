import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { ChatProto } from '@/social/chat/chatEvents';
import { attachedIds, ITEM_MARKER, MOST_ATTACHMENTS, MOST_CHARACTERS } from '@/social/chat/chatMessage';
import { type ChatRecord, EChatType, systemChannelOf } from '@/social/chat/chatTypes';
import { profileOf } from '../player/profile';
import type { Player } from '../server/player';
import { count, isReached } from '../server/points';
import type { Realm } from '../server/realm';
import { type Refusal, refuse, system } from '../server/system';
import { groupRoom, postSystemLine, type Room, serverRoom, systemLinesOf } from './announcements.system';
import { isBlocked } from './friends.system';
import { smallTalkIn } from './smallTalk';

/** A saved message. A stand-in's has the `id` of a TXT_LOG row, so that everybody reads it in their own language. */
type Message = Pick<ChatRecord, 'content' | 'ext' | 'id'> & { uid: string; ts: number };

declare module '../server/system' {
  interface Hooks {
    /** Runs after a player has spoken in a public channel. */
    onChat(player: Player, type: EChatType): void;
  }
  interface Lists {
    /** The player's room in each public channel, or nothing without access. */
    chatRooms: Partial<Record<EChatType, (player: Player) => Omit<Room, 'type'> | undefined>>;
  }
  interface SharedRecords {
    /** By room, the oldest first. */
    chatMessages: Record<string, Message[]>;
  }
  interface PlayerRecord {
    chat: {
      /** The latest conversation last. */
      conversations: { uid: string; messages: Message[] }[];
      /** When the server channel takes the next message. */
      nextTs: number;
    };
  }
}

const { ALL, KF_SERVER, SERVER, USER } = EChatType;
const KEPT = 50;
const KEPT_CONVERSATIONS = 20;
/** The client's clock may run a little ahead. */
const CLOCK_SLACK_MS = 1000;
/** The rich account's private messages, by the sender's index among the stand-ins. */
const RICH_WHISPERS = [[2, [ELogId.CHAT_THANKS]], [6, [ELogId.CHAT_STUCK]], [5, [ELogId.CHAT_GREETING, ELogId.CHAT_LUCK, ELogId.CHAT_SPAR]]] as const; // prettier-ignore

/** The system lines that a player may post, by TXT_LOG row. Each entry validates the line's parameters. */
export const sharedLines: Partial<Record<number, (player: Player, params: readonly string[]) => boolean>> = {};

function recordsOf(realm: Realm, messages: readonly Message[]): ChatRecord[] {
  return messages.flatMap(({ uid, ...message }) => {
    const sender = realm.character(uid);
    return sender ? [{ ...message, userInfo: profileOf(sender) }] : [];
  });
}

const messagesIn = (player: Player, type: EChatType, room: Pick<Room, 'id'>): readonly Message[] =>
  player.realm.view('chatMessages')[`${type}:${room.id}`] ?? smallTalkIn(player, type);

function historyOf(player: Player) {
  const { realm, view } = player;
  const channels = Object.entries(realm.lists.chatRooms).flatMap(([key, roomOf]) => {
    const type: EChatType = Number(key);
    const room = roomOf(player);
    if (!room) return [];
    const heard = messagesIn(player, type, room).filter(({ uid }) => !view.friends.black.includes(uid));
    const lists = recordsOf(realm, heard);
    const systemType = systemChannelOf[type];
    return [
      { type, lists },
      ...(systemType
        ? [{ type: systemType, lists: [...systemLinesOf(realm, { type: systemType, id: room.id })] }]
        : []),
      // The preview strip starts with the last line of the general channel.
      ...(type === SERVER ? [{ type: ALL, lists: lists.slice(-1) }] : []),
    ];
  });
  const chats = view.chat.conversations.flatMap(({ uid, messages }) => {
    const partner = view.friends.black.includes(uid) ? undefined : realm.character(uid);
    return partner ? [{ userInfo: profileOf(partner), lists: recordsOf(realm, messages) }] : [];
  });
  return [...channels.map(({ type, lists }) => ({ type, chats: [{ lists }] })), { type: USER, chats }];
}

function remember({ data: { chat } }: Player, uid: string, message: Message): void {
  const earlier = chat.conversations.find((each) => each.uid === uid)?.messages ?? [];
  const others = chat.conversations.filter((each) => each.uid !== uid);
  chat.conversations = [...others, { uid, messages: [...earlier, message].slice(-KEPT) }].slice(-KEPT_CONVERSATIONS);
}

function deliver(realm: Realm, listeners: readonly Player[], type: EChatType, message: Message): void {
  realm.pushTo(listeners, ERoute.CHAT, { [type]: recordsOf(realm, [message])[0], ts: message.ts });
}

/** Lets a stand-in say a TXT_LOG line in a room. Its time may lie in the past. */
export function sayLine(
  realm: Realm,
  { type, id, members }: Room,
  speaker: string,
  line: number,
  ts = realm.now(),
): void {
  const message = { uid: speaker, id: line, ts };
  const earlier = realm.view('chatMessages')[`${type}:${id}`] ?? [];
  realm.record('chatMessages')[`${type}:${id}`] = [...earlier, message].slice(-KEPT);
  const listeners = members.filter(({ uid }) => realm.isOnline(uid));
  if (listeners.length) deliver(realm, listeners, type, message);
}

function whisper(player: Player, uid: string, message: Message): Refusal | undefined {
  const partner = player.realm.character(uid);
  if (!partner || uid === player.uid || partner.isDeleted) return refuse(EStatusCode.DATA_CHANGE);
  if (isBlocked(player, partner)) return refuse(EStatusCode.ON_BLACK_LIST);
  remember(player, uid, message);
  if (partner.standIn) return;
  remember(partner, player.uid, message);
  deliver(player.realm, [partner], USER, message);
}

/** Starts the wait of the server channel, or refuses while it lasts. */
function takeTurn({ data: { chat }, realm }: Player): Refusal | undefined {
  if (realm.now() + CLOCK_SLACK_MS < chat.nextTs) return refuse(EStatusCode.CHAT_TOO_FAST);
  chat.nextTs = realm.now() + 1000 * (gxls.getter.getGlobalParamById('chatCd') ?? 0);
}

function speak(player: Player, type: EChatType, message: Message): Refusal | undefined {
  const { realm } = player;
  const room = player.realm.lists.chatRooms[type]?.(player);
  if (!room) return refuse(EStatusCode.NOT_OPEN);
  const refusal = type === SERVER && takeTurn(player);
  if (refusal) return refusal;
  realm.record('chatMessages')[`${type}:${room.id}`] = [...messagesIn(player, type, room), message].slice(-KEPT);
  const listeners = room.members.filter(
    ({ uid, view }) => realm.isOnline(uid) && !view.friends.black.includes(player.uid),
  );
  deliver(realm, listeners, type, message);
  if (type === SERVER || type === KF_SERVER) count(player, EPointKey.WORLD_SPEAK);
  for (const hook of player.realm.hooks('onChat')) hook(player, type);
}

function share(player: Player, type: EChatType, id: number, params: string[]): Refusal | undefined {
  const room = player.realm.lists.chatRooms[type]?.(player);
  const systemType = systemChannelOf[type];
  if (!room || !systemType || !sharedLines[id]?.(player, params)) return refuse(EStatusCode.NOT_OPEN);
  postSystemLine(player.realm, { ...room, type: systemType }, id, params);
  return takeTurn(player);
}

function isWellFormed(content: string, ids: readonly number[]): boolean {
  const pieces = content.split(ITEM_MARKER);
  const isShareable = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.isLink;
  const fits = !!content && [...pieces.join('')].length <= MOST_CHARACTERS && ids.length <= MOST_ATTACHMENTS;
  return fits && pieces.length === ids.length + 1 && ids.every(isShareable);
}

export default system({
  chatRooms: {
    [SERVER]: ({ realm, sid }) => serverRoom(realm, sid),
    [KF_SERVER]: (player) =>
      isReached(player, ...(gxls.getter.getGlobalParamById('kuaFuChatUnlock') ?? [0, 0]))
        ? groupRoom(player.realm, player.sid)
        : undefined,
  },

  start: () => ({ chat: { conversations: [], nextTs: 0 } }),
  records: () => ({ chatMessages: {} }),

  created(player) {
    if (!player.view.rich) return;
    for (const [sender, ids] of RICH_WHISPERS) {
      const { uid } = player.realm.standInsOf(player.sid)[sender]!;
      for (const id of ids) remember(player, uid, { uid, id, ts: player.realm.now() });
    }
  },

  routes: {
    [ChatProto.GET_DATA]: (player) => ({ chatTypes: historyOf(player) }),

    [ChatProto.SEND_DATA](player, { type = 0, uid = '', id, params = [], ...typed }) {
      if (player.view.userInfo.lv < gxls.getter.getChatLimitLv(type)) return refuse(EStatusCode.NOT_OPEN);
      if (id) return share(player, type, id, params);
      const content = (typed.content ?? '').replace(/\s+/g, ' ').trim();
      const ids = attachedIds(typed.ext);
      if (!isWellFormed(content, ids)) return refuse(EStatusCode.INVALID_PARAM);
      const message = { uid: player.uid, content, ext: JSON.stringify(ids), ts: player.realm.now() };
      return (
        (type === USER ? whisper(player, uid, message) : speak(player, type, message)) ?? {
          content,
          sentTs: message.ts,
        }
      );
    },

    [ChatProto.CLOSE_PRIVATE_CHAT]({ data: { chat } }, { uid }) {
      chat.conversations = chat.conversations.filter((each) => each.uid !== uid);
    },
  },
});
