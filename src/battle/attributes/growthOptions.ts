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

/** A card's gear and learned skills. */
export interface CardGrowth {
  equipment?: Slots<EquipmentEntry>;
  faQi?: Slots<FaQiEntry>;
  xiRang?: Slots<XiRangEntry>;
  gouYu?: GouYuRecord;
  neiDan?: NeiDanEntry[];
  qianNeng?: QianNengRecord;
}

/** An owned object, such as a spell or artifact, with its level and star. */
export interface Grown {
  id: number;
  lv?: number;
  star?: number;
}

export interface LingBaoEntry extends Grown {
  /** The progress of the point that the passive skill grows with. */
  pointParaValue?: { value?: number };
}

/** A sect magic: the level that it works towards, and how many of that level's steps are done. */
export interface MagicEntry {
  id: number;
  lv?: number;
  subLv?: number;
}
export type MagicRecord = Partial<Record<'shuLing' | 'wuLing' | 'xuanJia' | 'xuanJi', MagicEntry>>;

/** The player's growth apart from cards. A missing field contributes nothing. */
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

/** The options that only perks read. */
export interface PerkOptions {
  jm?: { lv?: number };
  vip?: number;
  /** The average level of the world's players. */
  worldAvg?: { lv?: number };
  npc?: { id: number; isUnlock?: boolean }[];
  recharge?: { privilege?: { id: number; endTs?: number }[]; battlePass?: { id: number }[] };
  /** The id of the current round of the limited-time activity. */
  xshdId?: number;
  /** The server time in milliseconds. Defaults to the client's server clock. */
  now?: number;
}

/** The input of all bonus sources. Each source reads its own fields and treats a missing one as empty. */
export interface GrowthOptions extends CardGrowth, PlayerGrowth, PerkOptions {
  /** The denominator of percentages. */
  baseValue?: number;
  /** The number of formation slots, among which the role's attributes are divided. */
  positionNum?: number;
  /** The card's camp. */
  camp?: number;
  career?: number;
  /** Further attributes of this one card. */
  attr?: AttributeMap;
  /** The activity whose trial bonus applies. */
  activityId?: number;
  lv?: number;
}
