import {
  EMgr,
  EXlsName,
  gd,
  gmgr,
  gnet,
  gui,
  gutil_char,
  gxls,
  IManager,
  rowsOf,
  showRewardsByLY,
  sprintf_g,
} from '@/game';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { parseJsonList } from '@/core/data/json';
import { assign, clone } from '@/core/data/objects';
import type { ResponseOf, Success } from '@/core/events/reply';
import { colorStr, formatColor } from '@/core/text/richText';
import type { Span } from '@/core/time/timeSpans';
import { userMgr } from '@/player/userMgr';
import { CommonEvent } from '@/shell/common/commonEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { IsoThingManager } from '@/world/iso';
import { formatItemKey } from '@/world/iso/isoTypes';
import '../jmAccessor';
import './itemDetails';
import './warDots';
import { ZMWarEvent, ZMWarProto } from './warProto';
import { attackHoursAt, idPosAdd, jmWarParserMapKey } from './warRules';
import {
  EJmWarBuildingStatus,
  EJmWarGridType,
  EJmWarItemId,
  EZMWarDataID,
  EZMWarTagType,
  type WarBuilding,
  type WarCardHp,
  type WarEffect,
  type WarFormation,
  type WarInfo,
  type WarPush,
  type WarTag,
  type WarWarn,
} from './warTypes';

declare module '@/core/registry' {
  interface Managers {
    zMWar: ZMWarManager;
  }
}

const { BOX, BUILDING, JM_BOX, TOWER } = EJmWarGridType;
const DOT = 'lyDFMain_lyZMMain_lyZMWarMain_lyZMWarTask';
const MAP = 'lyZMWarMap';
const DOOMED = '#cd4f4f';
/** Closed with the map, in this order. */
const LAYERS = [
  MAP,
  'lyZMWarJmBag',
  'lyZMWarBag',
  'lyZMWarBuid',
  'lyZMWarRecord',
  'lyJMInfoRankLayer',
  'lyJMInfoRankRewards',
  'lyZMWarBuidFormations',
  'lyJMInfoShowLayer',
];
/** The items that show what stands under the fog. */
const REVEALING: readonly number[] = [EJmWarItemId.MJXZ, EJmWarItemId.SZZX];
/** The lowest position that may move the sect. */
const MOVE_POSITION = 3;

const typeOf = (gridId: number): EJmWarGridType | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, gridId)?.type;

/** Each entry replaces the held one with its id, or is added. */
function put<Entry extends { id?: unknown }>(entries: readonly Entry[], held: Entry[]): void {
  for (const entry of entries) {
    const index = held.findIndex(({ id }) => id === entry.id);
    if (index < 0) held.push(entry);
    else held[index] = entry;
  }
}

/** Holds the state of the sect war: what the player's sect knows of the map, and what the player has in it. */
export class ZMWarManager extends IManager {
  /** The things of the open map. */
  isomap: IsoThingManager | undefined;
  /** The key of the own sect's base; empty once another sect has taken it. */
  selfKey = '';
  beFoundNum = 0;
  survivalJMNum = 0;
  maxBoxNum = 0;
  maxJmBoxNum = 0;
  maxTowerNum = 0;
  maxBuildingNum = 0;
  /** These four count what the sect has discovered. */
  curBoxNum = 0;
  curJmBoxNum = 0;
  curTowerNum = 0;
  curBuildingNum = 0;
  /** The enemy groups wiped out by the present attack. */
  fighWinRound = 0;
  timeInterVal: Span = { startTs: 0, endTs: 0 };
  openInterVal: Span & { resetTs: number } = { startTs: 0, endTs: 0, resetTs: 0 };

