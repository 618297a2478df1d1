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

/** Far deeper than reactions of sound rows ever nest, and far from the end of the stack. */
const DEEPEST_REACTION = 200;

const NO_SKILLS: readonly BaseSkill[] = [];

/** What an actor does: its turn, its reactions, and the buffs that bear on both. */
export abstract class Action extends Attr {
  // Only active effects. Once the battle runs, lists are replaced and never changed, so that a loop sees one as it was.
  private _skills: BaseSkill[] = [];
  private _buffs: BaseBuff[] = [];
  private readonly _skillsOf = new Map<ETriggerType, BaseSkill[]>();

  /** The card behind the unit; a role has none. */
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

  /** Only while the battle is being built. */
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

  /** Drops every buff without ending it: what it changed stays changed. */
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

  /** One turn. Whoever has the rage for its skill uses it; a card without one strikes normally. */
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

  /** Runs what the actor has for a trigger, at once and before the action that fired it goes on. */
  triggerSkill(trigger: ETriggerType, source: Effect, value = 0): void {
    const { globalManager } = this;
    if (globalManager.isChainCut) return;
    if (globalManager.reactionDepth >= DEEPEST_REACTION) {
      globalManager.isChainCut = true;
      console.error(
        `[battle] endless reactions cut at ${ETriggerType[trigger]} of ${source.getLoggerTag()} on unit ${this.id}`,
      );
      return;
    }
    globalManager.reactionDepth++;
    this._react(trigger, source, value);
    globalManager.reactionDepth--;
    if (globalManager.reactionDepth === 0) globalManager.isChainCut = false;
  }

  /** The end of a round, for buffs that last rounds. */
  decrRoundCount(): void {
    for (const buff of this._buffs) {
      if (!CONTROL_TYPE.includes(buff.effectType) && !ROUND_START_TRIGGER.includes(buff.triggerType))
        buff.decrEffectCount();
    }
  }

  /** The holder's turn, for buffs that last turns. */
  decrControlEffectCount(): void {
    for (const buff of this._buffs) if (CONTROL_TYPE.includes(buff.effectType)) buff.decrEffectCount();
  }

  /** Tells the buffs that count living allies of a death. */
  checkActiveBuff(dead: Action): void {
    for (const buff of this._buffs) if (buff.effectType === EEffectType.ACTIVE_ATTR) buff.triggerDie(dead);
  }

  /** Own hit-point thresholds. They fire at every check while they hold; only a use count limits them. */
  onHpChange(source?: Effect): void {
    this._runThresholds(ETriggerType.HP_LOWER, this.hpPercent, source);
  }

  /** Thresholds on the whole side's share of hit points. */
  onCampHpChange(share: number, source?: Effect): void {
    this._runThresholds(ETriggerType.CAMP_HP_LOWER, share, source);
  }

  /** What shield buffs and then the attribute shield let through of a negative amount. */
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
