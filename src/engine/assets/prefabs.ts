import { isPrefab, type PrefabElement } from '../prefab/element';
import type { assets as allAssets, Kind, Progress } from './assets';
import { Unreachable } from './files';
import { registerKind } from './kinds';

declare module './kinds' {
  interface AssetTypes {
    /**
     * Paths such as "prefab/layer/lyBag" or "scene/scmain" resolve by file name ("lyBag.prefab.tsx"), in any folder.
     */
    prefab: PrefabElement;
  }
}

type Module = { default: PrefabElement };

const modules = {
  ...import.meta.glob<Module>(['/src/**/*.prefab.tsx', '!/src/demo/**']),
  // The demo pages are left out of production builds.
  ...(import.meta.env.DEV && import.meta.glob<Module>('/src/demo/**/*.prefab.tsx')),
};
const byName = new Map<string, () => Promise<Module>>();
for (const [file, load] of Object.entries(modules)) {
  const name = nameOf(file.slice(0, -'.prefab.tsx'.length));
  if (byName.has(name)) console.error(`two prefabs are named "${name}"; ${file} is ignored`);
  else byName.set(name, load);
}

function nameOf(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** Whether there is such a prefab, without loading it. */
export const hasPrefab = (path: string): boolean => byName.has(nameOf(path));

export const prefabNames = (): string[] => [...byName.keys()];

/** A component class implements this to name the assets that must load with its prefab. */
export interface NeedsAssets {
  needs(fields: Record<string, unknown>): [path: string, kind: Kind][];
}

type Assets = typeof allAssets;

const holds = new WeakMap<PrefabElement, object[]>();

/** A prefab loads its textures through `assets`, which passes itself in so that the two modules form no cycle. */
export const registerPrefabKind = (assets: Assets): void =>
  registerKind('prefab', {
    async load({ file: path }, progress) {
      const load = byName.get(nameOf(path));
      if (!load) throw new Error('there is no such prefab');
      const { default: prefab } = await load();
      if (!prefab?.type) throw new Error('its file exports no tree');
      // One export may serve several loads, and each load holds its own references.
      const own = { ...prefab };
      // Whoever loads a scene tries again. Any other prefab opens without a picture that doesn't arrive.
      holds.set(own, await loadNeeds(assets, own, progress, path.startsWith('scene/')));
      return own;
    },
    blank: () => ({ type: 'node', props: {}, children: [] }),
    free(prefab) {
      for (const asset of holds.get(prefab) ?? []) assets.release(asset);
    },
  });

/**
 * Loads a prefab's assets so that it appears complete. A missing asset doesn't block it. With `isStrict`, it throws if the
 * connection failed.
 */
async function loadNeeds(
  assets: Assets,
  prefab: PrefabElement,
  progress: Progress,
  isStrict: boolean,
): Promise<object[]> {
  const needs = new Map<string, [string, Kind]>();
  const gather = ({ type, props, children }: PrefabElement) => {
    const list = typeof type === 'function' ? (type as Partial<NeedsAssets>).needs?.(props) : undefined;
    for (const need of list ?? []) needs.set(need.join(' '), need);
    children.forEach(gather);
    Object.values(props).filter(isPrefab).forEach(gather);
  };
  gather(prefab);
  const total = needs.size + 1;
  let done = 1;
  progress(done, total);
  const held: object[] = [];
  let failure: Unreachable | undefined;
  await Promise.all(
    [...needs.values()].map(
      ([path, kind]) =>
        new Promise<void>((resolve) => {
          assets.load(path, kind, (error, asset) => {
            if (error instanceof Unreachable) failure = error;
            if (asset) {
              assets.addRef(asset);
              held.push(asset);
            }
            progress(++done, total);
            resolve();
          });
        }),
    ),
  );
  if (!isStrict || !failure) return held;
  for (const asset of held) assets.release(asset);
  throw failure;
}
