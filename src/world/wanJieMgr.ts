import {
  EMgr,
  EStatusCode,
  gd,
  gmgr,
  gnet,
  gxls,
  IManager,
  type PendingRequest,
  type Reply,
  showRewardsByLY,
} from '@/game';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType, EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { bonusReaders } from '@/growth/cultivation/ownCultivation';
import { SettingEvent } from '@/shell/common/commonEvents';
import type { ServerPoints } from '@/shell/points/pointData';
import { EPointKey } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { TaskData } from '@/social/tasks/taskData';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import type { WWorld } from './map/walking/wWorld';
import { WThingTaskType } from './map/worldConstants';
import './resources/resourceHooks';
import { ActorPosition } from './state/actorPosition';
import { buildingFlags, type BuildTypes, indexBuildings, type NextTarget, nextTargetOf } from './state/buildings';
import { type ButtonPress, fightEvent, showButtonReward } from './state/eventButtons';
import { NpcRecords } from './state/npcRecords';
import { TestPositions } from './state/testPositions';
import { wjEventCollection } from './state/wjEventCollection';
import { type DirtyNpc, WanJieEvent, WorldEvent } from './worldEvents';
import { buttonNeeds, worldHooks } from './worldHooks';
import { WanJieProto } from './worldProto';
import {
  areaRow,
  buildingRow,
  buttonRow,
  eventRow,
  hasExpired,
  isSameCell,
  npcRow,
  parseCell,
  placeOf,
} from './worldRules';
import {
  type Cell,
  EShenYouSpendType,
  EWorldEventBaseType,
  EWorldNpcType,
  type NpcRecord,
  type NpcTaskInfo,
  type ResPool,
  type WorldData,
  type WorldEventRecord,
  type WorldPlace,
  type WorldPush,
} from './worldTypes';

declare module '@/core/registry' {
  interface Managers {
    wanJie: WanJieManager;
  }
}
declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyWJMain_lyWJResPool: true;
  }
}

/** The skill routes have no messages. */
interface SkillFields {
  id?: number;
  score?: number;
  btnType?: number;
}

/** The least quality in which an NPC with a task is drawn. */
const TASK_QUALITY = 4;
const NO_EVENTS: readonly WorldEventRecord[] = [];

/** Owns the player's state in the open world. Its data follow the login, together with the points and tasks. */
export class WanJieManager extends IManager {
  /** The scene object while the world layer shows a map. */
  worldMap: WWorld | undefined;
  /** False until this character's first world data. */
  ready = false;
  /** The furthest world that the player has reached. */
  worldIdMax = -1;
  areaGrid: number[] = [];
  age = 0;
  weatherId = 0;
  /** Below 0, minus the free quick collections that are left; otherwise the paid ones that have been used. */
  speedUpTimes = 0;

  private worldEvents: WorldEventRecord[] = [];
  private resPools: ResPool[] = [];
  private position = new ActorPosition();
  private readonly npcs = new NpcRecords();
  private readonly tests = new TestPositions();
  private _buildTypes: BuildTypes | undefined;

