import { EMgr, gd, gmgr, gnet, gutil_char, gxls, HOUR_MS, IManager, type Success } from '@/game';
import { ERoute } from '@/core/constants/serverRoutes';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { assign } from '@/core/data/objects';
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
/** Stores the time of each channel's newest line, from which the next login tells how many were missed. */
const SNAPSHOT = 'LocalChat';

/** The lines kept of each channel and conversation, for a page that stays open for days. A new login brings fewer. */
const MOST_LINES = 200;
const withLine = (lines: readonly ChatRecord[] | undefined, line: ChatRecord): ChatRecord[] =>
  [...(lines ?? []), line].slice(-MOST_LINES);

const sum = (counts: readonly (number | undefined)[]) => counts.reduce<number>((total, n = 0) => total + n, 0);
const stamped = (list: readonly ChatRecord[], type: EChatType) => list.map((record) => ({ ...record, type }));

/** What belongs to the player's character. Another one begins with a fresh state. */
const fresh = () => ({
  /** Whether the history has arrived since the login. */
  hasHistory: false,
  channels: {} as Partial<Record<EChatType, ChatRecord[]>>,
  systemLines: [] as ChatRecord[],
  /** The latest partner first. */
  partners: [] as Partner[],
  conversations: new Map<string, ChatRecord[]>(),
  /** Unread lines by channel and by partner, and the time of the last message read by partner. */
  unread: gd.user.get<Counts>(KEYS.CHAT_ALL_UNREAD, {}),
  unreadOf: gd.user.get<Counts>(KEYS.CHAT_ALL_USER_UNREAD, {}),
  readTs: gd.user.get<Counts>(KEYS.CHAT_USER_LAST_TS, {}),
});

/** Holds the chat channels and the private conversations, and counts what is unread in each. */
export class ChatManager extends IManager {
  private state = fresh();
  private readonly hiddenTabs = new Set<EChatType>();

  constructor() {
    super(EMgr.CHAT);
    this.onLoginData(this.open);
    this.onPushRoute(ERoute.CHAT, this.notify);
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
    this.state = fresh();
    this.setChatUnreadNum(SYS, 0);
  }

  get hasHistory(): boolean {
    return this.state.hasHistory;
  }

  initChatData(): void {
    gnet.query(ChatProto.GET_DATA, {});
  }