  private _round = 0;
  private _propNum = 0;
  private _huFaVal = 0;
  private _jmMoveNum = 0;
  private _baseJJCRNum = 0;
  private _towerJJCRNum = 0;
  private _warns = new Map<number, WarWarn[]>();
  private _boxes: string[] = [];
  private _trove: GoodsItem[] = [];
  private _bag: GoodsItem[] = [];
  private _shopItemBuys: GoodsItem[] = [];
  private _buildings = new Map<string, WarBuilding>();
  private _cardHpMpList: WarCardHp[] = [];
  private _tempCardHpMpList: WarCardHp[] | undefined;
  private _cardHpMps = new Map<string, WarCardHp>();
  private _formations: WarFormation[] = [];
  private _tags: WarTag[] = [];
  private _skillIds: number[] = [];
  /** By column and row: what stands under a fogged tile. */
  private _maskTags = new Map<number, Map<number, EJmWarGridType>>();
  private _ready = false;
  private _mapHoldIdPos = '';
  private _settleInfo: ResponseOf<typeof ZMWarProto.GETSETTLEINFO> | undefined;
  private _buildingDetails: Success<typeof ZMWarProto.GETBUILDINGINFO> | undefined;

  constructor() {
    super(EMgr.ZM_WAR);
    this.followReplies();
    this.on(TimeTriggerEvent.H_24, () => this.data_24h());
  }

  // --- Replies

  private followReplies(): void {
    this.follow(ZMWarProto, {
      GETINFO: ({ data }) => this.setData(data),
      MOVE: () => {
        gui.tidTip('LYZMWARBUID_22');
        this.close('lyZMWarBuid');
      },
      GETBUILDINGINFO: (reply) => {
        if (reply.body.id) this._buildingDetails = reply;
      },
      SETATTACKSIGN: () => gui.tidTip('LYFORMATION_9'),
      CLEARATTACKSIGN: () => gui.tidTip('LYZMWARBUID_23'),
      OPENBOX: ({ data: { reward } }) => {
        if (!reward) return;
        showRewardsByLY(reward);
        this.close('lyZMWarBox');
      },
      GETJMTROVE: ({ data }) => {
        this._trove = (data.trove as GoodsItem[] | undefined) ?? [];
      },
      BUYITEM: ({ data: { shopItemBuys = [] } }) => {
        gui.tidTip('sameless_98');
        const bought = shopItemBuys.filter(({ num }) => num).map(({ id = 0, num = 0 }) => ({ id, num }));
        put(bought, this._shopItemBuys);
      },
      USEITEM: (reply) => this.useItemShow(reply),
      GETSETTLEINFO: ({ data }) => {
        this._settleInfo = data;
        const isFighting = gmgr.get(EMgr.FIGHT).fighting && !gui.getLayer(MAP) && !gui.getLayer('lyZMWarMain');
        if (!gmgr.get(EMgr.ZONG_MEN).checkWarRoundSettle(true) && !isFighting) this.openSettel();
      },
      GETFORMATIONS: ({ data: { cardHpMpList, formations }, body }) => {
        if (body.id) return;
        if (cardHpMpList) this.setCardHpMpList(clone(cardHpMpList));
        if (!formations) return;
        this._formations = formations.toSorted((a, b) => (a.group ?? 0) - (b.group ?? 0));
        gmgr.get(EMgr.FORMATION).setWarFormationData(this._formations as never);
      },
      CLEARBUILDINGFORMATIONS: ({ body: { id, groups = [] } }) => {
        if (id) for (const held of this._formations) if (groups.includes(held.group ?? 0)) held.id = '';
      },
      SETBUILDINGFORMATIONS: () => gui.tidTip('LYFORMATION_9'),
    });
  }

  private close(layer: string): void {
    if (gui.getLayer(layer)) gui.closeLayer(layer);
  }

  // --- Data from the server

  /** Runs at each login. */
  open(isNew: boolean): void {
    this.fixOpenInterVal();
    this.fixACTInterVal();
    if (!isNew) {
      // Changes may have been lost with the connection.
      if (this.isomap) gnet.send(ZMWarProto.GETINFO, {});
      return;
    }
    this.clear();
    this._warns.clear();
    this._boxes = [];
    this._trove = [];
    this._shopItemBuys = [];
    this._skillIds = [];
    this._tempCardHpMpList = undefined;
    this._round = this._propNum = this._huFaVal = this._jmMoveNum = this._baseJJCRNum = this._towerJJCRNum = 0;
    this.selfKey = '';
  }

