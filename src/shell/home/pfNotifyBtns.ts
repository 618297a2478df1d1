import { EMgr, gd, gmgr, gnet, gui, UIEvent } from '@/game';
import { fill, type Node, ScrollView, showRows, UIBase } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import type { EventName } from '@/core/events/gameEvents';
import { ENotifyBtnTypes, NotifyBtnTaps } from '../common/commonEvents';
import { commonMgr } from '../common/commonMgr';
import { type Notice, notices } from './notices';

const ROBBERY = 'main.arenaHandler.getMeiShanNotice';
const ROBBERY_ASKED_AFTER = 2;

/** A strip of buttons for events that want the player's attention now. */
export class PfNotifyBtns extends UIBase {
  /** Holds the buttons in a row. */
  btnSv!: Node;
  btnPre!: Node;
  /** Shows while there are further buttons to the right. */
  more!: Node;
  /** The strip is as wide as its buttons, so that they stay centred, up to this width. */
  mostWidth = 0;

  override onInit(): void {
    this.on(UIEvent.GLOBAL_MSG_STATE, this.setTipbtns);
    this.on([...new Set(notices.flatMap(({ news }) => news))], this.onNews);
    this.followTime(
      () =>
        notices
          .filter((notice) => notice.isUp())
          .map(({ type }) => type)
          .join(),
      this.setTipbtns,
    );
    this.btnPre.active = false;
    this.setTipbtns();
    this.schedule(this.showMore, 0.2);
  }

  override start(): void {
    if (gd.user.get(LOCALSTORAGE_KEYS.MEI_SHAN_DOUFA, 0) > 0 || !gmgr.get(EMgr.LL_ARENA)) return;
    this.scheduleOnce(() => gnet.query(ROBBERY, {}), ROBBERY_ASKED_AFTER);
  }

  private showMore(): void {
    const { offset, maxOffset } = this.node.getComponent(ScrollView)!;
    // The row stays a little too wide if a button leaves it while another one springs back from a tap.
    this.more.active = offset.x < maxOffset.x - this.btnPre.width / 2;
  }

  /** Rechecks all notices. */
  setTipbtns(): void {
    for (const notice of notices) this.look(notice);
    this._loadListData();
  }

  private look(notice: Notice, isUp = notice.isUp()): void {
    commonMgr.setNotifyBtnData(notice.type, isUp);
  }

  private onNews(data: unknown, name: EventName): void {
    for (const notice of notices) {
      if (!notice.news.includes(name)) continue;
      const flag = notice.flag?.(name, data);
      if (!notice.flag || flag !== undefined) this.look(notice, flag);
    }
    this._loadListData();
  }

  private _loadListData(): void {
    const row = this.btnSv;
    const shown = NotifyBtnTaps.filter(({ isShow }) => isShow).flatMap(
      ({ type }) => notices.find((notice) => notice.type === type) ?? [],
    );
    showRows(
      row,
      shown,
      (button, notice) => {
        fill(button, { picture: { frame: notice.icon }, txt: { tid: `NOTICE_${ENotifyBtnTypes[notice.type]}` } });
        gui.onclick(button, () => this.setBtnsEvent(notice), true);
      },
      this.btnPre,
    );
    const width = Math.min(this.mostWidth, this.btnPre.width * shown.length);
    if (width === this.node.width) return;
    this.node.width = width;
    row.x = -width / 2;
  }

  private setBtnsEvent(notice: Notice): void {
    if (!notice.follow()) return;
    commonMgr.setNotifyBtnData(notice.type, false);
    this._loadListData();
  }
}
