import { EMgr, EXlsName, gd, gmgr } from '@/game';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { parseJsonList } from '@/core/data/json';
import { mixinArrByKey } from '@/core/data/lists';
import { assign, clone } from '@/core/data/objects';
import { formatItemKey, formatMaskKey } from '@/world/iso/isoTypes';
import type { WarThingManager } from './things/warThingManager';
import { ZMWarEvent } from './warProto';
import { idPosAdd, jmWarParserMapKey } from './warRules';
import { typeOf, WarStore } from './warStore';
import {
  EJmWarGridType,
  EJmWarItemId,
  EZMWarTagType,
  type WarBuilding,
  type WarEffect,
  type WarInfo,
  type WarPush,
  type WarTag,
  type WarWarn,
} from './warTypes';

const { BUILDING, DECORATION, EMPTY } = EJmWarGridType;
/** The items that show what stands under the fog. */
const REVEALING: readonly number[] = [EJmWarItemId.MJXZ, EJmWarItemId.SZZX];

const fightTag = ({ id = '', endTs }: WarWarn): WarTag => ({ idPos: id, endTs, type: EZMWarTagType.FIGHT });

/** Keeps the open map in step with the war: its places, boxes and fog, the attacks, and the markers of both. */
export abstract class WarGround extends WarStore {
  /** The things of the open map, which the map's screen sets. */
  isomap: WarThingManager | undefined;

  /** Runs when the map closes. */
  clear(): void {
    this.forgetMap();
    gmgr.get(EMgr.FORMATION).clearWarFormations();
  }

  protected forgetMap(): void {
    this.isomap?.destroy();
    this.isomap = undefined;
    this.forgetGround();
  }

  // --- Fog

  protected override isFogged(col: number, row: number): boolean {
    return !!this.isomap?.handler.isMask(col, row);
  }

  get isEmptyMasks(): boolean {
    return !!this.isomap?.handler.isEmptyMasks();
  }

  /** What the sect has scouted under a fogged tile. */
  getMaskTag(col: number, row: number): EJmWarGridType | undefined {
    return this.ground.scouted.get(formatMaskKey(col, row));
  }

  /** Notes what revealing items show under the fog, and returns the keys of those things. */
  private markRevealed(effects: readonly WarEffect[]): string[] {
    const keys = effects.flatMap(({ id = 0, para }) => (REVEALING.includes(id) ? parseJsonList<string>(para) : []));
    for (const key of keys) {
      const [gridId, col, row] = jmWarParserMapKey(key);
      this.ground.scouted.set(formatMaskKey(col, row), typeOf(gridId) ?? EMPTY);
    }
    return keys;
  }

  // --- The whole map

  /** Lays the map, or lays it anew after a reconnection. That may bring another week's war. */
  protected layMap(data: WarInfo): void {
    const { places, scouted } = this.ground;
    const boxesBefore = this.state.boxes;
    this.state.boxes = data.boxes ?? [];
    this.state.selfKey = '';
    places.clear();
    scouted.clear();
    this.setBuidInfo(data.buildings ?? []);
    this.initMapData(data);
    this.isomap?.refreshThing([...places.keys()]);
    for (const key of boxesBefore) if (!this.activeBox(key)) this.removeBox(key);
  }

  initMapData(data: WarInfo): void {
    this.isomap?.setMasks(data.masks ?? []);
    const keys = this.fillMapDataKeys(data);
    this.isomap?.setCustoms(keys);
  }

  /** Returns the keys of all things on the map, and notes what the own sect has there. */
  fillMapDataKeys({ buildings = [], boxes = [], grids = [] }: WarInfo): string[] {
    const keys: string[] = [];
    const ownSect = gmgr.get(EMgr.ZONG_MEN).id;
    for (const { id, jmId, effects = [] } of buildings) {
      if (!id) continue;
      keys.push(id);
      const [gridId] = jmWarParserMapKey(id);
      const type = typeOf(gridId);
      if (type === undefined) {
        console.error('please check ID: ', gridId, ' in ', EXlsName.JIE_MENG_WAR);
        continue;
      }
      if (!jmId || jmId !== ownSect) continue;
      if (type === BUILDING) this.state.selfKey = id;
      this.markRevealed(effects);
    }
    return [...keys, ...boxes.filter(Boolean), ...grids];
  }

  setBuidInfo(records: readonly WarBuilding[]): void {
    const { places } = this.ground;
    for (const record of records) if (record.id) places.set(record.id, assign(places.get(record.id) ?? {}, record));
  }

  // --- Changes on the open map. The keys of what has changed are added to the lists.

