// What client and realm share about the boss event.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import '@/social/logRow';

declare module '../tables/parameterAccessor' {
  interface ActivityParams {
    /** The boss's monster team. */
    syxsBoss?: number;
    /** Its first list holds the items that the entry shows. */
    syxsBossReward?: number[][];
    syxsTurntableReward?: Stick[];
    /** By this draw all upper sticks have come. */
    syxsGuarantee?: number;
    /** What the player gets once all terms are met: the boss's card. */
    syxsClaim?: Goods[];
  }
}

/** Xingtian, whose shadow rises in this event, and who joins whoever meets his terms. */
export const BOSS_CARD = 7301;

export enum ESyxsTaskType {
  DAILY = 1,
  FOREVER = 2,
}

export enum EStickKind {
  LOWER = 1,
  MIDDLE = 2,
  UPPER = 3,
}

export type Stick = [item: number, num: number, weight: number, kind: EStickKind];

/** A tier is reached by a fight with more damage than `attack`. `reward` is a GLOBAL_REWARD id. */
export interface DamageTier {
  lv: number;
  attack: number;
  reward: number;
}

/** The tiers with a reward, the lowest first. */
export const damageTiers = (): DamageTier[] =>
  (gxls.getter.getByIdAndName(EXlsName.TXT_LOG, ELogId.MAIL_SYXS_DAILY)?.rankingReward ?? [])
    .map(([reward, attack, lv = 0]) => ({ lv, attack: attack - 1, reward }))
    .filter(({ lv, reward }) => lv && reward);

export const sticks = (): readonly Stick[] => gxls.getter.getActivityParam().syxsTurntableReward ?? [];
