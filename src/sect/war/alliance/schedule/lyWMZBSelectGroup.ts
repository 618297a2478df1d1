import { gui, gutil_char, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, showRows, UIBase } from '@/ui';
import { wmzbMgr } from '../wmzbMgr';
import type { EWMZBCityWarStage } from '../wmzbTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBSelectGroup: {
      stage: EWMZBCityWarStage;
      /** The group that the map shows. */
      curGroupID: number;
      /** -1 if the player's sect isn't in this stage. */
      myGroupID: number;
      cb: (group: number) => void;
    };
  }
}

/** Lets the player look at another group's cities. */
export class LyWMZBSelectGroup extends UIBase {
  content!: Node;
  groups!: Node;

  override init({ stage, curGroupID, myGroupID, cb }: Layers['lyWMZBSelectGroup']): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZB_CHOOSE_GROUP' });
    // The next phase has other groups.
    this.followTime(
      () => wmzbMgr.getEndStampByState(wmzbMgr.getCurrentState()),
      () => gui.closeLayer(this),
    );
    const name = gutil_char<string[]>('LYWMZBCITYMAP_15')[stage - 1] ?? '';
    showRows(this.groups, wmzbMgr.wmzbCityWar.getGroupIDsByStage(stage), (cell, group) =>
      fill(cell, {
        '.': {
          frame: group === curGroupID ? 'ui:row-paper' : 'ui:paper-inset',
          click: () => {
            cb(group);
            gui.closeLayer(this);
          },
        },
        glow: group === curGroupID,
        lbName: name,
        lbGroup: sprintf_g('LYWMZBCITYMAP_16', group),
        spMine: group === myGroupID,
      }),
    );
  }
}
