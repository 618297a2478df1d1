/*
 * Keeps the player's building runs and progress in one `data` object, which the server's pushes
 * and replies update. Pushes are merged by id in `notify`, a full query is mixed into the whole,
 * and both leave the getters to read the current state. Requests only send; their results arrive
 * at the handlers set up in the constructor, which pass them on as events. Changes that the world
 * map must show go out as NPC_REFRESH or NPC_DIRTY.
 */
import { EMgr, EStatusCode, EXlsName, gd, getTxt, gnet, goodsOf, gui, gxls, IManager } from '@/game';
import { type PendingRequest, showReward } from '@/game';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { mixins } from '@/core/data/objects';
import { asSuccess } from '@/core/events/reply';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { WanJieEvent, WorldEvent } from '../worldEvents';
import { areaRow, buildingRow, parseCell } from '../worldRules';
import { EWorldNpcBtnType } from '../worldTypes';
import './buildingHooks';
import * as marks from './buildingMarks';
import { BuildingEvent, BuildingEventEvent, BuildingEventProto as Proto, RunProto } from './buildingProto';
import { buildingEventRow, effectsOf, entryOf, jumpRow } from './buildingRules';
import type { BuildingData, BuildingProgress, BuildingRun, DongTianProgress, EncounterData } from './buildingTypes';
import type { EventView, RunCard, WuTaProgress } from './buildingTypes';
import { layOutGraph, type MapLayout } from './map/graphLayout';

declare module '@/core/registry' {
  interface Managers {
    buildingEvent: BuildingEventManager;
  }
}

type Request<Name extends keyof typeof Proto> = PendingRequest<(typeof Proto)[Name]>;

/**
 * A function, so that each call gives new lists. `mergeById` pushes into them, and shared ones
 * would keep old entries.
 */
const noData = (): BuildingData => ({ wuTa: [], dongTian: [], mainline: [], curBuildings: [] });

const byId = <Entry extends { id: number }>(list: readonly Entry[], id: number | undefined) =>
  list.find((entry) => entry.id === id);

/**
 * Known entries are updated in place and keep their position, and new ones are added at the end as
 * the pushed object itself. Entries missing from the push stay, so ended runs have to be removed
 * by `delEvents`.
 */
function mergeById<Entry extends { id: number }>(held: Entry[], pushed: readonly Entry[] = []): void {
  for (const entry of pushed) {
    const known = byId(held, entry.id);
    if (known) mixins(entry, known);
    else held.push(entry);
  }
}

/** Holds the player's runs through the world's buildings and the progress in each, and sends their requests. */
export class BuildingEventManager extends IManager {
  private data = noData();

  /**
   * These functions look the manager up when they are called, so they can be assigned before it is
   * fully built.
   */
  readonly getBuildingRed = marks.getBuildingRed;
  readonly getBuildingBtnRed = marks.getBuildingBtnRed;
  readonly fixBuildingViewd = marks.fixBuildingViewd;

  constructor() {
    super(EMgr.BUILDING_EVENT);
    this.onPush('world', (_route, { building }) => building && this.notify(building));
    // These two are taken out because they also act on failed replies; the handlers for them are
    // below.
    const { DO_BUILDING_EVENT, DO_QI_YU_EVENT, ...others } = RunProto;
    this.follow(others, {
      GET_BUILDING: ({ data }) => mixins(data.building ?? {}, this.data),
      SAO_DANG_DONG_TIAN: showReward,
    });
    this.onSuccess(Proto.SELECT_BUILDING_BTN, ({ body }) => {
      this.onSelected(body.btnId);
      this.emit(BuildingEvent.SELECT_BUILDING_BTN, body);
    });
    this.onSuccess(Proto.UNLOCK_NPC_BTN, ({ body }) => this.emit(BuildingEvent.UNLOCK_NPC_BTN, body));
    this.onproto(DO_BUILDING_EVENT, (reply) => {
      // On this error the buildings are queried again. The event below goes out only when `rc` is
      // 0.
      if (reply.rc === EStatusCode.WORLD_BUILDING_EVENT_ERROR) this.refreshEvents();
      if (!reply.rc) this.emit(BuildingEventEvent.DO_BUILDING_EVENT, asSuccess(reply));
    });
    this.onproto(DO_QI_YU_EVENT, (reply) => {
      // A failed reply closes the question screen instead of leaving it waiting for a result.
      if (reply.rc) gui.closeLayer('lyDYZSQuestions');
      else this.emit(BuildingEventEvent.DO_QI_YU_EVENT, asSuccess(reply));
    });
  }

  // --- Data from the server

