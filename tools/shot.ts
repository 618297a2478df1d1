/**
 * A picture of the client: `npm run shot -- lyBag --size 390x844 --lang en --open '{"id":3}'` writes shots/lyBag.png.
 * NAME is a layer or any other prefab; `--wait 3` takes it after three seconds of game time, `--dense 1` with one pixel for each point.
 */
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { openClientPage } from './lib/clientPage';
import type * as PlayOn from './lib/playOn';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '390x844' },
    lang: { type: 'string', default: 'zh' },
    open: { type: 'string', default: '' },
    account: { type: 'string', default: '' },
    wait: { type: 'string', default: '1.5' },
    dense: { type: 'string', default: '2' },
    out: { type: 'string' },
  },
});
const [name] = positionals;
const [width, height] = values.size.split('x').map(Number);
if (!name || !width || !height) {
  console.error("Usage: npm run shot -- NAME [--size 390x844] [--lang zh|en|zh-tw] [--open '{…}'] [--account NAME] [--wait SECONDS] [--dense 1|2] [--out NAME]");
  process.exit(2);
}

const client = await openClientPage({ width, height }, Number(values.dense));
const { page } = client;
let failed = false;
page.on('console', (message) => {
  if (message.type() !== 'error' && message.type() !== 'warning') return;
  console.log(`${message.type()}: ${message.text()}`);
  failed ||= message.type() === 'error';
});
page.on('pageerror', (error) => {
  console.log(`error: ${error.stack ?? error.message}`);
  failed = true;
});

try {
  await page.goto(`${client.url}?${new URLSearchParams({ prefab: name, lang: values.lang, open: values.open, account: values.account })}`);
  // The page says so when it shows what was asked for.
  await page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 30_000 });
  const playOn = { module: '/tools/lib/playOn.ts', seconds: Number(values.wait) };
  await page.evaluate(async ({ module, seconds }) => ((await import(module)) as typeof PlayOn).playOn(seconds), playOn);
} catch (error) {
  console.log(`error: ${String(error)}`);
  failed = true;
}
mkdirSync('shots', { recursive: true });
const file = `shots/${values.out ?? name.replace(/[^\w-]+/g, '-')}.png`;
await page.screenshot({ path: file });
console.log(file);
await client.close();
process.exit(failed ? 1 : 0);
