import { EMgr, IManager } from '@/core/registry';
import { BUILDER } from '@/core/constants/assetNames';
import { nodelink } from '@/core/ui/helpers/nodes';
import { RedPointStyle, setNodeRedPoint } from '@/core/ui/helpers/redPoint';
import { baseOf, isTile, type Target } from '@/core/ui/press/tile';
import { isAlive } from '@/engine/component';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { tapServices } from '@/ui/controls/tabs/tapServices';
import { redPointFunction } from './redPointRules';
import { redPointTreePlan, type RedPointName } from './redPointTreePlan';

/** One name of the tree. */
export interface RedPointData {
  name: string;
  children: RedPointData[];
  parent: RedPointData | null;
  /** What the leaf's rule counted, or the sum of the children. */
  num: number;
  isShow: boolean;
  /** A disabled one never shows, though its parent still counts it. */
  isEnable: boolean;
}

const REDPOINT_ = 'REDPOINT_';

declare module '@/core/registry' {
  interface Managers {
    redPoint: RedPointManager;
  }
}
declare module '@/core/events/eventDispatcher' {
  interface GameEvents {
    /** A red dot's number has changed. */
    [name: `REDPOINT_${string}`]: { is: boolean; num: number };
  }
}

const index = new Map<string, RedPointData>();

function plant(plan: object, prefix: string, parent: RedPointData | null): RedPointData[] {
  return Object.entries(plan).map(([key, below]: [string, unknown]) => {
    const one: RedPointData = { name: prefix + key, children: [], parent, num: 0, isShow: false, isEnable: true };
    index.set(one.name, one);
    if (typeof below === 'object') one.children = plant(below!, `${one.name}_`, one);
    return one;
  });
}
plant(redPointTreePlan, '', null);

const byName = <Value extends string>(valueOf: (name: string) => string) =>
  Object.fromEntries([...index.keys()].map((name) => [name, valueOf(name)])) as Readonly<Record<RedPointName, Value>>;

export const RedPointNames = byName((name) => name) as { readonly [Name in RedPointName]: Name };
/** What is heard when a red dot changes: `this.on(RedPointEvent.lyBag_1)`. */
export const RedPointEvent = byName((name) => REDPOINT_ + name) as { readonly [Name in RedPointName]: `REDPOINT_${Name}` };

/** Names that depend on the time and are counted again every second. */
export const RedPointUpdateNames: RedPointName[] = [];

/** How many are counted in a tick of 0.1 s. */
const SHARE = 6;
const TICKS_TO_CLEAN = 600;

type Names = string | readonly string[];

/**
 * The red dots of all screens. A manager whose data changed names the dots that may change with it, in `refresh`; a few
 * are counted again in each tick, and the nodes bound to them follow.
 */
export class RedPointManager extends IManager {
  private _refreshNames: string[] = [];
  private readonly _redPointNodes = new Map<string, Node[]>();
  private _refreshIdx = 0;

  constructor() {
    super(EMgr.RED_POINT);
    tapServices.redPointMgr = this;
  }

  /** Counts everything anew, at the start of the game. */
  override init(): void {
    this._refreshNames = [...index.keys()];
  }

  /** Each second. */
  update(): void {
    this.refresh(RedPointUpdateNames);
  }

  get isRefresh(): boolean {
    return this._refreshNames.length > 0;
  }

  refresh(names: Names): void {
    for (const name of [names].flat()) if (name && !this._refreshNames.includes(name)) this._refreshNames.push(name);
  }

  /** The same for all leaves below the names. */
  refreshIterChild(names: Names): void {
    for (const name of [names].flat()) {
      const data = this._refreshNames.includes(name) ? undefined : index.get(name);
      if (data?.children.length) this.refreshIterChild(data.children.map((child) => child.name));
      else if (data) this.refresh(name);
    }
  }

  getIsShow(name: string): boolean {
    const data = index.get(name);
    return !!data?.isEnable && data.isShow;
  }

  getShowNum(name: string): number {
    const data = index.get(name);
    return data?.isEnable ? data.num : 0;
  }

  setEnable(name: string, isEnable: boolean, deep = false): void {
    const data = index.get(name);
    if (!data || (!deep && data.isEnable === isEnable)) return;
    const set = (one: RedPointData) => {
      one.isEnable = isEnable;
      if (deep) one.children.forEach(set);
    };
    set(data);
    this.refresh(name);
  }

  /** Shows the dot of a name on a node or a cell from now on, in the upper right corner unless there is an offset. */
  setRedPointNode(name: string, target: Target, offset: readonly number[] = [], style: RedPointStyle = RedPointStyle.small): void {
    setNodeRedPoint(target, this.getIsShow(name), offset[0], offset[1], style);
    this.bind(name, nodelink(BUILDER.PFREDPOINT, target));
  }

  /** The same with a dot of the screen's own, of which the target gets a copy. */
  setCustomRedPointNode(name: string, dot: Node, target: Target, offset: readonly number[] = []): void {
    let own = nodelink(dot.name, target);
    if (!own) {
      const { width, height } = baseOf(target)!;
      own = copyNode(dot);
      own.setPosition(offset[0] ?? 0.4 * width, offset[1] ?? 0.4 * height);
      if (isTile(target)) target.add(own);
      else target.addChild(own);
    }
    own.active = this.getIsShow(name);
    this.bind(name, own);
  }

  /** A dot follows one name: cells of lists are bound again and again. */
  private bind(name: string, dot: Node | null): void {
    if (!dot) return;
    for (const [other, dots] of this._redPointNodes) if (dots.includes(dot)) this._redPointNodes.set(other, dots.filter((one) => one !== dot));
    this._redPointNodes.set(name, [...(this._redPointNodes.get(name) ?? []), dot]);
  }

  /** Each 0.1 s. */
  refreshOnce(): void {
    for (const name of this._refreshNames.splice(0, SHARE)) this.recount(name);
    if (this._refreshIdx++ < TICKS_TO_CLEAN) return;
    this._refreshIdx = 0;
    for (const [name, dots] of this._redPointNodes) this._redPointNodes.set(name, dots.filter(isAlive));
  }

  private recount(name: string): void {
    const data = index.get(name);
    const rule = redPointFunction[name];
    if (!data || !rule || data.children.length) return;
    const num = data.isEnable && name.split('_').every((piece) => tapServices.uiLink.check(piece, false)) ? Number(rule()) || 0 : 0;
    if (num === data.num) return;
    this.setNum(data, num);
    for (let up = data.parent; up; up = up.parent) {
      const sum = up.children.reduce((total, child) => total + child.num, 0);
      if (sum !== up.num) this.setNum(up, sum);
    }
  }

  private setNum(data: RedPointData, num: number): void {
    data.num = num;
    data.isShow = num > 0;
    this.emitRedPoint(data);
  }

  private emitRedPoint({ name, isEnable, isShow, num }: RedPointData): void {
    const is = isEnable && isShow;
    this.emit(`${REDPOINT_}${name}`, { is, num });
    const dots = this._redPointNodes.get(name)?.filter(isAlive);
    if (!dots) return;
    this._redPointNodes.set(name, dots);
    for (const dot of dots) dot.active = is;
  }
}

export const redPointMgr = new RedPointManager();
