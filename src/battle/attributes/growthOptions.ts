import type {
  EquipmentEntry,
  FaQiEntry,
  GouYuRecord,
  NeiDanEntry,
  QianNengRecord,
  Slots,
  XiRangEntry,
} from '@/cards/gear/gearTypes';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';

/** What a card wears and has learned. */
export interface CardGrowth {
  equipment?: Slots<EquipmentEntry>;
  faQi?: Slots<FaQiEntry>;
  xiRang?: Slots<XiRangEntry>;
  gouYu?: GouYuRecord;
  neiDan?: NeiDanEntry[];
  qianNeng?: QianNengRecord;
}

/** Anything of which the player owns several and that grows by level and star. */
export interface Grown {
  id: number;
  lv?: number;
  star?: number;
}

export interface LingBaoEntry extends Grown {
  /** How far the point has come that its passive skill grows with. */
  pointParaValue?: { value?: number };
}

/** A sect magic: the level that it works towards, and how many of that level's steps are done. */
export interface MagicEntry {
  id: number;
  lv?: number;
  subLv?: number;
}
export type MagicRecord = Partial<Record<'shuLing' | 'wuLing' | 'xuanJia' | 'xuanJi', MagicEntry>>;

/** What the player has besides cards. A system that is not there yet simply gives nothing. */
export interface PlayerGrowth {
  roleLv?: number;
  shenQi?: { slots?: Slots<number>; actList?: Grown[] };
  lingBao?: { actList?: LingBaoEntry[] };
  danYao?: { list?: { id: number; num: number }[] };
  xianShu?: { actList?: Grown[] };
  clothes?: Grown[];
  plat?: Grown[];
  /** Ids of the titles in force. */
  title?: number[];
  magic?: MagicRecord;
}

/** What only perks read. */
export interface PerkOptions {
  jm?: { lv?: number };
  vip?: number;
  /** The average level of the world's players. */
  worldAvg?: { lv?: number };
  npc?: { id: number; isUnlock?: boolean }[];
  recharge?: { privilege?: { id: number; endTs?: number }[]; battlePass?: { id: number }[] };
  /** The turn of the limited-time activity. */
  xshdId?: number;
  /** The server's time in milliseconds; the client's own server clock when absent. */
  now?: number;
}

/** One record for all sources of bonuses; each reads its own fields and takes an absent one for empty. */
export interface GrowthOptions extends CardGrowth, PlayerGrowth, PerkOptions {
  /** What percentages are parts of. */
  baseValue?: number;
  /** Places of a formation, among which the role's attributes are shared out. */
  positionNum?: number;
  /** The card's. */
  camp?: number;
  career?: number;
  /** Further attributes of this one card. */
  attr?: AttributeMap;
  /** Of the help that a trial gives. */
  activityId?: number;
  lv?: number;
}
