import type { AttributeCell } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

declare module '@/config/tables' {
  interface Tables {
    xianShu: SpellRow;
    xianShuLv: SpellLevelRow;
    xianShuQuality: SpellQualityRow;
    txtSkillPerks: { id: number; name: string };
    shenTong: ShenTongRow;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    /** A push holds only the changed spells. */
    xianShu: { actList: LearnedSpell[] };
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<typeof XianShuProto> {
    /** The chosen count, and the `ext` that the details were opened with. */
    [XianShuEvent.STRLTOSELECT]: { num: number; ext: Record<string, unknown> };
  }
}

export const XianShuProto = { UNLOCK: 'main.xianShuHandler.unlock', LV_UP: 'main.xianShuHandler.lvlUp' } as const;

export const XianShuEvent = {
  ...replyEvents(XianShuProto),
  /** Raised by the item details while items are picked for smelting. */
  STRLTOSELECT: 'ronglian-to-select',
} as const;

export enum XianShuStatus {
  /** A condition is not met yet. */
  UNDONE = 1,
  /** It can be learned for its cost. */
  NOT_ACTIVE = 2,
  ACTIVE = 3,
  PERFECT = 4,
}

export enum ShenTongStatus {
  /** Complete. */
  YUANMAN = 1,
  /** The power is not comprehended yet. */
  WEILINGWU = 2,
  LINGWU = 3,
}

/** `lv` is the level within the star that is to be passed next. */
export interface LearnedSpell {
  id: number;
  lv: number;
  star: number;
}

type TalentColumn = `talent${number}`;

export interface SpellRow {
  id: number;
  quality: number;
  icon: string;
  txtDesc: number;
  /** The cost and the conditions of learning it. */
  spend: Goods[];
  limit: [point: number, target: number][];
  /** The talent that it comes with. The other columns hold those of its special stars. */
  unlockTalent?: number;
  [talent: TalentColumn]: number | undefined;
}

/** One level of one star of a quality. */
export interface SpellLevelRow {
  id: number;
  quality: number;
  star: number;
  lv: number;
  /** Running totals, not gains. The first pair is the attribute that this level raises. */
  attr?: AttributeCell;
  levelSpend?: Goods[];
  /** The last level of a special star has these two. */
  breakSpend?: Goods[];
  talentUnlock?: TalentColumn;
}

export interface SpellQualityRow {
  id: number;
  maxStar: number;
  /** The stars that end in a talent. The first place stands for the talent that a spell comes with. */
  specialLayers: [stars: number[]];
}

export interface ShenTongRow {
  id: number;
  /** The id of the name in TXT_ITEM. */
  name: number;
  icon: string;
  /** 1 is raised by level, any other type by star. */
  type: number;
  maxLevel?: number;
  maxStar?: number;
  fragmentId: number;
  /** The cost of leaving each level, from level 1 on. */
  levelSpend: Goods[];
  /** The one-time reward for reaching each level. */
  rewards: Goods[];
}