  /** Takes the state that is sent when the map opens, and lays it on the map. */
  setData(data: WarInfo): void {
    if (!this._ready)
      for (const { type, num } of rowsOf(EXlsName.JIE_MENG_WAR)) {
        if (type === BOX) this.maxBoxNum += num;
        else if (type === JM_BOX) this.maxJmBoxNum += num;
        else if (type === BUILDING) this.maxBuildingNum += num;
        else if (type === TOWER) this.maxTowerNum += num;
      }
    this._ready = true;
    this.curBoxNum = this.curJmBoxNum = this.curTowerNum = this.curBuildingNum = 0;
    this.beFoundNum = this.survivalJMNum = 0;
    this.selfKey = '';
    this._bag = (data.bag ?? []) as GoodsItem[];
    const placesBefore = [...this._buildings.keys()];
    const boxesBefore = this._boxes;
    this._boxes = data.boxes ?? [];
    this._round = data.round ?? 0;
    this._propNum = this.suppliesLeft(data.propNum);
    this._huFaVal = data.huFaVal ?? 0;
    this._jmMoveNum = data.jmMoveNum ?? 0;
    this._baseJJCRNum = data.baseJJCRNum ?? 0;
    this._towerJJCRNum = data.towerJJCRNum ?? 0;
    this._skillIds = data.skillIds ?? [];
    this.setWarn(data.warns ?? []);
    this._shopItemBuys = (data.shopItemBuys ?? []) as GoodsItem[];
    this.data_24h();
    this.initMapData(data);
    this.setBuidInfo(data.buildings ?? []);
    this.isomap?.refreshThing(placesBefore);
    for (const key of boxesBefore) if (!this.activeBox(key)) this.removeBox(key);
    this.emit(ZMWarEvent.MAP_READY);
    this.setAllTagsData();
  }

  initMapData(data: WarInfo): void {
    const map = this.isomap;
    map?.setMasks(data.masks ?? []);
    const keys = this.fillMapDataKeys(data);
    map?.addCustoms(keys);
  }

  /** Counts what is on the map, and returns the keys of all its things. */
  fillMapDataKeys({ buildings = [], boxes = [], grids = [] }: WarInfo): string[] {
    const keys: string[] = [];
    const ownSect = gmgr.get(EMgr.ZONG_MEN).id;
    for (const record of buildings) {
      const { id, isFound, jmId, status, effects = [] } = record;
      if (!id) continue;
      keys.push(id);
      const [gridId, col, row] = jmWarParserMapKey(id);
      const type = typeOf(gridId);
      if (type === undefined) {
        console.error('please check ID: ', gridId, ' in ', EXlsName.JIE_MENG_WAR);
        continue;
      }
      if (!this.isFogged(col, row)) this.accumulaCurNum(gridId, 1);
      if (isFound) this.accumulaCurNum(gridId, 1, record);
      if (type === BUILDING && jmId && status !== EJmWarBuildingStatus.DESTROY) this.survivalJMNum += 1;
      if (!jmId || jmId !== ownSect) continue;
      if (type === BUILDING) this.selfKey = id;
      this.markRevealed(effects);
    }
    const present = { [BOX]: 0, [JM_BOX]: 0 };
    for (const key of boxes) {
      if (!key) continue;
      keys.push(key);
      const [gridId, col, row] = jmWarParserMapKey(key);
      if (!this.isFogged(col, row)) this.accumulaCurNum(gridId, 1);
      const type = typeOf(gridId);
      if (type === BOX || type === JM_BOX) present[type] += 1;
    }
    // Opened boxes have been discovered.
    this.curBoxNum += this.maxBoxNum - present[BOX];
    this.curJmBoxNum += this.maxJmBoxNum - present[JM_BOX];
    return [...keys, ...grids];
  }

