import {
  convertNum,
  EResourceId,
  getItemIconByID,
  getNumById,
  gnet,
  gui,
  gutil_char,
  sprintf_g,
  thisMinute,
} from '@/game';
import { type ETapButtonGroup, type ETileListView, fill, type Layers, part, type TileNode, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { UserEvent } from '@/player/userEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { isPrivateChatLocked, openPrivateChat } from '../chat/privateChat';
import { FRIEND_CHANGES, FriendProto } from './friendEvents';
import { friendMgr } from './friendMgr';
import { drawPerson, notice } from './friendRow';
import { friendLimit, hasLoveWaiting, inFriendOrder } from './friendRules';
import { type FriendEntry, FriendType, noFriends } from './friendTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** With `ext` 1 it only picks a friend to chat with. */
    lyFriendsMain: { ext?: number } | void;
  }
}

const TABS = [FriendType.MAIN, FriendType.BLACKLIST];

const record = () => friendMgr.getFriendData() ?? noFriends();
const canGive = () => record().giveLoveNum < friendLimit('friendSendMax');
const canReceive = () => record().rcvLoveNum < friendLimit('friendReceMax');

/** The friends with their gifts, and the black list. */
export class LyFriendsMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  list!: ETileListView<FriendEntry>;

  private _tab = FriendType.MAIN;
  private _isPicker = false;

  override onInit(): void {
    this.on([...FRIEND_CHANGES, UserEvent.USERINFO_CHANGE], () => this.refresh(true));
    this.on(TimeTriggerEvent.H_24, () => friendMgr.open(true));
    this.followTime(thisMinute, () => friendMgr.open(true));
    const labels = gutil_char<string[]>('LYFRIENDSMAIN_11');
    fill(this, {
      btnManage: { text: labels[3], click: () => gui.openLayer('lyFriendsManage') },
      btnOneKey: { text: labels[4], click: () => this.exchangeWithAll() },
      'points/icon': { frame: getItemIconByID(EResourceId.YOU_QING) },
    });
    redPointMgr.setRedPointNode('lyFriendsMain_manager', part(this, 'btnManage'));
  }

  override init(parameters?: Layers['lyFriendsMain']): void {
    this._isPicker = (parameters || {}).ext === 1;
    const names = gutil_char<string[]>('LYFRIENDSMAIN_TABS');
    this.tabs.setTabs(
      TABS.map((tab) => names[tab]!),
      (index) => {
        this._tab = TABS[index]!;
        this.refresh(false);
      },
    );
    friendMgr.open(true);
  }

  override reset(parameters?: Layers['lyFriendsMain']): void {
    this.init(parameters);
  }

  private refresh(keepPos: boolean): void {
    const { normalList, blackList, giveLoveNum } = record();
    const isMain = this._tab === FriendType.MAIN;
    fill(this, {
      count: isMain
        ? sprintf_g('LYFRIENDSMAIN_1', normalList.length, friendLimit('friendNumMax'))
        : sprintf_g('LYFRIENDSMAIN_9', blackList.length),
      points: isMain,
      'points/num': convertNum(getNumById(EResourceId.YOU_QING)),
      bottom: isMain && !this._isPicker,
      given: sprintf_g('LYFRIENDSMAIN_15', giveLoveNum, friendLimit('friendSendMax')),
      // The picker has no button for managing friends.
      lb_tip: { tid: !isMain ? 'LYFRIENDSMAIN_10' : this._isPicker ? 'LYFRIENDSMAIN_NOBODY' : 'LYFRIENDSMAIN_17' },
    });
    this.list.setRows(isMain ? inFriendOrder(normalList) : blackList, this.drawRow, { keepPos, effect: !keepPos });
  }

  private drawRow(cell: TileNode, friend: FriendEntry): void {
    const { userInfo } = friend;
    const isMain = this._tab === FriendType.MAIN;
    const isAway = isMain && !userInfo.isOnline;
    const waits = hasLoveWaiting(friend);
    const chat = () => openPrivateChat(userInfo) && this._isPicker && gui.closeLayer('lyFriendsMain');
    drawPerson(cell, friend);
    fill(cell, {
      '.': { frame: isAway ? 'ui:paper-inset' : 'ui:row-paper' },
      pfHeadInfo: { grey: isAway },
      'btnGive/icon': { frame: waits ? 'ui:icon-present.cinnabar' : 'ui:icon-hearts' },
      btnGive: {
        show: isMain && !this._isPicker,
        grey: !waits && !!friend.isGiveLove,
        dot: waits,
        click: () => this.exchangeLove(friend),
      },
      btnChat: { show: isMain, grey: isPrivateChatLocked(), click: chat },
      btnUnblock: { show: !isMain, click: () => gnet.send(FriendProto.DELETE_BLACK, { uids: [userInfo.uid] }) },
    });
  }

  /** Receives a friend's gift if one waits, and otherwise gives one. A double click does only one of these. */
  private exchangeLove(friend: FriendEntry): void {
    const receives = hasLoveWaiting(friend);
    if (this.isWaiting || (!receives && friend.isGiveLove)) return;
    if (receives ? !canReceive() : !canGive()) return gui.tidTip('sameless_11');
    const route = receives ? FriendProto.ACCEPT_LOVE : FriendProto.GIVE_LOVE;
    this.waitFor(gnet.request(route, { uid: friend.userInfo.uid }), () => input.cover());
  }

  private exchangeWithAll(): void {
    const someToGive = record().normalList.some(({ isGiveLove }) => !isGiveLove);
    const someToReceive = record().normalList.some(hasLoveWaiting);
    if (this.isWaiting) return;
    if ((someToGive && canGive()) || (someToReceive && canReceive()))
      this.waitFor(gnet.request(FriendProto.RECEIVE_AND_GIVE, {}), () => input.cover());
    else notice(someToGive || someToReceive ? 'LYFRIENDSMAIN_24' : 'LYFRIENDSMAIN_25');
  }
}
