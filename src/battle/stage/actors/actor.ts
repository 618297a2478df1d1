import { EEffectType } from '../../sim/terms/effectTerms';
import type { ECardSimpleType } from '../../flow/flowTypes';
import type { BuffRecord, CampType } from '../stageTypes';

export interface ActorRecord {
  id: number;
  /** The card's row, or the role's model. */
  rawId: number;
  /** The view, or 0 for a role without a figure. */
  animId: number;
  camp: CampType;
  /** The formation position, or -1 for the role. */
  pos: number;
  /** Where it is drawn: its position, unless it is a figure that stands alone. */
  slot: number;
  simple: ECardSimpleType;
}

/** A combatant on screen. */
export class Actor {
  readonly id: number;
  readonly rawId: number;
  readonly anim: number;
  readonly camp: CampType;
  readonly pos: number;
  readonly slot: number;
  readonly simple: ECardSimpleType;

  constructor(record: ActorRecord) {
    this.id = record.id;
    this.rawId = record.rawId;
    this.anim = record.animId;
    this.camp = record.camp;
    this.pos = record.pos;
    this.slot = record.slot;
    this.simple = record.simple;
  }
}

export class RoleActor extends Actor {
  constructor(
    record: ActorRecord,
    /** The view of its board, or 0. */
    readonly boardId: number,
  ) {
    super(record);
  }
}

/** Lets shields take a negative change in the order given, and returns what gets through. */
export function absorb(shields: Iterable<{ effectType?: EEffectType; effectValue: number }>, change: number): number {
  let left = change;
  for (const shield of shields) {
    if (shield.effectType !== EEffectType.SHIELD || shield.effectValue <= 0) continue;
    const taken = Math.min(shield.effectValue, -left);
    shield.effectValue -= taken;
    left += taken;
  }
  return left;
}

const ratio = (value: number, full: number) => (full > 0 ? Math.round((100 * value) / full) / 100 : 0);

/** A card's state as far as the playback has come. */
export class CardActor extends Actor {
  readonly maxhp: number;
  /** The rage that the big skill needs. */
  private readonly _fullMp: number;
  private readonly _baseShield = { effectType: EEffectType.SHIELD, effectValue: 0 };
  private _hp: number;
  private _mp = 0;
  private _alive = true;
  /** The card's buffs by unique id, oldest first. */
  private readonly _buffs = new Map<number, BuffRecord>();
  /** The views of looping buff effects by skeleton name. Buffs with the same skeleton share a view. */
  private readonly _buffAnims = new Map<string, number>();

  constructor(record: ActorRecord & { hp: number; mp: number; shield: number }) {
    super(record);
    this.maxhp = this._hp = record.hp;
    this._fullMp = record.mp;
    this.shield = record.shield;
  }

  get hp(): number {
    return this._hp;
  }
  set hp(value: number) {
    this._hp = Math.max(0, Math.min(this.maxhp, value));
  }

  get mp(): number {
    return this._mp;
  }
  set mp(value: number) {
    this._mp = Math.max(0, value);
  }

  /** Reads the base shield and all shield buffs together, but writes only the base shield. */
  get shield(): number {
    return this._baseShield.effectValue + this.effectValue(EEffectType.SHIELD);
  }
  set shield(value: number) {
    this._baseShield.effectValue = value;
  }

  get alive(): boolean {
    return this._alive;
  }
  /** Both dying and reviving start from no hit points and no base shield. */
  set alive(value: boolean) {
    this._hp = this.shield = 0;
    this._alive = value;
  }

  get hpper(): number {
    return ratio(this._hp, this.maxhp);
  }

  get mpper(): number {
    return ratio(this._mp, this._fullMp);
  }

  get shieldper(): number {
    return Math.min(1, ratio(this.shield, this.maxhp));
  }

  addhp(change: number, bypassesShields = false): void {
    this.hp += change < 0 && !bypassesShields ? absorb([...this._buffs.values(), this._baseShield], change) : change;
  }

  buff(uniqueId: number): BuffRecord | undefined {
    return this._buffs.get(uniqueId);
  }

  /** A buff that is already held keeps its place in the order. */
  setBuff(record: BuffRecord): void {
    this._buffs.set(record.uniqueId, record);
  }

  removeBuff(uniqueId: number): void {
    this._buffs.delete(uniqueId);
  }

  /** The buffs that have an icon, newest first. */
  getBuffs(): BuffRecord[] {
    return [...this._buffs.values()].filter(({ icon }) => icon).reverse();
  }

  buffsByType(type: EEffectType): BuffRecord[] {
    return [...this._buffs.values()].filter(({ effectType }) => effectType === type);
  }

  effectValue(type: EEffectType): number {
    return this.buffsByType(type).reduce((sum, { effectValue }) => sum + effectValue, 0);
  }

  buffAnimByName(spine: string): number | undefined {
    return this._buffAnims.get(spine);
  }

  addBuffAnim(spine: string, viewId: number): void {
    this._buffAnims.set(spine, viewId);
  }

  /** Forgets the effect views that no buff uses any more, and returns their ids. */
  collectBuffAnims(): number[] {
    const used = new Set([...this._buffs.values()].map(({ animId }) => animId));
    const unused = [...this._buffAnims].filter(([, viewId]) => !used.has(viewId));
    for (const [spine] of unused) this._buffAnims.delete(spine);
    return unused.map(([, viewId]) => viewId);
  }

  /** Drops all buffs, and returns the ids of their effect views. */
  collectBuffs(): number[] {
    this._buffs.clear();
    return this.collectBuffAnims();
  }
}