  /** Notes what revealing items show under the fog, and returns the keys of those things. */
  private markRevealed(effects: readonly WarEffect[]): string[] {
    const keys = effects.flatMap(({ id = 0, para }) => (REVEALING.includes(id) ? parseJsonList<string>(para) : []));
    for (const key of keys) {
      const [gridId, col, row] = jmWarParserMapKey(key);
      const column = this._maskTags.get(col) ?? new Map<number, EJmWarGridType>();
      this._maskTags.set(col, column.set(row, typeOf(gridId) ?? EJmWarGridType.EMPTY));
    }
    return keys;
  }

  /** With a record it counts a scouted sect, otherwise a discovered thing. */
  accumulaCurNum(gridId: number, amount: number, record?: WarBuilding): void {
    const type = typeOf(gridId);
    if (record) this.beFoundNum += amount;
    else if (type === BOX) this.curBoxNum += amount;
    else if (type === JM_BOX) this.curJmBoxNum += amount;
    else if (type === TOWER) this.curTowerNum += amount;
    else if (type === BUILDING) this.curBuildingNum += amount;
  }

  /** Takes a change of the war. What lies on the map is only followed while the map is open. */
  notify(war: WarPush | undefined): void {
    if (!war || !Object.keys(war).length) return;
    const changed: string[] = [];
    const changedFog: string[] = [];
    const hasOpened = !!this.isomap && this.mergeMap(war, changed, changedFog);
    if (war.warns) this.setWarn(war.warns, changed);
    const counts = this.mergeCounts(war);
    if (changed.length) {
      this.isomap?.refreshThing(changed);
      this.emit(ZMWarEvent.MAPUPDATE, { type: 1, updateIdPos: changed });
    }
    if (war.skillIds) this._skillIds = war.skillIds;
    if (changedFog.length) {
      this.isomap?.refreshMaskThing(changedFog);
      this.emit(ZMWarEvent.MAPUPDATE, { type: 2, updateIdMaskPos: changedFog });
    }
    if (counts.length) this.emit(CommonEvent.MONEYITEMNUM, { ids: counts });
    if (hasOpened && this.isEmptyMasks) {
      redPointMgr.refresh(DOT);
      this.emit(ZMWarEvent.EMPTYMASKS);
    }
  }

  /** Somebody has opened it, perhaps while it was off the screen. */
  private removeBox(key: string): void {
    this.delTag(key, EZMWarTagType.BOX);
    this.isomap?.removeCustoms([key]);
  }

  /** Returns whether fog has lifted. */
  private mergeMap(war: WarPush, changed: string[], changedFog: string[]): boolean {
    const { area, masks, trove, bag, boxes, cardHpMpList, buildings } = war;
    const lifted = area ? [area] : masks ? this.isomap!.handler.openedBy(masks) : [];
    for (const [col, row] of lifted) {
      this.isomap!.handler.clearMaskByPos(col, row);
      const item = this.isomap!.handler.getMapItem(col, row);
      const type = item && typeOf(item.id);
      if (!type || type === EJmWarGridType.EMPTY || type === EJmWarGridType.DECORATION) continue;
      this.accumulaCurNum(item.id, 1);
      idPosAdd(formatItemKey(item.id, col, row), changed);
    }
    if (trove) put(trove, this._trove);
    if (bag) put(bag, this._bag);
    if (boxes) {
      this._boxes = this._boxes.filter((key) => key !== boxes);
      this.removeBox(boxes);
      idPosAdd(boxes, changed);
    }
    if (cardHpMpList) this._tempCardHpMpList = clone(cardHpMpList);
    if (buildings) this.mergeBuildings(clone(buildings), changed, changedFog);
    return lifted.length > 0;
  }

