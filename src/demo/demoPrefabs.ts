import { loaderOf, registerKind, type KindLoader } from '@/engine/assets/kinds';
import '@/engine/assets/assets';
import type { PrefabElement } from '@/engine/prefab/element';

/** The demo's prefabs by path. They are not prefab files, so that the production build leaves them out. */
export const demoPrefabs: Record<string, PrefabElement> = {};

const files = loaderOf('prefab') as KindLoader<PrefabElement>;
registerKind('prefab', {
  ...files,
  load: async (entry, progress) => {
    const prefab = demoPrefabs[entry.file];
    return prefab ? { ...prefab } : files.load(entry, progress);
  },
});
