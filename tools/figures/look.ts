/**
 * Previews skeleton animations: `npx tsx tools/figures/look.ts spine/liHui/yangjian:Atk spine/effect/burst.gold` writes
 * shots/figures.png with a row of frames for each. `--every 0.1 --moments 8 --from 0` choose the times. Each frame is
 * `--field 220` pixels wide and shows `--units 900` design units, with the anchor point `--ground 0.12` from the
 * bottom.
 */
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { createServer } from 'vite';
import { openBrowser } from '../lib/browser';
import { gameDataPlugin } from '../server/gameData';
import type { Look } from './page';

const number = (value: string) => ({ type: 'string', default: value }) as const;
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    every: number('0.12'),
    moments: number('6'),
    from: number('0'),
    field: number('260'),
    units: number('900'),
    ground: number('0.1'),
    out: number('figures'),
  },
});
const field = Number(values.field);
const look: Look = {
  rows: positionals.map((each) => ({ path: each.split(':')[0]!, play: each.split(':')[1] ?? '' })),
  moments: Array.from(
    { length: Number(values.moments) },
    (_, index) => Number(values.from) + index * Number(values.every),
  ),
  field,
  units: Number(values.units),
  ground: Number(values.ground),
};

const server = await createServer({
  plugins: [gameDataPlugin()],
  cacheDir: '.cache/vite-figures',
  server: { host: '127.0.0.1', hmr: false, watch: null },
  logLevel: 'error',
});
const [, browser] = await Promise.all([server.listen(), openBrowser()]);
// The game's canvas is portrait, so crop the unused space below the rows.
const [width, used] = [field * look.moments.length, field * look.rows.length];
const page = await browser.newPage({ viewport: { width, height: Math.round(Math.max(width * 1.8, used)) } });
page.on('console', (message) => ['error', 'warning'].includes(message.type()) && console.log(message.text()));
page.on('pageerror', (error) => console.log(error.stack ?? error.message));
await page.goto(`${server.resolvedUrls!.local[0]}tools/figures/look.html#${encodeURIComponent(JSON.stringify(look))}`);
await page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 30_000 });
mkdirSync('shots', { recursive: true });
const file = `shots/${values.out}.png`;
await page.screenshot({ path: file, clip: { x: 0, y: 0, width, height: Math.min(used, Math.round(width * 2.5)) } });
console.log(file);
await Promise.all([browser.close(), server.close()]);
process.exit(0);
