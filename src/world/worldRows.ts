import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import type { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import type { PointCell } from '@/config/lookups/pointText';
import type { MapPositionRow } from '@/config/rows/world';
import type { Goods } from '@/config/tables';
import type { EEventCondition, EWorldEventBaseType, EWorldNpcType, EWorldNpcUnlockType } from './worldTypes';

declare module '@/config/tables' {
  interface Tables {
    mapArea: AreaRow;
    worldNpc: NpcRow;
    cardNpc: CardNpcRow;
    worldBuilding: BuildingRow;
    eventBase: EventRow;
    eventButton: ButtonRow;
    eventCollect: CollectRow;
    worldWeather: WeatherRow;
    worldHunt: { id: number; events: [eventId: number, weight: number][]; num: number };
    npcHaoGanLv: FavourRow;
    worldFunction: { id: number; txtDesc: number };
  }
}

/** A cell as "x_y" or [[x, y]]. */
export type CellValue = MapPositionRow['pos'];
/** One id, a list, or a list of lists of which the first counts. */
export type IdList = number | number[] | number[][];

/** A world. */
export interface AreaRow {
  id: number;
  txtDesc: number;
  /** The map file below "json/". */
  config: string;
  /** The NPC id of the transfer array. */
  zhenFa: number;
  mainPos: CellValue;
  /** The NPCs that the mini map shows. */
  buildings: IdList;
  /** The NPCs to redraw when the default formation changes. */
  specialRefresh?: IdList;
  /** For each area in order, the main task whose claim opens it; 0 for none. The first one opens the world. */
  areaTasks: number[];
  /** The side tasks that open when a main task is claimed. */
  branches?: [mainTask: number, branchTask: number][];
  /** For each area in order, the MAP_POS row where a hunt's finds appear. */
  huntPos?: number[];
}

export interface NpcRow {
  id: number;
  type: EWorldNpcType;
  /** Its `name`, `desc` and `source3` are the NPC's name, description and second name. */
  txtDesc: number;
  model?: string;
  /** The world and cell of an NPC that is part of the map. */
  map?: number;
  pos?: CellValue;
  unlockType?: EWorldNpcUnlockType;
  point?: PointCell;
  /** The target of `point`, or the id of the unlock event. */
  para?: number;
  /** The cultivation bonus of a spirit spring. */
  worldAddition?: number;
  /** The TXT_DESC row whose `source` shows in the speech bubble on contact. */
  bubble?: number;
  /** Members of `WNPCBtnType`. */
  btns?: IdList;
}

/** An NPC that has a panel of its own. */
export interface CardNpcRow {
  id: number;
  model: string;
  cardSprite?: string;
  shopId?: number;
}

export interface BuildingRow {
  id: number;
  mapId: number;
  type: EWorldBuildingType;
  /** The root BUILD_JUMP row. */
  buildButton?: IdList;
  unlockReward?: Goods[];
  txtBuilding: number;
  /** The daily entries of a cave heaven. */
  time?: number;
  exploreReward?: [percent: number, itemId: number, num: number][];
}

export interface EventRow {
  id: number;
  npc: number;
  type: EWorldEventBaseType;
  quality?: number;
  buttons?: IdList;
  txtEvent: number;
  /** The MAP_POS row where the realm places it, as soon as that area is open. */
  position?: number;
  /** It is placed only when this world task is triggered, and counts for that task. */
  task?: number;
  /** It returns every day. */
  daily?: 1;
  /** It is placed only once this link is open. */
  link?: number;
  /** The EVENT_COLLECT entry that completing it finds. */
  collect?: number;
  /** For an event of the compass: the GLOBAL_REWARD row that its preview shows, and the GLOBAL_BUFF row that it grants. */
  para?: number;
  buff?: number;
}

export interface ButtonRow {
  id: number;
  needType?: EEventCondition;
  /** Goods, a point with its target, a monster team or a duel's opponent, by `needType`. */
  needPara?: Goods[] | [point: number, target: number] | MonsterTeam;
  /** The TXT_BUTTON row, with the label `name` and the tip `infoTxt` for an unmet need. */
  txtButton: number;
  /** The NPC that it unlocks. */
  npcUnlock?: number;
  goods?: Goods[];
}

export interface CollectRow {
  id: number;
  icon: string;
  quality: number;
  txtDesc: number;
  reward: Goods[];
}

export interface WeatherRow {
  id: number;
  weight: number;
}

export interface FavourRow {
  id: number;
  levelExp: number;
}

/** The settings in WORLD_BASE that `getWorldConfig` collects. Times are in seconds. */
export interface WorldConfig {
  speedTime?: number;
  speedTimeMax?: number;
  speedFree?: number;
  speedPay?: number;
  speedPrice?: Goods[];
  speedPriceAdd?: Goods[];
  speedPriceMax?: Goods[];
  regularRewardTime?: number;
  itemRewardTime?: number;
  equipRewardTime?: number;
  randomRewardTime?: number;
  equipRewardNum?: number;
  randomRewardNum?: number;
  speedLvAdd?: [lowest: number, highest: number, extra: number][];
  speedLvPrice?: Goods[];
  compassBaoDi?: number;
  fbFree?: number;
  fbPay?: number;
  fbPrice?: Goods[];
  fbPriceAdd?: Goods[];
  fbPriceMax?: Goods[];
  buildingRevival?: Goods[];
  xiuWeiShowTime?: number;
  shenYouShowTime?: number;
  /** The speed in cells a second. */
  worldMoveSpeed?: number;
  dongTianReward?: unknown;
  convenientUseTime?: number;
  convenientUseItems?: IdList;
  showHalf?: number;
  /** Real minutes in a day of the world. */
  minsToDay?: number;
}