  setData(data: Partial<BuildingData>): void {
    // Replaces everything held. A list that `data` lacks becomes empty and does not keep its old
    // entries.
    this.data = { ...noData(), ...data };
  }

  notify({ curBuildings, dongTian, mainline, wuTa = [] }: Partial<BuildingData>): void {
    const isChanged = ({ id, fuLing }: WuTaProgress) =>
      !this.getWTDataByBuildId(id) || fuLing?.max !== this.countPointNum(id);
    // This must run before the merge, because it compares the push with what is still held. If 3
    // is held and 4 is pushed, the id is kept; after the merge both would be 4.
    const ids = wuTa.filter(isChanged).map(({ id }) => id);
    mergeById(this.data.curBuildings, curBuildings);
    mergeById(this.data.dongTian, dongTian);
    mergeById(this.data.mainline, mainline);
    mergeById(this.data.wuTa, wuTa);
    if (!ids.length) return;
    const point = gxls.getter.getPointType(EPointKey.FU_LING_MAX, EPointCycleType.FOREVER);
    // One point per changed tower, so that the marks depending on its altar progress are worked
    // out again.
    pointMgr.notify_structure(ids.map((id) => [point, id]));
    this.emit(WorldEvent.NPC_REFRESH, { ids });
  }

  /** Drops the runs that have ended. */
  delEvents(buildingIds: readonly number[]): void {
    // Only runs that are really held count, so unknown ids cause no event. Mainline runs are
    // dropped as well, but not announced.
    const left = this.data.curBuildings.filter(({ id }) => buildingIds.includes(id));
    this.data.curBuildings = this.data.curBuildings.filter((run) => !left.includes(run));
    const ids = left.filter(({ type }) => type !== EWorldBuildingType.MAINLINE).map(({ id }) => id);
    if (ids.length) this.emit(WorldEvent.NPC_REFRESH, { ids });
  }

  private onSelected(btnId: number | undefined): void {
    // A button without a row does nothing, and its building is not marked as viewed.
    const row = jumpRow(btnId);
    if (!row) return;
    const { type, buildId } = row;
    if (type === EWorldNpcBtnType.BUILDING)
      gui.openLayer('lyBuildingEventMain', { buildingId: buildId, index: entryOf(row).difficulty });
    if (type === EWorldNpcBtnType.TRANSMISSION) {
      const worldId = Number(row.btnPara);
      // `btnPara` is the target world's id. If that world has no readable main position, no guide
      // event is sent.
      const cell = parseCell(areaRow(worldId)?.mainPos);
      if (cell) this.emit(WanJieEvent.WORLD_GUIDE, { ...cell, worldId });
    }

    const viewedKey = `NPC-VIEWED-${buildId}`;
    const isFirstView = !gd.val(viewedKey);
    if (isFirstView) {
      // Written to both stores: `gd.val` is the one that the check above reads.
      gd.val(viewedKey, 1);
      gd.user.set(viewedKey, 1);
    }
    // A DONG_TIAN building is redrawn at every selection, others only when they are first viewed.
    if (isFirstView || buildingRow(buildId)?.type === EWorldBuildingType.DONG_TIAN)
      this.emit(WorldEvent.NPC_DIRTY, [{ npcId: buildId }]);
  }

  // --- Progress

  getDTDataByBuildId(buildingId: number): DongTianProgress | undefined {
    return byId(this.data.dongTian, buildingId);
  }

  getWTDataByBuildId(buildingId: number): WuTaProgress | undefined {
    return byId(this.data.wuTa, buildingId);
  }

  getMainLineDataByBuildId(buildingId: number): BuildingProgress | undefined {
    return byId(this.data.mainline, buildingId);
  }

  /** The progress record, of whichever kind the building is. */
  getBuildDataToId(id: number): BuildingProgress | undefined {
    // The first record found wins, in the order mainline, dongTian, wuTa.
    return this.getMainLineDataByBuildId(id) ?? this.getDTDataByBuildId(id) ?? this.getWTDataByBuildId(id);
  }

  getPassIds(buildingId: number): readonly number[] {
    return this.getBuildDataToId(buildingId)?.passIds ?? [];
  }

  /** The altar stage that is fought next; 0 while the altar is closed. */
  countPointNum(buildingId: number): number {
    // Stages count from 1, so callers subtract 1 to get an index. After the last of 5 stages is
    // cleared the value is past 5.
    return this.getWTDataByBuildId(buildingId)?.fuLing?.max ?? 0;
  }

  // --- Runs

  getAllBuildingDatas(): readonly BuildingRun[] {
    // This is the held list and not a copy. Merging adds to it, but `delEvents` puts a new list in
    // its place, so read it afresh each time.
    return this.data.curBuildings;
  }

