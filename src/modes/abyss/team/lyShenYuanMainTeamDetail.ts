import { gui, gutil_char, sprintf_g, sprintfRich, thisMinute } from '@/game';
import { fill, type Node, part, showRows, UIBase, UIType } from '@/ui';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { enterGame, getSnameBySid } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';
import { AbyssDot } from '../shenYuanRedPoints';
import { ShenYuanEvent } from '../shenYuanProto';
import { teamLimit } from '../shenYuanRules';
import { EShenYuanOpenState, ETeamSettingType } from '../shenYuanTypes';
import { PfShenYuanMainTeamItem } from './pfShenYuanMainTeamItem';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanMainTeamDetail: object | void;
  }
}

/** Two members stand side by side. */
const [COLUMN, ROW] = [172, 200];

/** The player's own team. */
export class LyShenYuanMainTeamDetail extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override onInit(): void {
    this.on([ShenYuanEvent.GETTEAMINFO, ShenYuanEvent.GETSQLIST], this.refresh);
    this.on([ShenYuanEvent.LEAVE, ShenYuanEvent.DISMISS], () => {
      gui.closeLayer('lyShenYuanTeamSetting');
      gui.closeLayer(this);
    });
    fill(this, {
      btnStart: () => enterGame(),
      btnInfo: () => gui.openLayer('lyShenYuanRankTeam', shenyuanMgr.teamSelf.id ?? 0),
      btnTeam: () => this.openSettings(),
    });
    redPointMgr.setRedPointNode(AbyssDot.APPLY, part(this, 'btnTeam'));
    this.refresh();
    shenyuanMgr.getSqList();
    shenyuanMgr.getTeamInfo();
    this.followTime(thisMinute, () => void shenyuanMgr.getTeamInfo());
  }

  private refresh(): void {
    const { id, name = '', sid, rank = 0, syzx = 0, members = [] } = shenyuanMgr.teamSelf;
    if (!id) return gui.closeLayer(this);
    fill(this, {
      team: sprintf_g('LYSHENYUANMAINTEAM1', name, getSnameBySid(sid)),
      rank: sprintf_g('LYSHENYUANMAINTEAM2', rank > 0 ? rank : gutil_char('LYGUILDFIGHT_103')),
      score: sprintf_g('LYSHENYUANMAINTEAM3', syzx),
    });
    const place = (cell: Node, index: number) => cell.setPosition(index % 2 ? COLUMN : -COLUMN, index < 2 ? ROW : -ROW);
    showRows(part(this, 'members'), members, (cell, member, index) => {
      place(cell, index);
      part(cell, '.', PfShenYuanMainTeamItem).setData(member);
    });
    const free = Math.max(0, teamLimit() - members.length);
    showRows(part(this, 'free'), Array.from({ length: free }), (cell, _, index) => {
      place(cell, members.length + index);
      fill(cell, { '.': () => this.openSettings() });
    });
  }

  /** The captain handles applications. While teams form, everybody can leave. */
  private openSettings(): void {
    const { id, name = '', sid, captain } = shenyuanMgr.teamSelf;
    const isCaptain = captain === userMgr.uid;
    const state = shenyuanMgr.getCurState();
    const isForming = state === EShenYuanOpenState.TEAM;
    if (!isCaptain && !isForming && state !== EShenYuanOpenState.START) return;
    const close = () => gui.closeLayer('lyShenYuanTeamSetting');
    const [leaveText, applyText] = gutil_char<string[]>(
      isCaptain ? 'LYSHENYUANTEAMSETTING_4' : 'LYSHENYUANTEAMSETTING_5',
    );
    const leave = () => {
      close();
      this.askToLeave(isCaptain);
    };
    const handle = () => {
      close();
      gui.openLayer('lyShenYuanApply');
    };
    gui.openLayer('lyShenYuanTeamSetting', {
      type: ETeamSettingType.TEAMSETTING,
      title: gutil_char('LYSHENYUANTEAMSETTING_3'),
      ext: { name, server: getSnameBySid(sid), teamId: id, ...(isCaptain && { redPoint: AbyssDot.APPLY }) },
      ...(isCaptain && { ok: { text: applyText, cb: handle } }),
      ...(isForming && { cancel: { text: leaveText, cb: leave } }),
    });
  }

  private askToLeave(isCaptain: boolean): void {
    const kind = Number(isCaptain);
    gui.alert({
      title: gutil_char<string[]>('LYSHENYUANTEAMSETTING_5')[kind],
      content: sprintfRich(gutil_char<string[]>('LYSHENYUANTEAMSETTING_6')[kind]!, shenyuanMgr.teamSelf.name ?? ''),
      enableClose: true,
      ok: { cb: () => this.waitFor(shenyuanMgr.leaveTeam()) },
      cancel: {},
    });
  }
}