  private mergeBuildings(pushed: WarPush['buildings'] & {}, changed: string[], changedFog: string[]): void {
    const ended: WarWarn[] = [];
    const ownSect = gmgr.get(EMgr.ZONG_MEN).id;
    for (const { effects, delEffects, ...record } of pushed) {
      const held = this._buildings.get(record.id);
      const type = typeOf(jmWarParserMapKey(record.id)[0]);
      if (!held || !type) continue;
      if (effects) {
        put(effects, (held.effects ??= []));
        if (record.id === this.selfKey) idPosAdd(this.markRevealed(effects), changedFog);
      }
      if (delEffects) held.effects = held.effects?.filter(({ id = 0 }) => !delEffects.includes(id));
      const { jmId, isFound } = record;
      const warn = this.getIsVailWarn(record.id, [type]);
      const hasChangedHands = jmId !== undefined && jmId !== (held.jmId ?? 0);
      if (hasChangedHands && warn && (type === BUILDING ? held.jmId !== ownSect : held.jmId === ownSect))
        ended.push(warn);
      if (type === BUILDING) {
        if (hasChangedHands && held.jmId !== ownSect && !jmId) this.survivalJMNum -= 1;
        else if (hasChangedHands && !held.jmId && jmId !== ownSect) this.survivalJMNum += 1;
        if (jmId && jmId === ownSect) this.selfKey = record.id;
        else if (hasChangedHands && record.id === this.selfKey) this.selfKey = '';
        if (isFound !== undefined && isFound !== !!held.isFound) this.beFoundNum += isFound ? 1 : -1;
      }
      idPosAdd(record.id, changed);
      this.setBuidInfo([record]);
    }
    if (ended.length) this.delWarn(ended);
  }

  private mergeCounts(war: WarPush): GoodsItem[] {
    const shown: GoodsItem[] = [];
    if (war.huFaVal !== undefined) {
      this._huFaVal = war.huFaVal;
      shown.push({ id: EZMWarDataID.huFaVal, num: war.huFaVal });
    }
    if (war.propNum !== undefined) {
      this._propNum = this.suppliesLeft(war.propNum);
      shown.push({ id: EZMWarDataID.propNum, num: this._propNum });
    }
    this._jmMoveNum = war.jmMoveNum ?? this._jmMoveNum;
    this._baseJJCRNum = war.baseJJCRNum ?? this._baseJJCRNum;
    this._towerJJCRNum = war.towerJJCRNum ?? this._towerJJCRNum;
    if (war.round) this.round = war.round;
    return shown;
  }

  private suppliesLeft(used = 0): number {
    return gxls.getter.getJmConfig().warPropNum - used;
  }

  /** Runs when the map closes. */
  clear(): void {
    this.isomap?.destroy();
    this.isomap = undefined;
    this._buildings.clear();
    this._buildingDetails = this._settleInfo = undefined;
    this._bag = [];
    this._tags = [];
    this._formations = [];
    this.setCardHpMpList([]);
    this._ready = false;
    this._mapHoldIdPos = '';
    this._maskTags.clear();
    this.maxBoxNum = this.maxJmBoxNum = this.maxTowerNum = this.maxBuildingNum = 0;
    this.curBoxNum = this.curJmBoxNum = this.curTowerNum = this.curBuildingNum = 0;
    this.beFoundNum = this.survivalJMNum = 0;
    gmgr.get(EMgr.FORMATION).clearWarFormations();
  }

  /** What counts by the day starts anew; the server sends the rest. */
  data_24h(): void {
    this.fixOpenInterVal();
    this.fixACTInterVal();
  }

  fixOpenInterVal(): void {
    this.openInterVal = gxls.getter.getWarOpenTs();
    // After the war's end the next week's counts.
    if (gd.sysTs >= this.openInterVal.endTs) {
      const nextWeek = new Date(this.openInterVal.resetTs);
      this.openInterVal = gxls.getter.getWarOpenTs(nextWeek.setDate(nextWeek.getDate() + 7));
    }
  }

  fixACTInterVal(): void {
    this.timeInterVal = attackHoursAt(gd.sysTs);
  }

  // --- Warnings and markers

  /** Warnings that have ended are left out. The keys of the others are added to the list. */
  setWarn(warns: readonly WarWarn[], changed?: string[]): void {
    const tags: WarTag[] = [];
    for (const warn of warns) {
      const { id = '', endTs = 0, type = 0 } = warn;
      if (endTs <= gd.sysTs) continue;
      const held = this._warns.get(type) ?? [];
      put([warn], held);
      this._warns.set(
        type,
        held.sort((a, b) => (b.endTs ?? 0) - (a.endTs ?? 0)),
      );
      tags.push({ idPos: id, endTs, type: EZMWarTagType.FIGHT });
      if (changed) idPosAdd(id, changed);
    }
    gd.val(KEYS.LYZMWAR_WAR, true);
    this.addTag(tags);
  }