  constructor() {
    super(EMgr.WAN_JIE);
    this.on(PointEvent.CHANGE, this._refreshNpcUnlock);
    // The settings can be opened before the world layer exists.
    this.on(SettingEvent.WORLD_ESCAPE, () => {
      const cell = parseCell(areaRow(this.worldId)?.mainPos);
      if (cell) this.setPos({ ...cell, worldId: this.worldId });
    });
    this.on(FightEvent.MONSTER_TEAM, ({ monsterTeam, body }) => {
      if (body.fightType !== EFightType.WORLD_EVENT || !monsterTeam) return;
      const press = body.ext as ButtonPress;
      fightEvent(press, monsterTeam as unknown as MonsterTeam, this.eventByUID(press._id)?.data?.taskId);
    });

    this.onSuccess(WanJieProto.WORLD_DATA, ({ data }) => {
      this.setInfo(data as WorldData);
      this.emit(WanJieEvent.WORLD_DATA, { rc: 0 });
    });
    this.onSuccess(WanJieProto.GET_WORLD_EVENTS, ({ data }) => {
      this.worldEvents = (data.events as WorldEventRecord[] | undefined) ?? [];
      this.emit(WanJieEvent.GET_WORLD_EVENTS);
    });
    this.onproto(WanJieProto.DOEVENT, this.onEventDone);
    this.onSuccess(WanJieProto.GET_UNLOCK_REWARD, ({ data, body }) => {
      if (data.reward) showRewardsByLY(data.reward);
      this.emit(WorldEvent.NPC_DIRTY, [{ npcId: body.buildingId! }]);
    });
    this.onSuccess(WanJieProto.GET_EVENT_COLLECTION_REWARD, ({ data }) => {
      if (data.reward) showRewardsByLY(data.reward);
      this.emit(WanJieEvent.GET_EVENT_COLLECTION_REWARD);
    });
    this.onSuccess(WanJieProto.GET_NPC_RANDOM_EVENT, ({ data }) =>
      this.emit(WanJieEvent.GET_NPC_RANDOM_EVENT, { eventId: data.id }),
    );
    this.onSuccess(WanJieProto.GET_SKILL_RANDOM_EVENT, ({ data, body }) => {
      const { id, score, btnType }: SkillFields = { ...body, ...data };
      if (id) this.emit(WanJieEvent.GET_SKILL_RANDOM_EVENT, { eventId: id, score, id: btnType });
    });
    this.onSuccess(WanJieProto.GET_SKILL_SCORE, ({ data }) => this.emit(WanJieEvent.GET_SKILL_SCORE, data));

    this.onproto(WanJieProto.DO_FAN_PAI_EVENT, ({ rc, data, body }) => {
      if (rc && this.isStaleStep(body)) this.refreshEvents();
      else this.emit(WanJieEvent.DO_FAN_PAI_EVENT, { ...data, rc, idx: body?.idx });
    });
    this.onproto(WanJieProto.DO_FAN_PAI_NEXT, ({ rc, data, body }) => {
      if (rc && this.isStaleStep(body)) this.refreshEvents();
      else this.emit(WanJieEvent.DO_FAN_PAI_NEXT, { ...data, rc });
    });
    this.onproto(WanJieProto.STOP_COMPASS_EVENT, ({ rc, data }) => {
      if (data?.reward) showRewardsByLY(data.reward);
      this.emit(WanJieEvent.STOP_COMPASS_EVENT, { rc, reward: data?.reward });
    });
  }

  // --- Data from the server

  /** Runs at each login. After a lost connection the figure stays where it is. */
  open(isNew: boolean): void {
    if (isNew) {
      this.ready = false;
      this.worldIdMax = -1;
      this.position = new ActorPosition();
      this.worldEvents = [];
      this.resPools = [];
      this.npcs.set([]);
      wjEventCollection.clean();
      for (const forget of worldHooks.onNewCharacter) forget();
    }
    gnet.send(WanJieProto.WORLD_DATA, {});
  }

  setInfo(data: WorldData & { point?: ServerPoints; task?: TaskData }): void {
    const { world = {} } = data;
    this.worldEvents = world.events ?? [];
    this.age = data.age ?? 0;
    this.weatherId = data.weatherId ?? 0;
    this.worldIdMax = world.worldIdMax ?? -1;
    this.speedUpTimes = world.speedUpTimes ?? 0;
    this.resPools = world.resPools ?? [];
    this.areaGrid = world.area ?? [];
    this.npcs.set(world.npc ?? []);
    if (!this.ready) {
      const [x = 0, y = 0] = world.curPos ?? [];
      this.position.restore({ x, y, worldId: world.curId ?? -1 });
      this.ready = true;
    }

    wjEventCollection.setData(world.collects ?? []);
    redPointMgr.refresh('lyWJMain_lyWJResPool');
    for (const owner of worldHooks.onData) owner(data);
    this.emit(WanJieEvent.WORLD_DATA, undefined);
    gmgr.get(EMgr.SHEN_YOU)?.setData(world.shenYou ?? {});
    gmgr.get(EMgr.BUILDING_EVENT)?.setData(world.building ?? {});
    if (data.point) this.emit(PointEvent.DATA, data.point);
    gmgr.get(EMgr.REN_WU).setData(data.task);
  }

