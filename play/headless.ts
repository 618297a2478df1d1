/** Gives the client under Node.js what a browser would load: tables, texts, the built assets and real letter widths. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import './tables';
import '#content/testing';
import { env } from '@/core/start/env';
import { setFiles } from '@/engine/assets/files';
import { isWide } from '@/engine/text/characters';
import { FontFace } from '@/engine/text/fonts';
import '@/managers';
import { assetFolder, buildArt } from '../tools/art/build';
import { letterWidths } from './fontFiles';

// Debug runs log a copy of every message.
env.GAME_DEBUG = false;

await buildArt();
const read = (file: string) => readFileSync(join(assetFolder, file), 'utf8');
setFiles({
  index: async () => JSON.parse(read('index.json')),
  json: async (file) => JSON.parse(read(file)),
  text: async (file) => read(file),
  image: async () => null,
  url: (file) => file,
});

const widths = new Map<FontFace, Map<string, number>>();
FontFace.prototype.advance = function (char) {
  if (isWide(char)) return 1;
  if (!widths.has(this)) widths.set(this, letterWidths(this.css(1)));
  // Signs that the Latin slice lacks, such as arrows and stars, come from a Chinese one.
  return widths.get(this)!.get(char) ?? 1;
};