  addTag(tags: WarTag[]): void {
    for (const tag of tags) {
      if (!tag.idPos) continue;
      const [, col, row] = jmWarParserMapKey(tag.idPos);
      tag.v2Pos = this.isomap?.handler.rowColToPosition(col, row) ?? { x: 0, y: 0 };
      const index = this._tags.findIndex(({ idPos }) => idPos === tag.idPos);
      if (index < 0) this._tags.push(tag);
      else this._tags[index] = tag;
    }
    this.emit(ZMWarEvent.ADDTAG, tags);
  }

  setAllTagsData(): void {
    const fights = [...this._warns.values()]
      .flat()
      .filter(({ id = '', endTs = 0 }) => endTs > gd.sysTs && this.getBuidInfo(id)?.jmName)
      .map(({ id = '', endTs }): WarTag => ({ idPos: id, endTs, type: EZMWarTagType.FIGHT }));
    const boxes = this._boxes
      .filter((key) => {
        const [, col, row] = jmWarParserMapKey(key);
        return !this.isFogged(col, row);
      })
      .map((idPos): WarTag => ({ idPos, type: EZMWarTagType.BOX }));
    this.addTag([...fights, ...boxes]);
  }

  delTag(idPos: string, type: EZMWarTagType): void {
    this._tags = this._tags.filter((tag) => tag.idPos !== idPos || tag.type !== type);
    this.emit(ZMWarEvent.DELTAG, { idPos, type });
  }

  getIsVailWarn(idPos: string, types: readonly number[]): WarWarn | undefined {
    return types.flatMap((type) => this._warns.get(type) ?? []).find(({ id }) => id === idPos);
  }

  delWarn(warns: readonly Pick<WarWarn, 'type' | 'id'>[]): void {
    for (const { type = 0, id = '' } of warns) {
      this._warns.set(type, this._warns.get(type)?.filter((held) => held.id !== id) ?? []);
      this.delTag(id, EZMWarTagType.FIGHT);
    }
  }

  /** Whether an attack on the sect is going on. */
  get vailWarn(): boolean {
    return [...this._warns.values()].flat().some(({ endTs = 0 }) => endTs > gd.sysTs);
  }

  // --- What screens and things ask

  get round(): number {
    return this._round;
  }
  set round(round: number) {
    if (round === this._round) return;
    this._round = round;
    this.emit(ZMWarEvent.NEWROUND);
  }

  getBuidInfo(idPos: string): WarBuilding | undefined {
    return this._buildings.get(idPos);
  }

  /** How many rings of gates are in this state. */
  ringsWith(status: EJmWarBuildingStatus): number {
    const keys = [...this._buildings].filter(([, record]) => record.status === status).map(([key]) => key);
    return new Set(keys.map((key) => jmWarParserMapKey(key)[0])).size;
  }

  setBuidInfo(records: readonly WarBuilding[]): void {
    for (const record of records) {
      const { id } = record;
      if (id) this._buildings.set(id, assign(this._buildings.get(id) ?? {}, record));
    }
  }

  /** Whether the box is still closed. */
  activeBox(idPos: string): boolean {
    return this._boxes.includes(idPos);
  }

  private isFogged(col: number, row: number): boolean {
    return !!this.isomap?.handler.isMask(col, row);
  }

  /** What the sect has scouted under a fogged tile. */
  getMaskTag(col: number, row: number): EJmWarGridType | undefined {
    return this._maskTags.get(col)?.get(row);
  }

  get isEmptyMasks(): boolean {
    return !!this.isomap?.handler.isEmptyMasks();
  }

