import { EXlsName, getTxt, gui, gutil_char } from '@/game';
import { fill, type Layers, part, UIBase } from '@/ui';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { type GoodsList, GoodsRowView } from '@/items/kit';
import { buildingRow } from '../../worldRules';
import { FULLY_EXPLORED } from '../buildingRules';
import { explorationOf, exploreText } from '../runParts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `type` is 1 if the graph was finished. `host` closes together with this layer. */
    lyBuildingEventOver: { id: number; host?: UIBase; type: 0 | 1; reward: GoodsList };
  }
}

/** A hall has just told its ending on the run's screen, so it says whether anything is left to find. */
function closingWords(id: number): string {
  if (buildingRow(id)?.type !== EWorldBuildingType.MAINLINE) return getTxt(EXlsName.TXT_BUILDING, id, 'ending');
  return gutil_char(explorationOf(id) < FULLY_EXPLORED ? 'BUILDING_OVER_MORE' : 'BUILDING_OVER_ALL');
}

/** The end of a run, with what the player keeps. */
export class LyBuildingEventOver extends UIBase {
  private host: UIBase | undefined;

  override init({ id, host, type, reward }: Layers['lyBuildingEventOver']): void {
    this.host = host;
    fill(this, {
      verdict: gutil_char<string[]>('BUILDING_OVER')[type]!,
      sign: { frame: type ? 'ui:icon-lantern-flame' : 'ui:icon-exit-door' },
      note: type ? closingWords(id) : gutil_char('BUILDING_OVER_NOTE'),
      explored: buildingRow(id)?.exploreReward ? exploreText(id) : '',
      empty: !reward.length,
      btnClose: () => gui.closeLayer(this),
    });
    part(this, 'goods', GoodsRowView).show(reward);
  }

  override onClose(): void {
    if (this.host?.isValid) gui.closeLayer(this.host);
  }
}
