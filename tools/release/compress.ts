import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

/** Higher levels take ten times as long for a few percent. */
const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };

/** Writes a ".br" file beside each text file of the build, so that a server need not compress while a player waits. */
export async function compressTexts(folder: string): Promise<void> {
  const files = (await readdir(folder, { recursive: true })).filter((file) => /\.(js|css|json)$/.test(file));
  await Promise.all(
    files.map(async (file) => {
      const path = join(folder, file);
      await writeFile(`${path}.br`, await promisify(brotliCompress)(await readFile(path), { params }));
    }),
  );
}