  /** Lifts the fog of a tile for one supply. */
  hitTest([col, row]: readonly [col: number, row: number]): void {
    const isNearOpen = [
      [col - 1, row],
      [col + 1, row],
      [col, row - 1],
      [col, row + 1],
    ].some(([c, r]) => this.isOnMap(c!, r!) && !this.isFogged(c!, r!));
    if (!isNearOpen) gui.tidTip('LYZMWARMAP_FAR');
    else if (this._propNum <= 0) gui.tidTip('LYZMWARMAP_NOSUPPLY');
    else gnet.send(ZMWarProto.UNLOCKAREA, { col, row });
  }

  private isOnMap(col: number, row: number): boolean {
    const { mapSize } = this.isomap!.handler;
    return col >= 0 && row >= 0 && col < mapSize.col && row < mapSize.row;
  }

  set mapHoldIdPos(idPos: string) {
    this._mapHoldIdPos = idPos;
  }

  /** What is known of the building that was tapped last. */
  getHoldDetailInfo(): ResponseOf<typeof ZMWarProto.GETBUILDINGINFO> | undefined {
    const details = this._buildingDetails;
    return details?.body.id === this._mapHoldIdPos ? details.data : undefined;
  }

  getUseItems(ids: number | readonly number[]): GoodsItem[] {
    const wanted = [ids].flat();
    return this._bag.filter(({ id }) => wanted.includes(id));
  }

  getDataByItemKey(name: string): number | undefined {
    if (name === EZMWarDataID[EZMWarDataID.propNum]) return this._propNum;
    return name === EZMWarDataID[EZMWarDataID.huFaVal] ? this._huFaVal : undefined;
  }

  gethasBuyItemNum(shopItemId: number): number {
    return this._shopItemBuys.find(({ id }) => id === shopItemId)?.num ?? 0;
  }

  get warns(): ReadonlyMap<number, readonly WarWarn[]> {
    return this._warns;
  }
  get tags(): readonly WarTag[] {
    return this._tags;
  }
  get trove(): readonly GoodsItem[] {
    return this._trove;
  }
  get skillIds(): readonly number[] {
    return this._skillIds;
  }
  get jmMoveNum(): number {
    return this._jmMoveNum;
  }
  get baseJJCRNum(): number {
    return this._baseJJCRNum;
  }
  get towerJJCRNum(): number {
    return this._towerJJCRNum;
  }
  get isSettle(): boolean {
    return gmgr.get(EMgr.ZONG_MEN).isSettle;
  }

  // --- Groups and their health

  get formations(): readonly WarFormation[] {
    return this._formations;
  }

  getFomrations(group: number): WarFormation | undefined {
    return this._formations.find((held) => held.group === group);
  }

  get cardHpMpList(): (WarCardHp & { uniqueId: string })[] {
    return this._cardHpMpList as (WarCardHp & { uniqueId: string })[];
  }

  setFormationsHpMp(list: readonly WarCardHp[]): void {
    this._cardHpMps = new Map(list.map((entry) => [entry.uniqueId ?? '', entry]));
  }

  setCardHpMpList(list: readonly WarCardHp[]): void {
    this._cardHpMpList = [...list];
    this.setFormationsHpMp(list);
  }

  /** Makes the health that arrived during a battle the present one. */
  fixCardHpMpList(): void {
    if (this._tempCardHpMpList) this.setCardHpMpList(this._tempCardHpMpList);
    this._tempCardHpMpList = undefined;
  }

  packWarFormationItem(entries: readonly FormationEntry[], group: number, idPos: string): WarFormation {
    const placed = entries.flatMap(({ uniqueId, position }) => {
      const card = uniqueId ? cardStorage.getCardByUid(uniqueId) : undefined;
      return card ? [{ card, position }] : [];
    });
    const cards = placed.map(({ card: { id, lv, star, uniqueId }, position }) => {
      const { curHp = 100, maxHp = 100, hpPer = 1 } = this._cardHpMps.get(uniqueId) ?? {};
      return { id, lv, star, curHp, maxHp, hpPer, uniqueId, position };
    });
    const ce = placed.reduce((sum, { card }) => sum + card.ce, 0);
    return { cards, group, ce, id: idPos, uid: userMgr.uid, name: userMgr.name };
  }

