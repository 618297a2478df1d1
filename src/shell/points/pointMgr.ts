import { EMgr, EXlsName, gxls, IManager } from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import { getPointStr, type PointCell } from '@/config/lookups/pointText';
import { parseKeyValue, type PointValues, type ServerPoints } from './pointData';
import { EPointRecordType, EPointShowType, POINT_KEY } from './pointKeys';
import { pointSources } from './pointSources';

export const PointEvent = {
  /** All of the player's points have come from the server. */
  DATA: 'point-data-set',
  CHANGE: 'point-data-change',
} as const;

/** The ids that changed, by group; listeners test them with `isChanged`. */
export type PointChange = Partial<Record<POINT_KEY, number[]>>;

declare module '@/core/registry' {
  interface Managers {
    point: PointManager;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [PointEvent.DATA]: ServerPoints;
    [PointEvent.CHANGE]: PointChange;
  }
}

/** The priority that runs before every other listener. */
const FIRST = -1;

/**
 * Holds the player's points and evaluates conditions on them. A condition is a point cell and a target value; the cell
 * is a point id, or a list of the id and extra fields.
 */
export class PointManager extends IManager {
  private _inited = false;
  private readonly groups = new Map<POINT_KEY, PointValues>();
  private changed: PointChange = {};

  constructor() {
    super(EMgr.POINT);
    this.onLoginData(this.open, BEFORE_OTHERS);
    this.onPush('point', this.notify);
    this.onPush('refreshPoint', (route, points) => this.notify(route, points, true));
    this.on(PointEvent.DATA, this.onData, FIRST);
    // Several changes may be announced one after the other when a reconnection is complete.
    this.on(PointEvent.CHANGE, (change) => void (this.changed = change), FIRST);
  }

  /** Whether the player's points have come since the login. */
  get inited(): boolean {
    return this._inited;
  }

  /** Called at each login. After a reconnection, the old values are kept until new ones arrive. */
  open(isNew: boolean): void {
    if (!isNew) return;
    this.groups.clear();
    this.changed = {};
    this._inited = false;
  }

  private onData(data: ServerPoints): void {
    // After a reconnection, screens may show points that have changed.
    if (this._inited) this.store(parseKeyValue(data), POINT_KEY.COMMON);
    else this.initInfo(data, POINT_KEY.COMMON);
    this._inited = true;
  }

  // --- New values

  /** Applies changed counts, or with `refresh` resets whole cycles. */
  notify(_route: string, points: ServerPoints, refresh = false): void {
    if (refresh) this.replace(points, POINT_KEY.COMMON);
    else this.merge(points);
  }

  /** Sets an activity's points at login. */
  initInfo(points: ServerPoints | undefined, group: POINT_KEY): void {
    this.groups.set(group, parseKeyValue(points ?? {}));
  }

  /** Updates an activity's points after the login. */
  setInfo(points: ServerPoints | undefined, group: POINT_KEY): void {
    this.replace(points ?? {}, group);
  }

  /** Reports a change of derived points, as pairs of a point id and the changed field, such as a building. */
  notify_structure(pairs: readonly (readonly [id: number, field: number])[]): void {
    this.tell(pairs.map(([id]) => id));
  }

  /** Like `notify_structure` for points that are a single number, such as the player's level. */
  notify_ext(ids: readonly number[]): void {
    this.tell(ids);
  }

  private merge(points: ServerPoints): void {
    const before = this.groups.get(POINT_KEY.COMMON) ?? {};
    const after = Object.entries(parseKeyValue(points)).map(([cycle, values]) => [
      cycle,
      { ...before[cycle], ...values },
    ]);
    this.store({ ...before, ...Object.fromEntries(after) }, POINT_KEY.COMMON);
  }

  /** Replaces the cycles present in the data and keeps the others. */
  private replace(points: ServerPoints, group: POINT_KEY): void {
    this.store({ ...this.groups.get(group), ...parseKeyValue(points) }, group);
  }

  private store(after: PointValues, group: POINT_KEY): void {
    const before = this.groups.get(group) ?? {};
    this.groups.set(group, after);
    const ids = Object.keys(after).flatMap((cycle) => {
      const all = Object.keys({ ...before[cycle], ...after[cycle] });
      return all.filter((id) => before[cycle]?.[id] !== after[cycle]?.[id]).map(Number);
    });
    this.tell(
      ids.filter((id) => id > 0),
      group,
    );
  }

  private tell(ids: readonly number[], group: POINT_KEY = POINT_KEY.COMMON): void {
    if (ids.length) this.emit(PointEvent.CHANGE, { [group]: [...ids] });
  }

  // --- Values and conditions

  get(id: number): number {
    return this.getPointValueByPointType(id);
  }

  getPointValueByPointType(cell: PointCell, group: POINT_KEY = POINT_KEY.COMMON): number {
    const [id = 0, ...fields] = gxls.getter.xlxItem2Array(cell);
    const source = group === POINT_KEY.COMMON ? pointSources[rowOf(id)?.key ?? ''] : undefined;
    if (source) return source(...fields);
    const cycle = Object.values(this.groups.get(group) ?? {}).find((values) => id in values);
    return Number(cycle?.[id] ?? 0);
  }

  /** Checks a condition. The cell and target may be passed as one pair. An empty point always passes. */
  check(condition: PointCell | readonly [cell: PointCell, target: number], target?: number): boolean {
    const [cell, value = 0] =
      target === undefined
        ? (gxls.getter.xlxItem2Array(condition) as unknown as [PointCell, number])
        : [condition as PointCell, target];
    const [id] = gxls.getter.xlxItem2Array(cell);
    if (!id) return true;
    const current = this.getPointValueByPointType(cell);
    return rowOf(id)?.recordType === EPointRecordType.MIN ? isWithin(current, value) : current >= value;
  }

  /** The current and target values, for display as "3/10". A condition without steps between has 1 as its target. */
  progress(cell: PointCell, target: number, group: POINT_KEY = POINT_KEY.COMMON): [current: number, target: number] {
    const current = this.getPointValueByPointType(cell, group);
    const [id = 0] = gxls.getter.xlxItem2Array(cell);
    if (rowOf(id)?.recordType === EPointRecordType.MIN) return [Number(isWithin(current, target)), 1];
    return rowOf(id)?.showType === EPointShowType.STATUS ? [Number(current >= target), 1] : [current, target];
  }

  /** Whether this point is part of the change. Valid only while the change event is being dispatched. */
  isChanged(cell: PointCell, group: POINT_KEY = POINT_KEY.COMMON): boolean {
    const [id = 0] = gxls.getter.xlxItem2Array(cell);
    return !!this.changed[group]?.includes(id);
  }

  isChangedByKey(group: POINT_KEY): boolean {
    return !!this.changed[group]?.length;
  }

  /** The condition's text for the player. */
  getPointTxtByType(cell: PointCell, target: number): string {
    return gxls.getter.xlxItem2Array(cell)[0] ? getPointStr(cell, target) : '';
  }

  /** The link to the screen on which the player raises the point. */
  linkOf(cell: PointCell): number | undefined {
    const [id = 0] = gxls.getter.xlxItem2Array(cell);
    return rowOf(id)?.link;
  }
}

/** For best times and ranks. One of 0 means that there is none yet. */
const isWithin = (best: number, target: number) => best > 0 && best <= target;

const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, id);

export const pointMgr = new PointManager();
