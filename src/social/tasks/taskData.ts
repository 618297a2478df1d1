import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { ListGroupName } from './taskTypes';

declare module '@/net/loginData' {
  interface Changes {
    task: TaskData;
  }
}

/** The server's state of one kind of list tasks. */
export interface ListGroup {
  receivedIds?: number[];
  /** The active value, which opens the kind's chests. */
  value?: number;
  values?: number[];
  /** The claimed chests. */
  rankIds?: number[];
  /** When the group is next reset. */
  refreshTs?: number;
  /** Exploration only: the value of each world, and the progress of tasks with several steps. */
  worldExplores?: { id: number; explore: number }[];
  tasks?: { id: number; progress: number }[];
}

/** The `progress` of a world task whose reward has been claimed. */
export const CLAIMED = -1;

export interface WorldEntry {
  id: number;
  progress?: number;
  /** Whether the task's world events have been placed. */
  isTrigger?: boolean;
}

export interface WorldGroup<Entry = WorldEntry> {
  tasks?: Entry[];
  receivedNum?: number;
  use?: number;
  refreshTs?: number;
}

export interface DispatchEntry {
  /** The instance; `id` is its DISPATCH_TASK row. */
  _id: string;
  id: number;
  /** The finish time; absent or 0 until it is started. */
  ts?: number;
  camps?: number[];
  /** The unique ids of the dispatched cards. */
  cards?: string[];
  reward?: GoodsItem[];
}

export interface DispatchGroup extends WorldGroup<DispatchEntry> {
  /** The free refreshes that have been used. */
  free?: number;
}

/** The task data of the world reply, or the changed groups in a push. */
export interface TaskData extends Partial<Record<ListGroupName, ListGroup>> {
  main?: WorldGroup;
  branch?: WorldGroup;
  city?: WorldGroup;
  dispatch?: DispatchGroup;
}

/** An activity keeps its claimed tasks by cycle, beside its points. */
export type ActivityTasks = ListGroup & Partial<Record<'daily' | 'weekly' | 'monthly', { receivedIds?: number[] }>>;

/** Merges entries into a list by key. Fields that a later entry lacks keep their value. */
function mergeEntries<Entry>(kept: Entry[] = [], pushed: Entry[], key: keyof Entry): Entry[] {
  const byKey = new Map(kept.map((entry) => [entry[key], entry]));
  for (const entry of pushed) byKey.set(entry[key], { ...byKey.get(entry[key]), ...entry });
  return [...byKey.values()];
}

export function mergeListGroup(kept: ListGroup = {}, pushed: ListGroup): ListGroup {
  const merged = { ...kept, ...pushed };
  merged.receivedIds = [...new Set([...(kept.receivedIds ?? []), ...(pushed.receivedIds ?? [])])];
  if (pushed.worldExplores) merged.worldExplores = mergeEntries(kept.worldExplores, pushed.worldExplores, 'id');
  if (pushed.tasks) merged.tasks = mergeEntries(kept.tasks, pushed.tasks, 'id');
  return merged;
}

export const mergeWorldGroup = <Entry, Group extends WorldGroup<Entry>>(
  kept: (Group & WorldGroup<Entry>) | undefined,
  pushed: Group,
  key: keyof Entry,
): Group => ({ ...kept, ...pushed, tasks: mergeEntries(kept?.tasks, pushed.tasks ?? [], key) });
