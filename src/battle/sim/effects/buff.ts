import type { Actor } from '../actors/actor';
import type { Action } from '../actors/action';
import type { EffectConfig } from '../terms/battleInput';
import { EEffectType, ESourceKey, ETriggerType } from '../terms/effectTerms';
import { EAttackValue, EFightDetailType } from '../terms/reportTerms';
import { Effect, hpEntry } from './effect';

/** The skill that placed a buff, and all the actors that received it from the same cast. */
export interface BuffOrigin {
  parent: Effect;
  siblings: Actor[];
}

/** An effect that its caster has placed on a holder. Most kinds only mark their holder for other code to see. */
export class BaseBuff extends Effect {
  /** The holder. */
  declare readonly target: Actor;
  declare readonly clearLevel: number;
  /** The remaining amount of a shield. */
  declare curValue: number | undefined;
  declare protected readonly parent: Effect;
  declare private readonly _siblings: Actor[];

  constructor(caster: Actor, target: Actor, config: EffectConfig, { parent, siblings }: BuffOrigin) {
    super(caster, config);
    this.target = target;
    this.curValue = undefined;
    this.parent = parent;
    this._siblings = siblings;
    this.clearLevel = config.clearLevel ?? 0;
    this.curTargets = [target];
  }

  /** The other living actors that still hold this kind of buff from the same cast. */
  get siblings(): Actor[] {
    return this._siblings.filter((actor) => actor !== this.target && actor.isAlive && actor.hasEffect(this.effectType));
  }

  get isDebuff(): boolean {
    return this.clearLevel < 0;
  }

  /** Initialises the buff, before it is added to its holder's list. */
  init(): void {
    if (this.effectType === EEffectType.SHIELD) this.curValue = this.calcExtValue();
    if (this.triggerType === ETriggerType.IMMEDIATELY) {
      if (this.effectType === EEffectType.ATTR) this.setValue();
      else this.run();
    }
    const { id, isSelf } = this.target;
    const entry = { id, isSelf, value: this.curValue ?? EAttackValue.NONE, extType: [] };
    this.addFightReport(EFightDetailType.BUFF_INIT, [entry], this.parent.uniqueId);
  }

  override run(): void {
    if (this.target.isAlive) this.runSelf();
  }

  runSelf(): void {}

  /** Reacts to an attack on or by the holder. */
  trigger(_source: Effect, _amount = 0): void {}

  /** Caps the damage of an attack on the holder. */
  updateHarm(harm: number): number {
    return harm;
  }

  /** Called when an ally of the holder dies. */
  triggerDie(_dead: Action): void {}

  /** Applies an attribute buff, or reverts it with `release`. */
  setValue(release = false): void {
    if (this.effectType !== EEffectType.ATTR) return;
    this.applyExt(release ? -1 : 1);
  }

  /** Absorbs damage (a negative amount) and returns the remainder. A depleted shield ends. */
  decrValue(source: Effect, amount: number): number {
    const rest = (this.curValue ?? 0) + amount;
    this.curValue = Math.max(rest, 0);
    if (this.curValue === 0) this.destroy(source.uniqueId);
    return rest > 0 ? 0 : rest;
  }

  /**
   * A positive level clears beneficial buffs up to that level, a negative level clears harmful ones, and 0 clears any.
   */
  canClear(level: number): boolean {
    if (level > 0) return this.clearLevel > 0 && this.clearLevel <= level;
    if (level < 0) return this.clearLevel < 0 && this.clearLevel >= level;
    return true;
  }

  override destroy(parent?: number): void {
    this.setValue(true);
    super.destroy(parent);
  }

  protected applyExt(factor: number): void {
    for (const { key, value, isPercent } of this.config.ext ?? []) this.target.setTemp(key, value * factor, isPercent);
  }

  protected override leaveList(): void {
    this.target.dropBuff(this);
  }
}

/** Poison, burn and harm marks, which change hit points each time they run. */
class Hp extends BaseBuff {
  override runSelf(): void {
    // Immunity replaces the damage with its outcome code, which the holder then gains as hit points.
    const value = this.target.hasNonHarmEffect ? EAttackValue.NON_HARM : this.calcExtValue();
    this.target.addHp(this, value);
    this.addFightReport(EFightDetailType.HP, [hpEntry(this.target, value)]);
    this.decrEffectCount();
  }
}

/** Heals the holder each time it runs. */
class Treat extends BaseBuff {
  override runSelf(): void {
    const harm =
      this.config.key === ESourceKey.HARM ? this.parent.attackInfos.reduce((sum, { value }) => sum + value, 0) : 0;
    this.treat([this.target], -harm);
    this.decrEffectCount();
  }
}

/** Reflects a share of the damage back to the attacker. */
class Reflect extends BaseBuff {
  override trigger(source: Effect, amount = 0): void {
    if (!amount) return;
    const attacker = source.actor;
    const value = attacker.hasNonHarmEffect ? EAttackValue.NON_HARM : -this.calcByTrigger(amount);
    attacker.addHp(this, value);
    this.addFightReport(EFightDetailType.ATTACK, [hpEntry(attacker, value)], source.uniqueId);
  }
}

/** Caps the damage of one attack, or cuts what exceeds a share of the holder's hit points. */
class Harm extends BaseBuff {
  override updateHarm(harm: number): number {
    const isShare = this.triggerType === ETriggerType.ALTER_ATTACK_HP_PER;
    return Math.min(harm, isShare ? this.updateByHpPer(harm) : this.calcValue());
  }

  /** Here `value` is a plain factor. */
  updateByHpPer(harm: number): number {
    const { hp } = this.target;
    if (harm / hp < this.triggerParam / this.baseValue) return harm;
    return harm - Math.ceil((harm - (hp * this.triggerParam) / this.baseValue) * this.getValue());
  }
}

/** Adds attributes for each living ally with a different card id. An ally's share is removed when it dies. */
class ActiveAttr extends BaseBuff {
  private _cardIds: (number | undefined)[] = [];

  override runSelf(): void {
    this.initIds();
    this.applyExt(this._cardIds.length);
  }

  initIds(): void {
    for (const { cardId } of this.target.aliveSelf) if (cardId !== this.target.cardId) this._cardIds.push(cardId);
  }

  override triggerDie(dead: Action): void {
    if (!this._cardIds.includes(dead.cardId)) return;
    this.applyExt(-1);
    this._cardIds = this._cardIds.filter((cardId) => cardId !== dead.cardId);
  }
}

const BUFF_CLASSES: { [effectType in EEffectType]?: typeof BaseBuff } = {
  [EEffectType.POISON]: Hp,
  [EEffectType.BURN]: Hp,
  [EEffectType.HARM_MARK]: Hp,
  [EEffectType.TREAT]: Treat,
  [EEffectType.REFLECT]: Reflect,
  [EEffectType.HARM_DECR]: Harm,
  [EEffectType.ACTIVE_ATTR]: ActiveAttr,
};

/** Creates and initialises a buff. The skill then adds it to its holder. */
export function createBuff(caster: Actor, holder: Actor, config: EffectConfig, origin: BuffOrigin): BaseBuff {
  const buff = new (BUFF_CLASSES[config.effectType] ?? BaseBuff)(caster, holder, config, origin);
  buff.init();
  return buff;
}
