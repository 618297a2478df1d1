import { FightManager } from './fightManager';
import type { BattleOptions, CardRecord, EffectConfig, TeamRecord } from './terms/battleInput';
import { ECampType, EHurtType } from './terms/buffTerms';
import { EEffectType, ETargetType, ETriggerType } from './terms/effectTerms';
import type { ReportRecord } from './terms/reportTerms';

/** Small battles for tests: nobody dodges, nobody hits critically, and nothing is drawn unless a test asks for it. */
export const options: BattleOptions = {
  seed: 1,
  round: 1,
  mpUse: 100,
  mpAdd: 20,
  baseValue: 10000,
  shenQiNum: 3,
  hitRate: 10000,
  baseHitRate: 0,
  criticalRate: 0,
  baseCriticalRate: 0,
  defRate: 1,
  hurtMin: 10000,
  hurtMax: 10000,
  baseCritical: 15000,
  hurtBase: 1000,
  controlMin: 0,
  controlMax: 100000,
};

/** Builds an effect config, by default a passive. */
export function effect(id: number, cells: Partial<EffectConfig> = {}): EffectConfig {
  const passive = { triggerType: ETriggerType.PASSIVE, effectType: EEffectType.ATTR, targetType: ETargetType.SELF };
  return { id, ...passive, extTarget: [], ...cells };
}

export function buff(id: number, cells: Partial<EffectConfig> = {}): EffectConfig {
  return effect(id, { triggerType: ETriggerType.IMMEDIATELY, duplicateCount: 1, ...cells });
}

/** Effect 1: a normal attack that deals the attacker's full attack, ignoring defence. */
export const strike = effect(1, {
  triggerType: ETriggerType.NORMAL,
  effectType: EEffectType.ATTACK,
  targetType: ETargetType.POSITION_FRONT,
  value: 10000,
  hurtType: EHurtType.REAL,
});
/** Effect 2: a skill that deals twice the attack. */
export const bigStrike = { ...strike, id: 2, triggerType: ETriggerType.SKILL, value: 20000 };

export interface CardCells {
  position?: number;
  attr?: CardRecord['baseAttr'];
  skills?: EffectConfig[];
  camp?: ECampType;
  career?: number;
  cardId?: number;
  curHp?: number;
  curMp?: number;
}

/** 1000 hit points, 100 attack, no rage; strikes normally, then with its skill. */
export function card(
  id: number,
  { position = 1, attr, skills = [], camp = ECampType.YIN, career = 1, cardId = id, curHp, curMp }: CardCells = {},
): CardRecord {
  return {
    id,
    cardId,
    lv: 1,
    star: 1,
    camp,
    career,
    skillConfigs: [strike, bigStrike, ...skills],
    baseAttr: { hp: 1000, attack: 100, mp: 0, ...attr },
    opts: { position, curHp, curMp },
  };
}

export const role = (skillConfigs: EffectConfig[] = [], ce = 0) => ({ ce, baseAttr: {}, skillConfigs });

const team = (side: TeamRecord | CardRecord[]) => (Array.isArray(side) ? { cards: side } : side);

export function battle(
  self: TeamRecord | CardRecord[],
  target: TeamRecord | CardRecord[],
  more: Partial<BattleOptions> = {},
): FightManager {
  return new FightManager(team(self), team(target), { ...options, ...more });
}

/**
 * Formats a round's records as short lines: "3 attack#1 11:-100" is unit 3 hitting unit 11 with effect 1. Nested
 * records are indented.
 */
export function told(records: readonly ReportRecord[], indent = ''): string[] {
  return records.flatMap(({ id, selfId, type, targets, subDetails }) => [
    [`${indent}${selfId} ${type}#${id}`, ...targets.map((target) => `${target.id}:${target.value}`)].join(' '),
    ...told(subDetails, `${indent}  `),
  ]);
}

/** Runs a battle and returns one round's report as lines. */
export function play(fight: FightManager, round = 1): string[] {
  fight.autoRun();
  return told(fight.getReports()[round - 1] ?? []);
}