  // --- Items and moves

  /** Asks for the use of an item, for which a building may be named. Returns whether the request was sent. */
  useItem(itemId: number, idPos: string): boolean {
    const { selfZhiWeiId } = gmgr.get(EMgr.ZONG_MEN);
    if (!gxls.getter.checkJmWarItemZhiWei(selfZhiWeiId, itemId)) {
      const limit = gxls.getter.getJmConfig().proLimit.find(([item]) => item === itemId)?.[1];
      this.tellPosition(limit || MOVE_POSITION);
      return false;
    }
    if (itemId === EJmWarItemId.MJXZ && !this._useItem_1(BUILDING, 'ITEMDETAIL2_0')) return false;
    if (itemId === EJmWarItemId.SZZX && !this._useItem_1(TOWER, 'ITEMDETAIL2_1')) return false;
    gnet.send(ZMWarProto.USEITEM, { id: itemId, paras: [idPos] });
    return true;
  }

  private tellPosition(position: number): void {
    gui.tidTip('LYZMWARBUID_9', gutil_char<string[]>('LYZMMAIN_1')[position]);
  }

  /** Whether an item still has something of the type to reveal; otherwise it tells the player. */
  private _useItem_1(type: EJmWarGridType, textKey: string): boolean {
    const isHidden = ([id, { jmId }]: [string, WarBuilding]) => {
      const [gridId, col, row] = jmWarParserMapKey(id);
      return (
        typeOf(gridId) === type && (type === TOWER || !!jmId) && this.isFogged(col, row) && !this.getMaskTag(col, row)
      );
    };
    if (!this.isomap || [...this._buildings].some(isHidden)) return true;
    gui.tidTip(textKey);
    return false;
  }

  /** Effects arrive by push; an item used on a building is confirmed here. */
  useItemShow({ body: { paras = [] } }: Success<typeof ZMWarProto.USEITEM>): void {
    if (paras[0]) gui.tidTip('LYZMWARMAP_USED');
  }

  /** Asks whether to move the sect to a free building. */
  buildingMove(idPos: string): void {
    const { id, selfZhiWeiId } = gmgr.get(EMgr.ZONG_MEN);
    const { jmId: holder, status } = this.getBuidInfo(idPos) ?? {};
    if (holder && holder !== id) return gui.tidTip('LYZMWARBUID_7');
    const { moveProLimit, warMigrateTime } = gxls.getter.getJmConfig();
    const lowest = moveProLimit || MOVE_POSITION;
    if (selfZhiWeiId > lowest) return this.tellPosition(lowest);
    if (this._jmMoveNum >= warMigrateTime) return gui.tidTip('LYZMWARBUID_8');
    const left = formatColor(1, warMigrateTime - this._jmMoveNum);
    const question = sprintf_g('LYZMWARBUID_27', left, warMigrateTime);
    const isDoomed = status === EJmWarBuildingStatus.PREVIEW;
    gui.confirm(isDoomed ? `${colorStr(gutil_char('LYZMWARMAP_DOOMED'), DOOMED)}\n${question}` : question, () =>
      gnet.send(ZMWarProto.MOVE, { id: idPos }),
    );
  }

  // --- The war's end

  get settleInfo(): ResponseOf<typeof ZMWarProto.GETSETTLEINFO> | undefined {
    return this._settleInfo;
  }
  set settleInfo(info: ResponseOf<typeof ZMWarProto.GETSETTLEINFO> | undefined) {
    this._settleInfo = info;
  }

  /** Shows how the war has ended for the sect, after asking for it if necessary. */
  openSettel(): void {
    if (!this._settleInfo) gnet.send(ZMWarProto.GETSETTLEINFO, {});
    else gui.openLayer(this._settleInfo.isWin ? 'lyZMWarSuccess' : 'lyZMWarFailure');
  }

  /** Leaves the map with all that lies over it. */
  closeAllLy(): void {
    if (gui.getLayer(MAP)) for (const layer of LAYERS) this.close(layer);
  }
}

export const zMWarMgr = new ZMWarManager();