  notify(_route: string, push: WorldPush): void {
    this.worldIdMax = push.worldIdMax ?? this.worldIdMax;
    this.speedUpTimes = push.speedUpTimes ?? this.speedUpTimes;
    if (push.area) {
      this.areaGrid = push.area;
      const masks = push.area.map((value, index) => ({ mapId: index + 1, value }));
      this.emit(WanJieEvent.WORLD_MASK, masks);
    }
    if (push.resPools) {
      this.resPools = push.resPools;
      redPointMgr.refresh('lyWJMain_lyWJResPool');
    }
    wjEventCollection.notify(push.collects);

    const dirty = [
      ...(push.events ? this.addEvent(push.events) : []),
      ...(push.delEvents ?? []).flatMap((_id) => this.delEvent(_id)),
    ];
    if (dirty.length) this.emit(WorldEvent.NPC_DIRTY, dirty);
    const points = this.npcs.update(push.npc ?? []);
    if (push.exitBuildingIds) gmgr.get(EMgr.BUILDING_EVENT)?.delEvents(push.exitBuildingIds);
    pointMgr.notify_structure(points);
  }

  /** Returns the things that moved events have left. */
  private addEvent(pushed: readonly WorldEventRecord[]): DirtyNpc[] {
    const dirty: DirtyNpc[] = [];
    const events = pushed.filter((event) => {
      const old = this.eventByUID(event._id);
      if (old && npcOf(old) === npcOf(event) && old.pos === event.pos) return false;
      if (old) dirty.push(...thingOf(old));
      return true;
    });
    this.worldEvents = [...this.worldEvents.filter((old) => !pushed.some(({ _id }) => _id === old._id)), ...pushed];
    this.emit(WanJieEvent.EVENTS_NEW, { events });
    return dirty;
  }

  /** Returns the thing that carried the event. */
  private delEvent(_id: string): DirtyNpc[] {
    const event = this.eventByUID(_id);
    if (!event) return [];
    this.worldEvents = this.worldEvents.filter((other) => other !== event);
    const dirty = thingOf(event);
    const isExploration = eventRow(event.id)?.type === EWorldEventBaseType.EXPLORE;
    if (dirty.length && isExploration) this.emit(RenWuEvent.EXPORT_FINISH, event.pos!);
    return dirty;
  }

  private _refreshNpcUnlock(): void {
    // Later listeners still ask `isChanged` about the present change, so the derived one is announced after them.
    const points = this.npcs.unlockByPoints();
    if (points.length) queueMicrotask(() => pointMgr.notify_structure(points));
  }

  // --- The player's figure

  /** The world that the player is in; -1 until the world data have arrived. */
  get worldId(): number {
    return this.position.worldId;
  }

  get curPos(): Cell | undefined {
    return this.position.cell;
  }

  setWorldMap(world: WWorld | undefined): void {
    this.worldMap = world;
  }

  /** Moves the figure at once, also to another world. Returns false if the player has not reached that world. */
  setPos(place: WorldPlace): boolean {
    if (!this.ready || place.worldId > this.worldIdMax || !areaRow(place.worldId)) return false;
    this.position.jump(place);
    this.emit(WanJieEvent.SET_WORLD_POS);
    return true;
  }

  /** The world layer reports the figure's cell every frame. */
  walkedTo(cell: Cell): void {
    this.position.follow(cell);
  }

  // --- Events

