/*
 * Shows the members of the team whose id the opener passes. The list is set up without rows, then
 * filled from the answer to a request, which is repeated after a login and whenever the hour
 * changes.
 */
import { sprintf_g, thisHour } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { PfHeadInfo } from '@/player/head';
import { AccountEvent } from '@/startup/account/accountEvents';
import { getSnameBySid } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';
import type { SymyMember } from '../shenYuanTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** A team's id. */
    lyShenYuanRankTeam: number;
  }
}

/** The members of any team, with what they have achieved. */
export class LyShenYuanRankTeam extends UIBase {
  content!: Node;
  list!: ETileListView<SymyMember>;

  override init(id: number): void {
    createDialog({ host: this, content: this.content, tid: 'ABYSS_TEAM_RESULTS', rows: this.list });
    // The rows are not known yet. An answer without a team sets an empty array instead.
    this.list.setRows(undefined, this.drawMember);
    // Shared by the first request and the later ones; keepPos is meant for these, so that a
    // renewal does not move the list.
    const ask = () =>
      this.waitFor(shenyuanMgr.getTeamInfo(id), ({ data }) =>
        this.list.setRows(data.team?.members ?? [], this.drawMember, { keepPos: true }),
      );
    this.on(AccountEvent.LOGIN, ask);
    this.followTime(thisHour, ask);
    ask();
  }

  private drawMember(cell: TileNode, { userInfo = {}, score = 0, num = 0 }: SymyMember): void {
    part(cell, 'pfHeadInfo', PfHeadInfo).init(userInfo);
    fill(cell, {
      lb_name: userInfo.name ?? '',
      lb_server: sprintf_g('LYSHENYUANMAINRNAK1', getSnameBySid(userInfo.sid)),
      lb_score: sprintf_g('ABYSS_SCORE', score),
      lb_prop: sprintf_g('LYSHENYUANMAINTEAM3', num),
    });
  }
}
