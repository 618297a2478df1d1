import { EXlsName, getTxt } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { serverNameOf } from '@/ranks/kit';
import { dateOf } from '../duelDates';
import { guildFightMgr } from '../guildFightMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightExplain: void;
  }
}

const RULES = 332;

/** The rules of the duels, their dates and the servers that take part. */
export class LyGuildFightExplain extends UIBase {
  content!: Node;
  list!: ETileListView<string[]>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'DUEL_RULES' });
    const { startTs, endTs } = activityNormal.getActivityTimeByKey('guildBattle') ?? guildFightMgr.getOpenTimes();
    fill(this, { rules: getTxt(EXlsName.TXT_DESC, RULES, 'rule'), time: `${dateOf(startTs)}——${dateOf(endTs)}` });
    this.scheduleOnce(() => this.showServers());
  }

  /** Two to a row. */
  private showServers(): void {
    const names = guildFightMgr.sids.map(serverNameOf);
    const rows = names.flatMap((name, index) => (index % 2 ? [] : [[name, names[index + 1] ?? '']]));
    this.list.setRows(rows, (cell: TileNode, [left = '', right = '']) => fill(cell, { left, right }));
  }
}