  get eventList(): readonly WorldEventRecord[] {
    return this.worldEvents;
  }

  eventByUID(_id: string | undefined): WorldEventRecord | undefined {
    return this.worldEvents.find((event) => event._id === _id);
  }

  eventByTaskID(taskId: number): WorldEventRecord | undefined {
    return this.worldEvents.find(({ data }) => data?.taskId === taskId);
  }

  getNpcEvent(npcId: number, cell?: Cell): WorldEventRecord | undefined {
    return this.getNpcEvents(npcId, cell)[0];
  }

  getNpcEvents(npcId: number, cell?: Cell): WorldEventRecord[] {
    return this.worldEvents.filter(
      (event) => npcOf(event) === npcId && (!cell || isSameCell(placeOf(event.pos), cell)),
    );
  }

  refreshEvents(): void {
    gnet.send(WanJieProto.GET_WORLD_EVENTS, {});
  }

  /** Drops the events that have expired, and returns them. */
  collectEvents(): readonly WorldEventRecord[] {
    if (!this.worldEvents.some(isOver)) return NO_EVENTS;
    const expired = this.worldEvents.filter(isOver);
    this.worldEvents = this.worldEvents.filter((event) => !expired.includes(event));
    return expired;
  }

  /** Presses an event's button. Returns the request, unless a need is unmet or a battle or game begins instead. */
  doEvent(
    eventId: number,
    buttonId: number | undefined,
    _id?: string,
    skipChecks = false,
    taskId?: number,
  ): PendingRequest<typeof WanJieProto.DOEVENT> | undefined {
    if (!buttonId) return undefined;
    const button = buttonRow(buttonId);
    const need = !skipChecks && button?.needType ? buttonNeeds[button.needType] : undefined;
    if (need && !need(button!, { id: eventId, _id, data: { taskId } })) return undefined;
    return gnet.request(WanJieProto.DOEVENT, { eventId, buttonId, _id });
  }

  private onEventDone({ rc, data, body }: Reply<typeof WanJieProto.DOEVENT>): void {
    if (rc === EStatusCode.RES_NOT_EXIST) this.refreshEvents();
    if (rc) return this.emit(WanJieEvent.EVENTS_FINISH, { rc });
    showButtonReward(body ?? {}, data?.reward);
    this.emit(WanJieEvent.EVENTS_FINISH, { rc, btn: body?.buttonId, reward: data?.reward });
  }

  /** Whether the stored step of a card-turning event is not beyond the one that the server has refused. */
  private isStaleStep(request: { _id?: string; cur?: number } = {}): boolean {
    const cur = this.eventByUID(request._id)?.data?.cur;
    return !!cur && cur <= (request.cur ?? 0);
  }

  eventCollectionReward(): PendingRequest<typeof WanJieProto.GET_EVENT_COLLECTION_REWARD> {
    return gnet.request(WanJieProto.GET_EVENT_COLLECTION_REWARD, {});
  }

  // --- NPCs and buildings

  getNpcInfo(npcId: number): NpcRecord {
    return this.npcs.get(npcId);
  }

  getNpcList(): NpcRecord[] {
    return this.npcs.list;
  }

  isNpcUnlock(npcId: number): boolean {
    return this.getNpcInfo(npcId).isUnlock;
  }

  /** Returns the display data for an NPC's thing, or undefined if the NPC has no reason to be on the map. */
  getNpcTaskInfo(npcId: number, cell?: Cell): NpcTaskInfo | undefined {
    const npc = this.getNpcInfo(npcId);
    const event = this.getNpcEvent(npcId, cell);
    const building = buildingRow(npcId);
    const task = gmgr.get(EMgr.REN_WU).getNpcWorldTask(npcId, cell);

    let type = building ? buildingFlags(building, npc) : 0;
    if (cell && this.checkTest(npcId, cell)) type |= WThingTaskType.TEST;
    if (event) type |= WThingTaskType.EVENT;
    if (npcRow(npcId)?.type === EWorldNpcType.BOSS) type |= WThingTaskType.BOSS;
    if (task) type |= WThingTaskType.TASK;
    if (!type) return undefined;

    const quality = Math.max(eventRow(event?.id)?.quality ?? 0, task ? TASK_QUALITY : 0);
    return { type, quality, id: npcId, reward: gxls.getter.xlxItem2Array(building?.unlockReward), pro: npc.explore };
  }

