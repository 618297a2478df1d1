import { EXlsName, getTxt, gutil_char, sprintf_g } from '@/game';
import { fill, type Layers, type Node, part, showRows, type Skeleton, tween, UIBase, UIType } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { getSnameBySid } from '../shenYuanHelpers';
import type { SymyTeam } from '../shenYuanTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Either a message with rewards, or a team that has just been founded. */
    lyShenYuanReward: { tips?: string; rewards?: { id: number; num: number }[]; team?: SymyTeam };
  }
}

/** Celebrates a floor that has been reached, or a new team. */
export class LyShenYuanReward extends UIBase {
  protected override _uiType = UIType.DIALOG;
  content!: Node;
  light!: Skeleton;

  override init({ tips = '', rewards, team }: Layers['lyShenYuanReward']): void {
    fill(this, {
      tips,
      panel: !!rewards,
      team: !!team,
      headline: gutil_char(team ? 'ABYSS_TEAM_FOUNDED' : 'ABYSS_DEEPER'),
    });
    showRows(part(this, 'panel'), rewards ?? [], (cell, { id, num }) => {
      setItemInfo({ item: part(cell, 'pfItem'), id, num });
      fill(cell, { name: getTxt(EXlsName.TXT_ITEM, id) });
    });
    if (team)
      fill(this, {
        'team/name': sprintf_g('LYSHENYUANMAIN16', getSnameBySid(team.sid), team.name ?? ''),
        'team/id': sprintf_g('ABYSS_TEAM_NUMBER', team.id ?? 0),
      });
    this.content.scale = 0.2;
    tween(this.content)
      .to(0.1, { scale: 1 })
      .call(() => {
        if (rewards && !team) this.light.play('chuxian|chixu');
      })
      .start();
  }
}
