/**
 * The production build: the client's code and its data, in dist/. With `--local`, it is the one that game servers and tests
 * use.
 */
import { join, relative } from 'node:path';
import { build } from 'vite';
import { root } from './lib/cachedBuild';
import { chunkGroups } from './release/chunks';
import { compressTexts } from './release/compress';
import { addDigests } from './release/digests';
import { fontSlicesPlugin } from './release/fontSlices';
import { inlineScriptHashes } from './release/inlineScripts';
import { completeLicenses, LICENSES } from './release/licenses';
import { addPreloads } from './release/preloads';
import { woff2OnlyPlugin } from './release/woff2Only';
import { frozenData, gameDataPlugin } from './server/gameData';
import { localBuild, writeSettings } from './server/productionBuild';

// Vite keeps a value that it finds. Tools that ran a development server pass theirs on, and the build would be a slow one.
process.env.NODE_ENV = 'production';

const isLocal = process.argv.includes('--local');
// That page plays on the server that hands it out, also where this variable names the public one.
if (isLocal) process.env.VITE_GAME_HOST = '';
const folder = isLocal ? localBuild : join(root, 'dist');
const data = frozenData();

await build({
  // All addresses are relative, so that the build can lie in any folder of a host.
  base: './',
  // The list of files would fill pages, nearly all of them with font slices.
  logLevel: 'warn',
  plugins: [gameDataPlugin(data), woff2OnlyPlugin, fontSlicesPlugin(data.content)],
  // The message codec loads this package for 64-bit integers, which no message has. It compiles WebAssembly, which a strict
  // Content-Security-Policy forbids and reports.
  resolve: { alias: { long: 'data:text/javascript,export default null' } },
  build: {
    outDir: folder,
    // Inlined font slices would be downloaded by everybody, whether a text needs them or not.
    assetsInlineLimit: 0,
    reportCompressedSize: false,
    license: { fileName: LICENSES },
    rolldownOptions: {
      output: {
        codeSplitting: { groups: chunkGroups },
        // Browsers keep a script's source, with two bytes for each character if a single one is beyond Latin-1.
        charset: 'ascii',
      },
    },
  },
});
completeLicenses(folder);
addPreloads(folder);
addDigests(folder);
await compressTexts(folder);
if (isLocal) writeSettings();
console.log(`The production build is in ${relative(root, folder)}.`);
if (!isLocal) console.log(`For a Content-Security-Policy: script-src 'self' ${inlineScriptHashes(folder).join(' ')}`);
