import { EBtnShow, EMgr, gd, gmgr, gui, gutil_char, gxls, isShowActiv, sprintf_g } from '@/game';
import { type EditBox, fill, grayNodeState, part, UIBase } from '@/ui';
import { sensitiveWordsCheck } from '@/config/lookups/sensitiveWords';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { spaced } from '@/core/text/punctuation';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { ChatEvent } from '../chatEvents';
import { type Attachment, findAttachments, MOST_ATTACHMENTS, setSendStr } from '../chatMessage';
import { chatMgr } from '../chatMgr';
import { EChatType, type EmojiType } from '../chatTypes';

const BUTTON_WIDTH = 76;

/** Why the player can't write in a channel; nothing if they can. */
function lockOf(channel: EChatType): string | undefined {
  const level = gxls.getter.getChatLimitLv(channel);
  if (channel === EChatType.SYS) return gutil_char('LYCHATMAIN_5');
  if (channel === EChatType.JM && !gmgr.get(EMgr.ZONG_MEN)?.id) return gutil_char('LYCHATMAIN_4');
  if (level > userMgr.lv) return sprintf_g('LYCHATMAIN_10', levelNameOf(level));
  return channel === EChatType.USER && !chatMgr.getPrivateUsers().length ? gutil_char('LYCHATMAIN_8') : undefined;
}

/** The chat's input line. It keeps the text until the server has accepted it. */
export class ChatInput extends UIBase {
  sayEB!: EditBox;

  private inputExtDatas: Attachment[] = [];
  private _channel = EChatType.SERVER;
  private _partner = '';

  override onInit(): void {
    this.on(ChatEvent.SELECT_EMOJI, ({ type, id }) => this.attach(type, id));
    this.on(ChatEvent.SEND_DATA, ({ body }) => {
      if (body.content === this.message.content) this.setText('');
      this.showCountdown();
    });
    const hasVoice = isShowActiv(EBtnShow.LYCHATMAIN_YUYIN);
    const hasSettings = isShowActiv(EBtnShow.LYCHATMAIN_SHEZHI);
    fill(this, {
      btnVoice: hasVoice,
      btnSetting: { show: hasSettings, click: () => gui.openLayer('lyChatSetting') },
      btnEmoji: () => this.whenUnlocked(() => gui.openLayer('lyChatSendOther')),
      btnSend: () => this.whenUnlocked(() => this.send()),
    });
    this.sayEB.node.width -= BUTTON_WIDTH * (Number(hasVoice) + Number(hasSettings));
    this.sayEB.node.on('editing-return', this.send, this);
    this.schedule(this.showCountdown, 0.25);
  }

  /** Points the input at a channel. The text is dropped if it was written for somebody else. */
  aim(channel: EChatType, partner: string): void {
    if (channel !== this._channel || partner !== this._partner) this.setText('');
    this._channel = channel;
    this._partner = partner;
    const lock = lockOf(channel);
    this.sayEB.editable = !lock;
    this.sayEB.placeholder = lock ?? gutil_char(channel === EChatType.USER ? 'LYCHATMAIN_6' : 'LYCHATMAIN_3');
    for (const name of ['btnEmoji', 'btnVoice', 'btnSend']) grayNodeState(part(this, name), !!lock, true, false);
    this.showCountdown();
  }

  setText(text: string): void {
    this.sayEB.text = text;
    this.inputExtDatas = [];
  }

  private get message(): { content: string; ext: string } {
    return setSendStr(this.sayEB.text, this.inputExtDatas);
  }

  /** The seconds until the open channel takes the next message. */
  private get _allChatCd(): number {
    if (this._channel !== EChatType.SERVER) return 0;
    return Math.max(0, Math.ceil((gd.user.get(LOCALSTORAGE_KEYS.CHAT_All_LAST_TS, 0) - gd.sysTs) / 1000));
  }

  private showCountdown(): void {
    const left = this._allChatCd;
    const caption = gutil_char('LYCHATMAIN_2');
    fill(this, { btnSend: left ? spaced(caption, `(${left})`) : caption });
  }

  private whenUnlocked(action: () => void): void {
    const lock = lockOf(this._channel);
    if (!lock) action();
    else if (this._channel === EChatType.SERVER) gui.tidTip('LYCHATMAIN_12');
    else gui.showTips(lock);
  }

  private attach(type: EmojiType, id: number): void {
    const present = findAttachments(this.sayEB.text, this.inputExtDatas);
    if (present.length >= MOST_ATTACHMENTS) return gui.tidTip('LYCHATMAIN_7');
    const str = `[${getItemNameByID(id)}]`;
    this.sayEB.text += str;
    this.inputExtDatas = [...present, { type, id, str }];
  }

  private send(): void {
    const { content, ext } = this.message;
    if (this._allChatCd) gui.tidTip('LYCHATMAIN_11', this._allChatCd);
    else if (!content.trim()) gui.tidTip('LYCHATMAIN_6');
    else if (sensitiveWordsCheck(this.sayEB.text)) chatMgr.sendChat(this._channel, content, ext, this._partner);
  }
}
