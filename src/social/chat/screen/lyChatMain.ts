import { EBtnShow, EMgr, EXlsName, getTxt, gmgr, gui, gutil_char, gxls, isShowActiv } from '@/game';
import { type ETapButtonGroup, type ETileListView, fill, type Layers, part, type TileNode, UIBase, UIType } from '@/ui';
import { PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { pointMgr } from '@/shell/points/pointMgr';
import type { PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { type ChatChange, ChatEvent } from '../chatEvents';
import { chatMgr, type ChatTab, type Partner } from '../chatMgr';
import { EChatType, systemChannelOf } from '../chatTypes';
import { mostPartners } from '../privateChat';
import { followTextLink } from '../textLinks';
import type { ChatInput } from './chatInput';
import { drawMessage, entryOf, type MessageEntry } from './messageCell';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The channel, and in the private one the partner. */
    lyChatMain: { type?: EChatType; uid?: string } | void;
  }
}

const { JM, KF_SERVER, SERVER, SYS, USER } = EChatType;
const SECT_LINK = 5001;

const isLocked = (type: EChatType) => chatMgr.getShowChatLimitLv(type) > userMgr.lv;

/** Whether the player may read a tab's channel. If not, it says why. */
function mayOpen({ chatType, txt }: ChatTab): boolean {
  const condition = chatType === KF_SERVER && gxls.getter.getGlobalParamById('kuaFuChatUnlock');
  if (isLocked(chatType)) gui.tidTip('LYCHATMAIN_18', levelNameOf(chatMgr.getShowChatLimitLv(chatType)), txt);
  else if (condition && !pointMgr.check(condition)) gui.showTips(pointMgr.getPointTxtByType(...condition));
  else return true;
  return false;
}

/** The chat: channel tabs over a feed of messages and an input line. The private channel adds a list of partners. */
export class LyChatMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabSV!: ETapButtonGroup;
  hySV!: ETileListView<Partner>;
  pfTileScrollView!: PfTileScrollView<MessageEntry>;
  input!: ChatInput;

  private chatType = SERVER;
  private _slUid = '';
  private _tabs: ChatTab[] = [];

  override onInit(): void {
    this.on(ChatEvent.CHANGE_DATA, this.onLine);
    this.on(ChatEvent.REDPOINT_CHANGE, this.showUnread);
    this.on(ChatEvent.GET_DATA, this.retfreshView);
    this.on(ChatEvent.USERCHANGE_DATA, ({ newUid }) => {
      // A stranger's message must not take over a text that is being written to somebody else.
      if (newUid && !this.input.sayEB.text) this._slUid = newUid;
      if (this.chatType === USER) this.retfreshView();
    });
    chatMgr.setChatTabsIsHide(JM, !isShowActiv(EBtnShow.LYCHATMAIN_ZONGMEN) || !uiLink.isOffered('lyZMMain'));
    chatMgr.setChatTabsIsHide(SYS, !isShowActiv(EBtnShow.LYCHATMAIN_XITONG));
    this._tabs = chatMgr.getChatTab().filter(({ isHide }) => !isHide);
    this.pfTileScrollView.init({
      setItemCB: (cell, entry) => drawMessage(cell, entry, (name) => this.input.setText(`@${name} `)),
    });
    const sectLink = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, SECT_LINK);
    fill(this, {
      rulesPanel: sectLink ? getTxt(EXlsName.TXT_DESC, sectLink.txtDesc, 'source3') : '',
      btnGo: { show: !!sectLink, click: () => uiLink.goto(SECT_LINK) },
      btnFriends: () => {
        if (chatMgr.getPrivateUsers().length >= mostPartners()) gui.tidTip('LYCHATMAIN_13');
        else if (uiLink.check('lyFriendsMain', true)) gui.openLayer('lyFriendsMain', { ext: 1 });
      },
    });
    if (!chatMgr.hasHistory) chatMgr.initChatData();
  }

  override init(parameters?: Layers['lyChatMain']): void {
    const { type = SERVER, uid = '' } = parameters || {};
    const tabs = this._tabs;
    this._slUid = uid;
    const select = (index: number) => {
      if (!mayOpen(tabs[index]!)) return false;
      this.chatType = tabs[index]!.chatType;
      this.retfreshView();
    };
    this.tabSV.setTabs(
      tabs.map(({ txt }) => txt),
      select,
      tabs.findIndex(({ chatType }) => chatType === type),
    );
    this.showUnread();
  }

  override reset(parameters?: Layers['lyChatMain']): void {
    this.init(parameters);
  }

  /** Called by the links in the messages. */
  clickSeg(_touch: unknown, link: string): void {
    followTextLink(link);
  }

  private retfreshView(): void {
    const type = this.chatType;
    if (!chatMgr.isHasUser(this._slUid)) this._slUid = chatMgr.getPrivateUsers()[0]?.uid ?? '';
    const records =
      type === USER
        ? chatMgr.getUserChat(this._slUid)
        : type === SYS
          ? chatMgr.sysChat
          : chatMgr.getChatDataByType2(type);
    const lacksSect = type === JM && !gmgr.get(EMgr.ZONG_MEN)?.id;
    fill(this, { partners: type === USER, emptyJM: lacksSect, emptyTips: !records.length && !lacksSect });
    this.pfTileScrollView.set_list(records.map(entryOf));
    this.pfTileScrollView.scrollToBottom(true);
    this.input.aim(type, type === USER ? this._slUid : '');
    this.markRead();
  }

  private onLine({ type, data, slUid }: ChatChange): void {
    const isShown = type === this.chatType || type === systemChannelOf[this.chatType];
    if (!isShown || (type === USER && slUid !== this._slUid)) return;
    // The first message of a new partner may have been drawn together with the partner.
    if (this.pfTileScrollView.listData.at(-1)?.data !== data) this.pfTileScrollView.insert_one(entryOf(data));
    this.scheduleOnce(() => this.pfTileScrollView.scrollToBottom(), 0.1);
    fill(this, { emptyTips: false });
    this.markRead();
  }

  private markRead(): void {
    if (this.chatType === USER && this._slUid) chatMgr.setUserChatUnreadNum(this._slUid, 0);
    else chatMgr.setChatUnreadNum(this.chatType, 0);
  }

  private showUnread(): void {
    this.tabSV.foreach((button, index) => {
      const { chatType } = this._tabs[index]!;
      fill(button, { '.': { grey: isLocked(chatType), dot: chatMgr.getChatUnreadNum(chatType) } });
    });
    if (this.chatType === USER)
      this.hySV.setRows([...chatMgr.getPrivateUsers()], this.drawPartner, { keepPos: true, effect: false });
  }

  private drawPartner(cell: TileNode, { uid, name = '', ...look }: Partner): void {
    const select = () => {
      this._slUid = uid;
      this.retfreshView();
    };
    const close = () =>
      gui.alert({ content: gutil_char('LYCHATMAIN_9'), ok: { cb: () => chatMgr.closeUserChat(uid) }, cancel: {} });
    part(cell, 'pfHeadInfo', PfHeadInfo).init(look);
    fill(cell, {
      '.': { frame: uid === this._slUid ? 'ui:row-on' : 'ui:row', click: select },
      unread: { dot: chatMgr.getUserChatUnreadNum(uid) },
      name,
      btnDrop: close,
    });
  }
}