  getBuildingData(buildingId: number | undefined): BuildingRun | undefined {
    return byId(this.data.curBuildings, buildingId);
  }

  getRunOfKind(kind: EWorldBuildingType | undefined): BuildingRun | undefined {
    // If several runs are of this kind, the first one held is taken.
    return this.data.curBuildings.find(({ type }) => type === kind);
  }

  getCardHpMpList(kind: EWorldBuildingType): readonly RunCard[] {
    return this.getRunOfKind(kind)?.cardHpMpList ?? [];
  }

  getBuffs(kind: EWorldBuildingType): number[] {
    return effectsOf(this.getRunOfKind(kind));
  }

  getSubId(buildingId: number, eventId: number): number[] {
    // An unknown run or event gives an empty list.
    return byId(this.getBuildingData(buildingId)?.events ?? [], eventId)?.nextIds ?? [];
  }

  getEventDataToId(eventId: number | undefined, buildingId: number): EventView | null {
    const row = buildingEventRow(eventId);
    // Null means that the event has no config row. Otherwise the row is joined with its texts and
    // with the follow-up ids, which come from the run's own data.
    if (!row) return null;
    const text = (field: string) => getTxt(EXlsName.TXT_BUILD_EVENT, row.txtBuildEvent, field);
    return {
      ...row,
      reward: goodsOf(row.reward),
      subIds: this.getSubId(buildingId, row.id),
      descStr: text('desc'),
      buttonStr: text('button'),
      tipStr: text('tip'),
      readStr: text('readBar'),
    };
  }

  getMapDataToBuildingId(buildingId: number): MapLayout {
    // Without a run the layout gets no events, though the passed ids may still be there.
    return layOutGraph(this.getBuildingData(buildingId)?.events ?? [], this.getPassIds(buildingId), buildingEventRow);
  }

  /** The state of an event's mini-game, until that has been played. */
  getEventData(buildingId: number | undefined, eventId: number | undefined): EncounterData | undefined {
    return byId(this.getBuildingData(buildingId)?.qiYuEvents ?? [], eventId)?.data;
  }

  deleteQiYuEvent(buildingId: number, eventId: number): boolean {
    const games = this.getBuildingData(buildingId)?.qiYuEvents ?? [];
    const index = games.findIndex(({ id }) => id === eventId);
    // Removes the game from the run's own list, so `getEventData` finds nothing for it afterwards.
    // The result tells whether there was one.
    if (index >= 0) games.splice(index, 1);
    return index >= 0;
  }

  fightEnd(): void {
    this.emit(BuildingEventEvent.BUILDING_EVENT_FIGHT_END);
  }

  // --- Requests

  unLockNpcBtn(id: number, btnId: number): Request<'UNLOCK_NPC_BTN'> {
    return gnet.request(Proto.UNLOCK_NPC_BTN, { id, btnId });
  }

  doEvent(buildingId: number, eventId: number, eventParas?: string[]): Request<'DO_BUILDING_EVENT'> {
    return gnet.request(Proto.DO_BUILDING_EVENT, { buildingId, eventId, eventParas });
  }

  doQiYuEvent(buildingId: number, eventId: number, eventParas: string[]): Request<'DO_QI_YU_EVENT'> {
    return gnet.request(Proto.DO_QI_YU_EVENT, { buildingId, eventId, eventParas });
  }

  jumpEvent(buildingId: number, eventId: number): Request<'JUMP_EVENT'> {
    return gnet.request(Proto.JUMP_EVENT, { buildingId, eventId });
  }

  reviveCard(buildingId: number, uniqueId: string): Request<'REVIVE'> {
    return gnet.request(Proto.REVIVE, { buildingId, uniqueId });
  }

  exitBuilding(buildingId: number, isBack = true): Request<'EXIT_BUILDING'> {
    return gnet.request(Proto.EXIT_BUILDING, { buildingId, isBack });
  }

  cleanDongTian(request: { buildingId: number }): Request<'SAO_DANG_DONG_TIAN'> {
    return gnet.request(Proto.SAO_DANG_DONG_TIAN, request);
  }

  refreshEvents(): void {
    // The reply is mixed into `data` by the GET_BUILDING handler in the constructor.
    gnet.query(Proto.GET_BUILDING, {});
  }
}

export const buildingEventMgr = new BuildingEventManager();

// Comes after the manager is created, since the source reads from it. Without an id it asks for
// building 0.
addPointSources({ [EPointKey.FU_LING_MAX]: (buildingId = 0) => buildingEventMgr.countPointNum(buildingId) });
