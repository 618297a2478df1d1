import { EMgr, gd, gmgr, gnet, gutil_char, gxls, IManager, type Success } from '@/game';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import type { Profile } from '@/net/proto/messages';
import { userMgr } from '@/player/userMgr';
import { EWordType } from '@/sdk/messages/sdkMsg';
import { allowText } from '@/sdk/sdk';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { ChatEvent, ChatProto } from './chatEvents';
import { type ChatRecord, CHATSETTINGCHECKS, EChatType, systemChannelOf } from './chatTypes';

declare module '@/core/registry' {
  interface Managers {
    chat: ChatManager;
  }
}

export type Partner = Profile & { uid: string };
type Counts = Partial<Record<string, number>>;

export interface ChatTab {
  chatType: EChatType;
  txt: string;
  isHide: boolean;
}

const { ALL, JM, KF_SERVER, SERVER, SYS, USER } = EChatType;
/** Each tab's channel, and the index of its name in "LYCHATMAIN_1". */
const TABS = [[KF_SERVER, 2], [SERVER, 0], [JM, 1], [USER, 3], [SYS, 4]] as const; // prettier-ignore
/** Stores the channels' lengths, from which the next login tells how many lines were missed. */
const SNAPSHOT = 'LocalChat';

const sum = (counts: readonly (number | undefined)[]) => counts.reduce<number>((total, n = 0) => total + n, 0);
const stamped = (list: readonly ChatRecord[], type: EChatType) => list.map((record) => ({ ...record, type }));

/** Holds the chat channels and the private conversations, and counts what is unread in each. */
export class ChatManager extends IManager {
  /** Whether the history has arrived since the login. */
  hasHistory = false;

  private _Chat: Partial<Record<EChatType, ChatRecord[]>> = {};
  private _sysChat: ChatRecord[] = [];
  /** The latest partner first. */
  private _users: Partner[] = [];
  private readonly _userChat = new Map<string, ChatRecord[]>();
  private readonly hiddenTabs = new Set<EChatType>();

  private _ChatUnreadNum: Counts = {};
  private _userChatUnreadNum: Counts = {};
  /** The time of the last message read, by partner. */
  private _userChatLastTs: Counts = {};

  constructor() {
    super(EMgr.CHAT);
    this.onSuccess(ChatProto.GET_DATA, this.onHistory);
    this.onSuccess(ChatProto.SEND_DATA, this.onSent);
    this.onSuccess(ChatProto.CLOSE_PRIVATE_CHAT, (reply) => {
      this.delUser(reply.body.uid ?? '');
      this.emit(ChatEvent.CLOSE_PRIVATE_CHAT, reply);
    });
  }

  /** A reconnection keeps everything, and fetches what was said while the line was down. */
  open(isNew: boolean): void {
    if (!isNew) return this.hasHistory ? this.initChatData() : undefined;
    this.hasHistory = false;
    this._Chat = {};
    this._sysChat = [];
    this._users = [];
    this._userChat.clear();
    this._userChatLastTs = gd.user.get<Counts>(KEYS.CHAT_USER_LAST_TS, {});
    this._userChatUnreadNum = gd.user.get<Counts>(KEYS.CHAT_ALL_USER_UNREAD, {});
    this._ChatUnreadNum = gd.user.get<Counts>(KEYS.CHAT_ALL_UNREAD, {});
    this.setChatUnreadNum(SYS, 0);
  }

  initChatData(): void {
    gnet.send(ChatProto.GET_DATA, {});
  }

  private onHistory({ data }: Success<typeof ChatProto.GET_DATA>): void {
    this.hasHistory = true;
    this._Chat = {};
    for (const { type = ALL, chats = [] } of data.chatTypes ?? []) {
      for (const { userInfo, lists = [] } of chats) {
        if (type !== USER) this.setChatDataByType(lists, type);
        else if (userInfo?.uid) {
          this.addPartner(userInfo);
          this._userChat.set(userInfo.uid, stamped(lists, USER));
        }
      }
    }
    this.countUnreadOfPartners();
    this.refreshDiff();
    this.emit(ChatEvent.USERCHANGE_DATA, {});
    this.emit(ChatEvent.GET_DATA, data);
  }

