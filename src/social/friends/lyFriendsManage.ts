import { gnet, gui, gutil_char, sprintf_g } from '@/game';
import { type EditBox, type ETapButtonGroup, type ETileListView, fill, type TileNode, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { FRIEND_CHANGES, FriendEvent, FriendProto } from './friendEvents';
import { friendMgr } from './friendMgr';
import { drawPerson, notice } from './friendRow';
import { friendLimit, inFriendOrder } from './friendRules';
import { EAddState, type FriendEntry, FriendType, noFriends } from './friendTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFriendsManage: void;
  }
}

const { ADD, APPLY, DEL } = FriendType;
const TABS = [ADD, APPLY, DEL] as const;
const EMPTY_TEXTS = { [ADD]: 'LYFRIENDSMAIN_6', [APPLY]: 'LYFRIENDSMAIN_3', [DEL]: 'LYFRIENDSMAIN_8' };
const REFRESH_SECONDS = 5;

const record = () => friendMgr.getFriendData() ?? noFriends();
const isFull = () => record().normalList.length >= friendLimit('friendNumMax');

const askToDelete = (content: string, uids: string[]) =>
  gui.alert({ content, ok: { cb: () => gnet.send(FriendProto.DELETE_FRIEND, { uids }) }, cancel: {} });

/** Finds new friends, answers applications and deletes friends. */
export class LyFriendsManage extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  list!: ETileListView<FriendEntry>;
  searchBox!: EditBox;

  private _tab: (typeof TABS)[number] = ADD;
  private _found: FriendEntry[] | undefined;
  /** The chosen uids while several can be chosen. */
  private _selection: Set<string> | undefined;

  override onInit(): void {
    this.on(FRIEND_CHANGES, () => this.refresh(true));
    this.on(FriendEvent.SEARCH_FRIEND, ({ data, body }) => {
      this._found = data.filter((entry) => entry?.userInfo);
      if (body.str && !this._found.length) gui.tidTip('LYFRIENDSMAIN_26');
      this.refresh(false);
    });
    const labels = gutil_char<string[]>('LYFRIENDSMAIN_11');
    fill(this, {
      btnRefuseAll: { text: labels[0], click: () => this.answer(false) },
      btnAcceptAll: { text: labels[1], click: () => this.answer(true) },
      btnDeleteChosen: { text: labels[2], click: () => this.deleteChosen() },
      btnSearch: () => this.search(),
      btnRefresh: () => this.suggest(),
      btnSeveral: () => {
        this._selection = this._selection ? undefined : new Set();
        this.refresh(true);
      },
    });
    this.searchBox.placeholder = gutil_char('LYFRIENDSMAIN_4');
    this.searchBox.node.on('text-changed', this.showSearchButton, this);
    this.searchBox.node.on('editing-return', this.search, this);
  }

  override init(): void {
    const names = gutil_char<string[]>('LYFRIENDSMAIN_TABS');
    this.tabs.setTabs(
      TABS.map((tab) => ({ text: names[tab]!, dot: tab === APPLY ? 'lyFriendsMain_manager_type1' : '' })),
      (index) => {
        this._tab = TABS[index]!;
        this.searchBox.text = '';
        if (this._tab === ADD && !this._found) gnet.query(FriendProto.SEARCH_FRIEND, {});
        this.refresh(false);
      },
    );
    friendMgr.open(true);
  }

  override reset(): void {
    this.init();
  }

  private refresh(keepPos: boolean): void {
    const { normalList, sqList } = record();
    const tab = this._tab;
    fill(this, {
      searchBar: tab === ADD,
      btnRefresh: tab === ADD,
      answerBar: tab === APPLY,
      deleteBar: tab === DEL,
      'btnSeveral/check': !!this._selection,
      count: tab === ADD ? '' : sprintf_g('LYFRIENDSMAIN_1', normalList.length, friendLimit('friendNumMax')),
      applications:
        tab === APPLY ? `${gutil_char('LYFRIENDSMAIN_2')}${sqList.length}/${friendLimit('friendApplyMax')}` : '',
      lb_tip: { tid: EMPTY_TEXTS[tab] },
    });
    this.showSearchButton();
    const rows = { [ADD]: this._found, [APPLY]: sqList, [DEL]: inFriendOrder(normalList) };
    this.list.setRows(rows[tab], this.drawRow, { keepPos, effect: !keepPos });
  }

  private drawRow(cell: TileNode, entry: FriendEntry): void {
    const { uid } = entry.userInfo;
    const { _tab: tab, _selection: selection } = this;
    const state = friendMgr.getAddState(uid);
    const flip = () => {
      if (!selection?.delete(uid)) selection?.add(uid);
      this.refresh(true);
    };
    drawPerson(cell, entry, tab === APPLY ? entry.sqTs : undefined);
    fill(cell, {
      btnAdd: {
        show: tab === ADD && state !== EAddState.SELF,
        grey: state !== EAddState.STRANGER,
        click: () => this.apply(uid),
      },
      btnRefuse: { show: tab === APPLY, click: () => this.answer(false, uid) },
      btnAgree: { show: tab === APPLY, click: () => this.answer(true, uid) },
      btnDelete: { show: tab === DEL && !selection, click: () => askToDelete(gutil_char('LYFRIENDSMAIN_21'), [uid]) },
      btnSelect: { show: tab === DEL && !!selection, click: flip },
      check: !!selection?.has(uid),
    });
  }

  private apply(uid: string): void {
    if (this.isWaiting) return;
    if (friendMgr.getAddState(uid) === EAddState.APPLIED) gui.tidTip('LYFRIENDSMAIN_32');
    else if (isFull()) gui.tidTip('sameless_11');
    // The list of friends follows a moment later.
    else this.waitFor(gnet.request(FriendProto.APPLY_FOR_FRIEND, { uid }), () => input.cover());
  }

  /** Without `uid` it answers all applications. */
  private answer(isAccept: boolean, uid?: string): void {
    if (this.isWaiting) return;
    if (!record().sqList.length) return notice('LYFRIENDSMAIN_19');
    if (isAccept && isFull()) return notice('LYFRIENDSMAIN_20');
    const request = gnet.request(FriendProto.HANDLE_APPLICATION, { isAccept, ...(uid && { uid }) });
    // The next row has moved up, and the second click of a double click must not answer that one, too.
    this.waitFor(request, () => input.cover());
  }

  private showSearchButton(): void {
    fill(this, { btnSearch: { grey: !this.searchBox.text.trim() } });
  }

  private search(): void {
    const str = this.searchBox.text.trim();
    if (str) gnet.query(FriendProto.SEARCH_FRIEND, { str });
  }

  private suggest(): void {
    this.searchBox.text = '';
    gnet.query(FriendProto.SEARCH_FRIEND, {});
    this.countDown(REFRESH_SECONDS);
  }

  private countDown(left: number): void {
    fill(this, { btnRefresh: { disabled: left > 0, text: left ? `${left}s` : gutil_char('sameless_56') } });
    if (left) this.scheduleOnce(() => this.countDown(left - 1), 1);
  }

  private deleteChosen(): void {
    const uids = [...(this._selection ?? [])].filter((uid) => friendMgr.getAddState(uid) === EAddState.FRIEND);
    if (uids.length) askToDelete(sprintf_g('LYFRIENDSMAIN_22', uids.length), uids);
    else notice('LYFRIENDSMAIN_23');
  }
}
