import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { mapLimited } from '../lib/mapLimited';

/** Enough for all threads. Some systems let a process open a thousand files, and a build has more. */
const COMPRESSED_AT_ONCE = 64;

/** Each file prepares tables for its window, so a large window would cost more than the compression of a small file. */
const paramsFor = (size: number) => ({
  [constants.BROTLI_PARAM_QUALITY]: constants.BROTLI_MAX_QUALITY,
  [constants.BROTLI_PARAM_LGWIN]: size < 60_000 ? 16 : constants.BROTLI_DEFAULT_WINDOW,
});

/** Writes a ".br" file beside each text file of the build, so that a server need not compress while a player waits. */
export async function compressTexts(folder: string): Promise<void> {
  const files = (await readdir(folder, { recursive: true })).filter((file) => /\.(js|css|json)$/.test(file));
  await mapLimited(files, COMPRESSED_AT_ONCE, async (file) => {
    const path = join(folder, file);
    const text = await readFile(path);
    await writeFile(`${path}.br`, await promisify(brotliCompress)(text, { params: paramsFor(text.length) }));
  });
}