  /** A push holds one line under each channel's number. */
  notify(_route: string, push: Partial<Record<EChatType, ChatRecord>> & { ts?: number }): void {
    for (const type of Object.keys(push).map(Number) as EChatType[]) {
      if (!(type in EChatType)) continue;
      const data = { ...push[type], type, ts: push.ts };
      const slUid = type === USER ? (data.userInfo?.uid ?? '') : '';
      if (type === USER) {
        if (!slUid) continue;
        this.addLocalUser(data.userInfo!);
        this.addToConversation(slUid, data);
        this.setUserChatUnreadNum(slUid);
      } else {
        (type === SYS ? this._sysChat : (this._Chat[type] ??= [])).push(data);
        this.refreshLocal();
        this.setChatUnreadNum(type);
      }
      this.emit(ChatEvent.CHANGE_DATA, { type, data, slUid });
    }
  }

  // --- Channels

  getChatTab(): ChatTab[] {
    const names = gutil_char<string[]>('LYCHATMAIN_1');
    return TABS.map(([chatType, name]) => ({
      chatType,
      txt: names[name] ?? '',
      isHide: this.hiddenTabs.has(chatType),
    }));
  }

  setChatTabsIsHide(type: EChatType, isHide: boolean): void {
    if (isHide) this.hiddenTabs.add(type);
    else this.hiddenTabs.delete(type);
  }

  getShowChatLimitLv(type: EChatType): number {
    return gxls.getter.getGlobalParamById('chatShowLvLimit')?.find(([each]) => each === type)?.[1] ?? 1;
  }

  setChatDataByType(list: readonly ChatRecord[], type: EChatType): void {
    this._Chat[type] = stamped(list, type);
  }

  /** A copy of a channel's lines, with those of its system channel merged in. */
  getChatDataByType2(type = ALL): ChatRecord[] {
    if (type === JM && !gmgr.get(EMgr.ZONG_MEN)?.id) return [];
    const own = this._Chat[type] ?? [];
    const system = systemChannelOf[type];
    return system ? [...own, ...(this._Chat[system] ?? [])].sort((a, b) => (a.ts ?? 0) - (b.ts ?? 0)) : [...own];
  }

  get sysChat(): readonly ChatRecord[] {
    return this._sysChat;
  }

  addOneSysChat(record: ChatRecord): void {
    this.notify('', { [SYS]: record, ts: record.ts ?? gd.sysTs });
  }

  /** Sends a message once the platform's word filter has passed it. */
  sendChat(type: EChatType, content: string, ext = '', uid = ''): void {
    allowText(EWordType.CHAT, content, () => gnet.send(ChatProto.SEND_DATA, { type, content, ext, uid }));
  }

  sendChatSYS(type: EChatType, id: number, params: string[]): void {
    gnet.send(ChatProto.SEND_DATA, { type, id, params });
  }

  /** Only a private message doesn't come back as a push. */
  private onSent(reply: Success<typeof ChatProto.SEND_DATA>): void {
    const { type, content, ext, uid = '' } = reply.body;
    if (type === USER) {
      const { name, lv, icon, headIconFrame, bubbleFrame } = userMgr.getUserData() ?? {};
      const title = gmgr.get(EMgr.ADDITIONAL).title?.id;
      const userInfo = { uid: userMgr.uid, name, lv, icon, headIconFrame, bubbleFrame, title };
      const data = { type, userInfo, content: reply.data.content ?? content, ext, ts: gd.sysTs };
      this.addToConversation(uid, data);
      this.emit(ChatEvent.CHANGE_DATA, { type, data, slUid: uid });
    }
    if (type === SERVER)
      gd.user.set(KEYS.CHAT_All_LAST_TS, gd.sysTs + 1000 * (gxls.getter.getGlobalParamById('chatCd') ?? 0));
    this.emit(ChatEvent.SEND_DATA, reply);
  }

  // --- Private conversations

  getPrivateUsers(): readonly Partner[] {
    return this._users;
  }

  isHasUser(uid: string): boolean {
    return this._users.some((user) => user.uid === uid);
  }

  getUserChat(uid: string): readonly ChatRecord[] {
    return this._userChat.get(uid) ?? [];
  }

  addLocalUser(user: Profile): void {
    if (this.addPartner(user)) this.emit(ChatEvent.USERCHANGE_DATA, { newUid: user.uid });
  }

  private addPartner({ uid, ...user }: Profile): boolean {
    if (!uid || this.isHasUser(uid)) return false;
    this._users.unshift({ ...user, uid });
    return true;
  }

  private addToConversation(uid: string, record: ChatRecord): void {
    this._userChat.set(uid, [...this.getUserChat(uid), record]);
  }

  /** The server knows only conversations that hold a message. */
  closeUserChat(uid: string): void {
    if (!this.isHasUser(uid)) return;
    if (this.getUserChat(uid).length) gnet.send(ChatProto.CLOSE_PRIVATE_CHAT, { uid });
    else this.delUser(uid);
  }