  private onHistory({ data }: Success<typeof ChatProto.GET_DATA>): void {
    this.state.hasHistory = true;
    this.state.channels = {};
    for (const { type = ALL, chats = [] } of data.chatTypes ?? []) {
      for (const { userInfo, lists = [] } of chats) {
        if (type !== USER) this.setChatDataByType(lists, type);
        else if (userInfo?.uid) {
          this.addPartner(userInfo);
          this.state.conversations.set(userInfo.uid, stamped(lists, USER));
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
        if (type === SYS) this.state.systemLines = withLine(this.state.systemLines, data);
        else this.state.channels[type] = withLine(this.state.channels[type], data);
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
    this.state.channels[type] = stamped(list, type);
  }

  /** A copy of a channel's lines, with those of its system channel merged in. */
  getChatDataByType2(type = ALL): ChatRecord[] {
    if (type === JM && !gmgr.get(EMgr.ZONG_MEN)?.id) return [];
    const own = this.state.channels[type] ?? [];
    const system = systemChannelOf[type];
    return system
      ? [...own, ...(this.state.channels[system] ?? [])].sort((a, b) => (a.ts ?? 0) - (b.ts ?? 0))
      : [...own];
  }

  get sysChat(): readonly ChatRecord[] {
    return this.state.systemLines;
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

  /**
   * Only a private message doesn't come back as a push. After a lost connection the reply comes late, and the history
   * may hold the message already.
   */
  private onSent(reply: Success<typeof ChatProto.SEND_DATA>): void {
    const { type, content, ext, uid = '' } = reply.body;
    const ts = reply.data.sentTs ?? gd.sysTs;
    const isKnown = this.getUserChat(uid).some((each) => each.ts === ts && each.userInfo?.uid === userMgr.uid);
    if (type === USER && !isKnown) {
      const { name, lv, icon, headIconFrame, bubbleFrame } = userMgr.getUserData() ?? {};
      const title = gmgr.get(EMgr.ADDITIONAL).title?.id;
      const userInfo = { uid: userMgr.uid, name, lv, icon, headIconFrame, bubbleFrame, title };
      const data = { type, userInfo, content: reply.data.content ?? content, ext, ts };
      this.addToConversation(uid, data);
      this.emit(ChatEvent.CHANGE_DATA, { type, data, slUid: uid });
    }
    if (type === SERVER)
      gd.user.set(KEYS.CHAT_All_LAST_TS, gd.sysTs + 1000 * (gxls.getter.getGlobalParamById('chatCd') ?? 0));
    this.emit(ChatEvent.SEND_DATA, reply);
  }

  // --- Private conversations

  getPrivateUsers(): readonly Partner[] {
    return this.state.partners;
  }

  isHasUser(uid: string): boolean {
    return this.state.partners.some((user) => user.uid === uid);
  }

  getUserChat(uid: string): readonly ChatRecord[] {
    return this.state.conversations.get(uid) ?? [];
  }

  addLocalUser(user: Profile): void {
    if (this.addPartner(user)) this.emit(ChatEvent.USERCHANGE_DATA, { newUid: user.uid });
  }

  private addPartner({ uid, ...user }: Profile): boolean {
    if (!uid) return false;
    const known = this.state.partners.find((partner) => partner.uid === uid);
    // He may have changed his name or portrait.
    if (known) assign(known, user);
    else this.state.partners.unshift({ ...user, uid });
    return !known;
  }

  private addToConversation(uid: string, record: ChatRecord): void {
    this.state.conversations.set(uid, withLine(this.getUserChat(uid), record));
  }

  /** The server knows only conversations that hold a message. */
  closeUserChat(uid: string): void {
    if (!this.isHasUser(uid)) return;
    if (this.getUserChat(uid).length) gnet.send(ChatProto.CLOSE_PRIVATE_CHAT, { uid });
    else this.delUser(uid);
  }

  delUser(uid: string): void {
    this.setUserChatUnreadNum(uid, 0);
    this.state.conversations.delete(uid);
    this.state.partners = this.state.partners.filter((user) => user.uid !== uid);
    this.emit(ChatEvent.USERCHANGE_DATA, {});
  }

  // --- Unread counts

  getChatUnreadNum(type: EChatType): number {
    if (type === USER) return this.getUserChatUnreadAllNum();
    const isShown = userMgr.lv >= this.getShowChatLimitLv(type);
    return isShown ? (this.state.unread[type] ?? 0) : 0;
  }

  /** Without `num` it counts one more. */
  setChatUnreadNum(type: EChatType, num?: number): void {
    this.state.unread[type] = num ?? this.getChatUnreadNum(type) + 1;
    gd.user.set(KEYS.CHAT_ALL_UNREAD, this.state.unread);
    this.emit(ChatEvent.REDPOINT_CHANGE, { type });
    redPointMgr.refresh('lyChatMain');
  }

  getUserChatUnreadNum(uid: string): number {
    return this.state.unreadOf[uid] ?? 0;
  }

  /** Without `num` it counts one more. */
  setUserChatUnreadNum(uid: string, num = this.getUserChatUnreadNum(uid) + 1): void {
    this.state.unreadOf[uid] = num;
    if (!num) this.updateOneUserChatLastTs(uid);
    gd.user.set(KEYS.CHAT_ALL_USER_UNREAD, this.state.unreadOf);
    this.emit(ChatEvent.REDPOINT_CHANGE, { type: USER, uid });
    redPointMgr.refresh('lyChatMain');
  }

  getUserChatUnreadAllNum(): number {
    if (userMgr.lv < this.getShowChatLimitLv(USER)) return 0;
    return sum(this.state.partners.map(({ uid }) => this.state.unreadOf[uid]));
  }

  isUserChatAllRead(): boolean {
    return !this.getUserChatUnreadAllNum();
  }

  getUserChatUnReadIdList(): string[] {
    return Object.keys(this.state.unreadOf).filter((uid) => this.getUserChatUnreadNum(uid) > 0);
  }

  getUserChatLatestTs(uid: string): number {
    return this.state.readTs[uid] ?? 0;
  }

  setUserChatLastTs(uid: string, ts: number): void {
    this.state.readTs[uid] = ts || undefined;
    gd.user.set(KEYS.CHAT_USER_LAST_TS, this.state.readTs);
  }

  updateOneUserChatLastTs(uid: string): void {
    const last = this.getUserChat(uid).at(-1);
    if (last) this.setUserChatLastTs(uid, last.ts ?? gd.sysTs);
  }

  private countUnreadOfPartners(): void {
    for (const { uid } of this.state.partners) {
      const readTs = this.getUserChatLatestTs(uid);
      const unread = this.getUserChat(uid).filter(({ userInfo, ts = 0 }) => userInfo?.uid === uid && ts > readTs);
      if (unread.length) this.state.unreadOf[uid] = unread.length;
    }
  }

  /** Adds the lines that were missed. Private messages are left out, because their partners count them. */
  refreshDiff(): void {
    const heardTs = gd.user.get<Counts>(SNAPSHOT, {});
    for (const [type, lines] of Object.entries(this.state.channels)) {
      const heard = heardTs[type] ?? 0;
      // Devices on which nobody has played since 2026 may hold the number of lines instead.
      const missed = lines.slice(heard < HOUR_MS ? heard : 0).filter(({ ts = 0 }) => ts > heard);
      this.state.unread[type] = (this.state.unread[type] ?? 0) + missed.length;
    }
    gd.user.set(KEYS.CHAT_ALL_UNREAD, this.state.unread);
    this.refreshLocal();
  }

  refreshLocal(): void {
    if (!this.hasHistory) return;
    // A stand-in's line may be older than the one before it.
    const newest = (lines: readonly ChatRecord[]) => Math.max(0, ...lines.map(({ ts = 0 }) => ts));
    const { channels } = this.state;
    gd.user.set(SNAPSHOT, Object.fromEntries(Object.entries(channels).map(([type, lines]) => [type, newest(lines)])));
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
