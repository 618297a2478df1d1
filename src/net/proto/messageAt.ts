import type { MessageClass, MessageTree } from './message';

/** The class at a dotted path, if there is one. */
export function messageAt(tree: MessageTree, path: string): MessageClass | undefined {
  let found: MessageTree | MessageClass | undefined = tree;
  for (const name of path.split('.')) {
    if (typeof found !== 'object' || !Object.hasOwn(found, name)) return undefined;
    found = found[name];
  }
  return typeof found === 'function' ? found : undefined;
}
