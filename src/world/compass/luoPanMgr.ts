import { EMgr, getNumById, gmgr, gnet, gui, IManager, type PendingRequest, showRewardsByLY } from '@/game';
import type { RewardItem } from '@/net/proto/messages';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { worldButtons, worldHooks } from '../worldHooks';
import { levelOf, luckRow, meetsPrerequisite, talentCost, talentsOfMap } from './compassRules';
import {
  BRANCH_LENGTH,
  CELL_COUNT,
  type CompassRecord,
  type LuckRecord,
  type LuckRow,
  LuoPanEvent,
  LuoPanProto,
  type RaisedTalent,
  type Talent,
  type TalentRecord,
  type TalentRow,
  type Wish,
} from './compassTypes';

declare module '@/core/registry' {
  interface Managers {
    luoPan: LuoPanManager;
  }
}

export const COMPASS_DOT = 'lyWJMain_lyLPMain';

/** A luck buff with the number of turns that it has left. */
export type Luck = LuckRow & { times: number };

/** The first talent of a branch that is below its highest level. It is `red` if the player can pay for it. */
export interface BranchDot {
  red: boolean;
  row?: number;
  col?: number;
}

const worldMap = () => gmgr.get(EMgr.WAN_JIE).worldMap;

/** Keeps the compass's talents, wish, bag and luck buffs. They arrive with the world data. */
export class LuoPanManager extends IManager {
  private _tianFuInfo: TalentRecord[] = [];
  private _wish: Wish = {};
  private _bagLen = 0;
  /** The bag as last fetched. It is stale while `_bagDirty` is set. */
  private _bag: RewardItem[] = [];
  private _bagDirty = true;
  private _buffInfo: LuckRecord = { items: [] };
  private _cacheBuffs: LuckRecord = { items: [] };
  /** The talent grid of the world `_mapId`, with a list for each branch. */
  private tianFuItems: Talent[][] = [];
  private _mapId = 0;

  constructor() {
    super(EMgr.LUO_PAN);
    this.onPush('world', (route, { compass, buff }) => {
      if (compass) this.notify(route, compass);
      if (buff) this.notify_buff(route, buff);
    });
    this.onproto(LuoPanProto.GET_COMPASS_REWARD, (reply) => {
      this._bagDirty = true;
      this.emit(LuoPanEvent.GET_COMPASS_REWARD, reply);
    });
    this.onSuccess(LuoPanProto.SET_COMPASS_WISH, () => this.emit(LuoPanEvent.SET_COMPASS_WISH));
    this.onSuccess(LuoPanProto.GET_COMPASS_BAG, ({ data }) => {
      this._bag = data.bag ?? [];
      this._bagDirty = false;
      gui.openLayer('lyLPBag');
    });
    this.onproto(LuoPanProto.GET_COMPASS_BAG_REWARD, ({ rc }) => {
      if (!rc) {
        showRewardsByLY(this._bag);
        this._bag = [];
        this.setBagLen(0);
      }
      this.emit(LuoPanEvent.GET_COMPASS_BAG_REWARD);
    });
    this.onSuccess(LuoPanProto.SHENG_JI, ({ data: { talent } }) => {
      this.emit(LuoPanEvent.SHENG_JI, this.updateTianFuItem({ id: talent?.id ?? 0, lv: talent?.lv ?? 0 }) ?? {});
    });
  }

  /** Also drops the cached grid and bag, which may belong to another character or be out of date. */
  setData({ talents = [], wish = {}, bagLen = 0 }: Partial<CompassRecord> = {}): void {
    this._tianFuInfo = talents;
    this._wish = wish;
    this.tianFuItems = [];
    this._bagDirty = true;
    this.setBagLen(bagLen);
  }

  notify(_route: string, { wish = {}, bagLen }: Partial<CompassRecord>): void {
    this._wish = { ...this._wish, ...wish };
    if (bagLen !== undefined) this.setBagLen(bagLen);
    if (Object.keys(wish).length) this.emit(LuoPanEvent.WISH_UPDATE);
  }

  // --- Spins and wishes

  openLuoPan(): void {
    gui.openLayer('lyLPMain');
  }

  /** Spins for the area in which the player's figure stands. Returns false if it stands in none. */
  requestLuoPan(num: number, isSpend = false): boolean {
    const { curMapId: mapId, curAreaId: area } = worldMap() ?? {};
    if (!mapId || !area) return false;
    gnet.send(LuoPanProto.GET_COMPASS_REWARD, { mapId, num, area, isSpend });
    return true;
  }

  openRewardPreview(type: number): void {
    gui.openLayer('lyLPRewardPreview', { mapId: worldMap()?.curMapId, areaId: worldMap()?.curAreaId, type });
  }

  getWish(): Readonly<Wish> {
    return this._wish;
  }