  delUser(uid: string): void {
    this.setUserChatUnreadNum(uid, 0);
    this._userChat.delete(uid);
    this._users = this._users.filter((user) => user.uid !== uid);
    this.emit(ChatEvent.USERCHANGE_DATA, {});
  }

  // --- Unread counts

  getChatUnreadNum(type: EChatType): number {
    if (type === USER) return this.getUserChatUnreadAllNum();
    const isShown = userMgr.lv >= this.getShowChatLimitLv(type);
    return isShown ? (this._ChatUnreadNum[type] ?? 0) : 0;
  }

  /** Without `num` it counts one more. */
  setChatUnreadNum(type: EChatType, num?: number): void {
    this._ChatUnreadNum[type] = num ?? this.getChatUnreadNum(type) + 1;
    gd.user.set(KEYS.CHAT_ALL_UNREAD, this._ChatUnreadNum);
    this.emit(ChatEvent.REDPOINT_CHANGE, { type });
    redPointMgr.refresh('lyChatMain');
  }

  getUserChatUnreadNum(uid: string): number {
    return this._userChatUnreadNum[uid] ?? 0;
  }

  /** Without `num` it counts one more. */
  setUserChatUnreadNum(uid: string, num = this.getUserChatUnreadNum(uid) + 1): void {
    this._userChatUnreadNum[uid] = num;
    if (!num) this.updateOneUserChatLastTs(uid);
    gd.user.set(KEYS.CHAT_ALL_USER_UNREAD, this._userChatUnreadNum);
    this.emit(ChatEvent.REDPOINT_CHANGE, { type: USER, uid });
    redPointMgr.refresh('lyChatMain');
  }

  getUserChatUnreadAllNum(): number {
    if (userMgr.lv < this.getShowChatLimitLv(USER)) return 0;
    return sum(this._users.map(({ uid }) => this._userChatUnreadNum[uid]));
  }

  isUserChatAllRead(): boolean {
    return !this.getUserChatUnreadAllNum();
  }

  getUserChatUnReadIdList(): string[] {
    return Object.keys(this._userChatUnreadNum).filter((uid) => this.getUserChatUnreadNum(uid) > 0);
  }

  getUserChatLatestTs(uid: string): number {
    return this._userChatLastTs[uid] ?? 0;
  }

  setUserChatLastTs(uid: string, ts: number): void {
    this._userChatLastTs[uid] = ts || undefined;
    gd.user.set(KEYS.CHAT_USER_LAST_TS, this._userChatLastTs);
  }

  updateOneUserChatLastTs(uid: string): void {
    const last = this.getUserChat(uid).at(-1);
    if (last) this.setUserChatLastTs(uid, last.ts ?? gd.sysTs);
  }

  private countUnreadOfPartners(): void {
    for (const { uid } of this._users) {
      const readTs = this.getUserChatLatestTs(uid);
      const unread = this.getUserChat(uid).filter(({ userInfo, ts = 0 }) => userInfo?.uid === uid && ts > readTs);
      if (unread.length) this._userChatUnreadNum[uid] = unread.length;
    }
  }

  /** Adds the lines that were missed. Private messages are left out, because their partners count them. */
  refreshDiff(): void {
    const before = gd.user.get<Counts>(SNAPSHOT, {});
    for (const [type, { length }] of Object.entries(this._Chat))
      this._ChatUnreadNum[type] = sum([this._ChatUnreadNum[type], Math.max(0, length - (before[type] ?? 0))]);
    gd.user.set(KEYS.CHAT_ALL_UNREAD, this._ChatUnreadNum);
    this.refreshLocal();
    redPointMgr.refresh('lyChatMain');
  }

  refreshLocal(): void {
    if (!this.hasHistory) return;
    gd.user.set(SNAPSHOT, Object.fromEntries(Object.entries(this._Chat).map(([type, { length }]) => [type, length])));
  }

  /** Whether each tab's unread count adds to the red dot. */
  getRedPointChecks(): boolean[] {
    const stored = gd.user.get<unknown[]>(KEYS.CHAT_SETTING, []);
    return CHATSETTINGCHECKS.map((check, index) => (typeof stored[index] === 'boolean' ? stored[index] : check));
  }

  getRedPointNum(): number {
    const checks = this.getRedPointChecks();
    return sum(TABS.map(([type], index) => (checks[index] && type !== SYS ? this.getChatUnreadNum(type) : 0)));
  }
}

export const chatMgr = new ChatManager();

addRedPointRules({ lyChatMain: () => chatMgr.getRedPointNum() });
