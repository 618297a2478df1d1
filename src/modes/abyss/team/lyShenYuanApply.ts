import { convertNum, gd, gui, sprintf_g, timeAgo } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { PfHeadInfo } from '@/player/head';
import { shenyuanMgr } from '../shenYuanMgr';
import { ShenYuanEvent } from '../shenYuanProto';
import type { SymyApplication } from '../shenYuanTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanApply: void;
  }
}

/** Keeps whether the strongest applicants come first, in place of the latest. */
const BY_POWER = 'shenYuanApply';

/** The players who want to join the own team. */
export class LyShenYuanApply extends UIBase {
  content!: Node;
  list!: ETileListView<SymyApplication>;

  override onInit(): void {
    createDialog({ host: this, content: this.content, tid: 'LYZMAPPLYLIST_0', rows: this.list });
    this.on([ShenYuanEvent.GETSQLIST, ShenYuanEvent.HANDLESQ], this.refresh);
    fill(this, {
      byPower: () => {
        gd.user.set(BY_POWER, !gd.user.get(BY_POWER, false));
        this.refresh();
      },
      btnRefuseAll: () => {
        if (!shenyuanMgr.sqList.length) return gui.tidTip('LYSHENYUANAPPLY_3');
        this.handle();
      },
    });
    this.schedule(this.refresh, 1);
    this.refresh();
  }

  private refresh(): void {
    const isByPower = gd.user.get(BY_POWER, false);
    const keyOf = ({ userInfo, ts = 0 }: SymyApplication) => (isByPower ? (userInfo?.ce ?? 0) : ts);
    const rows = shenyuanMgr.sqList.toSorted((a, b) => keyOf(b) - keyOf(a));
    fill(this, { count: sprintf_g('LYSHENYUANAPPLY_1', rows.length), 'byPower/check': isByPower });
    this.list.setRows(rows, this.drawRow, { keepPos: true });
  }

  private drawRow(cell: TileNode, { userInfo = {}, ts = 0 }: SymyApplication): void {
    part(cell, 'pfHeadInfo', PfHeadInfo).init(userInfo);
    fill(cell, {
      name: userInfo.name ?? '',
      ce: convertNum(userInfo.ce ?? 0),
      time: timeAgo(ts),
      btnAgree: () => this.handle(userInfo.uid),
    });
  }

  /** Without an applicant, it refuses all. */
  private handle(uid?: string): void {
    if (this.isWaiting) return;
    // The next row has moved up, and the second click of a double click must not answer that one, too.
    this.waitFor(uid ? shenyuanMgr.handleSq(true, uid) : shenyuanMgr.handleSq(), () => input.cover());
  }
}
