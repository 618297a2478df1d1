/*
 * Keeps the client's record of the player's treasures and answers what can be composed, levelled
 * or starred. Login data and pushes both pass through `store` into one map, which the checks then
 * read together with the bag and the player's level. `lvUp` and `starUp` only send requests; the
 * map changes when the push arrives. Loading the module creates the one manager, joins its data to
 * the player's growth and registers the red dot rules.
 */
import { EMgr, getNumById, gmgr, gnet, IManager, isItemsEnough } from '@/game';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { CardAttr_Dirty } from '@/cards/store/cardParts';
import { EBagType } from '@/core/constants/bagTypes';
import { clone } from '@/core/data/objects';
import type { RequestOf } from '@/core/events/reply';
import { bagMgr } from '@/items/bag/bagMgr';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { composeNeed, type Treasure } from '../treasures/treasureRules';
import {
  lbGetUpStarSuiPianSpends,
  lbHasEnoughSpends,
  lbLevelUpCosts,
  lbTranSuiPianID,
  ofQuality,
  treasureIds,
  without,
} from './lingBaoRules';
import { type Fragments, LingBaoEvent, LingBaoProto } from './lingBaoTypes';
import './treasureDetails';

declare module '@/core/registry' {
  interface Managers {
    lingBao: LingBaoManager;
  }
}

type LingBaoData = { actList?: Treasure[] } | undefined;

const heldFragments = (): Fragments[] => bagMgr.getBagList(EBagType.LB_FRAGMENT, false);

/** The player's treasures. They change only through pushes. */
export class LingBaoManager extends IManager {
  /**
   * Setting a known id keeps its place, so `Data` lists the treasures in the order in which they
   * were first stored.
   */
  private readonly _map = new Map<number, Treasure>();

  constructor() {
    super(EMgr.LING_BAO);
    this.onLoginData((isNew, { lingBao }) => this.setData(lingBao, isNew));
    this.onPush('lingBao', (_route, change) => this.notify(change));
    this.follow(LingBaoProto);
  }

  /**
   * With `isNew` the map is emptied first and nothing is announced, or else each treasure already
   * owned would be presented as a gain. Otherwise the map stays, and only treasures that it lacked
   * are announced.
   */
  setData(data: LingBaoData, isNew: boolean): void {
    if (isNew) this._map.clear();
    const newIds = this.store(data);
    if (newIds.length && !isNew) this.emit(LingBaoEvent.NEW_LING_BAO, newIds);
  }

  /**
   * The store comes first because the red dots and the listeners read the map: the fragments page
   * looks up the new treasure by its id as soon as the event reaches it.
   */
  notify(push: LingBaoData): void {
    const newIds = this.store(push);
    gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.CE_DIRTY);
    redPointMgr.refreshIterChild('lyXLMain_lyLBMain');
    if (newIds.length) this.emit(LingBaoEvent.NEW_LING_BAO, newIds);
  }

  /** Returns the ids of the treasures that the player didn't have before. */
  private store(data: LingBaoData): number[] {
    const treasures = data?.actList ?? [];
    // Must run before the loop below, after which every id would count as known.
    const newIds = treasures.map(({ id }) => id).filter((id) => !this._map.has(id));
    for (const treasure of treasures) this._map.set(treasure.id, clone(treasure));
    return newIds;
  }

  /**
   * The array is new at each call, but the treasures in it are the stored objects, so callers must
   * not change them.
   */
  get Data(): { actList: Treasure[] } {
    return { actList: [...this._map.values()] };
  }
  getOneData(id: number): Treasure | undefined {
    return this._map.get(id);
  }

  /** The fragments of a quality that are left beside those already chosen. */
  getQualitySuiPians(quality: number, chosen: readonly (readonly Fragments[])[]): Fragments[] {
    return without(ofQuality(heldFragments(), quality), chosen.flat());
  }

  /** Whether it has the highest level that the player's realm allows. */
  isLimitLv(id: number): boolean {
    // No costs means that the cap is reached. A treasure that isn't owned gives false, not true.
    const treasure = this.getOneData(id);
    return !!treasure && !lbLevelUpCosts(treasure, userMgr.lv);
  }
  /** Whether it has the highest level that any player can give it. */
  checkMaxLv(id: number): boolean {
    const treasure = this.getOneData(id);
    return !!treasure && !lbLevelUpCosts(treasure, userMgr.limitLv);
  }
  checkMaxStar(id: number): boolean {
    const treasure = this.getOneData(id);
    return !!treasure && !lbGetUpStarSuiPianSpends(treasure);
  }

  /**
   * An owned treasure gets 0 for its fragment and so never shows as ready to compose. For the
   * others the whole price must be held: 70 fragments are enough where 30 are needed.
   */
  checkUnlockRed(id: number): boolean {
    const fragment = this._map.has(id) ? 0 : lbTranSuiPianID(id);
    return !!fragment && getNumById(fragment) >= composeNeed(fragment);
  }
  checkLvRed(id: number): boolean {
    const treasure = this.getOneData(id);
    const costs = treasure && lbLevelUpCosts(treasure, userMgr.lv);
    return !!costs && isItemsEnough(costs);
  }
  /**
   * Checks the goods before the fragments. The treasure's own fragments are set aside before the
   * rest are counted by quality, so a true here means that one valid pick exists.
   */
  checkStarRed(id: number): boolean {
    const treasure = this.getOneData(id);
    const costs = treasure && lbGetUpStarSuiPianSpends(treasure);
    if (!costs || !isItemsEnough(costs.itemSpend)) return false;
    return lbHasEnoughSpends(costs.suiPianSpend, lbTranSuiPianID(id), heldFragments());
  }

  lvUp(request: RequestOf<typeof LingBaoProto.LVUP>) {
    return gnet.request(LingBaoProto.LVUP, request);
  }
  starUp(request: RequestOf<typeof LingBaoProto.STARUP>) {
    return gnet.request(LingBaoProto.STARUP, request);
  }
}

export const lingBaoMgr = new LingBaoManager();

// Passes a function, so that growth can read the present treasures instead of a list taken at
// load.
joinGrowth('lingBao', () => lingBaoMgr.Data);

// The names form a tree: `notify` refreshes everything under `lyXLMain_lyLBMain`, and the level
// and star rules share the branch `uplvStar`, which marks one tab.
addRedPointRules({
  lyXLMain_lyLBMain_unlock: () => treasureIds().some((id) => lingBaoMgr.checkUnlockRed(id)),
  lyXLMain_lyLBMain_uplvStar_upLv: () => treasureIds().some((id) => lingBaoMgr.checkLvRed(id)),
  lyXLMain_lyLBMain_uplvStar_upStar: () => treasureIds().some((id) => lingBaoMgr.checkStarRed(id)),
});
