import { EMgr, gd, gmgr, gxls, IManager } from '@/game';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import type { WWorld } from './map/walking/wWorld';
import { WThingTaskType } from './map/worldConstants';
import { ActorPosition } from './state/actorPosition';
import { buildingFlags, type BuildTypes, indexBuildings, type NextTarget, nextTargetOf } from './state/buildings';
import { NpcRecords } from './state/npcRecords';
import { TestPositions } from './state/testPositions';
import { buildingRow, eventRow, hasExpired, isSameCell, npcRow, placeOf } from './worldRules';
import {
  type Cell,
  EWorldNpcType,
  type NpcRecord,
  type NpcTaskInfo,
  type ResPool,
  type WorldEventRecord,
} from './worldTypes';

/** The least quality in which an NPC with a task is drawn. */
const TASK_QUALITY = 4;

export const npcOf = (event: WorldEventRecord): number | undefined => eventRow(event.id)?.npc;

/** What belongs to the player's character. Another one begins with a fresh state. */
const fresh = () => ({
  /** False until this character's first world data. */
  ready: false,
  /** The furthest world that the player has reached. */
  worldIdMax: -1,
  areaGrid: [] as number[],
  events: [] as readonly WorldEventRecord[],
  pools: [] as readonly ResPool[],
  /** Below 0, minus the free quick collections that are left; otherwise the paid ones that have been used. */
  speedUpTimes: 0,
  position: new ActorPosition(),
  npcs: new NpcRecords(),
});

/** The player's state in the open world and the queries on it: the base of `WanJieManager`. */
export abstract class WorldStore extends IManager {
  /** The scene object while the world layer shows a map. */
  worldMap: WWorld | undefined;
  age = 0;
  weatherId = 0;
  protected state = fresh();
  private readonly tests = new TestPositions();
  private _buildTypes: BuildTypes | undefined;

  protected reset(): void {
    this.state = fresh();
  }

  get ready(): boolean {
    return this.state.ready;
  }
  get worldIdMax(): number {
    return this.state.worldIdMax;
  }
  get areaGrid(): number[] {
    return this.state.areaGrid;
  }
  get speedUpTimes(): number {
    return this.state.speedUpTimes;
  }
  /** The world that the player is in; -1 until the world data have arrived. */
  get worldId(): number {
    return this.state.position.worldId;
  }
  get curPos(): Cell | undefined {
    return this.state.position.cell;
  }

  setWorldMap(world: WWorld | undefined): void {
    this.worldMap = world;
  }

  // --- Events

  get eventList(): readonly WorldEventRecord[] {
    return this.state.events;
  }

  eventByUID(_id: string | undefined): WorldEventRecord | undefined {
    return this.state.events.find((event) => event._id === _id);
  }

  eventByTaskID(taskId: number): WorldEventRecord | undefined {
    return this.state.events.find(({ data }) => data?.taskId === taskId);
  }

  getNpcEvent(npcId: number, cell?: Cell): WorldEventRecord | undefined {
    return this.getNpcEvents(npcId, cell)[0];
  }

  getNpcEvents(npcId: number, cell?: Cell): WorldEventRecord[] {
    return this.state.events.filter(
      (event) =>
        npcOf(event) === npcId && (!cell || isSameCell(placeOf(event.pos), cell)) && !hasExpired(event, gd.sysTs),
    );
  }

  // --- NPCs and buildings

  getNpcInfo(npcId: number): NpcRecord {
    return this.state.npcs.get(npcId);
  }

  getNpcList(): NpcRecord[] {
    return this.state.npcs.list;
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
    return this.state.pools;
  }

  getBuildingRes(buildingId: number): ResPool | undefined {
    return this.state.pools.find(({ id }) => id === buildingId);
  }

  /** Returns the milliseconds for which the building's pool has been filling. */
  getBuildingResTs(buildingId: number): number {
    return Math.max(0, gd.sysTs - (this.getBuildingRes(buildingId)?.calcTs ?? gd.sysTs));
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
