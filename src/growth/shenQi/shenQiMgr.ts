/*
 * Holds the artifacts that the player owns and the ids worn in the slots, and answers what screens
 * and red dots ask about them. Login data replaces the whole store through setData, while a later
 * push is merged by notify, which then has points, card attributes and red dots updated. Level,
 * star and compose checks combine a stored record with the costs from shenQiRules and the player's
 * items. The requests change nothing here themselves. At the end, the one manager is hooked into
 * growth, point counting and the red-dot rules, which call back into it.
 */
import { EMgr, getNumById, gmgr, gnet, gxls, IManager, isItemsEnough } from '@/game';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { CardAttr_Dirty } from '@/cards/store/cardParts';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { RequestOf } from '@/core/events/reply';
import { userMgr } from '@/player/userMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { composeNeed, type Treasure } from '../treasures/treasureRules';
import './artifactDetails';
import {
  artifactAttributes,
  artifactIds,
  artifactRow,
  bestSlots,
  levelUpCosts,
  sqLimitLvs,
  sqTranSuiPianID,
  starUpCosts,
} from './shenQiRules';
import { type ShenQiData, ShenQiProto } from './shenQiTypes';

declare module '@/core/registry' {
  interface Managers {
    shenQi: ShenQiManager;
  }
}

/** The player's artifacts and the slots in which they are worn. Both change only through pushes. */
export class ShenQiManager extends IManager {
  private readonly _list = new Map<number, Treasure>();
  private _slots: number[] = [];

  constructor() {
    super(EMgr.SHEN_QI);
    this.onLoginData((_isNew, { additional }) => this.setData(additional?.shenQi));
    this.onPush('additional', (route, { shenQi }) => shenQi && this.notify(route, shenQi));
    this.follow(ShenQiProto);
  }

  setData(data: ShenQiData | undefined): void {
    this._list.clear();
    // Slots count only together with an artifact list. Without one they become empty, so that no
    // worn ids stay behind beside an empty store.
    this._slots = (data?.actList && data.slots) ?? [];
    for (const artifact of data?.actList ?? []) this._list.set(artifact.id, { ...artifact });
  }

