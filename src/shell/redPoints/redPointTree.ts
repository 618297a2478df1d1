import { assign } from '@/core/data/objects';
import { type RedPointName, redPointTreePlan } from './redPointTreePlan';

/** One node of the red dot tree. */
export interface RedPointData {
  name: string;
  children: RedPointData[];
  parent: RedPointData | null;
  /** The result of the leaf's rule, or the sum of the children. */
  num: number;
  isShow: boolean;
  /** A disabled one never shows, though its parent still counts it. */
  isEnable: boolean;
}

export const REDPOINT_ = 'REDPOINT_';

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** A red dot's number has changed. */
    [name: `REDPOINT_${string}`]: { is: boolean; num: number };
  }
}

export const redPoints = new Map<string, RedPointData>();

export const RedPointNames = {} as { readonly [Name in RedPointName]: Name };
/** The event raised when a red dot changes: `this.on(RedPointEvent.lyBag_1, handler)`. */
export const RedPointEvent = {} as { readonly [Name in RedPointName]: `REDPOINT_${Name}` };

function add(name: string, parent: RedPointData | null): RedPointData {
  const one: RedPointData = { name, children: [], parent, num: 0, isShow: false, isEnable: true };
  parent?.children.push(one);
  redPoints.set(name, one);
  assign(RedPointNames, { [name]: name });
  assign(RedPointEvent, { [name]: REDPOINT_ + name });
  return one;
}

function plant(plan: object, prefix: string, parent: RedPointData | null): void {
  for (const [key, below] of Object.entries(plan)) {
    const one = add(prefix + key, parent);
    if (typeof below === 'object') plant(below as object, `${one.name}_`, one);
  }
}
plant(redPointTreePlan, '', null);

/** Adds a name and its ancestors to the tree if they are missing. */
export function grow(name: string): RedPointData {
  const known = redPoints.get(name);
  if (known) return known;
  const end = name.lastIndexOf('_');
  return add(name, end < 0 ? null : grow(name.slice(0, end)));
}
