import { EXlsName, getTxt, gui, sprintf_g, sprintfRich, timeAgo } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { getItemNameByID } from '@/items/cells/itemLooks';
import type { MountainLog } from '@/net/proto/messages';
import { PfHeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { dtMgr } from '../dongTianMgr';
import { markLogRead, timeOf } from '../veinRedPoints';
import { ETreeStatus } from '../veinTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDTLog: void;
  }
}

const { LOG_SHANG_GU_LING_MAI_PLUNDER: LOSS, LOG_SHANG_GU_LING_MAI_PULL: GAIN } = ELogId;

/** The format is ours, but the name is another player's. */
function lineOf({ id = 0, params, userInfo }: MountainLog): string {
  const row = dtMgr.getResources(Array.isArray(params) ? params[1] : undefined);
  if (!row) return '';
  const tree = sprintf_g('DONGTIAN_21', row.level, getItemNameByID(row.resources[0]![0]));
  const values = id === LOSS ? [userInfo?.name ?? '', tree] : [tree];
  return sprintfRich(getTxt(EXlsName.TXT_LOG, id, '_desc'), ...values);
}

/** What the squirrels have brought home, and what others have dragged away. */
export class LyDTLog extends UIBase {
  content!: Node;
  list!: ETileListView<MountainLog>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'DONGTIAN_11', rows: this.list });
    this.followTime(() => dtMgr.logs.map(({ params }) => timeOf(params) + timeAgo(timeOf(params))).join(), this.show);
    this.show();
  }

  private show(): void {
    this.list.setRows(dtMgr.logs, this.drawReport, { keepPos: true });
    markLogRead();
  }

  private drawReport(cell: TileNode, log: MountainLog): void {
    part(cell, 'pfHeadInfo', PfHeadInfo).init(log.userInfo ?? userMgr.getUserData());
    fill(cell, {
      time: timeAgo(timeOf(log.params)),
      line: lineOf(log),
      btnJump: { show: !!log.userInfo || log.id === GAIN, click: () => this.goHome() },
    });
  }

  private goHome(): void {
    gui.closeLayer(this);
    if (dtMgr.status === ETreeStatus.PLUNDER) dtMgr.goToMine();
  }
}
