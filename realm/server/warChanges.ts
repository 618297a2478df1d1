import type { WarPush } from '@/sect/war/warTypes';

/** Lists of changes, in which later entries replace earlier ones on the client. */
const LISTS = ['buildings', 'bag', 'trove', 'shopItemBuys', 'warns', 'masks'] as const;

/** The lists of two changes of the sect war, one after the other. */
export function joinedWarLists(earlier: WarPush = {}, later: WarPush = {}): WarPush {
  const joined = LISTS.map((name) => [name, [...(earlier[name] ?? []), ...(later[name] ?? [])]] as const);
  return Object.fromEntries(joined.filter(([, list]) => list.length));
}
