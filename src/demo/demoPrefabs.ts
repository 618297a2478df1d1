import { loaderOf, registerKind, type KindLoader } from '@/engine/assets/kinds';
import '@/engine/assets/assets';
import type { PrefabElement } from '@/engine/prefab/element';

/** What these pages open, by path. It has no files of its own, so that a built game doesn't hold it. */
export const demoPrefabs: Record<string, PrefabElement> = {};

const files = loaderOf('prefab') as KindLoader<PrefabElement>;
registerKind('prefab', {
  ...files,
  load: async (entry, progress) => {
    const prefab = demoPrefabs[entry.file];
    return prefab ? { ...prefab } : files.load(entry, progress);
  },
});
