/** The production build: the client's code and its data, in dist/. */
import { join } from 'node:path';
import { build } from 'vite';
import { root } from './lib/cachedBuild';
import { chunkGroups } from './release/chunks';
import { compressTexts } from './release/compress';
import { addDigests } from './release/digests';
import { completeLicenses, LICENSES } from './release/licenses';
import { addPreloads } from './release/preloads';
import { woff2OnlyPlugin } from './release/woff2Only';
import { frozenData, gameDataPlugin } from './server/gameData';

// Vite keeps a value that it finds. Tools that ran a development server pass theirs on, and the build would be a slow one.
process.env.NODE_ENV = 'production';

const dist = join(root, 'dist');
const data = frozenData();

await build({
  // All addresses are relative, so that the build can lie in any folder of a host.
  base: './',
  // The list of files would fill pages, nearly all of them with font slices.
  logLevel: 'warn',
  plugins: [gameDataPlugin(data), woff2OnlyPlugin],
  build: {
    // Inlined font slices would be downloaded by everybody, whether a text needs them or not.
    assetsInlineLimit: 0,
    reportCompressedSize: false,
    license: { fileName: LICENSES },
    rolldownOptions: { output: { codeSplitting: { groups: chunkGroups } } },
  },
});
completeLicenses(dist);
addPreloads(dist);
addDigests(dist);
await compressTexts(dist);
console.log('The production build is in dist/.');
