import { getLogger } from '@/core/start/log';
import type { BaseBuff } from '../effects/buff';
import type { Effect } from '../effects/effect';
import type { BaseSkill } from '../effects/skill';
import {
  ACCEPT_LIMIT_TYPE,
  ACTION_LIMIT_TYPE,
  CONTROL_TYPE,
  NORMAL_LIMIT_TYPE,
  ROUND_START_TRIGGER,
  SKILL_LIMIT_TYPE,
} from '../terms/buffTerms';
import { EEffectType, ETriggerType } from '../terms/effectTerms';
import { EFightDetailType } from '../terms/reportTerms';
import { Attr } from './attributes';

/** The nesting limit for reactions. Valid skills stay far below it, and it prevents a stack overflow. */
const DEEPEST_REACTION = 200;

const NO_SKILLS: readonly BaseSkill[] = [];

/** An actor's turn, its reactions and the buffs that affect them. */
export abstract class Action extends Attr {
  // Holds active effects only. During a battle the lists are copied on write, so a running loop sees a stable list.
  private _skills: BaseSkill[] = [];
  private _buffs: BaseBuff[] = [];
  private readonly _skillsOf = new Map<ETriggerType, BaseSkill[]>();

  /** The unit's card id. A role has none. */
  abstract readonly cardId: number | undefined;
  abstract get isAlive(): boolean;
  /** The living members of the own side. */
  abstract get aliveSelf(): Action[];

  get skills(): readonly BaseSkill[] {
    return this._skills;
  }

  get buffs(): readonly BaseBuff[] {
    return this._buffs;
  }

  get skill(): BaseSkill | undefined {
    return this.skillsOf(ETriggerType.SKILL)[0];
  }

  get normal(): BaseSkill | undefined {
    return this.skillsOf(ETriggerType.NORMAL)[0];
  }

  /** The skills that a trigger runs. */
  skillsOf(trigger: ETriggerType): readonly BaseSkill[] {
    return this._skillsOf.get(trigger) ?? NO_SKILLS;
  }

  /** Call this only while the battle is being built. */
  addSkill(skill: BaseSkill): void {
    this._skills.push(skill);
    const alike = this._skillsOf.get(skill.triggerType);
    if (alike) alike.push(skill);
    else this._skillsOf.set(skill.triggerType, [skill]);
  }

  addBuff(buff: BaseBuff): void {
    if (buff.active) this._buffs = [...this._buffs, buff];
  }

  dropSkill(ended: BaseSkill): void {
    this._skills = this._skills.filter((skill) => skill !== ended);
    this._skillsOf.set(
      ended.triggerType,
      this.skillsOf(ended.triggerType).filter((skill) => skill !== ended),
    );
  }

  dropBuff(ended: BaseBuff): void {
    this._buffs = this._buffs.filter((buff) => buff !== ended);
  }

  /** Removes every buff without ending it, so its attribute changes remain. */
  initBuffs(): void {
    this._buffs = [];
  }

  get canAct(): boolean {
    return !this._hasAny(ACTION_LIMIT_TYPE);
  }

  get canSkill(): boolean {
    return this.curMp >= this.attackOpts.mpUse && !this._hasAny(SKILL_LIMIT_TYPE);
  }

  get canNormal(): boolean {
    return !this._hasAny(NORMAL_LIMIT_TYPE);
  }

  get canAcceptBuff(): boolean {
    return !this._hasAny(ACCEPT_LIMIT_TYPE);
  }

  /** Takes one turn. An actor with enough rage uses its skill; otherwise it uses its normal attack. */
  run(): void {
    if (!this.isAlive) return;
    if (!this.canAct) {
      this.decrControlEffectCount();
      this._passTurn();
      return;
    }
    const skill = (this.canSkill ? this.skill : undefined) ?? (this.canNormal ? this.normal : undefined);
    if (skill) skill.run();
    else this._passTurn();
    this.decrControlEffectCount();
  }

  /** Runs the actor's effects for a trigger immediately, before the action that fired it continues. */
  triggerSkill(trigger: ETriggerType, source: Effect, value = 0): void {
    const { globalManager } = this;
    if (globalManager.isChainCut) return;
    if (globalManager.reactionDepth >= DEEPEST_REACTION) {
      globalManager.isChainCut = true;
      getLogger(source.getLoggerTag()).error(`endless reactions cut at ${ETriggerType[trigger]} on unit ${this.id}`);
      return;
    }
    globalManager.reactionDepth++;
    this._react(trigger, source, value);
    globalManager.reactionDepth--;
    if (globalManager.reactionDepth === 0) globalManager.isChainCut = false;
  }

