/*
 * Keeps the player's learned spells and joins them with the spell table when a view asks. Login
 * data replaces the list and a push is merged into it; both then tell the card manager what to
 * recompute. Learning and raising only send requests, and leave the list to those two paths. The
 * red dots are worked out from the same derived status that the views show. At the end the single
 * instance is created and registered with the growth and red-point systems.
 */
import {
  EMgr,
  EXlsName,
  getTxt,
  gmgr,
  gnet,
  type Goods,
  gxls,
  IManager,
  isItemsEnough,
  rowsOf,
  showReward,
} from '@/game';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { CardAttr_Dirty } from '@/cards/store/cardParts';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EPassiveSkillType } from '@/config/accessors/passiveSkillAccessor';
import { mixinArrById } from '@/core/data/lists';
import { pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { ShenTongProto } from './shenTong/shenTongRules';
import { getXianShuLvUpSpends, isPerfect, spellRow, talentsOf } from './spellRules';
import { type LearnedSpell, type SpellRow, XianShuProto, XianShuStatus } from './spellTypes';
import { summarise, type TalentLine } from './talentTexts';

declare module '@/core/registry' {
  interface Managers {
    xianShu: XianShuManager;
  }
}

/** A spell of the table as it stands for the player. One that is not learned has level 0. */
export interface Spell extends LearnedSpell, Pick<SpellRow, 'icon' | 'quality' | 'spend' | 'limit'> {
  name: string;
  decs: string;
  status: XianShuStatus;
  talents: number[];
}

/**
 * Every field may be absent, so this data passes through `normalised` before it is stored.
 */
type SpellData = { actList?: Partial<LearnedSpell>[] } | undefined;

const { UNDONE, NOT_ACTIVE, ACTIVE, PERFECT } = XianShuStatus;
const CARD_TALENTS = [EPassiveSkillType.CARD_ADD_ATTR, EPassiveSkillType.CARD_CAREER];
const ACTIVE_DOT = 'lyXLMain_lyXianShuMain_active';
const NOT_ACTIVE_DOT = 'lyXLMain_lyXianShuMain_notActive';

/**
 * Drops entries without an id and turns a missing or zero level or star into 1: `{ id: 5 }`
 * becomes level 1, star 1. A stored spell therefore has at least level 1, which leaves level 0
 * free to mean not learned.
 */
const normalised = (data: SpellData): LearnedSpell[] =>
  (data?.actList ?? []).flatMap(({ id, lv, star }) => (id ? { id, lv: lv || 1, star: star || 1 } : []));

/**
 * A perfect spell is learned too, so testing for `ACTIVE` alone would miss it.
 */
export const isLearned = ({ status }: Spell): boolean => status === ACTIVE || status === PERFECT;

/** Returns the cost of learning the spell or of raising its level, or undefined while neither is possible. */
function nextCosts({ status, spend, quality, star, lv }: Spell): Goods[] | undefined {
  if (status === NOT_ACTIVE) return spend;
  return status === ACTIVE ? getXianShuLvUpSpends(quality, star, lv) : undefined;
}

/**
 * A spell whose conditions are unmet and a perfect one have no costs, and so can't advance
 * whatever the player owns.
 */
export function canAdvance(spell: Spell): boolean {
  const costs = nextCosts(spell);
  return !!costs && isItemsEnough(costs);
}

/** The player's spells. Only the learned ones are stored; a spell's status is derived when it is asked for. */
export class XianShuManager extends IManager {
  private _actList: LearnedSpell[] = [];

  constructor() {
    super(EMgr.XIAN_SHU);
    this.onLoginData((_isNew, { xianShu }) => this.setData(xianShu));
    this.onPush('xianShu', (_route, change) => this.notify(change));
    this.follow(XianShuProto);
    // This reply has nothing to do with the stored spells; it only shows its reward.
    this.onSuccess(ShenTongProto.LV_UP, showReward);
  }

  /**
   * Replaces the whole list. There is no earlier state to compare with, so the cards are marked
   * for the wider update without a check.
   */
  setData(data: SpellData): void {
    this._actList = normalised(data);
    gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.XIANSHU_DIRTY);
  }

  notify(push: SpellData): void {
    // A function rather than a value, because the talents have to be counted once before the merge
    // and once after it.
    const cardTalents = () => gxls.getter.getIdsByPassiveSkillTypes(this.talents, CARD_TALENTS).length;
    const before = cardTalents();
    // Changes the stored list itself, so the count of before must already be taken. Spells that
    // the push doesn't mention are kept.
    mixinArrById(normalised(push), this._actList);
    // Without a new talent for cards, only their share of the role's attributes changes.
    const dirty = cardTalents() === before ? CardAttr_Dirty.ATTR_DIRTY : CardAttr_Dirty.XIANSHU_DIRTY;
    gmgr.get(EMgr.CARD).updateCardAttr(dirty);
    // Comes after the merge, because the rules of both dots read the new levels.
    redPointMgr.refresh([ACTIVE_DOT, NOT_ACTIVE_DOT]);
  }

  /**
   * Hands out the stored list, not a copy, so callers must treat it as read-only.
   */
  get xianShuData(): { actList: LearnedSpell[] } {
    return { actList: this._actList };
  }

  /**
   * An unknown id yields a new record with level 0 and star 1, which is not added to the list.
   */
  getXianShuDetail(id: number): LearnedSpell {
    return this._actList.find((spell) => spell.id === id) ?? { id, lv: 0, star: 1 };
  }

  getAllXianShuItem(): Spell[] {
    return rowsOf(EXlsName.XIAN_SHU).map((row) => this.spellOf(row));
  }

  getXianShuItem(id: number | undefined): Spell | undefined {
    const row = spellRow(id);
    return row && this.spellOf(row);
  }

  /**
   * Builds a new object on each call. A view that keeps one doesn't see later changes and has to
   * ask again after a push.
   */
  private spellOf(row: SpellRow): Spell {
    const { id, icon, quality, spend, limit, txtDesc } = row;
    const texts = { name: getTxt(EXlsName.TXT_DESC, txtDesc), decs: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc') };
    const detail = this.getXianShuDetail(id);
    return { ...detail, ...texts, icon, quality, spend, limit, talents: talentsOf(row), status: statusOf(row, detail) };
  }

  getAllXianShuBaseAttr(): AttributeMap {
    return gxls.getter.getAllXianShuBaseAttr(this.xianShuData);
  }
  getXianShuTotalCe(): number {
    return gxls.getter.calcXianShuCe(this._actList);
  }
  getXianShuCe(id: number): number {
    return gxls.getter.calcXianShuCe([this.getXianShuDetail(id)]);
  }

  /**
   * Collected anew on each read, so it follows the list. An id that occurs twice stays twice, and
   * both count in a sum.
   */
  private get talents(): number[] {
    return this._actList.flatMap((spell) => gxls.getter.getXianShuUnlockTalents(spell));
  }
  getXianShuAllUnlockTalents(excludedKinds: readonly EPassiveSkillType[] = []): TalentLine[] {
    return summarise(this.talents, excludedKinds);
  }
  getTalentEffectToType(kind: EPassiveSkillType): number {
    return gxls.getter.accPassiveSkillNum(this.talents, kind);
  }

  /**
   * Neither request checks conditions or costs here; callers ask `canAdvance` or make their own
   * check first.
   */
  xianShuUnLock(id: number) {
    return gnet.request(XianShuProto.UNLOCK, { id });
  }
  xianShuLvUp(id: number, num = 1) {
    return gnet.request(XianShuProto.LV_UP, { id, num });
  }

  refreshNotActiveRedPoint(): boolean {
    return this.withStatus(NOT_ACTIVE).some(canAdvance);
  }
  refreshActiveRedPoint(): boolean {
    return this.withStatus(ACTIVE).some(canAdvance);
  }

  /**
   * Derives every spell of the table anew, so the dots also react to conditions that changed
   * without a push for spells.
   */
  private withStatus(status: XianShuStatus): Spell[] {
    return this.getAllXianShuItem().filter((spell) => spell.status === status);
  }
}

/**
 * The level is looked at first, so a learned spell stays learned even if its conditions no longer
 * hold. For the others every condition must pass; an empty list of conditions passes at once and
 * gives `NOT_ACTIVE`, which means ready to be learned.
 */
function statusOf({ quality, limit }: SpellRow, detail: LearnedSpell): XianShuStatus {
  if (detail.lv) return isPerfect(quality, detail) ? PERFECT : ACTIVE;
  return limit.every(([point, target]) => pointMgr.check(point, target)) ? NOT_ACTIVE : UNDONE;
}

export const xianShuMgr = new XianShuManager();

// Passes a function, since `setData` replaces the list and a reference taken now would go stale.
joinGrowth('xianShu', () => xianShuMgr.xianShuData);

addRedPointRules({
  [ACTIVE_DOT]: () => xianShuMgr.refreshActiveRedPoint(),
  [NOT_ACTIVE_DOT]: () => xianShuMgr.refreshNotActiveRedPoint(),
});
