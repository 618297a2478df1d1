import { EXlsName, getTxt, sprintf, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, renewWith, type TileNode, UIBase } from '@/ui';
import { type CityLevel, cityLevels } from '../cityLevels';
import { wmzbMgr } from '../wmzbMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBCityDetail: void;
  }
}

/** What each level does for a city. The own city's level is in sight. */
export class LyWMZBCityDetail extends UIBase {
  content!: Node;
  list!: ETileListView<CityLevel>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'WMZB_CITY_LEVELS' });
    renewWith(this, () => wmzbMgr.getSelfCityInfo()?.cityLv);
    const city = wmzbMgr.getSelfCityInfo();
    const own = city?.cityLv ?? 1;
    const levels = city ? cityLevels() : [];
    this.list.setRows(levels, (cell: TileNode, { id, attr, txtDesc }) =>
      fill(cell, {
        ground: { color: id === own ? '#ffd98a' : '#ffffff' },
        lv: sprintf_g('LYWMZBCITYDETAIL_1', id),
        effect: sprintf(getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'), `${attr / 100}%`),
      }),
    );
    // The row above it stands in the list's faded edge.
    this.list.scroll_to(Math.max(0, levels.findIndex(({ id }) => id === own) - 1));
  }
}
