import { convertNum, EMgr, gd, gmgr, gui, sprintf_g, thisMinute } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { AccountEvent } from '@/startup/account/accountEvents';
import { getSnameBySid } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';
import { ShenYuanEvent } from '../shenYuanProto';
import { teamLimit } from '../shenYuanRules';
import type { SymyTeam } from '../shenYuanTypes';
import { showApplication } from './showApplication';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanAllTeams: void;
  }
}

/** Keeps whether only teams of the player's own server are listed. */
const OWN_SERVER = 'ShenYuanTeam';
const PAGE = 10;

/** All teams of the servers that share the abyss. They arrive page by page. */
export class LyShenYuanAllTeams extends UIBase {
  content!: Node;
  list!: ETileListView<SymyTeam>;

  private teams: SymyTeam[] | undefined;
  /** The teams that have an application of this player. */
  private readonly pending = new Set<number>();

  override onInit(): void {
    this.on(ShenYuanEvent.GETTEAMLIST, ({ data: { teams = [], mySqList = [] }, body: { page = 1 } }) => {
      const known = this.teams ?? [];
      const isLast = teams.length < PAGE;
      // The later pages stay until they arrive anew, so that the list keeps its place.
      const later = isLast ? [] : known.slice(page * PAGE);
      this.teams = [...known.slice(0, (page - 1) * PAGE), ...teams, ...later];
      this.pending.clear();
      for (const id of mySqList) this.pending.add(id);
      this.refresh();
      if (!isLast) this.requestPage(page + 1);
    });
    this.on(AccountEvent.LOGIN, () => this.requestPage(1));
    this.followTime(thisMinute, () => this.requestPage(1));
    this.on(ShenYuanEvent.APPLY, ({ body }) => this.notePending(body.id, true));
    this.on(ShenYuanEvent.REVOKE, ({ body }) => this.notePending(body.id, false));
    this.on(ShenYuanEvent.DISMISS, () => gui.closeLayer(this));
    this.on(ShenYuanEvent.JOIN, this.leave);
    // A captain may have agreed while the connection was down.
    this.on(ShenYuanEvent.GETTEAMINFO, () => void (shenyuanMgr.teamSelf.id && this.leave()));
    createDialog({ host: this, content: this.content, tid: 'LYSHENYUATEAM1' });
    fill(this, {
      ownServer: () => {
        gd.user.set(OWN_SERVER, !gd.user.get(OWN_SERVER, false));
        this.refresh();
      },
      btnSearch: () => gui.openLayer('lyShenYuanTeamSearch', { isInSq: (id) => this.pending.has(id) }),
    });
    this.refresh();
    this.requestPage(1);
  }

  private leave(): void {
    gui.closeLayer('lyShenYuanTeamSearch');
    gui.closeLayer(this);
  }

  private requestPage(page: number): void {
    shenyuanMgr.getAllTeams(page, PAGE);
  }

  private notePending(id = 0, isPending: boolean): void {
    if (isPending) this.pending.add(id);
    else this.pending.delete(id);
    this.refresh();
  }

  private refresh(): void {
    const isOwnOnly = gd.user.get(OWN_SERVER, false);
    const { servId } = gmgr.get(EMgr.ACCOUNT);
    fill(this, { 'ownServer/check': isOwnOnly });
    const shown = isOwnOnly ? this.teams?.filter(({ sid }) => sid === servId) : this.teams;
    this.list.setRows(shown, this.drawTeam, { keepPos: true });
  }

  private drawTeam(cell: TileNode, { id = 0, name = '', sid = 0, ce = 0, members = [] }: SymyTeam): void {
    fill(cell, {
      name,
      server: sprintf_g('LYSHENYUANMAINRNAK1', getSnameBySid(sid)),
      ce: convertNum(ce),
      places: `${members.length}/${teamLimit()}`,
      btnInfo: () => gui.openLayer('lyShenYuanRankTeam', id),
    });
    showApplication(part(cell, 'btnApply'), id, this.pending.has(id));
  }
}
