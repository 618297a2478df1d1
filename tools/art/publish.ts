import { copyFileSync, existsSync, mkdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { AssetIndex, AtlasFile } from '@/engine/assets/format';
import { writeAtomically } from '../lib/files';

export interface PublishFolders {
  /** The built assets. */
  from: string;
  to: string;
  /** Keeps compressed textures for the next time. */
  cache: string;
}

/**
 * Copies the assets into the production build, with their textures compressed as WebP. Development uses the PNG files,
 * since compression takes far longer than drawing.
 */
export async function publishAssets({ from, to, cache }: PublishFolders): Promise<void> {
  // The image library is slow to load, and development servers import this module too.
  const { decode, encodeWebp } = await import('./bitmap');
  const read = <T>(file: string) => JSON.parse(readFileSync(join(from, file), 'utf8')) as T;
  const copy = (folder: string, file: string) => {
    mkdirSync(dirname(join(to, file)), { recursive: true });
    copyFileSync(join(folder, file), join(to, file));
  };
  const webpOf = (file: string) => file.replace(/\.png$/, '.webp');

  const index = read<AssetIndex>('index.json');
  const entries = Object.values(index.bundles).flatMap((bundle) => Object.values(bundle).flat());
  const textures = new Set<string>();
  for (const entry of entries) {
    if (entry.kind === 'picture') {
      textures.add(entry.file);
      entry.file = webpOf(entry.file);
    } else if (entry.kind === 'atlas') {
      const atlas = read<AtlasFile>(entry.file);
      for (const image of atlas.images) textures.add(image);
      writeAtomically(join(to, entry.file), JSON.stringify({ ...atlas, images: atlas.images.map(webpOf) }));
    } else {
      copy(from, entry.file);
    }
  }
  await Promise.all(
    [...textures].map(async (file) => {
      // A texture's name holds the digest of its pixels.
      const cached = join(cache, webpOf(file));
      if (!existsSync(cached)) writeAtomically(cached, await encodeWebp(await decode(join(from, file))));
      copy(cache, webpOf(file));
    }),
  );
  writeAtomically(join(to, 'index.json'), JSON.stringify(index));
}
