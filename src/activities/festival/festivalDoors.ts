import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { FestivalLink } from './festivalTypes';

/** The ever tree has turns of its own. */
export const TREE = 'lyFestivalActivityEverTree';

/** A page of the festival, behind its lantern. */
export interface FestivalActivityLayer {
  /** The name of the page's layer, and of the lantern's node. */
  layer: string;
  link: number;
  redPoint: RedPointName;
  /** A text key; for a list of texts also the index, and then what fills the text's places. */
  layerName: string;
  /** Frames at 60 a second after which the lantern is lit; with 0 it never appears. */
  frame: number;
  /** Its picture in the atlas "festival", and its place on the garlands. */
  art: string;
  x: number;
  row: number;
}

/** The lanterns over the street, by garland from top to bottom. One appears once its page has a prefab. */
export const festivalDoors: readonly FestivalActivityLayer[] = (
  [
    ['lyFestivalActivityBattlePass', FestivalLink.PASS, 'pass', -150, 0],
    ['lyFestivalActivityPrayTower', FestivalLink.PRAY_TOWER, 'tower', 150, 0],
    ['lyFestivalActivityBlessing', FestivalLink.BLESSING, 'blessing', -235, 1],
    ['lyFestivalActivityQXCHMain', FestivalLink.EXCHANGE, 'exchange', 0, 1],
    ['lyActivityFestivalTask', FestivalLink.TASKS, 'tasks', 235, 1],
    ['lyFestivalActivityHYSH', FestivalLink.GIFTS, 'gifts', -150, 2],
    [TREE, FestivalLink.EVER_TREE, 'tree', 150, 2],
  ] as const
).map(([layer, link, art, x, row], index) => ({
  layer,
  link,
  art,
  x,
  row,
  redPoint: `lyFestivalActivityMain_${layer}` as RedPointName,
  layerName: `FESTIVAL_DOORS,${index}`,
  frame: 12 + 8 * index,
}));
