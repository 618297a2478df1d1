import { convertNum, gui, gutil_char } from '@/game';
import { createDialog, type EditBox, fill, type Node, part, UIBase } from '@/ui';
import type { Layers } from '@/ui/frame/base/layers';
import { shenyuanMgr } from '../shenYuanMgr';
import { ShenYuanEvent } from '../shenYuanProto';
import { teamLimit } from '../shenYuanRules';
import type { SymyTeam } from '../shenYuanTypes';
import { showApplication } from './showApplication';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `isInSq` tells whether a team has an application of this player. */
    lyShenYuanTeamSearch: { isInSq(id: number): boolean };
  }
}

/** Finds a team by its number or a part of its name. */
export class LyShenYuanTeamSearch extends UIBase {
  content!: Node;
  input!: EditBox;

  private team: SymyTeam | undefined;
  private isInSq: (id: number) => boolean = () => false;

  override init({ isInSq }: Layers['lyShenYuanTeamSearch']): void {
    this.isInSq = isInSq;
    createDialog({ host: this, content: this.content, tid: 'LYSHENYUANMAIN8' });
    this.input.placeholder = gutil_char('LYSHENYUANMAIN7');
    this.on(ShenYuanEvent.SEARCH, ({ data: { teams = [] } }) => {
      this.show(teams[0]);
      if (!this.team) gui.tidTip('LYSHENYUANMAIN14');
    });
    this.on([ShenYuanEvent.APPLY, ShenYuanEvent.REVOKE], () => this.show(this.team));
    fill(this, { btnSearch: () => this.search() });
    this.show(undefined);
  }

  private search(): void {
    const { text } = this.input;
    if (text.trim()) return void shenyuanMgr.searchTeam(text);
    this.show(undefined);
    gui.tidTip('LYSHENYUANMAIN13');
  }

  private show(team: SymyTeam | undefined): void {
    this.team = team;
    const { id = 0, name = '', ce = 0, members = [] } = team ?? {};
    fill(this, {
      result: !!team,
      nothing: !team,
      btnApply: !!team,
      name,
      teamId: id,
      ce: convertNum(ce),
      count: `${members.length || 1}/${teamLimit()}`,
      btnInfo: () => gui.openLayer('lyShenYuanRankTeam', id),
    });
    showApplication(part(this, 'btnApply'), id, this.isInSq(id));
  }
}
