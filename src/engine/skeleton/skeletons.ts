import { assets, type Kind } from '../assets/assets';
import { isHeadless, Unreachable } from '../assets/files';
import { registerKind, type AssetTypes } from '../assets/kinds';
import type { SpriteAtlas } from '../assets/spriteAtlas';
import type { SkeletonFile } from './format';
import { SkeletonData } from './skeletonData';

declare module '../assets/kinds' {
  interface AssetTypes {
    skeleton: SkeletonData;
  }
}

/** The export of a "*.skeletons.ts" file: it returns the skeleton for a path, or nothing for a path it doesn't own. */
export type SkeletonRule = (path: string) => SkeletonFile | null;

interface RuleModule {
  default: SkeletonRule;
  /** Marks the fallback rule, which is tried after all others. */
  last?: true;
}

const rules = import.meta.glob<RuleModule>('/content/**/*.skeletons.ts');

/** The rules in the order in which they are tried, once all files have loaded. */
let ready: SkeletonRule[] | undefined;

async function loadRules(): Promise<SkeletonRule[]> {
  if (ready) return ready;
  // A file that fails to load affects only its own skeletons. Under Node.js, a single test reports the failure.
  const loading = Object.entries(rules).map(([file, load]) =>
    load().catch((error: Error) => {
      if (!isHeadless) console.warn(`${file} is left out: ${error.message}`);
    }),
  );
  const modules = await Promise.all(loading);
  const loaded = modules
    .filter((module): module is RuleModule => !!module?.default)
    .sort((a, b) => Number(a.last ?? false) - Number(b.last ?? false))
    .map((module) => module.default);
  // The next skeleton tries a missing file again.
  if (loaded.length === modules.length) ready = loaded;
  return loaded;
}

async function fileOf(path: string): Promise<SkeletonFile> {
  for (const rule of await loadRules()) {
    const file = rule(path);
    if (file) return file;
  }
  throw new Error('no rule knows this path');
}

const holds = new WeakMap<SkeletonData, object[]>();

function free(data: SkeletonData): void {
  for (const asset of holds.get(data) ?? []) assets.release(asset);
}

registerKind('skeleton', {
  load: async ({ file: path }) => dress(new SkeletonData(await fileOf(path), path)),
  blank: () => new SkeletonData({ atlases: [], bones: [], slots: [], animations: {} }),
  free,
});

/**
 * Loads the textures. A missing one leaves a gap and doesn't block the rest. If the connection failed, it throws, so that
 * the next use tries again.
 */
async function dress(data: SkeletonData): Promise<SkeletonData> {
  const { atlases, pictures = [] } = data.file;
  let failure: Unreachable | undefined;
  const hold = <K extends Kind>(path: string, kind: K) =>
    new Promise<AssetTypes[K] | null>((resolve) => {
      assets.load(path, kind, (error, asset) => {
        if (error instanceof Unreachable) failure = error;
        if (asset) {
          assets.addRef(asset);
          holds.set(data, [...(holds.get(data) ?? []), asset]);
        }
        resolve(asset);
      });
    });
  const [loaded, frames] = await Promise.all([
    Promise.all(atlases.map((path) => hold(path, 'atlas'))),
    Promise.all(pictures.map((path) => hold(path, 'frame'))),
  ]);
  if (failure) {
    free(data);
    throw failure;
  }
  data.frame = (name) => {
    const picture = pictures.indexOf(name);
    if (picture >= 0) return frames[picture] ?? null;
    return firstFrame(loaded, name);
  };
  return data;
}

function firstFrame(atlases: (SpriteAtlas | null)[], name: string) {
  for (const atlas of atlases) {
    const frame = atlas?.frame(name);
    if (frame) return frame;
  }
  return null;
}