  /** Returns whether fog has lifted. */
  protected mergeMap(war: WarPush, changed: string[], changedFog: string[]): boolean {
    const { area, masks, trove, bag, boxes, cardHpMpList, buildings } = war;
    const { handler } = this.isomap!;
    const lifted = area ? [area] : masks ? handler.openedBy(masks) : [];
    for (const [col, row] of lifted) {
      handler.clearMaskByPos(col, row);
      const item = handler.getMapItem(col, row);
      const type = item && typeOf(item.id);
      if (!type || type === EMPTY || type === DECORATION) continue;
      idPosAdd(formatItemKey(item.id, col, row), changed);
    }
    if (trove) mixinArrByKey(trove, this.state.trove, 'id');
    if (bag) mixinArrByKey(bag, this.ground.bag, 'id');
    if (cardHpMpList) this.state.newWounds = clone(cardHpMpList);
    if (boxes) {
      this.state.boxes = this.state.boxes.filter((key) => key !== boxes);
      this.removeBox(boxes);
      idPosAdd(boxes, changed);
    }
    if (buildings) this.mergeBuildings(clone(buildings), changed, changedFog);
    return lifted.length > 0;
  }

  private mergeBuildings(pushed: WarPush['buildings'] & {}, changed: string[], changedFog: string[]): void {
    const ended: WarWarn[] = [];
    for (const { effects, delEffects, ...record } of pushed) {
      const held = this.getBuidInfo(record.id);
      const type = typeOf(jmWarParserMapKey(record.id)[0]);
      if (!held || !type) continue;
      if (effects) {
        mixinArrByKey(effects, (held.effects ??= []), 'id');
        if (record.id === this.selfKey) idPosAdd(this.markRevealed(effects), changedFog);
      }
      if (delEffects) held.effects = held.effects?.filter(({ id = 0 }) => !delEffects.includes(id));
      const { jmId } = record;
      if (jmId !== undefined && jmId !== (held.jmId ?? 0)) ended.push(...this.changeHolder(record.id, type, held.jmId));
      if (type === BUILDING && jmId && jmId === gmgr.get(EMgr.ZONG_MEN).id) this.state.selfKey = record.id;
      idPosAdd(record.id, changed);
      this.setBuidInfo([record]);
    }
    if (ended.length) this.delWarn(ended);
  }

  /** A place has another holder now. Returns the warning that ends with that, if there is one. */
  private changeHolder(key: string, type: EJmWarGridType, before: number | undefined): WarWarn[] {
    if (type === BUILDING && key === this.selfKey) this.state.selfKey = '';
    const wasOwn = before === gmgr.get(EMgr.ZONG_MEN).id;
    const warn = this.getIsVailWarn(key, [type]);
    const hasEnded = type === BUILDING ? !wasOwn : wasOwn;
    return warn && hasEnded ? [warn] : [];
  }

  /** Somebody has opened it, perhaps while it was off the screen. */
  private removeBox(key: string): void {
    this.delTag(key, EZMWarTagType.BOX);
    this.isomap?.removeCustoms([key]);
  }

  // --- Attacks, and the markers at the screen's edge

  /** Attacks that have ended are left out. The keys of the others are added to the list. */
  setWarn(warns: readonly WarWarn[], changed?: string[]): void {
    const current = warns.filter(({ endTs = 0 }) => endTs > gd.sysTs);
    const held = this.warns.filter(({ id }) => !current.some((warn) => warn.id === id));
    this.state.warns = [...held, ...current];
    if (changed) for (const { id = '' } of current) idPosAdd(id, changed);
    gd.val(KEYS.LYZMWAR_WAR, true);
    this.addTag(current.map(fightTag));
  }

  delWarn(ended: readonly Pick<WarWarn, 'type' | 'id'>[]): void {
    this.state.warns = this.warns.filter(({ id }) => !ended.some((warn) => warn.id === id));
    for (const { id = '' } of ended) this.delTag(id, EZMWarTagType.FIGHT);
  }

  addTag(tags: WarTag[]): void {
    for (const tag of tags) {
      const [, col, row] = jmWarParserMapKey(tag.idPos);
      tag.v2Pos = this.isomap?.handler.rowColToPosition(col, row) ?? { x: 0, y: 0 };
    }
    mixinArrByKey(tags, this.ground.tags, 'idPos');
    this.emit(ZMWarEvent.ADDTAG, tags);
  }

  delTag(idPos: string, type: EZMWarTagType): void {
    this.ground.tags = this.ground.tags.filter((tag) => tag.idPos !== idPos || tag.type !== type);
    this.emit(ZMWarEvent.DELTAG, { idPos, type });
  }

  setAllTagsData(): void {
    const fights = this.warns.filter(({ id = '', endTs = 0 }) => endTs > gd.sysTs && this.getBuidInfo(id)?.jmName);
    const boxes = this.state.boxes.filter((key) => {
      const [, col, row] = jmWarParserMapKey(key);
      return !this.isFogged(col, row);
    });
    this.addTag([...fights.map(fightTag), ...boxes.map((idPos) => ({ idPos, type: EZMWarTagType.BOX }))]);
  }
}