  /** Whether the building is unlocked and still has its unlock reward. */
  hasUnlockReward(npcId: number): boolean {
    const { isUnlock, isReceived } = this.getNpcInfo(npcId);
    return isUnlock && !isReceived && !!buildingRow(npcId)?.unlockReward;
  }

  openRewardHanler(npcId: number): void {
    if (this.hasUnlockReward(npcId)) gnet.send(WanJieProto.GET_UNLOCK_REWARD, { buildingId: npcId });
  }

  getNextTarget(taskId: number): NextTarget | false {
    return nextTargetOf(taskId);
  }

  get buildTypes(): BuildTypes {
    return (this._buildTypes ??= indexBuildings());
  }

  getWuTaId(worldId = this.worldId): number | undefined {
    return this.buildTypes[worldId]?.[EWorldBuildingType.WU_TA]?.[0];
  }

  getDongTianId(worldId = this.worldId): number | undefined {
    return this.buildTypes[worldId]?.[EWorldBuildingType.DONG_TIAN]?.[0];
  }

  // --- Resource pools

  getResPools(): readonly ResPool[] {
    return this.resPools;
  }

  getBuildingRes(buildingId: number): ResPool | undefined {
    return this.resPools.find(({ id }) => id === buildingId);
  }

  /** Returns the milliseconds for which the building's pool has been filling. */
  getBuildingResTs(buildingId: number): number {
    return Math.max(0, gd.sysTs - (this.getBuildingRes(buildingId)?.calcTs ?? gd.sysTs));
  }

  receiveReward(): PendingRequest<typeof WanJieProto.RECEIVE_REWARD> {
    return gnet.request(WanJieProto.RECEIVE_REWARD, {});
  }

  speedUpReward(): PendingRequest<typeof WanJieProto.SPEEDUP_REWARD> {
    const type = this.speedUpTimes < 0 ? EShenYouSpendType.FREE : EShenYouSpendType.BUY;
    return gnet.request(WanJieProto.SPEEDUP_REWARD, { type });
  }

  // --- Test placements

  checkTest(npcId: number, cell: Cell): boolean {
    return this.tests.has(npcId, cell);
  }

  getTestNpc(): number[] {
    return this.tests.ids;
  }

  addTest(positionId: number): void {
    this.tests.add(positionId);
  }

  resetTest(positionId: number, x: number, y: number): void {
    this.tests.move(positionId, { x, y });
  }
}

const npcOf = (event: WorldEventRecord) => eventRow(event.id)?.npc;
const isOver = (event: WorldEventRecord) => hasExpired(event, gd.sysTs);

function thingOf(event: WorldEventRecord): DirtyNpc[] {
  const npcId = npcOf(event);
  const place = placeOf(event.pos);
  return npcId && place ? [{ npcId, pos: { x: place.x, y: place.y } }] : [];
}

export const wanJieMgr = new WanJieManager();

bonusReaders.npc = () => wanJieMgr.getNpcList();
addPointSources({
  [EPointKey.WORLD_MAP_ID]: () => wanJieMgr.worldIdMax,
  [EPointKey.NPC_ID]: (npcId = 0) => Number(wanJieMgr.isNpcUnlock(npcId)),
  [EPointKey.NPC_EXPLORE]: (npcId = 0) => wanJieMgr.getNpcInfo(npcId).explore,
  [EPointKey.NPC_PASS]: (npcId = 0) => Number(wanJieMgr.getNpcInfo(npcId).isPass),
});
