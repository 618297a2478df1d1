import { EXlsName, getTxt } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, renewWith, type TileNode, UIBase } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { serverNameOf } from '@/ranks/kit';
import { dateOf } from '../duelRules';
import { guildFightMgr } from '../guildFightMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightExplain: void;
  }
}

const RULES = 332;
/** The distance of the rules from the sheet's top, and the height of the list of servers at its bottom. */
const HEAD = 56;
export const SERVERS = 160;

/** The rules of the duels, their dates and the servers that take part. */
export class LyGuildFightExplain extends UIBase {
  content!: Node;
  list!: ETileListView<string[]>;

  override init(): void {
    renewWith(this, () => guildFightMgr.getOpenTimes().startTs);
    const { startTs, endTs } = activityNormal.getActivityTimeByKey('guildBattle') ?? guildFightMgr.getOpenTimes();
    fill(this, { rules: getTxt(EXlsName.TXT_DESC, RULES, 'rule'), time: `${dateOf(startTs)}——${dateOf(endTs)}` });
    this.content.height = HEAD + part(this, 'rules').height + 32 + SERVERS;
    createDialog({ content: this.content, host: this, tid: 'DUEL_RULES' });
    this.scheduleOnce(() => this.showServers());
  }

  /** Two to a row. */
  private showServers(): void {
    const names = guildFightMgr.sids.map(serverNameOf);
    const rows = names.flatMap((name, index) => (index % 2 ? [] : [[name, names[index + 1] ?? '']]));
    this.list.setRows(rows, (cell: TileNode, [left = '', right = '']) => fill(cell, { left, right }));
  }
}
