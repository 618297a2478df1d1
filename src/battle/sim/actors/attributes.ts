import { assign } from '@/core/data/objects';
import type { DrawFunction } from '@/core/math/random';
import type { GlobalManager } from '../globalManager';
import type { ReportManager } from '../report';
import { type AttrMap, type BattleAttr, battleAttrs, EAttrName } from '../terms/attrName';
import type { BattleOptions } from '../terms/battleInput';
import { ESourceKey } from '../terms/effectTerms';

/** The battle's options as one side sees them, with the services that all actors share. */
export interface AttackOpts extends BattleOptions {
  reportManager: ReportManager;
  globalManager: GlobalManager;
  rng: DrawFunction;
  isSelf: boolean;
}

/** An actor's identity, hit points and rage. */
export abstract class Target {
  readonly isSelf: boolean;
  readonly reportManager: ReportManager;
  readonly globalManager: GlobalManager;
  curHp = 0;
  curMp = 0;

  constructor(
    readonly id: number,
    readonly attackOpts: AttackOpts,
  ) {
    this.isSelf = attackOpts.isSelf;
    this.reportManager = attackOpts.reportManager;
    this.globalManager = attackOpts.globalManager;
  }
}

type BattleAttrs = Record<BattleAttr, number>;

const NO_ATTRS = Object.fromEntries(battleAttrs.map((key) => [key, 0])) as BattleAttrs;

/** All maps have the same keys in the same order, which makes reading them several times faster. */
const noAttrs = (): BattleAttrs => ({ ...NO_ATTRS });

/** The percentage part of each primary attribute, by either key. */
const PRIMARY: { [key in BattleAttr]?: [primary: BattleAttr, percentage: BattleAttr] } = {
  attack: [EAttrName.ATTACK, EAttrName.ATTACK_PER],
  attackPer: [EAttrName.ATTACK, EAttrName.ATTACK_PER],
  def: [EAttrName.DEF, EAttrName.DEF_PER],
  defPer: [EAttrName.DEF, EAttrName.DEF_PER],
  mDef: [EAttrName.M_DEF, EAttrName.M_DEF_PER],
  mDefPer: [EAttrName.M_DEF, EAttrName.M_DEF_PER],
  hp: [EAttrName.HP, EAttrName.HP_PER],
  hpPer: [EAttrName.HP, EAttrName.HP_PER],
};

/** An actor's base attributes and the temporary changes made during the battle. */
export abstract class Attr extends Target {
  /** Maximum hit points without the battle's changes. */
  readonly originHp: number;
  /** Current maximum hit points. */
  hp: number;
  /** Base rage: where a card starts, and the unit of fractional changes. */
  readonly mp: number;
  /** The attribute shield; below 0 once it has broken. */
  shield: number;
  private readonly _baseAttr: BattleAttrs;
  private readonly _realAttr: BattleAttrs;
  private readonly _addAttr = noAttrs();
  private readonly _multiAttr = noAttrs();

  constructor(id: number, baseAttr: AttrMap, attackOpts: AttackOpts) {
    super(id, attackOpts);
    this.originHp = baseAttr.hp ?? 0;
    this.hp = this.originHp;
    this.mp = baseAttr.mp ?? 0;
    this.shield = baseAttr.shieldIncr ?? 0;
    this._baseAttr = assign(noAttrs(), baseAttr);
    this._realAttr = assign(noAttrs(), baseAttr);
  }

  get attack(): number {
    return this.getRealAttr(EAttrName.ATTACK);
  }

  get hpPercent(): number {
    return this.curHp / this.hp;
  }

  /** The current value of an attribute, rounded up. */
  getRealAttr(key: BattleAttr): number {
    return Math.ceil(this._realAttr[key] ?? 0);
  }

  /**
   * Applies a temporary change to an attribute; pass the negated value to undo it. Outside the four primary attributes,
   * only changes with `isPercent` count. A percentage of a primary attribute counts only under its own key
   * ("attackPer").
   */
  setTemp(key: BattleAttr, value: number, isPercent = false): void {
    const changes = isPercent ? this._multiAttr : this._addAttr;
    changes[key] += value;
    const pair = PRIMARY[key];
    if (!pair) {
      this._realAttr[key] = this._baseAttr[key] + this._multiAttr[key];
      return;
    }
    const [primary, percentage] = pair;
    const flat = this._baseAttr[primary] + this._addAttr[primary];
    const real = flat * (1 + this._multiAttr[percentage] / this.attackOpts.baseValue);
    this._realAttr[primary] = real;
    if (primary === EAttrName.HP) this.hp = Math.ceil(real);
  }

  getValueBySourceKey(key: ESourceKey | undefined, harm = 0): number {
    switch (key) {
      case ESourceKey.HP:
        return this.curHp;
      case ESourceKey.HP_MAX:
        return this.hp;
      case ESourceKey.HP_LOSE:
        return this.hp - this.curHp;
      case ESourceKey.HARM:
      case ESourceKey.CRITICAL_HARM:
        return harm;
      default:
        return this.attack;
    }
  }

  /** The part of a negative amount that the attribute shield lets through. */
  decrShield(amount: number): number {
    if (this.shield <= 0) return amount;
    this.shield += amount;
    return this.shield >= 0 ? 0 : this.shield;
  }
}
