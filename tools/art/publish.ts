import { copyFileSync, existsSync, mkdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { AssetIndex, AtlasFile } from '@/engine/assets/format';
import { deleteUnread } from '../lib/deleteUnread';
import { writeAtomically } from '../lib/files';
import { mapLimited } from '../lib/mapLimited';

export interface PublishFolders {
  /** The built assets. */
  from: string;
  to: string;
  /** The cache folder for compressed textures. */
  cache: string;
}

/** The large atlases of icons and portraits that every start downloads. None of their frames is stretched. */
const ICON_ATLASES = /\/atlas\/(items1?|equips|skill|halfCards|littleCards|userIcon)\./;

/** Enough for all threads. Each texture takes up to 50 MB while it is compressed. */
const COMPRESSED_AT_ONCE = 12;

const compressedName = (file: string) => file.replace(/\.png$/, ICON_ATLASES.test(file) ? '.avif' : '.webp');

/**
 * Copies the assets into the production build, with their textures compressed. Development uses the PNG files,
 * since compression takes far longer than drawing.
 */
export async function publishAssets({ from, to, cache }: PublishFolders): Promise<void> {
  // The image library is slow to load, and development servers import this module too.
  const { decode, encodeAvif, encodeWebp } = await import('./bitmap');
  const read = <T>(file: string) => JSON.parse(readFileSync(join(from, file), 'utf8')) as T;
  const copy = (folder: string, file: string) => {
    mkdirSync(dirname(join(to, file)), { recursive: true });
    copyFileSync(join(folder, file), join(to, file));
  };

  const index = read<AssetIndex>('index.json');
  const entries = Object.values(index.bundles).flatMap((bundle) => Object.values(bundle).flat());
  const textures = new Set<string>();
  for (const entry of entries) {
    if (entry.kind === 'picture') {
      textures.add(entry.file);
      entry.file = compressedName(entry.file);
    } else if (entry.kind === 'atlas') {
      const atlas = read<AtlasFile>(entry.file);
      for (const image of atlas.images) textures.add(image);
      writeAtomically(join(to, entry.file), JSON.stringify({ ...atlas, images: atlas.images.map(compressedName) }));
    } else {
      copy(from, entry.file);
    }
  }
  const compress = async (file: string) => {
    // A texture's name holds the digest of its pixels.
    const name = compressedName(file);
    const cached = join(cache, name);
    const encode = name.endsWith('.avif') ? encodeAvif : encodeWebp;
    if (!existsSync(cached)) {
      const png = readFileSync(join(from, file));
      writeAtomically(cached, await encode(await decode(png), png.length));
    }
    copy(cache, name);
  };
  await mapLimited([...textures], COMPRESSED_AT_ONCE, compress);
  deleteUnread(cache);
  writeAtomically(join(to, 'index.json'), JSON.stringify(index));
}
