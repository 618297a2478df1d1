import type { FormationEntry } from '@/cards/formation/formationTypes';
import type { ETemplateActivity } from '@/core/constants/activities';
import type { Span } from '@/core/time/timeSpans';
import type { PurchaseRecords } from '@/recharge/rechargeTypes';
import type { ServerPoints } from '@/shell/points/pointData';

/** An event's shop, with what the player has bought. */
export interface TemplateShop {
  id: number;
  items?: number[];
  buyItems?: { id: number; num: number }[];
  /** The shop's gift, once the player has taken it. */
  freeItems?: number[];
}

/** A pass: the claimed rows of its free and its paid half. */
export interface TemplatePass {
  isPay?: boolean;
  freeReceivedIds?: number[];
  payReceivedIds?: number[];
}

/**
 * One running template activity as the server sends it. Each kind of sub-activity has a member, which is absent if the
 * activity has no such part, or if a push doesn't change it. An activity adds further members by declaration merging.
 */
export interface TemplateActivityInfo extends Partial<Span> {
  activityId: number;
  activityType?: ETemplateActivity;
  /** All draws of this turn, the free ones that are used, and those paid with currency. */
  lottery?: { count?: number; free?: number; currency?: number };
  pointTask?: { receivedIds?: number[] };
  /** Tasks that need no claim; here are the completed ones. */
  autoPointTask?: { receivedIds?: number[] };
  /** Counted from the beginning of the turn, by cycle and by the point's key. */
  point?: ServerPoints;
  shops?: TemplateShop[];
  recharge?: { record?: PurchaseRecords };
  rechargeOption?: { record?: PurchaseRecords };
  /**
   * The wish and its draws. `curNum` counts towards the guarantee, and the free draw returns at `refreshTs`, which is 0
   * on the last day.
   */
  xinYuan?: { id?: number; free?: number; buy?: number; curNum?: number; refreshTs?: number };
  /** The last cleared level of the chapters, and the boxes that are claimed. */
  chapter?: { id?: number; receivedIds?: number[] };
  /** The godcard's trial: the best score of the turn, the fights left today, and the level of the aid. */
  trial?: { formation?: FormationEntry[]; buffLv?: number; score?: number; fightNum?: number };
  /** Which of the daily gifts the player has picked. */
  wish?: { idxArr?: number[] };
  sign?: { isSign?: boolean; refreshTs?: number };
  lattice?: { layer?: number; receivedIds?: number[]; specialIds?: number[]; resetCount?: number };
  /** The crossover's boss: the fights of the day, and when new ones come; 0 on the last day. */
  boss?: { fightNum?: number; refreshTs?: number };
  /** The crossover's tower: the day's fights, those bought, and the highest cleared floor. */
  fightTower?: { fightNum?: number; buyNum?: number; floor?: number };
  token?: TemplatePass;
  shenNvSign?: { receivedIds?: number[] };
  starUp?: Omit<TemplatePass, 'isPay'> & { shenMoId?: number };
  yuFu?: { isGenerate?: boolean; attrSkills?: { id: number }[] };
}

/** Everything but the id: what the parts of an activity contribute. */
export type TemplateParts = Omit<TemplateActivityInfo, 'activityId' | 'activityType' | keyof Span>;

export interface TemplateData {
  infos?: TemplateActivityInfo[];
}
