import {
  colorStr,
  EXlsName,
  getTxt,
  gnet,
  gui,
  gxls,
  receiveStatus,
  rowsOf,
  showRewardsByLY,
  sortByStatus,
} from '@/game';
import { type ETileListView, fill, ink, part, type TileNode, UIBase, UIType } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { TaskRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { FuncNoticeEvent, FuncNoticeProto } from '@/shell/openings/openingEvents';
import { userGlobalMgr } from '@/shell/openings/userGlobalMgr';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFuncNotice: void;
  }
}

const notices = () =>
  rowsOf(EXlsName.LINK_TABLE)
    .filter(({ id, functionPrep }) => functionPrep && uiLink.isOffered(id))
    .map(({ id, txtDesc, point = 0, para = 0 }) => {
      const [cur, total] = pointMgr.progress(point, Number(para));
      const reached = uiLink.checkLinkForOpenDay(id) ? cur : -1;
      const text = `${colorStr(getTxt(EXlsName.TXT_DESC, txtDesc), ink.gold)} · ${pointMgr.getPointTxtByType(point, Number(para))}`;
      return { id, text, cur, total, status: receiveStatus(reached, total, userGlobalMgr.getFuncData().includes(id)) };
    })
    .sort((a, b) => a.total - b.total);

type Notice = ReturnType<typeof notices>[number];

/** The features that unlock along the way, each with a reward. */
export class LyFuncNotice extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<Notice>;

  override init(): void {
    this.on([PointEvent.CHANGE, PointEvent.DATA], this.refresh);
    this.on(FuncNoticeEvent.RECEIVE_FUNC_NOTICE_REWARD, ({ reward }) => {
      showRewardsByLY(reward);
      this.refresh();
    });
    this.refresh();
  }

  private refresh(): void {
    // Features of one status stay in the order in which they unlock, so the sort gets no ids.
    const all = notices();
    const rows = sortByStatus(all.map((notice) => ({ status: notice.status, notice }))).map(({ notice }) => notice);
    const due = rows.filter(({ status }) => status === EReceiveStatus.FINISHED).map(({ id }) => id);
    this.list.setRows(rows, this.drawNotice, { keepPos: true });
    fill(this, {
      btnAll: { grey: !due.length, click: () => (due.length ? this.claim(due) : gui.tidTip('sameless_146')) },
    });
  }

  private drawNotice(cell: TileNode, notice: Notice): void {
    const rewards = gxls.getter.getGlobalParamById('funcNoticeReward') ?? [];
    part(cell, '.', TaskRowView).show({ ...notice, rewards, onClaim: () => this.claim([notice.id]) });
  }

  private claim(ids: number[]): void {
    if (this.isWaiting) return;
    // If only the reply is lost, the claim has still arrived by push.
    this.waitFor(gnet.request(FuncNoticeProto.RECEIVE_FUNC_NOTICE_REWARD, { ids }), undefined, () => this.refresh());
  }
}
