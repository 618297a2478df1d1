import { colorStr, eventDispatcher, EXlsName, gxls } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { CLAIMED, type WorldEntry, type WorldGroup } from '../taskData';
import { RenWuEvent } from '../taskEvents';
import type { BaseTaskRow, CityTaskRow, WorldTaskRow } from '../taskRows';
import { EGlobalTaskType } from '../taskTypes';
import { type Change, createRecord, progressOf, setProgress, type TaskRecord } from './taskRecord';

const { FINISHED, RECEIVED } = EReceiveStatus;
const TITLE_COLOR = '63E172';

/** `weight` is the world kind under which the server listed the task. */
type Listed<Row extends BaseTaskRow> = TaskRecord<Row> & { weight: EGlobalTaskType; isTrigger: boolean };
export type WorldRecord = Listed<WorldTaskRow>;
export type CityRecord = Listed<CityTaskRow>;

function cellOf({ npcPos }: BaseTaskRow): { x: number; y: number } | undefined {
  const [x, y] = gxls.getter.xlxItem2Array(gxls.getter.getByIdAndName(EXlsName.MAP_POS, npcPos)?.pos);
  return x === undefined || y === undefined ? undefined : { x, y };
}

function cityRank({ status, isTrigger }: CityRecord): number {
  if (status === FINISHED) return 0;
  if (!isTrigger) return 2;
  return status === RECEIVED ? 3 : 1;
}

/** The records of the main line, the branches and the city. A claimed world task is dropped; a claimed city task stays. */
export class WorldTasks {
  private readonly _worldTask = new Map<number, WorldRecord>();
  private readonly _cityTask = new Map<number, CityRecord>();

  get(id: number): WorldRecord | undefined {
    return this._worldTask.get(id);
  }

  /** Returns the tasks of a kind by ascending id; kind 0 means all kinds. */
  list(type: EGlobalTaskType | 0): WorldRecord[] {
    return [...this._worldTask.values()].filter(({ weight }) => !type || weight === type).sort((a, b) => a.id - b.id);
  }

  ofNpc(npcId: number, pos?: { x: number; y: number } | null): WorldRecord | undefined {
    const isThere = (cell: ReturnType<typeof cellOf>) => !pos || (cell?.x === pos.x && cell.y === pos.y);
    return this.list(0).find((task) => task.npcId === npcId && isThere(cellOf(task)));
  }

  cityList(): CityRecord[] {
    return [...this._cityTask.values()].sort(
      (a, b) => cityRank(a) - cityRank(b) || (b.quality ?? 0) - (a.quality ?? 0),
    );
  }

  /** Makes the records of a kind match its group, and removes the claimed entries of a world kind from the group. */
  sync(type: EGlobalTaskType, group: WorldGroup = {}): void {
    if (type === EGlobalTaskType.CITY) return this.updateCityTaskList(group.tasks ?? []);
    const entries = group.tasks ?? [];
    group.tasks = entries.filter(({ progress }) => progress !== CLAIMED);
    this.updateWorldTaskList(type, entries);
  }

  /** Updates the progress of the affected tasks and returns their kinds. */
  update(isAffected: Change): EGlobalTaskType[] {
    const running = [...this._cityTask.values()].filter(({ isTrigger, status }) => isTrigger && status !== RECEIVED);
    const affected = [...this._worldTask.values(), ...running].filter((task) => isAffected(task));
    for (const task of affected) setProgress(task, progressOf(task));
    return affected.map(({ weight }) => weight);
  }

  private updateWorldTaskList(type: EGlobalTaskType, entries: readonly WorldEntry[]): void {
    for (const { id } of this.list(type)) if (!entries.some((entry) => entry.id === id)) this._worldTask.delete(id);

    const npcs = [];
    const taskIds = [];
    for (const { id, progress, isTrigger = false } of entries) {
      const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, id);
      const kept = this._worldTask.get(id);
      if (!row) continue;
      if (progress === CLAIMED) {
        if (!kept) continue;
        // An open screen may still hold the record.
        kept.status = RECEIVED;
        this._worldTask.delete(id);
        const pos = cellOf(row);
        if (row.npcId && pos) npcs.push({ npcId: row.npcId, pos });
      } else if (kept) {
        kept.isTrigger = isTrigger;
        setProgress(kept, progressOf(row, undefined, progress));
      } else {
        const task = createRecord(row, progressOf(row, undefined, progress), false);
        this._worldTask.set(id, { ...task, title: colorStr(task.title, TITLE_COLOR), weight: type, isTrigger });
        taskIds.push(id);
      }
    }
    if (npcs.length) eventDispatcher.dispatchEvent('world-logic-npc-dirty', npcs);
    if (taskIds.length) eventDispatcher.dispatchEvent(RenWuEvent.NEW_GLOBAL_TASK, { taskIds });
  }

  private updateCityTaskList(entries: readonly WorldEntry[]): void {
    this._cityTask.clear();
    for (const { id, progress, isTrigger = false } of entries) {
      const row = gxls.getter.getByIdAndName(EXlsName.CITY_REWARD, id);
      if (!row) continue;
      const isClaimed = progress === CLAIMED;
      const [reached, total] = progressOf(row, undefined, progress);
      const cur = isClaimed ? total : isTrigger ? reached : 0;
      this._cityTask.set(id, {
        ...createRecord(row, [cur, total], isClaimed),
        weight: EGlobalTaskType.CITY,
        isTrigger,
      });
    }
  }

  clear(): void {
    this._worldTask.clear();
    this._cityTask.clear();
  }
}
