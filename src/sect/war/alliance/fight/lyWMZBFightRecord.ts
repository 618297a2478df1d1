import { convertNum, gui, gutil_char, sprintf_g } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  hasMedal,
  medalOf,
  type Node,
  type TileNode,
  UIBase,
} from '@/ui';
import { zmIconById } from '../../../sectHelpers';
import { cityStateOf, EWMZBCityState } from '../map/mapCities';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { EWMZBRecordType } from '../wmzbTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBFightRecord: void;
  }
}

interface RecordRow {
  cityID: number;
  rank: number;
  harm: number;
}

const TABS = [EWMZBRecordType.Attack, EWMZBRecordType.Defend];

/** The sects that the own one has attacked in this round, and those that attacked it. */
export class LyWMZBFightRecord extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<RecordRow>;

  private _type = EWMZBRecordType.Attack;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZBCITYMAP_39', rows: this.list });
    this.on(WmzbEvent.FIGHT_AND_GUARD, ({ req, rsp }) => {
      if (req.type !== this._type) return;
      const rows = (rsp.list ?? []).toSorted((a, b) => (b.harm ?? 0) - (a.harm ?? 0));
      this.list.node.active = true;
      this.list.setRows(
        rows.map(({ id = 0, harm = 0 }, index) => ({ cityID: id, harm, rank: index + 1 })),
        this.drawRow,
      );
    });
    this.on(WmzbEvent.FIGHT_ROUND_END, () => gui.closeLayer(this));
    this.tabs.setTabs(gutil_char<string[]>('WMZB_RECORDS'), (index) => this.show(TABS[index]!));
  }

  private show(type: EWMZBRecordType): void {
    this._type = type;
    // The rows of the other tab stay hidden until the reply comes.
    this.list.node.active = false;
    fill(this, {
      caption: gutil_char(type === EWMZBRecordType.Attack ? 'LYWMZBCITYMAP_40' : 'LYWMZBCITYMAP_41'),
    });
    wmzbMgr.sendFightAndGuard(type);
  }

  private drawRow(cell: TileNode, { cityID, rank, harm }: RecordRow): void {
    const city = wmzbMgr.wmzbCityWar.getCityInfoByCityID(cityID);
    fill(cell, {
      '.': () => this.attack(cityID),
      imgRank: medalOf(rank),
      lbRank: hasMedal(rank) ? '' : rank,
      logo: { frame: zmIconById(city?.icon) },
      sect: city?.name ?? '',
      leader: sprintf_g('LYWMZBCITYMAP_12', city?.mengZhuName ?? ''),
      harm: convertNum(harm),
    });
  }

  private attack(cityID: number): void {
    const city = wmzbMgr.wmzbCityWar.getCityInfoByCityID(cityID);
    if (!city) return;
    const state = cityStateOf(city, wmzbMgr.getCurrentState());
    if (state === EWMZBCityState.Dead) return gui.tidTip('LYWMZBCITYMAP_32');
    if (state === EWMZBCityState.Invincible) return gui.tidTip('LYWMZBCITYMAP_25');
    gui.closeLayer('lyWMZBFight');
    gui.openLayer('lyWMZBFight', { cityID, isBoss: false });
    gui.closeLayer(this);
  }
}
