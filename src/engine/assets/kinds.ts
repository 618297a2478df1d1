import type { AssetEntry, AssetKind, AtlasFile } from './format';
import { getFiles } from './files';
import { SpriteAtlas } from './spriteAtlas';
import { Picture, SpriteFrame } from './spriteFrame';

/** Maps each asset kind to its type. Other engine files add theirs by declaration merging. */
export interface AssetTypes {
  atlas: SpriteAtlas;
  picture: Picture;
  /** A whole image as a sprite frame. */
  frame: SpriteFrame;
  json: JsonAsset;
  text: TextAsset;
}

export interface JsonAsset {
  json: unknown;
}
export interface TextAsset {
  text: string;
}

/** How one kind is loaded and freed. */
export interface KindLoader<T> {
  /** The kind of the built file that the asset is created from. If unset, `entry.file` is the requested path. */
  from?: AssetKind;
  /** `progress` counts files. */
  load(entry: AssetEntry, progress: (done: number, total: number) => void): Promise<T>;
  /** The placeholder used without a browser. */
  blank(path: string): T;
  free?(asset: T): void;
}

const loaders = new Map<string, KindLoader<unknown>>();

export function registerKind<K extends keyof AssetTypes>(kind: K, loader: KindLoader<AssetTypes[K]>): void {
  loaders.set(kind, loader as KindLoader<unknown>);
}

export const loaderOf = (kind: string): KindLoader<unknown> | undefined => loaders.get(kind);

const picture = async ({ file, scale = 1 }: AssetEntry) => new Picture(await getFiles().image(file, scale));

registerKind('picture', {
  from: 'picture',
  load: picture,
  blank: () => new Picture(null),
  free: (asset) => asset.unload(),
});

registerKind('frame', {
  from: 'picture',
  load: async (entry) => SpriteFrame.whole(await picture(entry)),
  blank: () => SpriteFrame.whole(new Picture(null)),
  free: (asset) => asset.picture.unload(),
});

registerKind('atlas', {
  from: 'atlas',
  async load(entry, progress) {
    const file = (await getFiles().json(entry.file)) as AtlasFile;
    const total = file.images.length + 1;
    let done = 1;
    progress(done, total);
    const pictures = file.images.map(async (image) => {
      const loaded = new Picture(await getFiles().image(image, file.scale));
      progress(++done, total);
      return loaded;
    });
    return SpriteAtlas.fromFile(file, await Promise.all(pictures));
  },
  blank: () => new SpriteAtlas([], []),
  free: (atlas) => atlas.pictures.forEach((one) => one.unload()),
});

registerKind('json', {
  from: 'json',
  load: async ({ file }) => ({ json: await getFiles().json(file) }),
  blank: () => ({ json: {} }),
});
registerKind('text', {
  from: 'text',
  load: async ({ file }) => ({ text: await getFiles().text(file) }),
  blank: () => ({ text: '' }),
});