  /** Counts down the buffs whose duration is in rounds. Called at the end of a round. */
  decrRoundCount(): void {
    for (const buff of this._buffs) {
      if (!CONTROL_TYPE.includes(buff.effectType) && !ROUND_START_TRIGGER.includes(buff.triggerType))
        buff.decrEffectCount();
    }
  }

  /** Counts down the buffs whose duration is in turns. Called on the holder's turn. */
  decrControlEffectCount(): void {
    for (const buff of this._buffs) if (CONTROL_TYPE.includes(buff.effectType)) buff.decrEffectCount();
  }

  /** Reports an ally's death to the buffs that count living allies. */
  checkActiveBuff(dead: Action): void {
    for (const buff of this._buffs) if (buff.effectType === EEffectType.ACTIVE_ATTR) buff.triggerDie(dead);
  }

  /**
   * Checks the actor's own hit-point thresholds. They fire at every check while they hold, unless a use count limits
   * them.
   */
  onHpChange(source?: Effect): void {
    this._runThresholds(ETriggerType.HP_LOWER, this.hpPercent, source);
  }

  /** Checks the thresholds on the whole side's share of hit points. */
  onCampHpChange(share: number, source?: Effect): void {
    this._runThresholds(ETriggerType.CAMP_HP_LOWER, share, source);
  }

  /** Applies shield buffs and then the attribute shield to damage (a negative amount), and returns the remainder. */
  decrValueByBuff(source: Effect, amount: number): number {
    let left = amount;
    for (const buff of this._buffs) {
      if (buff.effectType !== EEffectType.SHIELD) continue;
      if (left === 0) break;
      left = buff.decrValue(source, left);
    }
    return this.decrShield(left);
  }

  hasEffect(effectType: EEffectType): boolean {
    for (const buff of this._buffs) if (buff.effectType === effectType) return true;
    return false;
  }

  get hasNonHarmEffect(): boolean {
    return this.hasEffect(EEffectType.NON_HARM) || this.hasEffect(EEffectType.INVINCIBLE);
  }

  get hasNonTreatEffect(): boolean {
    return this.hasEffect(EEffectType.NON_TREAT);
  }

  get hasNonControlEffect(): boolean {
    return this.hasEffect(EEffectType.COURAGE) || this.hasEffect(EEffectType.INVINCIBLE);
  }

  hasBuffLevel(level: number): boolean {
    return this._buffs.some((buff) => buff.canClear(level));
  }

  get hasControlLevel(): boolean {
    return this._hasAny(CONTROL_TYPE);
  }

  /** Ends the oldest `count` buffs that the level clears, each reported under the parent. */
  clearBuff(level: number, parent: number, count = 1): void {
    for (const buff of this._buffs.filter((buff) => buff.canClear(level)).slice(0, count)) buff.destroy(parent);
  }

  clearControl(parent: number, count = 1): void {
    const controls = this._buffs.filter((buff) => CONTROL_TYPE.includes(buff.effectType));
    for (const buff of controls.slice(0, count)) buff.destroy(parent);
  }

  private _react(trigger: ETriggerType, source: Effect, value: number): void {
    if (trigger === ETriggerType.KILLED) for (const ally of this.aliveSelf) ally.checkActiveBuff(this);
    else if (!this.isAlive) return;
    for (const skill of this.skillsOf(trigger)) skill.trigger(source, value);
    if (trigger !== ETriggerType.ATTACKED && trigger !== ETriggerType.ATTACK && trigger !== ETriggerType.KILLED) return;
    for (const buff of this.buffs) {
      if (buff.effectType === EEffectType.REFLECT || buff.effectType === EEffectType.SOUL_EATER)
        buff.trigger(source, value);
    }
  }

  private _runThresholds(trigger: ETriggerType, share: number, source?: Effect): void {
    const skills = this.skillsOf(trigger);
    if (skills.length === 0) return;
    for (const skill of skills.filter(({ triggerParam }) => triggerParam / this.attackOpts.baseValue >= share)) {
      if (source) skill.trigger(source, 0);
      else skill.run();
    }
  }

  private _passTurn(): void {
    this.reportManager.addReport(this, EFightDetailType.NONE_ACT);
  }

  private _hasAny(types: readonly EEffectType[]): boolean {
    for (const buff of this._buffs) if (types.includes(buff.effectType)) return true;
    return false;
  }
}