  requestWish(id: number): PendingRequest<typeof LuoPanProto.SET_COMPASS_WISH> {
    return gnet.request(LuoPanProto.SET_COMPASS_WISH, { id });
  }

  // --- The bag

  get bagNum(): number {
    return this._bagLen;
  }

  getBag(): readonly RewardItem[] {
    return this._bag;
  }

  openBag(): void {
    if (this._bagDirty) gnet.query(LuoPanProto.GET_COMPASS_BAG, {});
    else gui.openLayer('lyLPBag');
  }

  requestBagReward(): PendingRequest<typeof LuoPanProto.GET_COMPASS_BAG_REWARD> {
    return gnet.request(LuoPanProto.GET_COMPASS_BAG_REWARD, {});
  }

  private setBagLen(bagLen: number): void {
    const changesDot = !bagLen !== !this._bagLen;
    this._bagLen = bagLen;
    if (changesDot) redPointMgr.refresh(COMPASS_DOT);
  }

  // --- Luck buffs

  get buffInfo(): Readonly<LuckRecord> {
    return this._buffInfo;
  }

  setBuffInfo(record: LuckRecord = { items: [] }): void {
    this._buffInfo = record;
  }

  notify_buff(_route: string, { items }: LuckRecord): void {
    const byId = new Map([...this._buffInfo.items, ...items].map((item) => [item.id, item]));
    this._buffInfo = { items: [...byId.values()].filter(({ num }) => num) };
  }

  /** Takes the copy of the buffs that a battle keeps, whatever is pushed meanwhile. */
  installBuffs(): void {
    this._cacheBuffs = structuredClone(this._buffInfo);
  }

  get cacheBuffs(): Readonly<LuckRecord> {
    return this._cacheBuffs;
  }

  /** The rows of a battle's buffs, the latest first. It changes nothing, because only the server uses buffs up. */
  subFightBuffs(): LuckRow[] {
    return this._cacheBuffs.items.flatMap(({ id }) => luckRow(id) ?? []).reverse();
  }

  getQiYunItems(): Luck[] {
    return this._buffInfo.items.flatMap(({ id, num }) => {
      const row = luckRow(id);
      return row ? [{ ...row, times: num }] : [];
    });
  }

  // --- Talents

  get tianFuInfo(): readonly TalentRecord[] {
    return this._tianFuInfo;
  }

  getTianFuItems(mapId: number): readonly Talent[][] {
    if (this.tianFuItems.length && mapId === this._mapId) return this.tianFuItems;
    const talents = talentsOfMap(mapId).map((row) => ({ ...row, lv: levelOf(this._tianFuInfo, row.id) }));
    this._mapId = mapId;
    this.tianFuItems = Array.from({ length: CELL_COUNT }, (_, row) => talents.filter(({ area }) => area === row + 1));
    return this.tianFuItems;
  }

  /** The indexes of the cached grid's lines that lead to a learned talent. */
  getTianFuLineArr(): number[] {
    return this.tianFuItems.flatMap((branch, row) =>
      branch.flatMap(({ lv }, col) => (lv ? BRANCH_LENGTH * row + col : [])),
    );
  }

  tianFuCanUpdate(talentPre: TalentRow['talentPre']): boolean {
    return meetsPrerequisite(this._tianFuInfo, talentPre);
  }

  getRedPointInfo(): BranchDot[] {
    return this.tianFuItems.map((branch, row) => {
      const talent = branch.find(({ lv, levelMax }) => lv < levelMax);
      if (!talent) return { red: false };
      const [id, num] = talentCost(talent, talent.lv);
      return { red: num <= getNumById(id), row, col: branch.indexOf(talent) };
    });
  }

  getTianFuRedPoint(): boolean {
    return this.getRedPointInfo().some(({ red }) => red);
  }

  requestTalent(id: number): PendingRequest<typeof LuoPanProto.SHENG_JI> {
    return gnet.request(LuoPanProto.SHENG_JI, { id });
  }

  private updateTianFuItem(record: TalentRecord): RaisedTalent | undefined {
    this._tianFuInfo = [...this._tianFuInfo.filter(({ id }) => id !== record.id), record];
    const talent = this.tianFuItems.flat().find(({ id }) => id === record.id);
    if (!talent) return undefined;
    talent.lv = record.lv;
    const row = talent.area - 1;
    return { ...talent, row, col: this.tianFuItems[row]!.indexOf(talent) };
  }
}

export const luoPanMgr = new LuoPanManager();

worldHooks.onData.push(({ world }) => {
  luoPanMgr.setData(world?.compass);
  luoPanMgr.setBuffInfo(world?.buff);
});
worldButtons.push({
  layer: 'lyLPMain',
  side: 'right',
  icon: 'ui:icon-compass',
  tid: 'LP_NAME',
  open: () => luoPanMgr.openLuoPan(),
});
addRedPointRules({ [COMPASS_DOT]: () => luoPanMgr.bagNum > 0 });
