import { gui, gutil_char } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { zmIconById } from '../../../sectHelpers';
import { wmzbMgr } from '../wmzbMgr';
import { BEAST } from '../wmzbTypes';

interface Target {
  cityID: number;
  iconID: number;
  jmName: string;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBTLZHSelect: { infos: readonly Target[]; isBoss: boolean; cb(cityID: number): void };
  }
}

/** Chooses the city that a single bolt hits. */
export class LyWMZBTLZHSelect extends UIBase {
  content!: Node;
  grid!: ETileListView<Target>;

  private _selected = 0;

  override init({ infos, isBoss, cb }: { infos: readonly Target[]; isBoss: boolean; cb(cityID: number): void }): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZBCITYMAP_37' });
    // The next phase has other groups.
    this.followTime(
      () => wmzbMgr.getCurrentState(),
      () => gui.closeLayer(this),
    );
    const show = () =>
      this.grid.setRows(
        [...infos],
        (cell: TileNode, { iconID, jmName }, index) =>
          fill(cell, {
            '.': () => {
              this._selected = index;
              show();
            },
            logo: { frame: zmIconById(iconID) },
            name: jmName,
            selected: index === this._selected,
          }),
        { keepPos: true },
      );
    show();
    fill(this, {
      boss: isBoss,
      'boss/beast/logo': { frame: 'ui:icon-dragon-head.cinnabar' },
      'boss/beast/name': gutil_char('LYWMZBCITYMAP_38'),
      btnSure: () => {
        const cityID = isBoss ? BEAST : infos[this._selected]?.cityID;
        if (cityID === undefined) return;
        cb(cityID);
        gui.closeLayer(this);
      },
    });
  }
}
