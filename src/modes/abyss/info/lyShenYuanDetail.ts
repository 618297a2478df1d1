import { EXlsName, getTxt, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, renewWith, showRows, UIBase } from '@/ui';
import { EKuaFuFunId } from '@/core/constants/gameCodes';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { convertTime, getSnameBySid, spanText } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanDetail: void;
  }
}

/** The TXT_DESC row with the rules. */
const RULES = 327;
/** The distance of the rules from the sheet's top. */
export const HEAD = 326;

/** The season's dates and hours, its rules, and the servers that take part. */
export class LyShenYuanDetail extends UIBase {
  content!: Node;

  override init(): void {
    renewWith(this, () => shenyuanMgr.openTs.startTs);
    const { startTeamTs, endTs, startExploreTs, endExploreTs } = shenyuanMgr.openTs;
    const hours = [startExploreTs, endExploreTs].map((ts) => convertTime(ts).time).join('-');
    fill(this, {
      rule: getTxt(EXlsName.TXT_DESC, RULES, 'rule'),
      date: sprintf_g('LYSHENYUANMAIN2', spanText(startTeamTs, endTs)),
      time: sprintf_g('LYSHENYUANMAIN3', hours),
    });
    this.content.height = Math.min(this.content.height, HEAD + part(this, 'rule').height + 32);
    createDialog({ content: this.content, host: this, tid: 'ABYSS_SCHEDULE' });
    this.on(UserEvent.GETKUAFUGROUP, ({ body, data }) => {
      if (body.id === EKuaFuFunId.SYMY && data.sids) this.showServers(data.sids);
    });
    this.showServers(userMgr.getKuaFuGroup(EKuaFuFunId.SYMY) ?? []);
  }

  private showServers(sids: readonly number[]): void {
    showRows(part(this, 'servers'), sids, (row, sid) => fill(row, { name: getSnameBySid(sid) }));
  }
}
