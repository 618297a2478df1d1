/*
 * Shows the features that are announced before they unlock, and claims their rewards. `notices`
 * derives every row afresh from the link table, the player's points and the claims already made,
 * and `refresh` sorts and draws them. A claim changes nothing here by itself: the list is redrawn
 * when the reward event or a point event arrives.
 */
import {
  colorStr,
  EXlsName,
  getServerOpenDay,
  getTxt,
  gnet,
  gui,
  gxls,
  receiveStatus,
  rowsOf,
  sortByStatus,
} from '@/game';
import { type ETileListView, fill, ink, part, type TileNode, UIBase, UIType } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { TaskRowView } from '@/items/kit';
import type { LinkRow } from '@/shell/links/linkRows';
import { conditionOf } from '@/shell/links/linkTexts';
import { openDayOf } from '@/shell/links/openDays';
import { uiLink } from '@/shell/links/uiLink';
import { FuncNoticeEvent, FuncNoticeProto } from '@/shell/openings/openingEvents';
import { userGlobalMgr } from '@/shell/openings/userGlobalMgr';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFuncNotice: void;
  }
}

/** How far the player or, until the link's day has come, the server is. It belongs to the text of `conditionOf`. */
const progressOf = (link: LinkRow): [current: number, target: number] =>
  uiLink.checkLinkForOpenDay(link.id)
    ? pointMgr.progress(link.point ?? 0, Number(link.para ?? 0))
    : [getServerOpenDay(serverOpenTs()), openDayOf(link)];

/**
 * `filter` returns a new array, so sorting it leaves the config table's own order alone. `para` is
 * compared as a number, since as text 100 would come before 20.
 */
const notices = () =>
  rowsOf(EXlsName.LINK_TABLE)
    .filter(({ id, functionPrep }) => functionPrep && uiLink.isOffered(id))
    .sort((a, b) => Number(a.para) - Number(b.para))
    .map((link) => {
      const { id, txtDesc } = link;
      // Until the opening day comes, the status rests on server days: on day 3 of 5 a notice
      // stands at 3/5 and can't be claimed, however far the player is.
      const [cur, total] = progressOf(link);
      const text = `${colorStr(getTxt(EXlsName.TXT_DESC, txtDesc), ink.gold)} · ${conditionOf(id)}`;
      return { id, text, cur, total, status: receiveStatus(cur, total, userGlobalMgr.getFuncData().includes(id)) };
    });

type Notice = ReturnType<typeof notices>[number];

/** The features that unlock along the way, each with a reward. */
export class LyFuncNotice extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<Notice>;

  /**
   * Midnight counts as a change too, because a new server day can move a notice on without any act
   * of the player.
   */
  override init(): void {
    const { RECEIVE_FUNC_NOTICE_REWARD } = FuncNoticeEvent;
    this.on([PointEvent.CHANGE, PointEvent.DATA, TimeTriggerEvent.H_24, RECEIVE_FUNC_NOTICE_REWARD], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    // Features of one status stay in the order in which they unlock, so the sort gets no ids.
    const all = notices();
    const rows = sortByStatus(all.map((notice) => ({ status: notice.status, notice }))).map(({ notice }) => notice);
    // Taken from the rows being drawn, so the button claims just what the list offers at that
    // moment.
    const due = rows.filter(({ status }) => status === EReceiveStatus.FINISHED).map(({ id }) => id);
    this.list.setRows(rows, this.drawNotice, { keepPos: true });
    // The grey button still takes taps, and answers with a tip when nothing is due.
    fill(this, {
      btnAll: { grey: !due.length, click: () => (due.length ? this.claim(due) : gui.tidTip('sameless_146')) },
    });
  }

  /**
   * All notices pay the same reward, which comes from one global parameter; if that is missing,
   * the row shows none.
   */
  private drawNotice(cell: TileNode, notice: Notice): void {
    const rewards = gxls.getter.getGlobalParamById('funcNoticeReward') ?? [];
    part(cell, '.', TaskRowView).show({ ...notice, rewards, onClaim: () => this.claim([notice.id]) });
  }

  /**
   * Single claims and the claim of all share this guard, so a tap during a pending request sends
   * nothing.
   */
  private claim(ids: number[]): void {
    if (!this.isWaiting) this.waitFor(gnet.request(FuncNoticeProto.RECEIVE_FUNC_NOTICE_REWARD, { ids }));
  }
}