  /**
   * Merges by id: artifacts that the push doesn't name stay as they are, while the slots are
   * replaced whole. A push of slots alone ends before the updates of points, cards and red dots.
   */
  notify(_route: string, { actList, slots }: ShenQiData): void {
    if (slots) this._slots = slots;
    if (!actList) return;
    // Must be worked out before the loop below overwrites the old levels. An artifact not yet
    // owned has no old level, so it counts as a new level too; a change of star alone gives false.
    const hasNewLevel = actList.some(({ id, lv }) => this.getData(id)?.lv !== lv);
    for (const artifact of actList) this._list.set(artifact.id, { ...artifact });
    if (hasNewLevel)
      pointMgr.notify_structure([[gxls.getter.getPointType(EPointKey.MORE_SHEN_QI_LV, EPointCycleType.FOREVER), 0]]);
    // Every card in a formation gets a share of the role's attributes.
    gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.CE_DIRTY);
    redPointMgr.refreshIterChild('lyXLMain_lySQMain');
  }

  get list(): Treasure[] {
    return [...this._list.values()];
  }
  /**
   * The array of slots is the manager's own, not a copy, so callers must not change it.
   */
  get info(): Required<ShenQiData> {
    return { slots: this._slots, actList: this.list };
  }
  get totalCe(): number {
    return gxls.getter.calcShenQiCE(this.list);
  }
  getData(id: number): Treasure | undefined {
    return this._list.get(id);
  }
  getTotalNum(): number {
    return this._list.size;
  }
  countPointNum(minLv = 0): number {
    return this.list.filter(({ lv }) => lv >= minLv).length;
  }
  /** The attributes of all owned artifacts together. */
  activBase(): AttributeMap {
    return artifactAttributes(...this.list);
  }

  /** Every artifact's id: first those that can be composed, then the owned ones, then the rest. */
  getShenQiItems(): number[] {
    // The sort is stable, so artifacts of equal rank keep their order from artifactIds.
    const rank = (id: number) => (this.checkUnlockRed(id) ? 0 : this._list.has(id) ? 1 : 2);
    return artifactIds().sort((a, b) => rank(a) - rank(b));
  }

  // --- Slots

  getOneSlotData(slot: number): Treasure | undefined {
    return this.getData(this._slots[slot] ?? 0);
  }
  /** The artifact's slot, or -1. */
  checkInTheSlot(id: number): number {
    return this._slots.indexOf(id);
  }
  getSlotOpenState(slot: number): boolean {
    const limit = sqLimitLvs()[slot];
    return !!limit && pointMgr.get(limit[0]) >= limit[1];
  }

  /** Has the server fill the slots with the strongest artifacts, unless they hold them already. */
  quickWear(): void {
    const best = bestSlots(this.list, (slot) => this.getSlotOpenState(slot));
    // Zeros in best, for closed slots or too few artifacts, are skipped. With best [7, 3, 0] and
    // slots [7, 5, 0], slot 1 differs and the empty request goes out. Order counts, so [7, 3]
    // against [3, 7] differs as well.
    if (best.some((id, slot) => id && id !== this._slots[slot])) this.wear({});
  }

  // --- Limits and red dots

  /** Whether it has the highest level that any player can give it. */
  checkMaxLv(id: number): boolean {
    const artifact = this.getData(id);
    // levelUpCosts returns undefined only at or above the cap, so missing costs mean that no
    // further level is possible. An artifact that isn't owned is never at its maximum.
    return !!artifact && !levelUpCosts(artifact, userMgr.limitLv);
  }
  /** Whether it has the highest level that the player's realm allows. */
  isLimitLv(id: number): boolean {
    const artifact = this.getData(id);
    return !!artifact && !levelUpCosts(artifact, userMgr.lv);
  }
  checkMaxStar(id: number): boolean {
    return (this.getData(id)?.star ?? 0) >= (artifactRow(id)?.maxStar ?? Infinity);
  }
  checkUnlockRed(id: number): boolean {
    // An owned artifact gets fragment 0 here, so spare fragments no longer mark it as composable.
    const fragment = this._list.has(id) ? 0 : sqTranSuiPianID(id);
    return !!fragment && getNumById(fragment) >= composeNeed(fragment);
  }
  checkLvRed(id: number): boolean {
    const artifact = this.getData(id);
    const costs = artifact && levelUpCosts(artifact, userMgr.lv);
    return !!costs && isItemsEnough(costs);
  }
  checkStarRed(id: number): boolean {
    const artifact = this.getData(id);
    const costs = artifact && starUpCosts(artifact);
    return !!costs && isItemsEnough(costs);
  }

  // --- Requests

  lvUp(request: RequestOf<typeof ShenQiProto.LVUP>) {
    return gnet.request(ShenQiProto.LVUP, request);
  }
  starUp(request: RequestOf<typeof ShenQiProto.STARUP>) {
    return gnet.request(ShenQiProto.STARUP, request);
  }
  wear(request: RequestOf<typeof ShenQiProto.WEAR>) {
    return gnet.request(ShenQiProto.WEAR, request);
  }
}

export const shenQiMgr = new ShenQiManager();

joinGrowth('shenQi', () => shenQiMgr.info);
addPointSources({ [EPointKey.MORE_SHEN_QI_LV]: (minLv) => shenQiMgr.countPointNum(minLv) });

// Composable artifacts aren't owned yet, so the first rule goes through all ids, while the other
// two need only the owned list.
addRedPointRules({
  lyXLMain_lySQMain_unlock: () => artifactIds().some((id) => shenQiMgr.checkUnlockRed(id)),
  lyXLMain_lySQMain_upLv: () => shenQiMgr.list.some(({ id }) => shenQiMgr.checkLvRed(id)),
  lyXLMain_lySQMain_upStar: () => shenQiMgr.list.some(({ id }) => shenQiMgr.checkStarRed(id)),
});
